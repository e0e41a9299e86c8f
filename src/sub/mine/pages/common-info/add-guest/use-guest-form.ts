/*
 * Runs the form for one traveller: it loads the choices and a saved record, keeps what is typed
 * and chosen, and checks and saves it. `init` comes first; it sets the id that later decides
 * between updating and adding, and fills the fields only when the dictionaries are there. The kind
 * of document and the nationality live beside the text fields as choices, and both feed the check
 * of the faults.
 */
import { computed, reactive, ref, shallowRef } from 'vue'
import { showToast } from '@/platform/feedback'
import { isSuccess } from '@/core/apis/answers'
import {
  addContact,
  deleteContact,
  getContact,
  listContacts,
  queryDictConfig,
  updateContact,
  type DictEntry,
  type TravellerRecord,
} from '@/core/apis/contacts'
import { CertificateType, ContactDefaultFlag, certificateTypeLabels } from '@/core/enums/person'
import { addOnce } from '../../../add-once'
import { documentRuleOf, guestFaults, isIdentityCard, type GuestFields } from './guest-rules'

interface Choice {
  code: string
  text: string
}

/**
 * The choice at the start, and the last resort when the dictionary brings no kinds at all.
 */
const idCard: Choice = { code: String(CertificateType.IDCard), text: '身份证' }

/**
 * An answer that isn't a list gives no choices instead of an error.
 */
const choicesOf = (entries: DictEntry[] | null | undefined): Choice[] =>
  Array.isArray(entries) ? entries.map(({ dictCode, dictName }) => ({ code: String(dictCode), text: dictName })) : []

/**
 * Codes are compared as texts, so a numeric 3 finds the choice '3'.
 */
const choiceOf = (list: Choice[], code: unknown) => list.find((choice) => choice.code === String(code ?? ''))

/** The form of one traveller; `init` fills it, `formSubmit` checks and saves. */
export function useGuestForm() {
  const guestFormData = reactive<GuestFields>({
    name: '',
    surName: '',
    lastName: '',
    cardId: '',
    validateDateEnd: '',
    nationCode: '',
    phone: '',
  })
  const defaultSelection = ref<number>(ContactDefaultFlag.No)
  const cardTypeList = shallowRef<Choice[]>([])
  const nationalityList = shallowRef<Choice[]>([])
  const selectedCardType = shallowRef(idCard)
  const selectedNationality = shallowRef<Choice>()
  let id: string | undefined
  // Kind and number of the document stand for a traveller; name and phone don't count in the
  // comparison.
  const add = addOnce(addContact, listContacts, ({ cardType, cardId }) => `${cardType} ${cardId}`)

  async function loadChoices() {
    const [cardTypes, nations] = await Promise.all([
      queryDictConfig('c_contact_card_type'),
      queryDictConfig('c_contact_nation_list'),
    ])
    cardTypeList.value = choicesOf(cardTypes)
    nationalityList.value = choicesOf(nations)
    const { code } = selectedCardType.value
    // The present choice is exchanged for the list's own entry of the same code. If the list lacks
    // it, its first entry is taken, and for an empty list the identity card.
    selectedCardType.value = choiceOf(cardTypeList.value, code) ?? cardTypeList.value[0] ?? idCard
  }

  function fill(traveller: TravellerRecord) {
    // Going by the form's own keys keeps the record's other fields out of the form, and null or
    // missing values become empty texts.
    for (const field of Object.keys(guestFormData) as (keyof GuestFields)[]) guestFormData[field] = traveller[field] ?? ''
    defaultSelection.value = Number(traveller.defaultSelection) === ContactDefaultFlag.Yes ? ContactDefaultFlag.Yes : ContactDefaultFlag.No
    const code = String(traveller.cardType)
    const text = certificateTypeLabels[code]
    // Three steps: the entry of the dictionary, then a choice made from the app's own label, so
    // that a saved kind survives a dictionary that lacks it, and at last the choice already made.
    selectedCardType.value = choiceOf(cardTypeList.value, code) ?? (text ? { code, text } : selectedCardType.value)
    selectedNationality.value = choiceOf(nationalityList.value, traveller.nationCode)
  }

  async function init(query: { id?: string } = {}) {
    id = query.id
    // `fill` looks its choices up in the lists, so it has to wait for `loadChoices`; otherwise a
    // saved nationality would find no match.
    const [traveller] = await Promise.all([id ? getContact(id) : undefined, loadChoices()])
    if (traveller) fill(traveller)
  }

  /** A nationality that the list doesn't know stays in the record, but has to be chosen where it counts. */
  const faults = computed(() =>
    guestFaults({ ...guestFormData, nationCode: selectedNationality.value?.code ?? '' }, selectedCardType.value.code),
  )
  /** Nobody is told of faults before he has tried to save. */
  const isChecked = ref(false)

  /** The service's answer; nothing when the form isn't right yet. */
  async function formSubmit() {
    // Set before the check, so that the page marks the faults even when the save ends here.
    isChecked.value = true
    const [fault] = Object.values(faults.value)
    if (fault) return void showToast(fault)

    const cardType = selectedCardType.value.code
    const isId = isIdentityCard(cardType)
    // The order of the spreads matters: the empty texts come after the form's data, so Latin
    // names, expiry date and nationality typed for another kind aren't saved with an identity
    // card. For other kinds the nationality comes from the form's data, which keeps a code that
    // the list doesn't know.
    const traveller = {
      ...guestFormData,
      name: guestFormData.name.trim(),
      // Phones begin to write small letters, and the services know the "X" alone.
      cardId: isId ? guestFormData.cardId.toUpperCase() : guestFormData.cardId,
      ...(isId ? { surName: '', lastName: '', validateDateEnd: '', nationCode: '' } : {}),
      cardType,
      defaultSelection: defaultSelection.value,
    }
    return id ? updateContact({ ...traveller, id }) : add(traveller)
  }

  return {
    guestFormData,
    defaultSelection,
    cardTypeList,
    nationalityList,
    selectedCardType,
    selectedNationality,
    rule: computed(() => documentRuleOf(selectedCardType.value.code)),
    faults: computed(() => (isChecked.value ? faults.value : {})),
    init,
    // Another kind has other rules, so the marked faults vanish until the next attempt to save.
    // What was typed stays.
    onCardTypeConfirm(choice?: Choice) {
      if (!choice) return
      selectedCardType.value = choice
      isChecked.value = false
    },
    // Both have to change together: the check reads the choice, while saving reads the code in the
    // form's data.
    onNationalityConfirm(choice?: Choice) {
      if (!choice) return
      selectedNationality.value = choice
      guestFormData.nationCode = choice.code
    },
    formSubmit,
    // Answers with the text to show: empty on success, else the service's message or a general
    // one.
    async delContact() {
      const answer = await deleteContact(id ?? '')
      return isSuccess(answer) ? '' : answer.msg || '删除失败'
    },
  }
}
