/**
 * Builds a partner's page as one HTML string, with an offer and a list of what the address handed
 * over. The list is redrawn on load and when the hash changes: first the route in the hash, then
 * the search parameters, then those behind the hash. Buying posts to the site's own orders route,
 * found by cutting the path after its third segment, so /-/site/shopping/x gives
 * /-/site/shopping/orders. The cashier address that comes back goes to the window around the page.
 * Sharing posts the details before the request to share, so they arrive first.
 */
interface Offer {
  site: string
  name: string
  /**
   * Goes into the image and into the share details, which are used outside this page, so it should
   * be a full address.
   */
  picture: string
  /**
   * Whole fen, divided by 100 only for show.
   */
  fen: number
}

/** What it posts is what real partner sites post to the web view. */
export const partnerPage = ({ site, name, picture, fen }: Offer) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${site}</title>
<style>
  body { margin: 0; padding: 16px; font: 16px/1.6 system-ui, sans-serif; color: #23302a; background: #f4f7f5 }
  section, dl { margin: 0 0 16px; padding: 16px; border-radius: 12px; background: #fff; overflow-wrap: anywhere }
  h1 { margin: 0 0 12px; font-size: 20px } h2 { margin: 12px 0 0; font-size: 17px }
  img { display: block; width: 100%; height: 180px; border-radius: 8px; object-fit: cover }
  b { color: #ff4d2e; font-size: 22px }
  p { display: flex; gap: 12px; margin: 12px 0 0 }
  button { flex: 1; height: 44px; border: 1px solid #16a27a; border-radius: 22px; color: #16a27a; background: #fff; font: inherit }
  button.main { color: #fff; background: #16a27a }
  dt { color: #6d7a73; font-size: 13px } dd { margin: 0 0 12px }
</style>
<h1>${site}</h1>
<section>
  <img src="${picture}" alt="">
  <h2>${name}</h2>
  <b>¥${(fen / 100).toFixed(2)}</b>
  <p><button id="share">分享</button><button id="pay" class="main">立即购买</button></p>
</section>
<dl></dl>
<script>
  const list = document.querySelector('dl')
  const show = () => {
    const [route, query = ''] = location.hash.replace(/^#/, '').split('?')
    const rows = [['页面', route || '/'], ...new URLSearchParams(location.search), ...new URLSearchParams(query)]
    list.textContent = ''
    list.append(...rows.flatMap((row) => row.map((text, at) => Object.assign(document.createElement(at ? 'dd' : 'dt'), { textContent: text }))))
  }
  show()
  addEventListener('hashchange', show)

  const tell = (type, params) => parent.postMessage({ type, params }, '*')
  document.querySelector('#pay').onclick = async () => {
    const site = location.pathname.split('/').slice(0, 4).join('/')
    const { orderId, url } = await (await fetch(site + '/orders', { method: 'POST' })).json()
    tell('pay', { url: encodeURIComponent(url), orderId })
  }
  document.querySelector('#share').onclick = () => {
    const [address] = location.href.split('?')
    tell('shareParam', { data: { title: ${JSON.stringify(name)}, shareUrl: address, imageUrl: ${JSON.stringify(picture)} } })
    tell('share')
  }
</script>
</html>`
