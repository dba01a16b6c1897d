import { expect, onTestFinished, test } from 'vitest'
import { bags } from '../../sandbox/features/item/bag'
import { give } from '../../sandbox/features/item/goods'
import { Growth } from '../../src/rules/growth'
import { Config } from '../../src/tables'
import { Heading } from '../../src/view/elves/skill/abilities'
import { slotsOf } from '../../src/view/elves/skill/elves_system_skill_unit'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  cell,
  count,
  inside,
  picture,
  play,
  player,
  scrollTo,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  told,
  until,
} from '../play'
import { BLAZEFOX, setGrowth, withhold } from './steps'
import { held, mine, openTab, subTab } from './veteran'

const FOX = 1013
const SKILLS = 2
const BOOKS = 'elves_system_skill_huge_pop'
const FIRE_PAGE = 813011
const [INFERNO_BOOK, SPARK_BOOK] = [813001, 813003]

const equipped = (type: number) => mine(FOX).skill.find((entry) => entry.type === type)!.skillId
const box = (skill: string) => inside(inside('skills', skill), 'btnSelect')
const wornBook = () => zqx.DataMgr.getDataInst('Spirit').getSkillStatue(mine(FOX).uid)

test('skills are taken off and equipped; the slots follow and open their details', async () => {
  await openTab(SKILLS)
  await sees('Ember Claw')
  await picture('skills')
  await scrollTo('Fin Flurry')
  await tap(box('Fin Flurry'))
  await told('Only four skills fit: take one off first')
  await until(() => count(inside(box('Fin Flurry'), 'ndTick')) === 0, 1)

  for (const skill of ['Sun Call', 'Flare', 'Fireball', 'Ember Claw']) {
    await scrollTo(skill)
    await tap(box(skill))
  }
  await told('It needs at least one skill')
  await scrollTo('Fin Flurry')
  await tap(box('Fin Flurry'))
  await until(() => equipped(1).length === 2, 2)
  await sees('Unlocks at level 50')
  await picture('two skills')
  await tap('skill1')
  await sees(inside('elves_system_skill_details_pop', 'Fin Flurry'))
  await picture('one skill')
  // News of others don't take its light.
  setGrowth(player, BLAZEFOX, {})
  await seconds(1)
  expect(count(inside('skill1', 'ndSelect'))).toBe(1)
  await tap('ndCloseBtn')

  await tap(subTab(2))
  await sees('Unlocks at awakening 3')
  await tap('slot3')
  await sees('Zap Kick')
  await tap(subTab(2))
  await sees('Always active')
  await picture('a trait')
  await tap(subTab(3))
  await told('Give it a giant form first')
})

test('a box keeps its new tick until its request is answered or given up, whatever other news come', async () => {
  await openTab(SKILLS)
  const isTicked = () => count(inside(box('Ember Claw'), 'ndTick')) > 0
  spoil('Card.MsgReplaceSkillReq', 'lost')
  await tap(box('Ember Claw'))
  setGrowth(player, BLAZEFOX, {})
  await seconds(1)
  expect(isTicked()).toBe(false)
  await until(isTicked, 20)
})

test('a book is crafted, worn, raised as far as the giant level allows, and taken off', async () => {
  await openTab(SKILLS)
  await tap(subTab(3))
  await sees('No skill book equipped')
  await picture('no book')
  await tap('Book')
  await tap('Pages')
  await tap(cell('items', 1))
  await sees(inside(BOOKS, 'Inferno book'))
  await picture('pages')
  await tap('Craft')
  await sees('55/20')
  await picture('crafting')
  spoil('Bag.MsgComposeReq', 'late')
  await tap(inside('elves_system_skill_huge_skill_synthetic_pop', 'Craft'), { times: 2 })
  await answer()
  await until(() => held(FIRE_PAGE) === 35, 2)
  await tap('Books')
  await sees(inside(BOOKS, 'Inferno'))
  await picture('books')
  await tap('Equip')
  await sees(inside('bookSkills', 'Lv.1'))
  await sees(inside('giantTrait', 'At max giant level'))
  await picture('worn')
  await tap('trait')
  await sees('elves_system_evolution_down_hugeChange_skill_pop')
  await tap('ndCloseBtn')

  const raise = () => tap(inside('elves_system_skill_huge_skill_upgrade_pop', 'Upgrade'))
  await tap(inside('bookSkills', 'Upgrade'))
  await sees('Inferno Lv.2')
  await picture('raising')
  await raise()
  await sees(inside('bookSkills', 'Lv.2'), inside('bookSkills', '90'))
  await tap(inside('bookSkills', 'Upgrade'))
  await raise()
  await told('Raise its giant level first')
  await tap('ndCloseBtn')

  await tap('Book')
  await tap('Take off')
  await tap('OK')
  await sees('No skill book equipped')
  expect(wornBook()).toBeNull()
})

