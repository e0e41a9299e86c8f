import { apiPrefixes } from '@/core/config'
import { dataOrReject, pageOrReject, type PagedRecords } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

/** An investment project of the province. */
export interface ProjectRecord {
  id: string
  name?: string
  addrCityName?: string
  addrCountyName?: string
  addrDetail?: string
  /** The company that it belongs to. */
  corporation?: string
  contactName?: string
  contactMobile?: string
  /** The authority that supervises it. */
  department?: string
  /** How far it is. */
  jobDescription?: string
  /** Hundreds of millions of yuan. */
  totalInvestmentAmount?: string | number
  attractInvestmentAmount?: string | number
  projectDescription?: string
}

export interface ProjectQuery {
  year: string
  season?: string
  projectTagId: string
  cityCode: string
  countyCode: string
  category: number
  pageNo: number
  pageSize: number
}

export const queryProjectList = (query: ProjectQuery) =>
  apiRequest<CodeEnvelope<Partial<PagedRecords<ProjectRecord>>>>({ url: `${apiPrefixes.renovation}/queryProjectList`, data: { ...query } }).then(pageOrReject)

/** Nothing for a project that isn't there any more. */
export const getProjectDetail = (projectId: string) =>
  apiRequest<CodeEnvelope<ProjectRecord | undefined>>({ url: `${apiPrefixes.renovation}/getProjectDetail`, data: { projectId } }).then(dataOrReject)

export const projectAddress = ({ addrCityName = '', addrCountyName = '', addrDetail = '' }: ProjectRecord) =>
  addrCityName + addrCountyName + addrDetail
