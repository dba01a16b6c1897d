import { test } from 'vitest'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { Proto_MAP } from '../../src/protocol'
import { Config } from '../../src/tables'
import { portraits } from '../../src/view/trainer/portraits'
import { zqx } from '../../src/zqx'
import {
  cell,
  closeAll,
  command,
  enter,
  inside,
  picture,
  play,
  player,
  seconds,
  sees,
  seesNo,
  show,
  tap,
} from '../play'

const FIELD = 10001
const [EXPERIENCE, POOL] = [3, 4]
const dot = (badge: string) => inside(badge, 'rpNode')

test('a map reward lights the map button from its stage until it is taken', async () => {
  await play('new')
  await enter(FIELD)
  await seesNo(dot('mapPoint'))
  await command(`setmainpass ${Config('map')![FIELD]!.rewardkey![1]}`)
  await sees(dot('mapPoint'))
  await picture('the map button')
  zqx.Net.request(Proto_MAP.Scene.MsgGetMapRwdReq, { sceneId: FIELD })
  await seesNo(dot('mapPoint'))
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
