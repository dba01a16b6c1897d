import type { Tables } from '../../tables'
import { scene } from './maps'

export const placeholder = true

/** The scenes of modes that the world does not have yet. */
export const tables: Tables = {
  map: {
    15101: scene(151, ['浮灯群岛', 'Isles of Floating Lanterns'], 'sea-1'),
    30002: scene(302, ['公会秘境', 'Guild Wilds'], 'snow-2'),
    50001: scene(501, ['神兽岛', 'Isle of Beasts'], 'beach-2'),
    100101: scene(1001, ['地下城', 'City Below'], 'rock-4'),
  },
}
