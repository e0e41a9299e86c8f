import { service } from '../lib/service'

const names: Partial<Record<string, string>> = {
  shopping: '黔货商城',
  'sibling-shop': '多彩好物',
  'consumer-coupon': '消费券',
  'consumer-coupon-backup': '消费券（备用）',
  movie: '电影票',
  travel: '旅游服务',
  'first-ai-helper': '智能助手',
  'second-ai-helper': '智慧客服',
  'destination-map': '导览地图',
}

/** Partner sites as the web view sees them: each names itself and what it was handed. */
export const site = service()

site.get('/:name/*', (call, next) => {
  const name = names[call.req.param('name')]
  return name ? call.html(page(name)) : next()
})

const page = (name: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${name}</title>
<style>
  body { margin: 0; padding: 24px; font: 16px/1.6 system-ui, sans-serif; color: #23302a; background: #f4f7f5 }
  dl { padding: 16px; border-radius: 12px; background: #fff; overflow-wrap: anywhere }
  dt { color: #6d7a73; font-size: 13px } dd { margin: 0 0 12px }
</style>
<h1>${name}</h1>
<dl></dl>
<script>
  const list = document.querySelector('dl')
  const show = () => {
    const [route, query = ''] = location.hash.replace(/^#/, '').split('?')
    const rows = [['页面', route || '/'], ...new URLSearchParams(location.search), ...new URLSearchParams(query)]
    list.replaceChildren(...rows.flatMap((row) => row.map((text, at) => Object.assign(document.createElement(at ? 'dd' : 'dt'), { textContent: text }))))
  }
  show()
  addEventListener('hashchange', show)
</script>
</html>`
