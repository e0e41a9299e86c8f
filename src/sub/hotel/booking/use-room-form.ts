import { reactive, ref, watch } from 'vue'
import type { HotelTraveller } from '@/core/apis/hotel/orders'
import { useOwnNumber } from './use-own-number'
import { isUnverified, tellUnverified, useTravellerChooser } from './use-traveller-chooser'

/** The guest of a room. */
interface RoomGuest extends Partial<HotelTraveller> {
  name: string
  personType?: number
  cardNo?: string
}

/** The service knows no other kind of guest. */
const personType = 1
const nobody = (): RoomGuest => ({ name: '', personType })
const asGuest = (traveller: HotelTraveller): RoomGuest => ({ ...traveller, personType, cardNo: traveller.cardId })

/** Rooms with a guest for each, and who books them. */
export function useRoomForm() {
  const rooms = ref(1)
  const form = reactive({ userList: [nobody()], contactName: '', contactPhone: '' })
  watch(rooms, (count) => {
    form.userList = Array.from({ length: count }, (_, at) => form.userList[at] ?? nobody())
  })

  useOwnNumber((mobile) => (form.contactPhone ||= mobile))

  const chooser = useTravellerChooser()
  const chooseGuest = (at: number) =>
    chooser.ask({
      id: form.userList[at]?.id,
      verify: true,
      take: (traveller) => (form.userList[at] = asGuest(traveller)),
    })
  // A guest who is chosen already may have been edited, and lose his verification by that.
  watch(chooser.choice.options, (travellers) => {
    const unverified = new Set<string>()
    form.userList = form.userList.map((guest) => {
      const traveller = travellers.find(({ id }) => id === guest.id)
      if (!traveller) return guest
      if (!isUnverified(traveller)) return asGuest(traveller)
      unverified.add(traveller.name)
      return nobody()
    })
    // He may have stood in two rooms.
    unverified.forEach((name) => tellUnverified(name))
  })

  const booker = ref<HotelTraveller>()
  const chooseBooker = () =>
    chooser.ask({
      id: booker.value?.name === form.contactName ? booker.value.id : undefined,
      take(traveller) {
        booker.value = traveller
        Object.assign(form, { contactName: traveller.name, contactPhone: traveller.phone })
      },
    })

  /** Two rooms for one and the same. */
  const hasTwins = () => new Set(form.userList.map(({ cardNo }) => cardNo)).size < form.userList.length

  return { rooms, form, chooser, chooseGuest, chooseBooker, hasTwins }
}
