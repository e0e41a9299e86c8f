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

/** Has an identity card, but isn't known to be who he says. */
export const isUnverified = ({ cardType, isVerify }: HotelTraveller) => Number(cardType) === CertificateType.IDCard && isVerify !== 1

export const tellUnverified = (name: string) =>
  void showModal({ title: '提示', content: `当前【${name}】未实名认证，请编辑对应常用旅客信息进行实名认证！`, showCancel: false })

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

  /** Whether the field takes somebody; the user is told if not. */
  function isTaken(traveller?: HotelTraveller): boolean {
    if (!traveller || !question.value?.verify || !isUnverified(traveller)) return true
    tellUnverified(traveller.name)
    return false
  }

  return {
    isOpen,
    choice: {
      ...people,
      chosenIds: computed(() => (question.value?.id ? [question.value.id] : [])),
      toggled: (ticked: string[], id: string) => (isTaken(byId(id)) ? [id] : ticked),
      choose(ids: string[]) {
        const chosen = byId(ids[0])
        // He may have been edited since he was ticked.
        if (chosen && isTaken(chosen)) question.value?.take(chosen)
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
