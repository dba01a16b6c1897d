import { expect, test } from 'vitest'
import { MINUTE } from '../../sandbox/clock'
import { dice } from '../../sandbox/dice'
import { TIMBER } from '../../sandbox/features/bag/trinkets'
import { STRAW } from '../../sandbox/features/breeding/house'
import { treasure, trinket } from '../../sandbox/features/carry/kinds'
import { addCreature, regroup } from '../../sandbox/features/elves/roster'
import { BOOKS } from '../../sandbox/features/elves/skill_books'
import { servedTables } from '../../sandbox/features/elves/stats'
import {
  DAWN_DEW,
  EVOLUTION_LAMP,
  MOONSTONE,
  RANK_CORE,
  STARDUST,
  TITAN_SEED,
} from '../../sandbox/features/elves/step_goods'
import { SUNSTEEL, WHETSTONE } from '../../sandbox/features/equip/pieces'
import { slotsOf } from '../../sandbox/features/equip/worn'
import { lineupOf, TeamType } from '../../sandbox/features/formation/teams'
import {
  CLAWS,
  equipmentId,
  LUCK_STONE,
  MASK,
  POLISH,
  SCRAP,
} from '../../sandbox/features/gear/equipment_kinds'
import { DUST, RUBY, stoneId, TOPAZ } from '../../sandbox/features/gear/stone_kinds'
import { MERIT } from '../../sandbox/features/guild/donations'
import { guildOf } from '../../sandbox/features/guild/guilds'
import { piecesOf } from '../../sandbox/features/guild_research/fossil_suits'
import { plateOf } from '../../sandbox/features/guild_research/stone_plate'
import { RUNE_DUST } from '../../sandbox/features/guild_research/stones'
import { warOf } from '../../sandbox/features/guild_war/wars'
import { HOMELAND } from '../../sandbox/features/homeland/buildings'
import { bags, itemsOf } from '../../sandbox/features/item/bag'
import { BISCUIT, RIBBON, starsAt } from '../../sandbox/features/pet/levels'
import { SOAP } from '../../sandbox/features/pet/wash'
import { changeRole } from '../../sandbox/features/role/role'
import { agencyOf } from '../../sandbox/features/travel/trips'
import { COURIER } from '../../sandbox/features/wardrobe/outfits'
import { TITLE_ITEM } from '../../sandbox/features/wardrobe/titles'
import type { Player } from '../../sandbox/player'
import { COINS, DIAMONDS } from '../../sandbox/rewards'
import { EFFORT_STONE, effortCap, Growth, growthOf } from '../../src/rules/growth'
import { haloCount, petStars } from '../../src/rules/pet'
import { win } from '../adventure/fights'
import {
  BLAZEFOX,
  EVOLUTION_TAB,
  GRANDLEEK,
  leave,
  member,
  NIGHTDRAKE,
  pick,
  SHINEMOTH,
  STAR_TAB,
  setGrowth,
  subTab,
  THUNDERHARE,
  TIDEFIN,
} from '../elves/steps'
import { mine as creatureOf } from '../elves/veteran'
import { tapItem } from '../gear/steps'
import { CHIRRUP, mine, openPet, PUFFET, tick } from '../pet/pets'
import {
  cell,
  command,
  enter,
  heard,
  inside,
  nth,
  open,
  play,
  player,
  rows,
  scrollTo,
  seconds,
  show,
  skip,
  type Target,
  tap,
  tapOutside,
  textOf,
  texts,
  until,
} from '../play'
import { wire } from '../play/session'
import { FIELD } from '../stages/road'
import { dress } from './dressed'
import {
  attributes,
  beyond,
  bonusesIn,
  bonusesSaid,
  type Numbers,
  numberIn,
  priceAt,
  purse,
  risesIn,
  shownNow,
  tiles,
  withBonuses,
} from './reading'

const EXP = 3
const [POOL, PRISM, MINT, CUPCAKE, HONEY, HOURGLASS] = [4, 6033, 6035, 7019, 7020, 811101]
/** A creature of the assist team, whom the others lend nothing. */
const HELPER = 9
const GROVESTAG = 11
const DESERT = 82070
const GREEN_APPLE = 1
const BOOK = BOOKS[0]!
const INK = 813021

