/*
 * Prepares agency records for display: rows are grouped under the label of their type, with empty
 * groups left out, and a business term becomes one line of text. Type codes are compared as
 * numbers, so "1" and 1 fall into the same group.
 */
import { TravelAgencyOrgType, travelAgencyOrgTypeLabels, TravelAgencyTermType } from '@/core/enums/travel-agency'

export interface AgencyGroup<Row> {
  title: string
  rows: Row[]
}

/** Agencies first, then their branches; what is neither has no place. */
export const groupByOrgType = <Row extends { orgType?: number }>(rows: readonly Row[]): AgencyGroup<Row>[] =>
  [TravelAgencyOrgType.travel, TravelAgencyOrgType.travelChildren]
    .map((orgType) => ({ title: travelAgencyOrgTypeLabels[orgType] ?? '', rows: rows.filter((row) => Number(row.orgType) === orgType) }))
    .filter((group) => group.rows.length)

interface BusinessTerm {
  bizTermType: number
  bizTermStart?: string
  bizTermEnd?: string
}

/**
 * A fixed term reads "2020-01-01至2040-01-01", and a missing date leaves its side blank. Every
 * other type, a missing one included, reads as unlimited.
 */
export const businessTerm = ({ bizTermType, bizTermStart, bizTermEnd }: BusinessTerm) =>
  bizTermType === TravelAgencyTermType.time ? `${bizTermStart ?? ''}至${bizTermEnd ?? ''}` : '长期有效'
