import { expect, test } from 'vitest'
import { icon } from '../../sandbox/art/icons'
import { offered } from '../../sandbox/feature'
import '../../sandbox/features'
import { ROBOT_NAMES, robotLook } from '../../sandbox/features/common/robots'
import { RIVALS } from '../../sandbox/features/league/rivals'
import { CITY, FIELD, LEFT, RIGHT } from '../../sandbox/features/main/button'
import { strollers } from '../../sandbox/features/map/strollers'
import { sexOf } from '../../sandbox/features/wardrobe/outfits'
import { addColumns, type Rows, tables, tableText, type Words, words } from '../../sandbox/tables'
import { RedCfgs } from '../../src/mgrs/redpoint_mgr/red_cfgs'

/** Columns that hold ids of another table's rows, one or a list; 0 stands for none. */
const LINKS: Record<string, keyof Rows> = {
  'npc.animpath': 'animpath',
  'npc.i18id': 'i18n',
  'npc.entermap': 'map',
  'npc.buttonsortid': 'buttonsort',
  'map.music': 'sound',
  'weather.res': 'animpath',
  'weather.music': 'sound',
  'boss.cardid': 'card',
  'card.image': 'image',
  'card.changeway': 'card',
  'card.cardid': 'card',
  'createrole.cardid': 'card',
  'wardrobe.sourse': 'image',
  'roleimage.res': 'image',
  'buttonsort.npcid': 'npc',
  'buttonsort.mapid': 'map',
  'item.way': 'access',
  'task.desc': 'taskdesc',
  'task.rewardDefs': 'reward',
  'maintask.taskid': 'task',
  'maprefresh.animation': 'animpath',
  'mainpass.bossid': 'image',
  'pavilion.npcid': 'pavilionnpc',
  'pavilion.sceneid': 'map',
  'pavilion.reward': 'reward',
  'pavilionnpc.robot': 'card',
  'island.sceneid': 'map',
  'mine.cjid': 'map',
  'varrowenmap.mapID': 'map',
  'singleInstance.sceneID': 'map',
  'adventure.buttonsortID': 'buttonsort',
}

/** The ids of a price or a reward, wherever it stands in a row. */
function itemsIn(value: unknown): string[] {
  if (Array.isArray(value)) return value.flatMap(itemsIn)
  if (typeof value !== 'object' || !value) return []
  if ('type' in value && 'value' in value && typeof value.value === 'string')
    return [value.value.split(':')[0]!]
  return Object.values(value).flatMap(itemsIn)
}

test('the tables name only rows that exist', () => {
  const missing: string[] = []
  const check = (from: string, table: keyof Rows, id: unknown) => {
    if (id && !(String(id) in tables[table])) missing.push(`${from} names ${table} ${id}`)
  }
  for (const [name, rows] of Object.entries(tables)) {
    for (const [id, row] of Object.entries(rows)) {
      for (const item of itemsIn(row)) check(`${name} ${id}`, 'item', item)
      for (const [column, value] of Object.entries(row)) {
        const table = LINKS[`${name}.${column}`]
        if (table) for (const link of [value].flat(2)) check(`${name} ${id} ${column}`, table, link)
      }
    }
  }
  expect(missing).toEqual([])
})

/** What these do is done on screens of their own; anything else is used in the bag. */
const USED_ELSEWHERE = [
  'CARDCHIP',
  'CHIP',
  'EFFORT',
  'EMBATTLEEXP',
  'GOLDRETURN',
  'RECHARGERETURN',
  'WARDROBECHIP',
]
const OWN_WINDOW = ['VOUCHER']
const USING_BUTTONS = [1, 2, 12, 13]
const CHOOSES = 3

test('what the bag holds for its effect can be used there', () => {
  const useless = Object.entries(tables.item).filter(([, { effecttype, effectvalue = [], isuse = [] }]) => {
    if (!effecttype || USED_ELSEWHERE.includes(effecttype)) return false
    const choice = effecttype === 'REWARD' && effectvalue.includes(CHOOSES)
    const hasButton =
      choice || OWN_WINDOW.includes(effecttype) || isuse.some((no) => USING_BUTTONS.includes(no))
    return !hasButton || !(effecttype in offered('uses'))
  })
  expect(useless.map(([id, { name }]) => `${id} ${(name as Words).en}`)).toEqual([])
})

