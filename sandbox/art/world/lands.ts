import { seedOf } from '../names'
import { atolls } from './atoll'
import { camp } from './camp'
import { caves } from './cave'
import { city } from './city'
import { field, meadows } from './field'
import { gardens } from './garden'
import { grottos } from './grotto'
import { halls } from './hall'
import { homes } from './home'
import { isles } from './isles'
import type { Land } from './land'
import { nestIsles } from './nest_isles'
import { nurseries } from './nursery'
import { street } from './street'
import { trails } from './trail'
import { undercities } from './undercity'
import { wilds } from './wilds'

const KINDS: Record<string, (seed: number) => Land> = {
  autumn: (seed) => meadows(seed, 'autumn'),
  snow: (seed) => meadows(seed, 'snow'),
  beach: (seed) => meadows(seed, 'beach'),
  sea: isles,
  rock: caves,
  grotto: grottos,
  undercity: undercities,
  trail: (seed) => trails(seed, 'meadow'),
  autumntrail: (seed) => trails(seed, 'autumn'),
  beachtrail: (seed) => trails(seed, 'beach'),
  snowtrail: (seed) => trails(seed, 'snow'),
  street: (seed) => street(seed, 'meadow', ['groveGym', 'tideGym', 'emberGym'], true),
  autumnstreet: (seed) => street(seed, 'autumn', ['thunderGym', 'cragGym', 'duskGym'], false),
  garden: (seed) => gardens(seed, 'meadow'),
  autumngarden: (seed) => gardens(seed, 'autumn'),
  snowgarden: (seed) => gardens(seed, 'snow'),
  ...atolls,
  hall: halls,
  home: homes,
  nursery: nurseries,
}

/** The client asks for the world map of the nests by one name and for its picture by the other. */
const known: Record<string, Land> = { city, field, camp, wilds, mxtz_kydd: nestIsles, tiled_db: nestIsles }

/**
 * The land of a map's name. `city`, `field`, `camp` and `wilds` have plans of their own, `snow-4` and the like are wilds of that kind,
 * anything else is a meadow.
 */
export function landOf(name: string): Land {
  const [kind] = name.split('-') as [string]
  known[name] ??= (KINDS[kind] ?? meadows)(seedOf(name))
  return known[name]
}
