import { expect, test } from 'vitest'
import { stage } from '#engine'
import { clock, DAY } from '../../sandbox/clock'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { guildOf } from '../../sandbox/features/guild/guilds'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { agencyOf } from '../../sandbox/features/travel/trips'
import { Proto_MAP } from '../../src/protocol'
import { Config } from '../../src/tables'
import { main_btn_unit } from '../../src/view/main/main_btn_unit'
import { portraits } from '../../src/view/trainer/portraits'
import { zqx } from '../../src/zqx'
import { holdRewards, lit } from '../activity/events'
import { takeRewards } from '../draws/draws'
import {
  another,
  answer,
  cell,
  closeAll,
  command,
  enter,
  inside,
  picture,
  play,
  player,
  reconnect,
  relogin,
  seconds,
  sees,
  seesNo,
  show,
  spoil,
  tap,
  until,
} from '../play'

const FIELD = 10001
const [EXPERIENCE, POOL] = [3, 4]
const HOLIDAY_LOGIN = 10359
const dot = (badge: string) => inside(badge, 'rpNode')

/** The buttons of the city and its drawer that wear a mark. */
function shining(): (string | undefined)[] {
  const names: (string | undefined)[] = []
  stage.scene.find((node) => {
    if (node.active && node.getComponent(main_btn_unit)?.waits)
      names.push(Config('buttonsort')![Number(node._nickName)]!.title)
    return false
  })
  return names
}

/** Days until all of the festival is on. */
const FESTIVAL = 12

test.each([
  { who: 'new', most: 5 },
  { who: 'veteran', most: 10 },
] as const)(
  'only a handful of buttons shine for the $who, also later and at festivals',
  async ({ who, most }) => {
    await play(who, { usual: true })
    await seconds(2)
    expect(shining()).toContain('Capsules')
    expect(shining().length, shining().join()).toBeLessThanOrEqual(most)
    // Of the formations and the guild.
    await seesNo('spBZ_HD', 'spGH_HD')
    await picture('the city')
    for (const [days, more] of [
      [1, 0],
      [FESTIVAL - 1, 2],
    ] as const) {
      await relogin({ away: () => clock.skip(days * DAY) })
      await seconds(2)
      expect(shining().length, shining().join()).toBeLessThanOrEqual(most + more)
    }
  },
)

test('a map reward lights the map button from its stage until it is taken', async () => {
  await play('new')
  await enter(FIELD)
  await seesNo(dot('mapPoint'))
  await command(`setmainpass ${Config('map')![FIELD]!.rewardkey![1]}`)
  await sees(dot('mapPoint'))
  await picture('the map button')
  zqx.Net.request(Proto_MAP.Scene.MsgGetMapRwdReq, { sceneId: FIELD })
  await seesNo(dot('mapPoint'))
  spoil('Scene.MsgMapRwdInfoReq', 'late')
  await relogin()
  await enter(FIELD)
  await answer()
  await seesNo(dot('mapPoint'))
})

test('what waits is marked, however late the login’s answer that tells of it', async () => {
  await play('veteran')
  another('Mila').ask('Friend.MsgAddApplyReq', { roleId: [roleOf(player).roleId] })
  for (const [request, ...marks] of [
    ['Role.MsgRoleDataReq', 'getAdventureRed', 'getFriendPoint', 'getGuildCopyPoint'],
    ['Bag.MsgBagDataReq', 'getElvesPoint', 'getOfferBossRedPoint', 'getPumpkin_2_RedPoint'],
    ['Bag.MsgChipBagDataReq', 'getZuvodexPoint'],
    ['Count.MsgAllCountReq', 'getDailycopyRed'],
    ['Friend.MsgApplyListReq', 'getFriendPoint', 'applyFriendPoint'],
    ['Task.MsgTaskListReq', 'getActivePoint', 'getActiveTaskPoint'],
  ] as const) {
    spoil(request, 'late')
    await relogin()
    await answer()
    await until(() => marks.every(lit), 20)
  }
})

