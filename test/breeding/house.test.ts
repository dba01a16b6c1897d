import { expect, onTestFinished, test } from 'vitest'
import { DAY, MINUTE } from '../../sandbox/clock'
import { consignmentsOf, houseOf, STRAW } from '../../sandbox/features/breeding/house'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { held } from '../../sandbox/features/item/goods'
import { DIAMONDS } from '../../sandbox/rewards'
import { Proto_MAP } from '../../src/protocol'
import { candidates } from '../../src/view/breeding/consign/pair'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  closeAll,
  drag,
  npc,
  open,
  picture,
  play,
  player,
  relogin,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  tapOutside,
  textOf,
  told,
  until,
  views,
  walkTo,
} from '../play'

const [KEEPER, MATCHMAKER, NANNY, EXIT] = [1011001, 1011002, 1011003, 1011004]
const [MALE, FEMALE] = [1, 2]
const CONSIGN = 'PetHouse.MsgPetHouseLayCardReq'

/** Drags a creature of the open tab into a place. */
async function place(slot: number, sex: number, group = 1, placed: number[] = []): Promise<number> {
  const bench = candidates(group, placed)
  const seat = bench.findIndex((creature) => creature.sex === sex)
  await drag(`seat${seat}`, `slot${slot}`)
  return bench[seat]!.uid
}

async function consignPair() {
  await place(1, FEMALE, 1, [await place(0, MALE)])
  await tap('Drop off')
  await sees('Speed up')
}

test('Percy leads into the house, whose keeper raises it to the top', async () => {
  await play('veteran')
  await walkTo(npc(4))
  await tap(npc(4))
  await until('Keeper Olive · Lv.2')
  await sees('homeegg_map_sys')
  await picture('the house')
  await tap(npc(KEEPER))
  await until('Level 2')
  await picture('level 2')
  spoil('PetHouse.MsgPetHouseLevelUpReq', 'refused')
  await tap('Upgrade')
  await sees('Level 2')
  spoil('PetHouse.MsgPetHouseLevelUpReq', 'late')
  await tap('Upgrade')
  await tap('Upgrade')
  await answer()
  await sees('Level 3', 'Highest mood: 140')
  expect(held(player, STRAW)).toBe(100)
  await tap('Upgrade')
  await tap('Upgrade')
  await sees('Level 5', 'max', /highest level/)
  await seesNo('Upgrade')
  await picture('the top')
  await closeAll()
  await sees('Keeper Olive · Lv.5')
  for (const [keeper, title] of [
    [MATCHMAKER, 'Day care'],
    [NANNY, 'Pet room'],
  ] as const) {
    await walkTo({ x: 28, y: 30 })
    await seconds(1)
    await tap(npc(keeper))
    await until(title)
    await closeAll()
  }
  await walkTo({ x: 28, y: 33 })
  await tap(npc(EXIT))
  await until(() => zqx.SceneMgr.getCurMapId() === 20001)
  expect(views()).not.toContain('homeegg_map_sys')
})

test('a new trainer sees empty rooms and can pay for nothing', async () => {
  await play('new')
  await open(221)
  await tap('Upgrade')
  await told('Not enough resources')
  expect(houseOf(player).lv).toBe(1)
  await closeAll()
  await open(222)
  await tap('Drop off')
  await told('Place two creatures first')
  await picture('no pair')
  await closeAll()
  await open(223)
  await sees(/Nobody lives here/)
  await tap('btnTalk')
  await picture('no pets')
})

test('only a male and a female of one group are consigned, at the price of their own group', async () => {
  await play('veteran')
  await open(222)
  const male = await place(0, MALE)
  await tap('Water')
  await place(1, MALE, 2)
  await tap('Drop off')
  await told('It takes a male and a female')
  await drag('slot1', 'bench')
  await tap('Drop off')
  await told('Place two creatures first')
  await place(1, FEMALE, 2)
  await tap('Drop off')
  await told('They need to be in the same egg group')
  await tap('Field')
  const female = await place(1, FEMALE, 1, [male])
  await tap('slot1')
  await tap('Plant')
  await sees('120/5')
  await picture('a pair')
  spoil(CONSIGN, 'refused')
  await tap('Drop off')
  spoil(CONSIGN, 'late')
  await tap('Drop off')
  await tap('Drop off')
  await answer()
  expect(asked(CONSIGN)).toEqual([{ cardList: [male, female] }, { cardList: [male, female] }])
  expect(held(player, STRAW)).toBe(115)
  expect(creaturesOf(player).map(({ uid }) => uid)).toContain(male)
})

test('a pair is taken back, hurried for free and for diamonds, and its egg collected', async () => {
  await play('veteran')
  await open(222)
  await consignPair()
  const { happy } = consignmentsOf(player)[0]!
  await drag('slot0', 'bench')
  await seesNo('ndAdd')
  await skip(25 * MINUTE)
  await seconds(1)
  expect(textOf('txtCounter')).toBe(String(happy + 2))
  await picture('waiting')
  await tap('Take them back')
  await tap('OK')
  await sees('Drop off', 'ndAdd')

  const diamonds = held(player, DIAMONDS)
  for (const price of [0, 2 * (100 - happy)]) {
    await consignPair()
    await tap('Speed up')
    await sees(`Spend ${price} diamonds on the missing ${100 - happy} happiness?`)
    await tap('OK')
    await seesNo('Speed up', 'Take them back')
    expect(held(player, DIAMONDS)).toBe(diamonds - price)
    await tap('Collect the egg')
    await sees('Field egg')
    await picture('an egg')
    await tapOutside()
  }
})

test('a pair that was left overnight has its egg ready', async () => {
  await play('veteran')
  await open(222)
  await consignPair()
  await skip(DAY)
  await relogin()
  await open(222)
  await sees('Collect the egg', '100 / 100')
  await seesNo('Speed up')
})

test('level and pair are seen although the served message map keeps neither', async () => {
  await play('veteran', { offCamera: true })
  const keys = Reflect.get(zqx.NewStore, '_dataKeys')
  const kept = { ...keys }
  onTestFinished(() => void Object.assign(keys, kept))
  for (const name of ['MsgPetHouseLevelUpRsp', 'MsgPetHouseLayCardUpdate'] as const)
    delete keys[Proto_MAP.PetHouse[name].id]
  await open(221)
  await tap('Upgrade')
  await sees('Level 3')
  await closeAll()
  await open(222)
  await consignPair()
  await tap('Take them back')
  await tap('OK')
  await sees('Drop off')
  expect(consignmentsOf(player)).toEqual([])
})
