/*
 * Holds the state of the form for one address and carries it from loading to saving. `init` has to
 * run first, since it brings the area tree and decides by the id whether a later save updates a
 * record or adds one. The picker writes the area's name and code together, and the faults follow
 * the fields by themselves. They stay hidden from the page until the first attempt to save.
 */
import { computed, reactive, ref, shallowRef } from 'vue'
import { showToast } from '@/platform/feedback'
import {
  addUserAddress,
  deleteUserAddress,
  getDictAreaTree,
  getUserAddress,
  listUserAddresses,
  updateUserAddress,
  type AddressRecord,
  type AreaTreeNode,
} from '@/core/apis/contacts'
import { ContactDefaultFlag } from '@/core/enums/person'
import { validateValue } from '@/core/utils/validation'
import { findNodeById } from '@/core/utils/areas'
import { useAreaWheels } from '@/components/forms/area-field/use-area-wheels'
import { faultsOf } from '@/components/forms/record-form/faults'
import { addOnce } from '../../../add-once'

/** The form of one address; `init` fills it, `formSubmit` checks and saves. */
export function useAddressForm() {
  const addressFormData = reactive({ name: '', phone: '', address: '', areaCode: '', areaName: '' })
  const defaultSelection = ref<number>(ContactDefaultFlag.No)
  let id: string | undefined
  // Name, phone, area code and street together stand for an address; the area's name and the
  // default mark play no part in the comparison.
  const add = addOnce(addUserAddress, listUserAddresses, ({ name, phone, areaCode, address }) => [name, phone, areaCode, address].join())

  const areas = shallowRef<AreaTreeNode[]>([])
  // The wheels get a function and not the list, because the tree is still empty here and is
  // replaced as a whole in `init`.
  const { wheels, turnTo, onColumnChange } = useAreaWheels(() => areas.value)
  const isShowPicker = ref(false)

  function fill({ name, phone, address, areaCode, areaName, defaultSelection: flag }: AddressRecord) {
    Object.assign(addressFormData, { name, phone, address, areaCode: String(areaCode ?? ''), areaName: areaName ?? '' })
    // The flag is compared as a number, so a text such as '1' is read like the number; whatever
    // isn't "Yes" counts as "No".
    defaultSelection.value = Number(flag) === ContactDefaultFlag.Yes ? ContactDefaultFlag.Yes : ContactDefaultFlag.No
  }

  async function init(query: { id?: string } = {}) {
    id = query.id
    // Both requests run side by side, and if one of them fails, neither the tree nor the fields
    // are set.
    const [tree, saved] = await Promise.all([getDictAreaTree(), id ? getUserAddress(id) : undefined])
    areas.value = tree
    if (saved) fill(saved)
  }

  /** On the area of the address; where there is none, or one that is no longer known, on the home province. */
  function handlePicker() {
    const chain = findNodeById(areas.value, addressFormData.areaCode)
    turnTo(chain?.map(({ code }) => String(code)))
    isShowPicker.value = true
  }

  // Wheels without a choice come as undefined and are dropped. With a province, a city and an
  // undefined third, the name joins the first two and the code is the city's. With nothing chosen,
  // both become empty and `faults` asks for the area.
  function onPickerConfirm(chosen: (AreaTreeNode | undefined)[]) {
    const known = chosen.flatMap((area) => area ?? [])
    addressFormData.areaName = known.map(({ name }) => name).join('')
    addressFormData.areaCode = String(known[known.length - 1]?.code ?? '')
    isShowPicker.value = false
  }

  // The order counts: `formSubmit` tells the user of the first fault alone, and for one field the
  // missing value is listed before the wrong form.
  const faults = computed(() => {
    const { name, phone, address, areaCode } = addressFormData
    return faultsOf([
      ['name', !name.trim(), '请输入姓名'],
      ['name', !validateValue(name.trim(), 'name').verify, '姓名格式不正确，请输入20个以内的中英文字符，支持空格和间隔符'],
      ['phone', !phone, '请输入手机号'],
      ['phone', !validateValue(phone, 'phone-number').verify, '格式不正确，请输入正确的手机号码'],
      ['areaCode', !areaCode, '所在地区不可为空'],
      ['address', !address.trim(), '请输入详细地址'],
    ])
  })
  // Only the `faults` handed to the page wait for this; `formSubmit` reads the inner ones, which
  // are up to date from the start.
  const isChecked = ref(false)

  /** The service's answer; nothing when the form isn't right yet. */
  async function formSubmit() {
    isChecked.value = true
    const [fault] = Object.values(faults.value)
    if (fault) return void showToast(fault)
    // The name is saved trimmed, just as it was checked; the other texts go out as they were
    // typed.
    const address = { ...addressFormData, name: addressFormData.name.trim(), defaultSelection: defaultSelection.value }
    return id ? updateUserAddress({ ...address, id }) : add(address)
  }

  return {
    addressFormData,
    defaultSelection,
    wheels,
    isShowPicker,
    faults: computed(() => (isChecked.value ? faults.value : {})),
    init,
    handlePicker,
    onColumnChange,
    onPickerConfirm,
    formSubmit,
    // Answers with the text to show: empty when the address was deleted.
    del: async () => ((await deleteUserAddress(id ?? '')) ? '' : '删除失败'),
  }
}