interface Step {
  prepare?(player: Player): void
  /** Leads to the window that promises. */
  way(): Promise<unknown>
  says?(): object
  /** By what the step takes: where its price stands, or how many the player picks. */
  price?: Record<number, Target | number>
  take(): Promise<unknown>
  /** The same as it says, now that the step is taken; `gained` is what the player has got. */
  has?(gained: Numbers): object
}

/** Whatever the world has said has arrived, also where it comes late. */
const settled = () => seconds(1 + wire.delay)

const pay = () => tap('btnPay')
async function agree() {
  await pay()
  await tap('OK')
}

/** A step on the creature screen, whose tiles promise attributes. */
const grows = (slot: number, tab: string, sub = 0) => ({
  async way() {
    await tap('Creatures')
    await tap(tab)
    await tap(`slot${slot}`)
    if (sub) await subTab(sub)
  },
  says: (): object => tiles(inside('ndLower', 'stats')),
  has: (): object => attributes(slot),
})

/** "+3 levels", beside its price. */
const levelsOn = (button: string) => numberIn(texts(button)[0]?.split(' ')[0])

const powerAhead = () => numberIn(textOf(inside('after', 'txtPower')))

/** The same on the evolution tab, which names the power too. */
function evolves(slot: number, sub = 0) {
  const { way, says, has } = grows(slot, EVOLUTION_TAB, sub)
  return {
    way,
    says: () => ({ ...says(), power: powerAhead() }),
    has: () => ({ ...has(), power: member(slot).power }),
  }
}

/** The costs beside the button, in their order. */
const items = (...ids: number[]) => Object.fromEntries(ids.map((id, at) => [id, cell('items', at)]))

const through =
  (...doors: Target[]) =>
  async () => {
    for (const door of doors) {
      await tap(door)
      if (wire.delay) await settled()
    }
  }

const olderPanel =
  (...doors: Target[]) =>
  async () => {
    await show('spirit_uibase_sys')
    await through('tab1', ...doors)()
  }

const slots = () => slotsOf(player).map(({ value }) => value)
const has = (slot: number) => () => attributes(slot)
const PET = 'pet_system_pet_details_sys'

/** Counts of what comes back, in no order: the cells have no names. */
const counted = (counts: Iterable<number>) => [...counts].filter(Boolean).sort((a, b) => a - b)

const effortOf = (slot: number, type: number, owner = player) =>
  member(slot, owner).effortAttr.find((effort) => effort.type === type)!
const worn = (owner: Player) =>
  bags.mapBag.of(owner).find(({ id, owner }) => owner === member(BLAZEFOX).uid && id !== BOOK.id)!

/** The worst luck with which a chance of so many percent comes true. */
const luckFor = (target: Target) => numberIn(textOf(target)) / 100 - 0.001

/** A building's level, what it makes in a day, and how much of that it holds. */
const standing = (...parts: string[]) => ({ standing: parts.map((part) => numberIn(textOf(part))) })

const openRuins = through('Targets', inside(cell('strongholds', 2), 'Scout'))