test('an event is marked though its rewards come late', async () => {
  await play('veteran')
  const arrive = holdRewards()
  await relogin()
  expect(lit('getSuperGroupRedPoint')).toBe(false)
  arrive()
  await until(() => lit('getSuperGroupRedPoint') && lit('getGroupPurchaseRedPoint'))
})

test('an event is marked once the clock has opened it', async () => {
  await play('veteran')
  const start = Math.floor(zqx.CodeBase.getServTime()) + 10
  const later = { openTimeS: start, showTimeS: start }
  const { list } = zqx.NewStore.getData('actListInfo').actDataList!
  player.send('Activity.MsgActListRsp', {
    list: list.map((event) => (event.actId === HOLIDAY_LOGIN ? { ...event, ...later } : event)),
  })
  await until(() => !lit('getlimitHolidaySignInRedPoint'))
  await until(() => lit('getlimitHolidaySignInRedPoint'), 15)
})

test('who asked during a break to be a friend, or to join the guild, is marked after it', async () => {
  await play('veteran', { usual: true })
  const mila = another('Mila')
  await seesNo('spGH_HD')
  expect(lit('getFriendPoint')).toBe(false)
  await reconnect(() => {
    mila.ask('Friend.MsgAddApplyReq', { roleId: [roleOf(player).roleId] })
    mila.ask('Alliance.MsgJoinAllianceReq', { allianceId: guildOf(player)!.id })
  })
  await sees('spGH_HD')
  await until(() => lit('getFriendPoint'))
})

test('a creature that came back from its travels during a break shows on "Adventure"', async () => {
  await play('veteran')
  const { slots } = agencyOf(player)
  for (const slot of slots) slot.status = 0
  await relogin()
  await seesNo('spTravel')
  await reconnect(() => void Object.assign(slots[0]!, { status: 2, endTime: 1 }))
  await sees('spTravel')
})

test('no mark calls to what is still locked', async () => {
  await play('new', { prepare: (player) => changeRole(player, { friendpoint: 0 }) })
  await until(() => shining().includes('Capsules'))
  await tap('Capsules')
  await tap('Grand capsule')
  await tap('Draw 1')
  await takeRewards()
  await closeAll()
  // The free draws of the other capsules come with level 5.
  await until(() => !shining().includes('Capsules'), 5)
  player.send('Budokan.MsgGetPassCountRsp', { count: 1 })
  await enter(FIELD)
  await seesNo('spGH_ZZ', 'ndTipTop')
  changeRole(player, { lv: 30 })
  await sees('spGH_ZZ', 'ndTipTop')
  await until(() => shining().includes('Capsules'))
})

test('a new portrait lights the avatar until it has been looked at', async () => {
  await play('veteran')
  await seesNo(dot('portraitPoint'))
  const { id } = portraits().find(({ cfg, have }) => !have && cfg.consume?.length)!.cfg
  zqx.Net.request(Proto_MAP.RoleHead.MsgUnlockHeadReq, { id })
  await sees(dot('portraitPoint'))
  await picture('the avatar')
  await show('change_head_sys')
  await tap(
    cell(
      'change_head_unit',
      portraits().findIndex(({ cfg }) => cfg.id === id),
    ),
  )
  await closeAll()
  await seesNo(dot('portraitPoint'))
})

test('a creature that can grow lights the creature button until it has grown', async () => {
  await play('new')
  await command(`additem ${POOL} 5000`)
  await seconds(1)
  await seesNo(dot('creaturesPoint'))
  const creature = creaturesOf(player)[0]!
  await command(`additem ${EXPERIENCE} 500`)
  await sees(dot('creaturesPoint'))
  zqx.Net.request(Proto_MAP.Card.MsgCardUpLvReq, { uid: creature.uid, lv: 10 })
  await seesNo(dot('creaturesPoint'))
})
