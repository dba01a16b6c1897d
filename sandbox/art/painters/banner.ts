import { posed } from '../figures'
import { landscape, moodOf } from '../landscape'
import { seedOf } from '../names'
import type { Painter } from '../painter'

// Wide pictures at the head of events and special pages.

export const path: Painter['path'] =
  /^(?:other(?=\/\w+$)(?!\/icon_zsfd)(?!\/icon_zxcds_bg)(?!\/venue_)(?!\/bg_hdsl)(?!\/icon_cjnd_bj)(?!\/bg_(?:jstqk|zsk)_bj)|welfare(?!\/bg_sssd)|luckyDraw(?!\/(?:icon_ndj_|capsule_|egg_|stand$))|training(?=\/bg))\/(.+)$/
export const samples = ['other/bg_event', 'training/bg_lxs']

export const paint: Painter['paint'] = ([, name]) => {
  const seed = seedOf(name!)
  const friend = (i: number, x: number, y: number, size: number) =>
    posed(String((seed + i * 37) % 600), x, y, size, i === 2 ? 'left' : 'right')
  // At the travel agency they stand between its name and the album, above the bar.
  const friends =
    name === 'bg_lxs'
      ? [friend(1, 850, 350, 200), friend(2, 1070, 350, 200)]
      : [0, 1, 2].map((i) => friend(i, 300 + i * 400, 500, 260))
  return {
    width: 1408,
    height: 560,
    markup: landscape(seed, moodOf(name!), 1408, 560, 260) + friends.join(''),
  }
}
