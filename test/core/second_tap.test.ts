import { expect, test } from 'vitest'
import { EditBox } from '#engine'
import { now } from '../../sandbox/clock'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { guildOf, memberIn, pushMember } from '../../sandbox/features/guild/guilds'
import { give } from '../../sandbox/features/item/goods'
import { petBag } from '../../sandbox/features/pet/pets'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { heldOf } from '../../src/mgrs/code_base/items'
import { zqx } from '../../src/zqx'
import { tapButton } from '../activity/events'
import { leave } from '../elves/steps'
import { openTab, subTab } from '../elves/veteran'
import { NIBBIN, openPet, PUFFET, tick } from '../pet/pets'
import {
  answer,
  asked,
  cell,
  inside,
  lift,
  nodeOf,
  nth,
  open,
  pay,
  paying,
  play,
  player,
  press,
  seconds,
  sees,
  show,
  slow,
  spoil,
  type Target,
  tap,
  tips,
  until,
  views,
} from '../play'
import { inTheField } from '../stages/road'

const [RAISE, STARS] = [1, 3]

async function openPets() {
  await play('veteran')
  await openPet(NIBBIN)
  await tap('Raise')
}

async function openOldPanel() {
  await play('veteran')
  await show('spirit_uibase_sys')
  await tap('Raise')
}

async function openWheelShop() {
  await play('veteran', { prepare: (trainer) => give(trainer, 22, 100) })
  await open(277)
  await tap('Shop')
}

async function openHoliday() {
  await play('veteran')
  await open(278)
  await tap('Shell trade')
}

const tellOfPet = () => petBag.changed(player, petBag.of(player).find(({ id }) => id !== NIBBIN)!)
const tellOfCreature = () =>
  player.send('Bag.MsgUpdateCardBagRsp', { list: [{ opt: 2, item: creaturesOf(player).at(-1)! }] })
const tellOfWheel = () =>
  player.send('Activity.MsgCrossWheelUpdate', {
    returnEnd: 0,
    goldPool: 5,
    msgList: [],
    cashList: [],
    rwdList: [],
  })

test.each([
  [
    'a quick battle',
    'MainPass.MsgFastbattleReq',
    () => inTheField('veteran').then(() => tap('Quick')),
    'btnBattle',
    () => changeRole(player, { coin: 5 }),
  ],
  ['a pet’s level', 'Bag.MsgUpLevelReq', openPets, 'Level up', tellOfPet],
  ['a creature’s level', 'Card.MsgCardUpLvReq', () => openTab(RAISE), '+1 level', tellOfCreature],
  ['a level in the older panel', 'Card.MsgCardUpLvReq', openOldPanel, '+1 level', tellOfCreature],
  [
    'goods of the wheel',
    'Activity.MsgCrossWheelCashReq',
    openWheelShop,
    inside(cell('wares', 0), 'Trade'),
    tellOfWheel,
  ],
  [
    'a holiday exchange',
    'Activity.MsgGetFestivalWelfareRwdReq',
    openHoliday,
    inside(cell('rows', 2), 'Trade'),
    () => player.send('Activity.MsgUpdateFestivalWelfareRsp', { day: 3 }),
  ],
] as const)(
  'news of something else lets no second tap pay for %s',
  async (_, request, show, button, news) => {
    await show()
    spoil(request, 'late')
    await tap(button)
    await news()
    await seconds(0.5)
    await tap(button)
    expect(asked(request)).toHaveLength(1)
    await answer()
    await seconds(0.5)
    // What a quick battle brings may be better gear.
    zqx.ViewMgr.closeUI('item_getEquip_pop')
    await tap(button)
    expect(asked(request)).toHaveLength(2)
  },
)

async function openGifts() {
  await play('veteran')
  await tap('Guild')
  await tap('Donate')
}
const gifts = () => asked('Alliance.MsgContributeReq').length
const give20 = inside('advanced', 'Give')

test.each([
  ['at once', 0, 0, 1],
  ['just after the answer', 0.5, 0.4, 1],
  ['just after a late answer', 4, 3.8, 1],
  ['when the new price has been seen', 2, 0.4, 2],
])('a second tap on a guild gift, %s', async (_, apart, answered, given) => {
  await openGifts()
  slow(answered)
  await tap(give20, { times: 2, apart })
  await seconds(1)
  expect(gifts()).toBe(given)
})

test('who has pressed a price does not pay the one that has come since', async () => {
  await openGifts()
  await press(give20)
  const guild = guildOf(player)!
  const me = memberIn(guild, roleOf(player).roleId)!
  me.gifts.push(now())
  pushMember(guild, me)
  await seconds(0.5)
  await lift()
  expect(gifts()).toBe(0)
  await tap(give20)
  expect(gifts()).toBe(1)
})

test.each([0, 0.1, 0.2])(
  'a double tap on "Buy", %f s apart, leaves the amount window open',
  async (apart) => {
    await play('veteran')
    await open(71)
    await tap('Whetstone')
    await tap('Buy', { times: 2, apart })
    expect(views()).toContain('bigShop_t_pop')
    await tap('ndAdd', { times: 3, apart: 0.1 })
    expect(nodeOf('quantity').getComponent(EditBox)?.string).toBe('4')
  },
)

