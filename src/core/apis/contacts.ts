import { apiPrefixes } from '@/core/config'
import { ResponseCode } from '@/core/enums/response-code'
import { convertField } from '@/core/utils/records'
import { dataOrReject, isSuccess, type Answer } from './answers'
import { apiRequest, type CodeEnvelope, type RequestOptions } from './request'

/** Somebody whom the user books for. Absent fields belong to documents of other types. */
export interface TravellerRecord {
  id: string
  name: string
  phone: string
  /** A `CertificateType`, as text. */
  cardType: string
  cardId: string
  /** In Latin letters. */
  surName?: string
  lastName?: string
  /** "YYYY-MM-DD"; identity cards have none. */
  validateDateEnd?: string
  nationCode?: string
  address?: string
  /** 1: the user himself. */
  defaultSelection?: number
}

export interface AddressRecord {
  id: string
  name: string
  phone: string
  address: string
  /** The deepest area that was chosen. */
  areaCode: string
  areaName: string
  /** 1: the usual one. */
  defaultSelection?: number
}

export interface DictEntry {
  dictCode: string | number
  dictName: string
}

export interface AreaTreeNode {
  code: string
  name: string
  child?: AreaTreeNode[]
}

/** New records have no id yet. */
type Draft<T> = Omit<T, 'id'>

const contact = `${apiPrefixes.httpServer}/contact`

/** These records hold identity numbers: nothing of them travels in plain. */
const post = <T>(path: string, data: object = {}, options?: RequestOptions) =>
  apiRequest<CodeEnvelope<T>>({ url: contact + path, method: 'POST', data, encrypt: true, decrypt: true, ...options })

/** A full book is an answer for the editor, no failure. */
function savedOrFull<T>(answer: Answer<T>): Answer<T> {
  if (answer.code === ResponseCode.addGuestLimitCode) return answer
  return saved(answer)
}

function saved<T>(answer: Answer<T>): Answer<T> {
  dataOrReject(answer)
  return answer
}

/** Phone numbers may come as numbers. */
const readPhone = <T extends TravellerRecord | AddressRecord | undefined>(record: T) => record && convertField(record, 'phone', String)

/** So may kinds of documents, and orders want them as texts. */
const readTraveller = (record: TravellerRecord) => convertField(readPhone(record), 'cardType', String)

/** `category` is a `TouristCategory`. */
export const listContacts = (filter: { category?: number } = {}): Promise<TravellerRecord[]> =>
  post<TravellerRecord[]>('/listContactV2', filter)
    .then(dataOrReject)
    .then((travellers) => (travellers ?? []).map(readTraveller))
export const getContact = (id: string) => post<TravellerRecord>('/getContactV2', { id }).then(dataOrReject).then(readPhone)
export const addContact = (traveller: Draft<TravellerRecord>) =>
  post<string>('/addContactV2?nowarn_wx=1', { ...traveller }).then(savedOrFull)
export const updateContact = (traveller: TravellerRecord) => post('/updateContactV2', traveller).then(saved)
/** The page says how it went. */
export const deleteContact = (id: string) => post('/deleteContactV2', { id }, { toast: false })

export const queryDictConfig = (dicType: 'c_contact_card_type' | 'c_contact_nation_list') =>
  post<DictEntry[]>('/queryDictConfig', { dicType }).then(dataOrReject)

export const listUserAddresses = (): Promise<AddressRecord[]> =>
  post<AddressRecord[]>('/listUserAddressV2')
    .then(dataOrReject)
    .then((addresses) => (addresses ?? []).map(readPhone))
export const getUserAddress = (id: string) => post<AddressRecord>('/getUserAddressV2', { id }).then(dataOrReject).then(readPhone)
export const addUserAddress = (address: Draft<AddressRecord>) => post('/addUserAddressV2', address).then(savedOrFull)
export const updateUserAddress = (address: AddressRecord) => post('/updateUserAddressV2', address).then(saved)

/** True when the address is gone; the page says how it went. */
export const deleteUserAddress = (id: string): Promise<boolean> => post('/deleteUserAddressV2', { id }, { toast: false }).then(isSuccess, () => false)

let areaTree: Promise<AreaTreeNode[]> | undefined

/** Provinces, their cities and counties; not encrypted. Read once a run. */
export function getDictAreaTree(): Promise<AreaTreeNode[]> {
  areaTree ??= apiRequest<CodeEnvelope<AreaTreeNode[]>>({ url: `${contact}/getDictAreaTree` })
    .then(dataOrReject)
    .then((areas) => areas ?? [])
  areaTree.catch(() => (areaTree = undefined))
  return areaTree
}