test('what the growth of creatures costs can be had by everybody', () => {
  const { cardstar, cardrank, cardevolution, cardgiant, cardgiantbook } = tables
  const asked = itemsIn([cardstar, cardrank, cardevolution, cardgiant, cardgiantbook])
  const given = new Set(itemsIn([tables.reward, Object.values(offered('wares')).map(({ gives }) => gives)]))
  const missing = [...new Set(asked)].filter((id) => Number(id) > 100 && !given.has(id))
  expect(missing.map((id) => (tables.item[Number(id)]!.name as Words).en)).toEqual([])
})

test('what growth asks for has a place that has it, and one price in diamonds', () => {
  const { access, mall, reward, dailyInstance, cardstar, cardevolution, cardlevel } = tables
  const [STORE, MAKE_UP, OFFERS, DIAMONDS] = [1, 99, 10, '1']
  const has = (way: number, item: string) => {
    const { link, param } = access[way]!
    const ware = Number(param?.goods)
    if (ware) return mall[ware]!.type === param!.openType && itemsIn(reward[ware]).includes(item)
    return link![0]!.value === 101 && itemsIn(dailyInstance).includes(item)
  }
  const asked = new Set(itemsIn([cardstar, cardevolution, cardlevel]))
  const lost = [...asked].filter((id) => !tables.item[Number(id)]!.way!.some((way) => has(way, id)))
  expect(lost).toEqual([])

  const prices = new Map<string, Set<number>>()
  for (const { type, cost = 0, originalcost, costtype, itemModelId } of Object.values(mall)) {
    const gives = reward[itemModelId as number]!.rewardDefs!
    if (![STORE, MAKE_UP, OFFERS].includes(type!) || String(costtype) !== DIAMONDS || gives[1]) continue
    const [item = '', count] = gives[0]!.value.split(':')
    // What an offer strikes out is the price elsewhere.
    const price = type === OFFERS ? originalcost! : cost
    prices.set(item, (prices.get(item) ?? new Set()).add(price / Number(count)))
  }
  expect([...prices].filter(([, each]) => each.size > 1)).toEqual([])
})

test("a feature's columns are served with another feature's rows", () => {
  const served = () => JSON.parse(tableText('item'))
  const before = served()
  addColumns({
    item: (_row, id) => (id === 1 ? { usecondition: words('十级', 'Level 10', '10레벨') } : undefined),
  })
  const added = { usecondition: '十级', usecondition_en: 'Level 10', usecondition_kr: '10레벨' }
  expect(served()).toEqual({ ...before, 1: { ...before[1], ...added } })
})

test('no two functions of the main screen have the same icon', () => {
  const names = new Map<string, Set<unknown>>()
  for (const row of Object.values(tables.buttonsort ?? {})) {
    if (![LEFT, CITY, RIGHT, FIELD].includes(row.posType ?? 0)) continue
    const picture = icon(row.icon ?? '')
    names.set(picture, (names.get(picture) ?? new Set()).add(row.title))
  }
  expect(names.size).toBeGreaterThan(20)
  expect([...names.values()].filter(({ size }) => size > 1)).toEqual([])
})

test('the button of an event names an activity that there is', () => {
  const activities = offered('activities')
  const named = Object.entries(tables.buttonsort).flatMap(([id, { activityId = [] }]) =>
    activityId.map((activity) => ({ id, activity })),
  )
  expect(named.filter(({ activity }) => !(activity in activities))).toEqual([])
})

test('a red point belongs to a button, or has a number of its own from 10000 on', () => {
  expect(Object.keys(RedCfgs).filter((key) => +key < 10000 && !(key in tables.buttonsort))).toEqual([])
})

test('no stroller and no robot of the world looks like another, and each is dressed for their sex', () => {
  const robots = Array.from({ length: ROBOT_NAMES }, (_, at) => robotLook(at + 1))
  const people = [...robots, ...strollers.map(({ look: { sex, wardrobe } }) => ({ sex, outfit: wardrobe! }))]
  const figures = people.map(({ outfit }) => tables.image![tables.wardrobe![outfit]!.sourse!]!.model!)
  expect(new Set(figures).size).toBe(people.length)
  expect(figures.map(sexOf)).toEqual(people.map(({ sex }) => sex))
})

test('no other trainer has the name of somebody who lives in the world', () => {
  const cast = Object.values(tables.npc!).flatMap(({ name }) => (name as Words).en.match(/\p{L}{3,}/gu) ?? [])
  const robots = Object.values(tables.arearankname!).map(({ name }) => (name as Words).en)
  const others = [...robots, ...[...strollers, ...RIVALS.flat()].map(({ look }) => look.name!)]
  expect(cast).toContain('Odette')
  expect(others.filter((name) => cast.includes(name.split(' ').at(-1)!))).toEqual([])
})
