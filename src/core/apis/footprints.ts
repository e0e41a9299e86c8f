import { apiPrefixes } from '@/core/config'
import { dataOrReject, type CodeEnvelope } from './answers'
import { apiRequest } from './request'

/** Where the user has been in the province. */
export interface ArrivedArea {
  code: number | string
  name: string
  coverUrl?: string
  /** Begins with the year. */
  footprintTime?: string
}

export interface ArrivedPrefecture extends Omit<ArrivedArea, 'footprintTime'> {
  /** Its counties, and the prefecture itself where nothing closer is known. */
  childArea?: ArrivedArea[]
}

export interface FootprintSetting {
  settingItems?: { settingItem: string; settingItemValue?: string }[]
  [more: string]: unknown
}

const ask = <T>(path: string, data?: unknown, method?: string) =>
  apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.httpServer}/footprint${path}`, method, data }).then(dataOrReject)

/** Nothing for a user who has been nowhere yet. */
export const getEarliestFootprintTime = () => ask<string | undefined>('/userFootprint/getEarliestFootprintTime')
export const getArrivedChildAreaTree = async () => (await ask<ArrivedPrefecture[]>('/userFootprint/getArrivedChildAreaTree')) ?? []
export const addFootprints = (countyCodes: number[]) => ask('/userFootprint/addMultiple', countyCodes, 'POST')
export const deleteFootprint = (footprintAreaCode: number | string) => ask('/userFootprint/delete', { footprintAreaCode })

export const getFootprintSetting = async () => (await ask<FootprintSetting>('/userSetting/get')) ?? {}
export const saveFootprintSetting = (setting: FootprintSetting) => ask('/userSetting/save', setting, 'POST')
