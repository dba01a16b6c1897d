import { heldOf } from '../../src/mgrs/code_base/items'
import { Growth, growthOf } from '../../src/rules/growth'
import { zqx } from '../../src/zqx'
import { inside, open, play, sees, tap } from '../play'

export { Growth }

const CREATURES_WAY = 21

/** The veteran's first creature of a species, as the client has it. */
export const mine = (species: number) =>
  zqx.NewStore.getData('bagInfo').cardBag!.find(({ id }) => id === species)!
export const grown = (species: number, type: number) => growthOf(mine(species), type)
export { heldOf as held }

export const subTab = (at: number) => inside('ndLower', `subTab${at}`)

/** The creature screen of a veteran, on one of its tabs. */
export async function openTab(tab: number, options?: Parameters<typeof play>[1]) {
  await play('veteran', options)
  await open(CREATURES_WAY)
  await sees('elves_system_cultivate_down')
  await tap(`tab${tab}`)
}
