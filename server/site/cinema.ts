/*
 * Serves a page for picking a film session and seats, and holds the seats that are picked. The
 * page posts the choice to /seats, gets a record id and a token back, and asks the window around
 * it to open the app's order form with both. Which film it is stands behind the hash of the
 * address, so the server never sees it when it sends the page.
 */
import { films } from '../enjoy/goods.data'
import { holdSeats } from '../enjoy/seat-records'
import { dayFromToday } from '../lib/dates'
import { bodyOf, service } from '../lib/service'

/** The cinema partner's site: picks a session and seats, and opens the app's form with them. */
export const cinemaSite = service()

// The page has this path written out as /-/site/movie/seats, so the two must change together. It
// also sends theatreName and session, which the type here leaves out but holdSeats receives with
// the rest of the body.
cinemaSite.post('/seats', async (call) => {
  const { recordId, token } = holdSeats(call.var.world, await bodyOf<{ filmId: string; seats: string[] }>(call))
  return call.json({ recordId, token })
})

/**
 * Built once when the module loads and written into the script as an object literal; a film id
 * that isn't in it gets the heading 正在热映.
 */
const names = JSON.stringify(Object.fromEntries(films.map(({ id, name }) => [id, name])))

// The server fills in the names and tomorrow's date; the rest of the script runs in the browser. A
// session button first releases its neighbours and then stays pressed, so exactly one is chosen,
// 19:40 at the start. Seats toggle, and the order button works only with one to four of them.
cinemaSite.get('/*', (call) =>
  call.html(`<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>选座购票</title>
<style>
  body { margin: 0; padding: 16px 16px 96px; font: 16px/1.5 system-ui, sans-serif; color: #23302a; background: #f4f7f5 }
  h1 { margin: 0 0 12px; font-size: 20px } h2 { margin: 16px 0 8px; font-size: 16px }
  div { display: flex; flex-wrap: wrap; gap: 8px }
  button { min-width: 44px; min-height: 44px; padding: 0 12px; border: 1px solid #c9d4ce; border-radius: 10px; background: #fff; font: inherit }
  button[aria-pressed=true] { border-color: #16a27a; color: #fff; background: #16a27a }
  #seats { display: grid; grid-template-columns: repeat(6, 1fr) } #seats button { padding: 0; font-size: 13px }
  #order { position: fixed; inset: auto 16px 24px; color: #fff; background: #16a27a; border: 0; border-radius: 24px } #order:disabled { background: #b7c4bd }
</style>
<h1></h1>
<h2>场次</h2><div id="sessions"></div>
<h2>座位</h2><div id="seats"></div>
<button id="order" disabled>确认选座</button>
<script>
  const filmId = new URLSearchParams(location.hash.split('?')[1]).get('id')
  const names = ${names}
  document.querySelector('h1').textContent = names[filmId] || '正在热映'
  const theatreName = '贵阳星力影城（花果园店）'
  const order = document.querySelector('#order')
  const chosen = (id) => [...document.querySelectorAll(id + ' [aria-pressed=true]')].map((one) => one.textContent)
  function add(list, text, single) {
    const button = document.createElement('button')
    button.textContent = text
    button.setAttribute('aria-pressed', 'false')
    button.onclick = () => {
      const next = button.getAttribute('aria-pressed') !== 'true'
      if (single) for (const other of list.children) other.setAttribute('aria-pressed', 'false')
      button.setAttribute('aria-pressed', String(next || single))
      order.disabled = !chosen('#seats').length || chosen('#seats').length > 4
    }
    list.append(button)
    return button
  }
  const sessions = ['14:10', '19:40', '21:30'].map((time) => add(document.querySelector('#sessions'), time, true))
  sessions[1].click()
  for (let row = 4; row < 8; row++) for (let seat = 5; seat < 11; seat++) add(document.querySelector('#seats'), row + '排' + seat + '座')
  order.onclick = async () => {
    const body = JSON.stringify({ filmId, theatreName, session: '${dayFromToday(1)} ' + chosen('#sessions')[0] + ':00', seats: chosen('#seats') })
    const { recordId, token } = await (await fetch('/-/site/movie/seats', { method: 'POST', headers: { 'Content-Type': 'application/json' }, body })).json()
    const url = '/sub/enjoy/pages/g-movie/order?recordId=' + recordId + '&access_token=' + token
    parent.postMessage({ type: 'navigateTo', params: { url } }, '*')
  }
</script>
</html>`),
)