const STEPS: Record<string, Step> = {
  // Creatures

  'a level': { ...grows(TIDEFIN, 'tab1'), price: { [POOL]: 'exp' }, take: () => tap('+1 level') },
  'several levels': {
    ...grows(TIDEFIN, 'tab1'),
    prepare: (owner) => setGrowth(owner, TIDEFIN, { [Growth.LEVEL]: 39 }),
    says: () => ({ level: 39 + levelsOn('btn_upgrade10') }),
    price: { [POOL]: 'btn_upgrade10' },
    take: () => tap('btn_upgrade10'),
    has: () => ({ level: growthOf(member(TIDEFIN), Growth.LEVEL).value }),
  },
  'a level in the older panel': {
    way: olderPanel(),
    says: () => tiles('stats'),
    price: { [POOL]: 'exp' },
    take: () => tap('+1 level'),
    has: has(BLAZEFOX),
  },
  'several levels in the older panel': {
    prepare: (owner) => setGrowth(owner, BLAZEFOX, { [Growth.LEVEL]: 20 }),
    way: olderPanel(),
    says: () => ({ level: 20 + levelsOn('btnLeap') }),
    price: { [POOL]: 'btnLeap' },
    take: () => tap('btnLeap'),
    has: () => ({ level: growthOf(member(BLAZEFOX), Growth.LEVEL).value }),
  },
  friendship: {
    ...grows(BLAZEFOX, 'tab1', 1),
    prepare: (owner) => [CUPCAKE, HONEY].map((snack) => leave(owner, snack, 0)),
    price: { [COINS]: 'btnIntimacy', [DIAMONDS]: 'togMakeUp' },
    take: through('togMakeUp', 'Fill up'),
  },
  'friendship in the older panel': {
    prepare: (owner) => leave(owner, CUPCAKE, 0),
    way: olderPanel('Friendship'),
    says: () => tiles('bonuses'),
    price: { [COINS]: 'coins', [DIAMONDS]: 'diamonds' },
    take: through('fillUp', nth('Level up', 1)),
    has: has(BLAZEFOX),
  },
  potential: {
    async way() {
      await grows(BLAZEFOX, 'tab1', 3).way()
      await through('stat0', 'stat1')()
    },
    price: { [PRISM]: 'btnPrisms' },
    take: () => tap('btnPrisms'),
  },
  effort: {
    async way() {
      await grows(BLAZEFOX, 'tab1', 2).way()
      await tap('stat0')
    },
    says: () => ({ value: 10 * numberIn(textOf('txtStone').split('\n')[0]) }),
    price: { [EFFORT_STONE]: 10 },
    take: () => tap('Use 10'),
    has: () => ({ value: effortOf(BLAZEFOX, 1).value }),
  },
  'another nature': {
    async way() {
      await grows(BLAZEFOX, 'tab0').way()
      await tap('btnNature')
    },
    price: { [MINT]: 'btnItem' },
    take: through('Reroll', 'OK'),
  },
  'a star': {
    ...grows(GRANDLEEK, STAR_TAB),
    price: { [COINS]: 'btnPay', ...items(STARDUST, DAWN_DEW) },
    take: agree,
  },
  'a star after a change of gear': {
    ...grows(GRANDLEEK, STAR_TAB),
    async way() {
      await grows(GRANDLEEK, STAR_TAB).way()
      await tap('gear')
      await tapItem('pieces', equipmentId(CLAWS, 5))
      await through('Wear', inside('elf_equipment_sys', 'btnBack'))()
    },
    price: { [COINS]: 'btnPay', ...items(STARDUST, DAWN_DEW) },
    take: agree,
  },
  'the effort cap of a star': {
    ...grows(GRANDLEEK, STAR_TAB),
    says: () => ({
      cap:
        effortCap(servedTables, member(GRANDLEEK), 1) +
        numberIn(textOf(inside(cell('vwStars', 4), 'txtEffort'))),
    }),
    price: { [COINS]: 'btnPay', ...items(STARDUST, DAWN_DEW) },
    take: agree,
    has: () => ({ cap: effortCap(servedTables, member(GRANDLEEK), 1) }),
  },
  'an awakening': {
    ...grows(GRANDLEEK, STAR_TAB, 1),
    price: { [COINS]: 'btnPay' },
    async take() {
      await pick(0, 1)
      await pay()
    },
  },
  'an infusion': {
    ...grows(BLAZEFOX, STAR_TAB, 2),
    price: { [COINS]: 'btnPay', ...items(RANK_CORE) },
    async take() {
      await pick(0)
      dice.load(luckFor('rate'))
      await pay()
    },
  },
  'the effort cap of a breakthrough': {
    ...grows(THUNDERHARE, STAR_TAB, 2),
    says: () => ({
      cap:
        effortCap(servedTables, member(THUNDERHARE), 1) +
        numberIn(texts('pages').find((line) => /^Effort/.test(line))),
    }),
    price: { [COINS]: 'btnPay' },
    async take() {
      await pick(0)
      await pay()
    },
    has: () => ({ cap: effortCap(servedTables, member(THUNDERHARE), 1) }),
  },
  'an evolution': {
    ...evolves(TIDEFIN),
    price: { [COINS]: 'btnPay', ...items(EVOLUTION_LAMP) },
    take: agree,
  },
  'an evolution for diamonds': {
    ...evolves(TIDEFIN),
    prepare: (owner) => [EVOLUTION_LAMP, COINS].map((id) => leave(owner, id, 1)),
    price: { [COINS]: 1, [EVOLUTION_LAMP]: 1, [DIAMONDS]: 'togMakeUp' },
    take: through('togMakeUp', 'btnPay', 'OK'),
  },
  'another species': {
    ...evolves(SHINEMOTH),
    price: { [COINS]: 'btnPay', ...items(EVOLUTION_LAMP) },
    take: agree,
  },
  'the other species of two': {
    ...evolves(SHINEMOTH),
    async way() {
      await evolves(SHINEMOTH).way()
      await tap('btnRight')
    },
    price: { [COINS]: 'btnPay', ...items(EVOLUTION_LAMP, MOONSTONE) },
    take: agree,
  },
  'the last species of a set': {
    ...evolves(TIDEFIN),
    prepare(owner) {
      addCreature(owner, 1021)
      setGrowth(owner, TIDEFIN, { [Growth.EVOLUTION]: 1 })
      // What helpers lend grows with the set, too; nobody foretells that.
      regroup(owner, lineupOf(owner, TeamType.assist)!, [])
    },
    price: { [COINS]: 'btnPay', ...items(EVOLUTION_LAMP) },
    take: agree,
  },
  'a giant form': {
    ...evolves(GRANDLEEK, 1),
    async way() {
      await evolves(GRANDLEEK, 1).way()
      await tap('Guard')
    },
    says: () => ({ power: powerAhead() }),
    price: { [DIAMONDS]: 'btnPay', ...items(TITAN_SEED, DAWN_DEW) },
    take: pay,
  },
  'a giant level': {
    ...evolves(NIGHTDRAKE, 1),
    says: () => ({ ...tiles('vwChanges'), power: powerAhead() }),
    price: { [DIAMONDS]: 'btnPay', ...items(TITAN_SEED, DAWN_DEW) },
    take: pay,
  },
  'an ancient form': {
    ...evolves(NIGHTDRAKE, 2),
    price: { [COINS]: 'btnPay' },
    async take() {
      await pick(0)
      await pay()
    },
  },
  'a release': {
    async way() {
      await show('elves_system_setFree_sys')
      await scrollTo('Grovestag')
      await tap(inside(inside('spare', 'Grovestag'), 'creature'))
    },
    says: () => ({ counts: counted(rows('refund').map(([count]) => Number(count))) }),
    take: () => tap('btnRelease'),
    has: (gained) => ({ counts: counted(Object.values(gained)) }),
  },

  'a rebirth': {
    prepare: (owner) => setGrowth(owner, GROVESTAG, { [Growth.AWAKENING]: 0, [Growth.RANK]: 0 }),
    async way() {
      await show('elves_system_setFree_sys')
      await through('Rebirth', inside(inside('grown', 'Grovestag'), 'creature'))()
    },
    says: () => ({
      counts: counted([...texts('ordinaryResources'), ...texts('ordinaryMaterials')].map(Number)),
    }),
    price: { [HOURGLASS]: 'ordinary' },
    take: () => tap('ordinary'),
    has: (gained) => ({ counts: counted(Object.values(gained)) }),
  },
  'a skill book’s level': {
    async way() {
      await grows(BLAZEFOX, 'tab2', 3).way()
      await tap(inside('bookSkills', 'Upgrade'))
    },
    says: () => ({ level: numberIn(texts('next').find((text) => /Lv/.test(text))) }),
    price: {
      [BOOK.piece]: cell('materials', 0),
      [INK]: cell('materials', 1),
      [TITAN_SEED]: cell('materials', 2),
    },
    take: () => tap(inside('elves_system_skill_huge_skill_upgrade_pop', 'Upgrade')),
    has: () => ({
      level: growthOf(
        itemsOf(player).find(({ id }) => id === BOOK.id),
        2,
      ).value,
    }),
  },

  // What creatures wear

  'a power stone': {
    async way() {
      await grows(THUNDERHARE, 'tab0').way()
      await tap('btnStones')
      await tapItem('stones', stoneId(TOPAZ, 3))
    },
    says: () => withBonuses(THUNDERHARE, bonusesIn('p_rikiishi_details_pop')),
    take: () => tap('Socket'),
    has: has(THUNDERHARE),
  },
  'a star of gear': {
    async way() {
      await grows(BLAZEFOX, 'tab0').way()
      await through('gear', 'worn', 'Star up')()
    },
    says: () => withBonuses(BLAZEFOX, risesIn('lines')),
    price: { [COINS]: 'btnRaise', [SCRAP]: cell('materials', 0), [STARDUST]: cell('materials', 1) },
    take: () => tap('btnRaise'),
    has: has(BLAZEFOX),
  },
  'an item to carry': {
    async way() {
      await open(69, { data: creatureOf(1013) })
      await tap(nth(inside('bag', 'Amber apple'), 0))
    },
    says: () =>
      withBonuses(BLAZEFOX, bonusesSaid(texts('carryOn_details_pop').find((line) => /%$/.test(line))!)),
    take: () => tap('Carry'),
    has: has(BLAZEFOX),
  },
  'a combined stone': {
    async way() {
      await grows(THUNDERHARE, 'tab0').way()
      await through('btnStones', 'Combine')()
      await tapItem('offered', stoneId(RUBY, 1))
    },
    says: () => ({ [stoneId(RUBY, numberIn(textOf('result')))]: 1 }),
    price: { [COINS]: 'btnMake', [stoneId(RUBY, 1)]: 4 },
    take: () => tap('btnMake'),
    has: (gained) => gained,
  },
  'a salvaged stone': {
    async way() {
      await grows(THUNDERHARE, 'tab0').way()
      await through('btnStones', 'Salvage')()
      await tapItem('spares', stoneId(TOPAZ, 3))
    },
    says: () => ({ [DUST]: numberIn(texts('dust').find((text) => /^\(/.test(text))) }),
    price: { [stoneId(TOPAZ, 3)]: 1 },
    take: () => tap('btnDecompose'),
    has: (gained) => gained,
  },
  'a fuse of gear': {
    prepare: (owner) => worn(owner).equipdata.pop(),
    async way() {
      await grows(BLAZEFOX, 'tab0').way()
      await through('gear', 'worn', 'Fuse', cell('materials', 0), 'ndAdd')()
    },
    says: () => ({ lines: worn(player).equipdata.length + 1 }),
    price: { [COINS]: 'btnFuse', [LUCK_STONE]: 1, [equipmentId(MASK, 4)]: 1 },
    async take() {
      dice.load(luckFor('txtRate'))
      await tap('btnFuse')
    },
    has: () => ({ lines: worn(player).equipdata.length }),
  },
  'a star of a golden item': {
    async way() {
      await open(69, { data: creatureOf(1013) })
      await through(nth(inside('bag', 'Sun crown'), 0), 'Star up')()
      for (const [need, materials] of [[0], [0, 1]].entries()) {
        await tap(inside(cell('needs', need), 'cell'))
        for (const at of materials) await tap(cell('materials', at))
        await tap('Confirm')
      }
    },
    says: () => ({ effect: texts('after').at(-1) }),
    price: { [COINS]: 'btnRH', [treasure(0)]: 1, [trinket(3, 1)]: 1, [trinket(3, 2)]: 1 },
    take: () => tap('btnRH'),
    has: () => ({ effect: texts('after').at(-1) }),
  },
  'a reroll of gear': {
    async way() {
      await grows(BLAZEFOX, 'tab0').way()
      await through('gear', 'worn', 'Reroll')()
    },
    price: { [POLISH]: 'itemPrice' },
    take: () => tap('btnItem'),
  },

  // The trainer

  'a reroll of the trainer’s gear': {
    way: through('Bag', 'ndEquip1', 'Reroll'),
    price: { [COINS]: 'moneyPrice' },
    take: () => tap('btnMoney'),
  },
  'a stronger slot': {
    way: through('Bag', 'ndEquip1', 'Enhance'),
    says() {
      const [now, next] = [tiles(cell('now', 0)), tiles(cell('next', 0))]
      return withBonuses(
        HELPER,
        Object.entries(next).map(([name, sum]) => [name, `+${sum - now[name]!}`]),
      )
    },
    price: { [COINS]: 'btnPay', [WHETSTONE]: 'material' },
    take: pay,
    has: has(HELPER),
  },
  'a stronger slot for diamonds': {
    prepare: (owner) => leave(owner, WHETSTONE, 0),
    way: through('Bag', 'ndEquip4', 'Enhance', 'makeUp'),
    says: () => ({ level: tiles('level').Enhancement }),
    price: { [COINS]: 'btnPay', [DIAMONDS]: 'ndPrice' },
    take: pay,
    has: () => ({ level: slots()[3] }),
  },
  'the weakest slots for diamonds': {
    prepare: (owner) => leave(owner, WHETSTONE, 0),
    async way() {
      await tap('Bag')
      await open(7)
    },
    price: { [DIAMONDS]: 'costAmount', [COINS]: 'moreAmount' },
    take: pay,
  },
  mastery: {
    prepare(owner) {
      for (const [at, slot] of slotsOf(owner).entries()) slot.value = at < 5 ? 20 : 19
    },
    async way() {
      await through('Bag', 'ndEquip6', 'Enhance')()
      await open(13)
    },
    says() {
      const reached = new Map(bonusesIn('reachedLines'))
      const more = bonusesIn('nextLines').map(
        ([name, value]) => [name, `+${numberIn(value) - numberIn(reached.get(name))}`] as const,
      )
      // The last slot is a level stronger, too.
      return withBonuses(HELPER, [...more, ['Speed', '+1']])
    },
    async take() {
      await tapOutside()
      await pay()
    },
    has: has(HELPER),
    price: { [COINS]: 'btnPay', [WHETSTONE]: 'material' },
  },
  'an advanced piece': {
    way: through('Bag', 'ndEquip1', 'Advance'),
    says: () => withBonuses(HELPER, risesIn('lines')),
    price: { [SUNSTEEL]: 'material', [COINS]: 'btnPay' },
    take: pay,
    has: has(HELPER),
  },
  'an outfit': {
    way: () => show('common_fashion_details_pop', { id: COURIER }),
    says: () => withBonuses(HELPER, bonusesIn('bonuses')),
    take: () => command(`additem ${COURIER} 1`),
    has: has(HELPER),
  },
  'a title': {
    way: () => show('common_title_details_pop', { id: TITLE_ITEM }),
    says: () => withBonuses(HELPER, bonusesIn('bonuses')),
    take: () => command(`additem ${TITLE_ITEM} 1`),
    has: has(HELPER),
  },
  'another formation': {
    way: through('Formation', 'btnUpLevel', 'btnRight'),
    says() {
      const [next, now] = [textOf('effects0'), textOf(inside('common_uibase_sys', 'txtLine0'))].map(
        bonusesSaid,
      )
      const lost = now!.map(([name, bonus]) => [name, `${-numberIn(bonus)}%`] as const)
      return withBonuses(BLAZEFOX, [...next!, ...lost])
    },
    async take() {
      await tapOutside()
      await tap('tab4')
    },
    has: has(BLAZEFOX),
  },
  'the assist team': {
    way: () => tap('Assist'),
    says() {
      const lent = texts('total').flatMap((line) => [...line.matchAll(/(\w+): (\d+)/g)])
      return withBonuses(
        BLAZEFOX,
        lent.map(([, name = '', count]) => [name, `-${count}`]),
      )
    },
    take: async () => regroup(player, lineupOf(player, TeamType.assist)!, []),
    has: has(BLAZEFOX),
  },
  'a complete set': {
    async way() {
      await through('Codex', 'Sets')()
      await scrollTo('Rolling stones')
      await tap('Rolling stones')
    },
    says: () => withBonuses(HELPER, bonusesIn('bonuses')),
    async take() {
      addCreature(player, 1052)
    },
    has: has(HELPER),
  },

  // The guild's research

  'a fossil': {
    async way() {
      await open(220)
      await through('Fossils', 'piece0')()
    },
    says: () => withBonuses(BLAZEFOX, risesIn('pieceGains')),
    price: { [COINS]: 'btnRaisePiece', [piecesOf(1)[0]!]: 'costs' },
    take: () => tap('Upgrade'),
    has: has(BLAZEFOX),
  },
  research: {
    way: () => open(262),
    price: { [MERIT]: 'btnResearch' },
    take: () => tap('btnResearch'),
  },
  'a badge': {
    async way() {
      await open(262)
      await tap('stone82065')
      await seconds(2)
      await tap('1')
    },
    says: () => withBonuses(BLAZEFOX, risesIn('gains')),
    price: { [COINS]: 'btnUpgrade', [RUNE_DUST]: 'cost' },
    take: () => tap('Upgrade'),
    has: has(BLAZEFOX),
  },

  // Pets and the homeland

  'a pet’s level': {
    async way() {
      await openPet(CHIRRUP)
      await tap('Raise')
    },
    says: () => tiles(PET),
    price: { [COINS]: 'btnUpgrade', [BISCUIT]: 'svCosts' },
    take: () => tap('btnUpgrade'),
    has: () => shownNow(PET),
  },
  'a pet’s advance': {
    async way() {
      await openPet(PUFFET)
      await through('Raise', 'btnUpgrade')()
    },
    says: () => ({ ...shownNow(PET), ...tiles(PET), ...tiles('pet_system_pet_details_advance_pop') }),
    price: { [COINS]: 'btnAdvance', [RIBBON]: 'pet_system_pet_details_prop_unit', [PUFFET]: 'slot' },
    async take() {
      await tap('slot')
      await tick(0)
      await tick(1)
      await through(/^OK/, 'btnAdvance')()
    },
    has() {
      const stars = petStars(mine(PUFFET)[0]!)
      const reached = Array.from({ length: 25 }, (_, at) => at + 1).filter((level) => starsAt(level) <= stars)
      return { ...shownNow(PET), Stars: stars, 'Level cap': reached.length }
    },
  },
  'a released pet': {
    async way() {
      await open(119)
      await through('Release pets', inside('staying', 'Chirrup'))()
    },
    says: () => ({ counts: counted(texts('svMaterials').map(Number)) }),
    price: { [CHIRRUP]: 'leavingCount' },
    take: through('Release', 'OK'),
    has: (gained) => ({ counts: counted(Object.values(gained)) }),
  },
  'a building': {
    async way() {
      await enter(HOMELAND)
      await show('home_buildmine_sys', { pos: 3 })
    },
    says: () => standing('txtNextLevel', 'txtNextDaily', 'txtNextCapacity'),
    price: { [TIMBER]: cell('costs', 0), [COINS]: cell('costs', 1) },
    take: () => tap('Upgrade'),
    has: () => standing('txtLevel', 'txtDaily', 'txtCapacity'),
  },
  'a donation': {
    way: through('Guild', 'Donate'),
    says() {
      const [exp = 0, active = 0, merit] = ['allianceExp', 'active', 'contribution'].map((gain) =>
        numberIn(textOf(inside('ordinary', gain)).split(' ')[0]),
      )
      const guild = guildOf(player)!
      return { exp: guild.contribution + exp, active: guild.active + active, merit }
    },
    price: { [COINS]: inside('ordinary', 'btnDonate') },
    take: () => tap(inside('ordinary', 'Give')),
    has(gained) {
      const { contribution: exp, active } = guildOf(player)!
      return { exp, active, merit: gained[MERIT] }
    },
  },
  'a trip': {
    prepare(owner) {
      const rises = [1, 2].map((attrId) => ({ attrId, count: 6 }))
      Object.assign(agencyOf(owner).slots[2]!, { attrRwd: rises, bentoId: GREEN_APPLE })
      effortOf(BLAZEFOX, 2, owner).value = effortCap(servedTables, member(BLAZEFOX, owner), 2) - 4
    },
    async way() {
      await open(108)
      await tap(inside(cell('slots', 2), 'Book'))
    },
    says: () =>
      Object.fromEntries(
        rows('efforts').flatMap(([name, value = '', gain]) =>
          gain ? [[name, Number.parseInt(value, 10) + numberIn(gain)]] : [],
        ),
      ),
    price: { [DIAMONDS]: 'btnStart' },
    async take() {
      await tap('Set off')
      await skip(121 * MINUTE)
      await tap(inside(cell('slots', 2), 'Claim'))
    },
    has: () => ({ HP: effortOf(BLAZEFOX, 1).value, Attack: effortOf(BLAZEFOX, 2).value }),
  },
  'the guild’s war buff': {
    prepare: (owner) => Object.assign(warOf(guildOf(owner)!), { buffExp: 280 }),
    async way() {
      await open(264)
      await openRuins()
    },
    says: () => ({ HP: attributes(BLAZEFOX).HP! + tiles('buffs').HP! }),
    async take() {
      await tap('Raid ruins')
      await win()
      await openRuins()
      await tap('Raid ruins')
      await until('Quit')
    },
    has: () => ({ HP: heard('Battle.MsgBattleDataUpdate').at(-1)!.info!.units[0]!.attr[2] }),
  },
  'a pet’s reroll': {
    async way() {
      await openPet(PUFFET)
      await tap('slot')
      await tick(0)
      await through(/^OK/, 'btnWash')()
    },
    says() {
      const [grade = '', auras = ''] = ['svAptitudes', 'svHalos'].map((list) => rows(list)[1]![0])
      return {
        grade: grade.split(' ')[0],
        auras: haloCount(mine(PUFFET)[0]!) + numberIn(auras.split('(')[0]),
      }
    },
    price: { [SOAP]: 'svCosts', [PUFFET]: 1 },
    async take() {
      // The last of the luck that should bring the second of each.
      const [grades, auras] = ['svAptitudes', 'svHalos'].map((list) =>
        rows(list)
          .slice(0, 2)
          .reduce((sum, [odds]) => sum + numberIn(odds) / 100, -0.001),
      )
      dice.load(grades!, auras!)
      await through('Reroll', 'Keep it')()
    },
    has: () => ({
      grade: texts(PET)[texts(PET).indexOf('Aptitude') + 1],
      auras: haloCount(mine(PUFFET)[0]!),
    }),
  },
  'a forged piece': {
    way: through('Bag', 'Melt', 'Forge'),
    says() {
      const [held = 0, price = 0] = textOf('points').split(' / ').map(Number)
      return { lines: bonusesIn('extra').map(([, bonus]) => numberIn(bonus)), points: held - price }
    },
    take: () => tap('btnBuild'),
    has: () => ({
      lines: [...bags.mapBag.of(player)].pop()!.equipdata.map(({ value }) => value),
      points: Number.parseInt(textOf('points'), 10),
    }),
  },
  'a quick battle': {
    prepare: (owner) => changeRole(owner, { fastbattle: 1 }),
    async way() {
      await enter(FIELD)
      await tap('Quick')
    },
    says: () => ({ gains: texts('rewards').map(Number) }),
    price: { [DIAMONDS]: 'btnBattle' },
    take: () => tap('btnBattle'),
    has: (gained) => ({ gains: [COINS, EXP, POOL].map((id) => gained[id]) }),
  },
  'missed rewards': {
    async way() {
      await open(156)
      await through('Missed rewards', inside(cell('missed', 1), 'Buy back'))()
    },
    says: () => ({ counts: counted(rows('missed')[1]!.map((text) => Number(text.split('x')[1]))) }),
    price: { [DIAMONDS]: 'btnGet' },
    take: () => tap('btnGet'),
    has: (gained) => ({ counts: counted(Object.values(gained)) }),
  },
  'a larger nursery': {
    way: () => open(221),
    says: () => ({ next: texts('svGains').filter((_, at) => at % 2) }),
    price: { [STRAW]: cell('costs', 0), [COINS]: cell('costs', 1) },
    take: () => tap('Upgrade'),
    has: () => ({ next: texts('svGains').flatMap((text, at) => (at % 2 ? [] : `${numberIn(text)}`)) }),
  },
}

test.each(Object.entries(STEPS))(
  '%s brings what was promised, for the price that was named',
  async (_, step) => {
    const { way, prepare, says, price = {}, take, has } = step
    await play('veteran', {
      prepare(owner) {
        dress(owner)
        prepare?.(owner)
      },
    })
    await way()
    await settled()
    const [promised, before] = [says?.() ?? {}, purse()]
    const named: Numbers = {}
    for (const [id, target] of Object.entries(price))
      named[id] = typeof target === 'number' ? target : priceAt(target)
    expect(Object.keys(says ? promised : named)).not.toEqual([])
    await take()
    await settled()
    const after = purse()
    expect(has?.(beyond(after, before)) ?? {}).toMatchObject(promised)
    expect(beyond(before, after)).toEqual(named)
  },
)

test('the plate lists what all creatures have of its stones, also when one more is activated', async () => {
  await play('veteran', {
    prepare(owner) {
      dress(owner)
      plateOf(owner).active.delete(DESERT)
      plateOf(owner).research = 0
    },
  })
  await open(262)
  const [listed, had] = [shownNow('gains'), attributes(HELPER)]
  await tap(`stone${DESERT}`)
  await settled()
  const rises = Object.entries(shownNow('gains')).map(
    ([name, value]) => [name, `+${value - (listed[name] ?? 0)}`] as const,
  )
  expect(rises).toHaveLength(6)
  expect(attributes(HELPER)).toMatchObject(withBonuses(HELPER, rises, had))
})

test('a helper’s own attributes stand in the assist team as they are', async () => {
  await play('veteran', { prepare: dress })
  await tap('Assist')
  await settled()
  await tap(inside('first', 'cell'))
  const own = texts('own').flatMap((line) => [...line.matchAll(/(\w+): (\d+)/g)])
  expect(Object.fromEntries(own.map(([, name, count]) => [name, Number(count)]))).toEqual(
    Object.fromEntries(Object.entries(attributes(HELPER)).slice(0, 6)),
  )
})
