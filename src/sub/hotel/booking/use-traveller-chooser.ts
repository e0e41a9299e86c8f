import { computed, ref } from 'vue'
import { showModal } from '@/platform/feedback'
import { travellerSource, type GuestSource } from '@/components/forms/guests/guest-source'
import { useGuestChoice } from '@/components/forms/guests/use-guest-choice'
import { getContractUserList, type HotelTraveller } from '@/core/apis/hotel/orders'
import { CertificateType } from '@/core/enums/person'

interface Question {
  /** The person whom the field names now. */
  id?: string
  /** Identity cards have to be verified. */
  verify?: boolean
  take: (traveller: HotelTraveller) => void
}

/** One sheet of people for all fields of a form that name somebody: `ask` opens it for one of them. */
export function useTravellerChooser() {
  const source: GuestSource<HotelTraveller> = {
    ...travellerSource,
    load: getContractUserList,
    edit: (id) => travellerSource.edit?.(people.options.value.find((one) => one.id === id)?.contactId ?? id),
    addText: '添加常用联系人信息',
  }
  const people = useGuestChoice<HotelTraveller>(() => source)
  const question = ref<Question>()
  const isOpen = ref(false)
  const byId = (id?: string) => people.options.value.find((one) => one.id === id)

  function toggled(ticked: string[], id: string): string[] {
    const { name = '', cardType, isVerify } = byId(id) ?? {}
    if (!question.value?.verify || Number(cardType) !== CertificateType.IDCard || isVerify === 1) return [id]
    void showModal({ title: '提示', content: `当前【${name}】未实名认证，请编辑对应常用旅客信息进行实名认证！`, showCancel: false })
    return ticked
  }

  return {
    isOpen,
    choice: {
      ...people,
      chosenIds: computed(() => (question.value?.id ? [question.value.id] : [])),
      toggled,
      choose(ids: string[]) {
        const chosen = byId(ids[0])
        if (chosen) question.value?.take(chosen)
        return ids
      },
    },
    ask(asked: Question) {
      question.value = asked
      people.refresh()
      isOpen.value = true
    },
  }
}