test('a creature wears a book beside its gear; both count, and each comes off alone', async () => {
  await openTab(SKILLS)
  const power = () => mine(FOX).power
  const bare = power()
  await tap(subTab(3))
  await tap('Book')
  await tap('Equip')
  await sees(inside('bookSkills', 'Lv.1'))
  await tap('tab0')
  await tap('gear')
  await tap(inside('elf_equipment_sys', 'Sunfire mask'))
  await tap('Wear')
  await until(() => power() > bare, 2)
  await tap('Take off')
  await until(() => power() === bare, 2)
  expect(wornBook()?.id).toBe(SPARK_BOOK)
})

test('the chosen book stays chosen when a better one comes', async () => {
  await openTab(SKILLS)
  await tap(subTab(3))
  await tap('Book')
  give(player, INFERNO_BOOK, 1)
  await seconds(1)
  await tap('Equip')
  await sees(inside('bookSkills', 'Lv.1'))
  expect(wornBook()?.id).toBe(SPARK_BOOK)
})

test('the news of the bag end what makes and raises a book', async () => {
  await openTab(SKILLS)
  withhold('Bag.MsgComposeRsp', 'Bag.MsgUpLevelRsp')
  await tap(subTab(3))
  await tap('Book')
  await tap(inside(BOOKS, 'Upgrade'))
  await tap(inside('elves_system_skill_huge_skill_upgrade_pop', 'Upgrade'))
  await seesNo('elves_system_skill_huge_skill_upgrade_pop')
  await tap('Pages')
  await tap('Craft')
  await tap(inside('elves_system_skill_huge_skill_synthetic_pop', 'Craft'))
  await seesNo('elves_system_skill_huge_skill_synthetic_pop')
})

test('an answer that says no ends them, too', async () => {
  await openTab(SKILLS)
  spoil('Bag.MsgUpLevelReq', 'lost')
  spoil('Bag.MsgComposeReq', 'lost')
  await tap(subTab(3))
  await tap('Book')
  await tap(inside(BOOKS, 'Upgrade'))
  await tap(inside('elves_system_skill_huge_skill_upgrade_pop', 'Upgrade'))
  player.send('Bag.MsgUpLevelRsp', { result: false })
  await seesNo('elves_system_skill_huge_skill_upgrade_pop')
  await tap('Pages')
  await tap('Craft')
  await tap(inside('elves_system_skill_huge_skill_synthetic_pop', 'Craft'))
  player.send('Bag.MsgComposeRsp', { result: false })
  await seesNo('elves_system_skill_huge_skill_synthetic_pop')
})

test('when another creature wears the only book, the buttons do nothing', async () => {
  await openTab(SKILLS)
  for (const slot of ['slot5', 'slot0']) {
    await tap(slot)
    await tap(subTab(3))
    await tap('Book')
    await tap('Equip')
  }
  await tap(inside(BOOKS, 'Upgrade'))
  await sees(BOOKS)
  await seesNo('elves_system_skill_huge_skill_upgrade_pop')
  expect(asked('Card.MsgHugeSkillBookPutReq')).toHaveLength(1)
})

test('pages in the bag can be crafted or sold', async () => {
  await play('new', { prepare: (player) => give(player, FIRE_PAGE, 55) })
  await tap('Bag')
  await tap('X55')
  await sees('Inferno book', 'Craft')
  await tap('Sell')
  await sees('item_sell_pop')
})

test('the first book that is crafted brings the tab of the books', async () => {
  await openTab(SKILLS, {
    prepare: (owner) => bags.mapBag.take(owner, bags.mapBag.free(owner, SPARK_BOOK)[0]!),
  })
  await tap(subTab(3))
  await tap('Book')
  await seesNo('Books')
  await tap('Craft')
  await tap(inside('elves_system_skill_huge_skill_synthetic_pop', 'Craft'))
  await tap('Books')
  await sees('Equip')
})

test('a super-ancient creature shows its skill', async () => {
  await openTab(SKILLS)
  await seesNo('btnAncient')
  setGrowth(player, BLAZEFOX, { [Growth.ANCIENT]: 1 })
  await tap('btnAncient')
  await sees('Elder Echo', 'ndAncientLit')
  await tap('ndCloseBtn')
  await seesNo('ndAncientLit')
})

test('a trait that can be chosen stands among the traits once it is equipped', async () => {
  const TRAIT = 102
  await play('veteran')
  const card = Config('card')![FOX]!
  const { skill } = card
  onTestFinished(() => void Object.assign(card, { skill }))
  Object.assign(card, { skill: [...skill!, [TRAIT, Growth.AWAKENING, 1, 0]] })
  const creature = { ...mine(FOX), skill: [{ type: 2, skillId: [TRAIT] }] }
  const first = (heading: number) => slotsOf(creature, heading)[0]!.ability?.id
  expect([first(Heading.awakening), first(Heading.trait)]).toEqual([undefined, TRAIT])
})