test.each([
  ['the shop', () => tap('txtDiamond'), 'Pile'],
  ['a festival’s packs', () => tapButton('Festival'), '$1'],
  ['the seven gifts', () => tapButton('Seven gifts'), '$5'],
  ['an older card', () => show('active_month_sys'), '$15'],
] as const)('a double tap on the host’s sheet buys nothing from %s beneath', async (_, show, button) => {
  await play('veteran')
  await show()
  await tap(button)
  await pay('cancel', button)
  await seconds(0.1)
  await tap(button, { force: true })
  expect(paying()).toBeUndefined()
  await tap(button)
  expect(paying()).toBeDefined()
})

test.each([
  ['goods', () => play('veteran').then(() => open(71)), 'btnBuy', 'How many?'],
  ['a star', () => openTab(STARS), inside('ndLower', 'Star up'), 'OK'],
] as const)(
  'who has closed the question about %s may ask at once again',
  async (_, show, button, question) => {
    await show()
    // The second tap lands beside the question.
    await tap(button, { times: 3, apart: 0.6 })
    await sees(question)
    expect(tips()).toEqual([])
  },
)

test('a double tap on "OK" opens no profile from the ranking beneath', async () => {
  await play('veteran')
  await tapButton('Rankings')
  zqx.ViewMgr.showAlert({ describe: 'Well done!', oneButton: true })
  await tap('OK', { times: 2 })
  await seconds(1)
  expect(views()).toEqual(['common_uibase_sys'])
})

test('a slow double tap takes a title off, and not back on', async () => {
  await play('veteran')
  await open(6)
  await tap('Take off', { times: 2, apart: 0.4 })
  expect(asked('Title.MsgTitleDress')).toHaveLength(1)
})

const DIAMONDS = 1
const playRich = () => play('veteran', { prepare: (trainer) => changeRole(trainer, { gold: 9000 }) })

test.each([
  ['the grand capsule', 'Activity.MsgSeniorDrawReq', () => open(37, { type: 2 }), 'Draw 10', 'Rewards!'],
  ['the prize wheel', 'Activity.MsgCrossWheelDrawReq', () => open(277), 'Draw 1', 'You’ve won!'],
] as const)('who taps a reward of %s away buys no more draws', async (_, request, show, button, title) => {
  await playRich()
  await show()
  await tap(button)
  await until(title, 15)
  await seconds(1)
  await tap(button, { times: 2, apart: 0.9, force: true })
  await seconds(1)
  expect(asked(request)).toHaveLength(1)
  await tap(button)
  expect(asked(request)).toHaveLength(2)
})

/** With what is short bought for diamonds. */
async function openStep(items: number[], shortcut: string, ...doors: Target[]) {
  for (const item of items) leave(player, item, 0)
  await tap(shortcut)
  for (const door of [...doors, 'Buy what’s short']) await tap(door)
}

test.each([
  ['a holiday pack', () => open(278).then(() => tap('Packs')), inside(cell('rows', 0), 'Buy'), 0.66, 60],
  ['a bargain', () => open(337), 'Buy', 0.5, 80],
  ['a free new boss', () => open(276), 'New boss', 0.5, 0],
  ['friendship', () => openStep([7019, 7020], 'Creatures', subTab(1)), 'Fill up', 0.66, 56],
  ['a slot', () => openStep([6022], 'Bag', 'ndEquip6', 'Enhance'), 'btnPay', 0.66, 15],
] as const)('the second touch on %s pays for nothing else', async (_, show, button, apart, price) => {
  await playRich()
  await show()
  const before = heldOf(DIAMONDS)
  await tap(button, { times: 2, apart })
  await seconds(2)
  expect(before - heldOf(DIAMONDS)).toBe(price)
})

async function chooseTwoPets() {
  await play('veteran')
  await openPet(PUFFET)
  for (const step of ['Raise', 'Advance', 'slot']) await tap(step)
  for (const line of [0, 1]) await tick(line)
}

async function choosePumpkins() {
  await play('veteran')
  await open(179)
  await tap('btnChoose')
  await tap(nth(inside('offer', 'spItem'), 1))
}

async function lookAtPortrait() {
  await play('veteran')
  for (const step of ['spRoleHead', 'avatar', cell('svHeads', 4)]) await tap(step)
}

test.each([
  ['a choice of pets', 'Bag.MsgUpStarReq', chooseTwoPets, 'OK (2/2)'],
  ['a choice of pumpkins', 'Activity.MsgFlopCardReq', choosePumpkins, 'Choose'],
  ['a locked portrait', 'RoleHead.MsgUnlockHeadReq', lookAtPortrait, 'Unlock'],
] as const)('the second touch on %s uses nothing up', async (_, request, show, button) => {
  await show()
  await tap(button, { times: 2, apart: 0.7 })
  await seconds(1)
  expect(asked(request)).toEqual([])
})

const levelUp = inside('spirit_intimacy_sys', 'Level up')

test.each([
  ['a creature’s level', 'Card.MsgCardUpLvReq', () => openTab(RAISE), '+1 level'],
  ['a pet’s level', 'Bag.MsgUpLevelReq', openPets, 'Level up'],
  ['a friendship', 'Card.MsgRelationReq', () => openOldPanel().then(() => tap('Friendship')), levelUp],
] as const)('%s rises as fast as the player taps', async (_, request, show, button) => {
  await show()
  // The answer brings another price just before the second tap.
  slow(0.4)
  await tap(button, { times: 2, apart: 0.6 })
  expect(asked(request)).toHaveLength(2)
})
