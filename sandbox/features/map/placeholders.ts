import type { Tables } from '../../tables'
import { scene } from './maps'

export const placeholder = true

/** The scenes of modes that the world does not have yet. */
export const tables: Tables = {
  map: {
    30002: scene(302, ['公会秘境', 'Guild Wilds'], 'snow-2'),
  },
}
