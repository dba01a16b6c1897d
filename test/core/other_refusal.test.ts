import { expect, test } from 'vitest'
import { strollers } from '../../sandbox/features/map/strollers'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { openTab } from '../elves/veteran'
import {
  asked,
  cell,
  count,
  inside,
  open,
  play,
  seconds,
  sees,
  slow,
  spoil,
  tap,
  told,
  type,
  views,
} from '../play'

const ATTRIBUTES = 0
const [SHOP, LEAGUE] = [71, 234]

/** From now on the line is slow, and a request that nobody here made is under way to its refusal. */
async function refuseARename() {
  slow(5)
  spoil('Role.MsgChangeNameReq', 'refused')
  zqx.Net.request(Proto_MAP.Role.MsgChangeNameReq, { name: 'Ann' })
  await seconds(1)
}

const refused = () => told('That isn’t possible right now')

async function openWare() {
  await play('veteran')
  await open(SHOP)
  await tap('Whetstone')
  await tap('Buy')
  await sees('bigShop_t_pop')
}

async function openNature() {
  await openTab(ATTRIBUTES)
  await tap('btnNature')
}

async function openTrips() {
  await play('veteran')
  await tap('Adventure')
  await tap('Daily dungeons')
  await tap(cell('types', 1))
}

async function reroll() {
  await tap('Reroll')
  if (count('OK')) await tap('OK')
}

test.each([
  ['goods', 'Mall.MsgBuyMallItemReq', openWare, () => tap(inside('bigShop_t_pop', 'Buy'))],
  ['a nature', 'Card.MsgClearCharacterReq', openNature, reroll],
  ['a battle', 'DailyCopy.MsgBattleReq', openTrips, () => tap(inside(cell('stages', 0), 'Battle'))],
] as const)('it lets no second tap pay for %s', async (_, request, show, buy) => {
  await show()
  await refuseARename()
  await buy()
  await refused()
  await buy()
  await seconds(30)
  expect(asked(request)).toHaveLength(1)
})

test('it lets no figure of the league open a profile', async () => {
  await play('veteran')
  await refuseARename()
  await open(LEAGUE)
  await refused()
  await seconds(15)
  expect(views()).not.toContain('check_information_pop')
})

test('a search for a trainer is answered all the same', async () => {
  await play('veteran')
  await tap('Friends')
  await tap('slotAdd')
  await refuseARename()
  await type('editSearch', strollers.at(-1)!.look.name, 'enter')
  await refused()
  await sees(cell('found', 0))
})
