import { service } from '../lib/service'
import { drawTile } from './tile'

/** The tiles of a map of the province, drawn; positions are GCJ-02. */
export const maps = service()

maps.get('/:zoom/:x/:y', (call) => {
  const { zoom, x, y } = call.req.param()
  const tile = drawTile(Number(zoom), Number(x), parseInt(y, 10))
  return call.body(tile, 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' })
})
