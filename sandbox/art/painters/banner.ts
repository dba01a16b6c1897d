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
  const friends = [0, 1, 2].map((i) =>
    posed(String((seed + i * 37) % 600), 300 + i * 400, 500, 260, i === 2 ? 'left' : 'right'),
  )
  return {
    width: 1408,
    height: 560,
    markup: landscape(seed, moodOf(name!), 1408, 560, 260) + friends.join(''),
  }
}
