import { randomUUID } from 'node:crypto'
import { Refusal } from '../lib/answers'
import { perWorld, type World } from '../lib/world'
import { films, type Film } from './goods.data'

/** Seats that somebody has picked on the cinema partner's site; they wait half an hour for their order. */
export interface SeatRecord {
  recordId: string
  /** Only the user who picked the seats may order them. */
  token: string
  film: Film
  theatreName: string
  hallName: string
  showType: string
  session: string
  seats: string[]
  createdAt: number
}

export const seatPrice = 4500
export const holdTime = 30 * 60_000

const records = perWorld(() => new Map<string, SeatRecord>())

interface Picked {
  filmId?: string
  session?: string
  theatreName?: string
  seats?: string[]
}

export function holdSeats(world: World, { filmId, session = '', theatreName = '', seats = [] }: Picked): SeatRecord {
  const film = films.find(({ id }) => id === filmId) ?? films[0]!
  if (!seats.length || seats.length > 4) throw new Refusal('请选择1到4个座位')
  const recordId = `6${Date.now()}`
  const showType = film.versions.split(',')[0]!
  const record = { recordId, token: randomUUID(), film, theatreName, hallName: '3号激光厅', showType, session, seats, createdAt: Date.now() }
  records(world).set(recordId, record)
  return record
}

export const findSeats = (world: World, recordId?: string) => records(world).get(String(recordId))
export const releaseSeats = (world: World, { recordId }: SeatRecord) => void records(world).delete(recordId)
