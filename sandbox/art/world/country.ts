import type { ThingName } from './things'

/** What open land looks like. */
export interface Country {
  ground: string
  /** A pattern over all of it. */
  texture: 'lawn' | 'waves' | 'gravel'
  /** Grass and flowers strewn over it. */
  sprouts?: string
  /** Where it meets a way. */
  edge: string
  /** What stands there in place of the meadows' own. */
  grows?: Partial<Record<ThingName, ThingName>>
}

export const COUNTRIES = {
  meadow: { ground: '#93CE6E', texture: 'lawn', sprouts: '#5FA450', edge: '#6E8F4A' },
  autumn: {
    ground: '#DDBE6E',
    texture: 'lawn',
    sprouts: '#B88A45',
    edge: '#9A7438',
    grows: { cherry: 'ember', oak: 'maple', fir: 'ember', grass: 'dryGrass', bush: 'flowers' },
  },
  snow: {
    ground: '#E6EFFA',
    texture: 'lawn',
    sprouts: '#A9C4E2',
    edge: '#8FA9CC',
    grows: {
      cherry: 'iceTree',
      oak: 'iceTree',
      maple: 'snowFir',
      fir: 'snowFir',
      grass: 'frost',
      bush: 'rock',
    },
  },
  beach: {
    ground: '#F3DFA9',
    texture: 'lawn',
    sprouts: '#BFB26C',
    edge: '#C2A06A',
    grows: { cherry: 'palm', oak: 'palm', maple: 'palm', fir: 'palm', grass: 'dryGrass', stump: 'shell' },
  },
  /** Water all around the islands. */
  sea: { ground: '#4FA9DC', texture: 'waves', edge: '#6E8F4A', grows: { oak: 'palm' } },
  /** Dark rock around the caverns. */
  rock: { ground: '#3A2D63', texture: 'gravel', edge: '#2B1F4D' },
} satisfies Record<string, Country>
export type CountryName = keyof typeof COUNTRIES
