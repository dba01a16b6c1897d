import { beforeEach, expect, test } from 'vitest'
import { creaturesOf, grow } from '../../sandbox/features/elves/roster'
import { MINT } from '../../sandbox/features/elves/step_goods'
import { charge } from '../../sandbox/features/item/goods'
import { rewards } from '../../sandbox/rewards'
import { spirit_character_cleanup_unit } from '../../src/view/spirit/spirit_character_cleanup_unit'
import { natureOf } from '../../src/view/spirit/spirit_model'
import { zqx } from '../../src/zqx'
import { Growth, grown, held, mine } from '../elves/veteran'
import {
  asked,
  drag,
  inside,
  lift,
  moveTo,
  nodeOf,
  picture,
  play,
  player,
  press,
  seconds,
  sees,
  seesNo,
  show,
  shown,
  spoil,
  tap,
  textOf,
  texts,
  told,
  until,
} from '../play'
import { keepArrivalsAway } from '../scene/arrivals'

const [BLAZEFOX, TIDEFIN, UMBRELLE] = [1013, 1022, 1121]
const APPLE = 7019
const team = (number = 0) => zqx.CodeBase.getTeamFunc(1, number)!.flatMap((member) => member?.id ?? [])

beforeEach(async () => {
  await play('veteran')
  await show('spirit_uibase_sys')
  await sees('Blazefox', 'Reset')
})

test('creatures are dragged into a team and out of it, and about the bag', async () => {
  await picture('attributes')
  await tap('btnBag')
  await sees('Umbrelle', 'Idle')
  await picture('bag')
  const [first, second] = [texts('seat0'), texts('seat1')]
  await drag('seat0', 'seat1')
  expect([texts('seat1'), texts('seat0')]).toEqual([first, second])

  await press('seat0')
  await moveTo('exp')
  expect(nodeOf('ghost').opacity).toBe(255)
  await picture('carried')
  await lift()
  await seesNo('ghost')

  await tap('Team 2')
  await drag('seat1', 'slot5')
  await until(() => team(1).length === 4)
  expect(team(1).at(-1)).toBe(UMBRELLE)
  await tap('Team 1')
  await drag(inside('bench', 'Nightdrake'), 'slot0')
  await told('The team has one of this species already')
  await drag('slot0', 'bench')
  await until(() => team().length === 5)
  expect(team()).not.toContain(BLAZEFOX)

  await tap('btnSort')
  await tap('By level')
  await sees(inside('seat0', 'Lv.40'))

  await tap(inside('spirit_uibase_sys', 'btnBack'))
  await sees('Reset')
  await tap('Team 2')
  await sees('worn')
  await picture('worn piece')
  await tap(inside('spirit_uibase_sys', 'btnBack'))
  await seesNo('spirit_uibase_sys')
})

test('level and intimacy go to the chosen creature, tap after tap', async () => {
  await tap('slot1')
  await tap('Raise')
  await tap('+1 level')
  await tap('+1 level')
  await sees('Lv.42')
  expect([BLAZEFOX, TIDEFIN].map((species) => grown(species, Growth.LEVEL).value)).toEqual([40, 42])
  await picture('level')
  await tap('Friendship')
  await sees('Lv.5')
  await picture('intimacy')
  const apples = held(APPLE)
  await tap(inside('spirit_intimacy_sys', 'Level up'))
  await sees('Lv.6')
  expect(held(APPLE)).toBe(apples - 12)
  await tap('Potential')
  await picture('talent')
})

test('the nature is reset once for each turn of the reel, also after a refusal', async () => {
  await tap('Reset')
  const before = mine(BLAZEFOX).character
  spoil('Card.MsgClearCharacterReq', 'refused')
  await tap('Reset nature')
  await tap('Reset nature')
  await tap('Reset nature')
  expect(asked('Card.MsgClearCharacterReq')).toHaveLength(2)
  expect(textOf(inside('spirit_character_sys', 'txtNature'))).toBe(natureOf(before).name)
  await seconds(3)
  expect(mine(BLAZEFOX).character).not.toBe(before)
  expect(textOf(inside('spirit_character_sys', 'txtNature'))).toBe(natureOf(mine(BLAZEFOX).character).name)
  await picture('reset')
  await tap('Back')
  await seesNo('spirit_character_sys')
  await sees('Reset')
})

test.each([
  ['before', (told: () => void, paid: () => void) => [paid, told]],
  ['after', (told: () => void, paid: () => void) => [told, paid]],
])('the reel turns also when the same nature comes again, and its price %s it', async (_, news) => {
  await tap('Reset')
  keepArrivalsAway()
  spoil('Card.MsgClearCharacterReq', 'lost')
  await tap('Reset nature')
  for (const tell of news(
    () => grow(player, creaturesOf(player)[0]!, () => {}),
    () => charge(player, rewards([MINT, 1])),
  ))
    tell()
  await until(() => shown(spirit_character_cleanup_unit).turning, 2)
})
