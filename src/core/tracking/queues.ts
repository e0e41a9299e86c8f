import { store } from '@/platform/storage'
import { shortId } from './records'

/** Tracking shares the phone's store with the session: only the newest records stay. */
const limit = 500
/** Flushes, an hour of them. */
const longestPause = 240

function read<R>(name: string): R[] {
  try {
    const list: R[] = JSON.parse(store.get(name) ?? '')
    return Array.isArray(list) ? list : []
  } catch {
    return []
  }
}

const write = (name: string, records: unknown[]): boolean =>
  store.set(name, records.length ? JSON.stringify(records.slice(-limit)) : '')

interface QueueNames {
  /** Waits for the next flush. */
  fresh: string
  /** Sent, and not known to be accepted. */
  pending: string
}

/**
 * Records of one kind on their way to the collector. They leave the phone's store only when the
 * collector has accepted them: those that were under way when the app ended are sent again.
 */
export function createQueue<R extends { key?: string; uid?: string }>(names: QueueNames, send: (batch: R[]) => Promise<boolean>) {
  /** Keys of the records that wait for an answer. */
  const underWay = new Set<string | undefined>()
  /** A refused flush sends everything again: a collector that goes on refusing is spared more and more of them. */
  let spared = 0
  let nextPause = 0

  async function deliver(batch: R[]) {
    const keys = new Set(batch.map(({ key }) => key))
    keys.forEach((key) => underWay.add(key))
    const accepted = await send(batch)
    if (accepted) {
      write(names.pending, read<R>(names.pending).filter(({ key }) => !keys.has(key)))
      spared = nextPause = 0
    }
    keys.forEach((key) => underWay.delete(key))
    return accepted
  }

  /** False when the store is full: the records then stay where they were. */
  const keep = (records: R[]) => write(names.pending, [...read<R>(names.pending), ...records])
  const withKey = (record: R): R => ({ ...record, key: shortId() })

  return {
    /** A later record of the same `uid` takes the place of the earlier one. */
    add(record: R): void {
      const records = read<R>(names.fresh)
      const at = record.uid ? records.findIndex(({ uid }) => uid === record.uid) : -1
      write(names.fresh, at < 0 ? [...records, record] : records.map((old, index) => (index === at ? { ...old, ...record } : old)))
    },
    async sendAtOnce(record: R): Promise<void> {
      const marked = withKey(record)
      keep([marked])
      await deliver([marked])
    },
    async flush(): Promise<void> {
      if (spared > 0) return void spared--
      const waiting = read<R>(names.pending).filter(({ key }) => !underWay.has(key))
      const fresh = read<R>(names.fresh).map(withKey)
      const moved = fresh.length > 0 && keep(fresh)
      if (moved) write(names.fresh, [])
      const batch = [...(moved ? fresh : []), ...waiting]
      if (!batch.length || (await deliver(batch))) return
      spared = nextPause
      nextPause = Math.min(nextPause * 2 + 1, longestPause)
    },
  }
}
