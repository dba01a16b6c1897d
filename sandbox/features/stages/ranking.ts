import type { Rankings } from '../rank/ranks'
import { stagesOf } from './stages'

export const rankings: Rankings = {
  11: { merit: (player) => [stagesOf(player)], stranger: ({ lv }) => [Math.floor(lv * 1.4)] },
}
