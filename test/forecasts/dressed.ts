import { trinket } from '../../sandbox/features/carry/kinds'
import { creaturesOf, regroup } from '../../sandbox/features/elves/roster'
import { BOOKS } from '../../sandbox/features/elves/skill_books'
import { formationLevels, lineupOf, TeamType } from '../../sandbox/features/formation/teams'
import { COLLAR, equipmentId } from '../../sandbox/features/gear/equipment_kinds'
import { EMERALD, RUBY, stoneId } from '../../sandbox/features/gear/stone_kinds'
import { putOn } from '../../sandbox/features/gear/wearing'
import { piecesOf } from '../../sandbox/features/guild_research/fossil_suits'
import { fossilsOf } from '../../sandbox/features/guild_research/fossils'
import { activate, plateOf } from '../../sandbox/features/guild_research/stone_plate'
import { STONES } from '../../sandbox/features/guild_research/stones'
import { bags } from '../../sandbox/features/item/bag'
import type { Player } from '../../sandbox/player'

const line = (type: number, value: number, percent = false) => ({ id: type, type, value, percent, range: [] })
const LINES = [1, 2, 3, 4, 5, 6].flatMap((type) => [line(type, 17 + type), line(type, 150 + type, true)])

/** Gives the first team of a veteran all that adds to attributes: gear, stones, helpers, research and more. */
export function dress(player: Player): void {
  const creatures = creaturesOf(player)
  for (const creature of creatures.slice(0, 6)) {
    // In the same bag as the gear, and before it.
    const book = { id: BOOKS[0]!.id, cultureAttr: [{ type: 2, value: 1 }] }
    bags.mapBag.add(player, { ...book, enter: true, owner: creature.uid })
    const star = { type: 1, value: 2, exp: 20 }
    const collar = { id: equipmentId(COLLAR, 4), equipdata: LINES.slice(2, 6), cultureAttr: [star] }
    putOn(bags.mapBag.add(player, collar), creature, { pos: 1, key: 1 })
    for (const [at, id] of [stoneId(RUBY, 5), stoneId(EMERALD, 4)].entries())
      putOn(bags.stoneBag.add(player, { id, equipdata: LINES.slice(at, -2) }), creature, {
        pos: 1,
        key: at + 1,
      })
    for (const attribute of [1, 2, 3]) {
      const item = { id: trinket(3, attribute), enter: true, owner: creature.uid }
      creature.carryitem.push(bags.carryBag.add(player, item).uid)
    }
  }
  const [helper, other] = [10, 11].map((uid) => creatures.find((each) => each.uid === uid))
  regroup(player, lineupOf(player, TeamType.assist)!, [helper, other])
  lineupOf(player)!.formId = 3
  formationLevels(player)[3] = [4, 0]
  activate(player, STONES)
  plateOf(player).research = 2
  for (const id of piecesOf(2)) fossilsOf(player).pieces.set(id, 4)
  fossilsOf(player).suits.set(2, 3)
}
