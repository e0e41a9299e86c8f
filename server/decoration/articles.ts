/*
 * Supplies the fixed list of travel articles, each with an HTML body and a list of cover pictures,
 * whose addresses both come from `stored`.
 */
import { stored } from '../lib/stored'

const image = (name: string) => `<img src="${stored(`/article/${name}.jpg`)}" alt="">`

/**
 * Several covers become one text joined by semicolons; no pictures give an empty text. Pictures
 * inside the body are separate and come from `image`.
 */
const article = (articleId: string, articleName: string, pictures: string[], articleContent: string) => ({
  articleId,
  articleName,
  articlePicture: pictures.map((name) => stored(`/article/${name}.jpg`)).join(';'),
  articleContent,
  updateTime: '2026-12-20 10:00',
})

export const articles = [
  article(
    '1851170415020490754',
    '第一次来贵州，三天这样走',
    ['huangguoshu-falls', 'xijiang-miao-night'],
    `<p><strong>第一天：贵阳—黄果树。</strong>早班高铁到安顺，中午前进景区，先走水帘洞。</p>${image('huangguoshu-falls-noon')}` +
      `<p><strong>第二天：西江千户苗寨。</strong>下午到，日落前上观景台，灯会一盏一盏亮起来。</p>${image('xijiang-miao-lantern')}` +
      '<p><strong>第三天：凯里吃一顿酸汤鱼，回贵阳。</strong></p>',
  ),
  article(
    '1851170415020490755',
    '冬天上梵净山，带什么',
    ['fanjing-summit-snow'],
    '<p>山顶比山脚低10℃左右。带一件防风外套、一双手套，鞋底要防滑。</p>' +
      '<p>冰爪可以在索道上站免费借。下雪后第二天上午，云海最多。</p>' +
      image('fanjing-winter-morning'),
  ),
  article('1851170415020490756', '没有配图的文章', [], '<p>正文从导航栏下面开始。</p>'),
]
