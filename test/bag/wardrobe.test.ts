import { expect, test } from 'vitest'
import { give } from '../../sandbox/features/item/goods'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { COURIER, outfitsOf, pictureOf, UNIVERSAL } from '../../sandbox/features/wardrobe/outfits'
import { pieceOf } from '../../sandbox/features/wardrobe/pieces'
import type { Player } from '../../sandbox/player'
import { Proto_MAP } from '../../src/protocol'
import { Config } from '../../src/tables'
import { common_fragmen_item_unit } from '../../src/view/bag'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  cell,
  closeAll,
  command,
  inClient,
  inside,
  nodeOf,
  open,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  tapOutside,
  tips,
  told,
  until,
  views,
} from '../play'
import { serve } from '../served'
import { counted, has } from './trainer'

const [COAT, GOWN, DRESS] = [9, 10, 12]
const figure = () => zqx.DataMgr.getDataInst('Role').getRolePlayerId()

const tapPiece = (outfit: number) =>
  tap(
    nodeOf('svFragment').find((node) => {
      const piece = node.getComponent(common_fragmen_item_unit)?._data
      return piece !== -1 && piece?.id === pieceOf(outfit)
    })!,
  )

async function atThePieces(who: 'new' | 'veteran', prepare?: (player: Player) => void) {
  await play(who, { prepare })
  await tap('Bag')
  await tap('Outfits')
  await tap('Pieces')
}

test('an outfit is made of its own and of universal pieces, and worn', async () => {
  await atThePieces('veteran')
  await tapPiece(GOWN)
  await sees(/^Uses 6 × Gown piece\sand 4 × Universal piece$/)
  await picture('crafting')
  await tap(inside('common_skin_synthesis_pop', 'Craft'))
  await told('You got a new outfit!')
  expect([has(UNIVERSAL), has(pieceOf(GOWN)), asked('Bag.MsgComposeReq').length]).toEqual([4, 0, 1])
  await sees(inside('tab0', 'ndHint'))
  await picture('pieces')
  await tap('tab0')
  await scrollTo(inside('svSkin', 'Scholar’s gown'))
  await tap(inside('svSkin', 'Scholar’s gown'))
  await tap('Wear')
  expect(figure()).toBe(pictureOf(GOWN))
  await tap('Totals')
  await picture('totals')
  await closeAll()
  await picture('on the map')
})

test.each(['an error', 'its answer'])(
  'an outfit that %s refused is not said to be made, and can be made then',
  async (how) => {
    await atThePieces('veteran')
    await tapPiece(GOWN)
    spoil('Bag.MsgComposeReq', how === 'an error' ? 'refused' : 'lost')
    await tap(inside('common_skin_synthesis_pop', 'Craft'))
    if (how === 'its answer') player.send('Bag.MsgComposeRsp', { result: false })
    await seconds(0.5)
    expect(tips().join()).not.toMatch(/outfit/)
    await tap(inside('common_skin_synthesis_pop', 'Craft'))
    await told('You got a new outfit!')
    expect(views()).not.toContain('common_skin_synthesis_pop')
  },
)

test('an outfit is said to be made though more of its pieces came before the tap and before the answer', async () => {
  await atThePieces('veteran')
  await tapPiece(GOWN)
  give(player, pieceOf(GOWN), 10)
  await until(() => counted(pieceOf(GOWN)) === 16)
  spoil('Bag.MsgComposeReq', 'late')
  await tap(inside('common_skin_synthesis_pop', 'Craft'))
  give(player, pieceOf(GOWN), 10)
  await seconds(1)
  await answer()
  await told('You got a new outfit!')
  await seesNo('common_skin_synthesis_pop')
})

test.each([
  ['outfit', 5, 'svSkin', 'Wardrobe.MsgWardrobeDressReq', 'No outfit on'],
  ['title', 6, 'svTitles', 'Title.MsgTitleDress', 'Wear'],
] as const)(
  'a second tap doesn’t take the %s off again, and a lost answer is caught up with',
  async (_, way, list, request, bare) => {
    await play('veteran')
    await open(way)
    await tap(cell(list, 1))
    spoil(request, 'late')
    await tap('Wear')
    await seconds(1)
    await tap('Wear')
    await answer()
    await sees('Take off')
    spoil(request, 'unanswered')
    await tap('Take off')
    await reconnect()
    await sees(bare)
    expect(asked(request)).toHaveLength(2)
  },
)

test('pieces of an outfit for the other sex make nothing', async () => {
  await atThePieces('veteran', (vera) => give(vera, pieceOf(COAT), 9))
  await tapPiece(COAT)
  await sees('You can’t wear this')
  await picture('for the other sex')
  await tap('Craft')
  await told('This outfit isn’t made for your trainer')
  expect(views()).not.toContain('common_skin_synthesis_pop')
})

test.each([
  [1, false],
  [2, true],
])('the whole pieces of a dress call a trainer of sex %i: %s', async (sex, calls) => {
  await play('new', {
    prepare(player) {
      changeRole(player, { sex })
      give(player, pieceOf(DRESS), 12)
    },
  })
  await open(5)
  await sees('svSkin')
  await (calls ? sees : seesNo)(inside('tab1', 'ndHint'))
})

test('too few pieces are refused until universal ones have come', async () => {
  await atThePieces('new')
  const [outfit, missing] = roleOf(player).sex === 1 ? [COAT, 7] : [GOWN, 4]
  await tapPiece(outfit)
  await tap(inside('common_skin_synthesis_pop', 'Craft'))
  await told(/^Not enough/)
  await command(`additem ${UNIVERSAL} ${missing}`)
  await tap(inside('common_skin_synthesis_pop', 'Craft'))
  expect(outfitsOf(player)).toContain(outfit)
})

test('pieces of an outfit tell what they make, whatever their type', async () => {
  await play('veteran')
  serve([Config('item')![pieceOf(GOWN)]!], { type: 'PROP' })
  await open(258, { id: pieceOf(GOWN) })
  await sees(/^\d+\/10$/, inside('bonuses', /%/))
})

test('a title that is taken off leaves the open bag at once', async () => {
  await play('veteran')
  await open(4)
  const { title } = roleOf(player)
  await sees(inside('stage', 'title'))
  await inClient(({ Net }, ...request) => Net.request(...request), Proto_MAP.Title.MsgTitleDress, {
    id: title,
  })
  await seconds(1)
  await seesNo(inside('stage', 'title'))
})

test('an outfit and a title in a letter tell of themselves, and can be worn once collected', async () => {
  await play('veteran')
  await open(25)
  await tap(/For an old friend/)
  await tap(cell('attachments', 0))
  await sees('Courier’s kit', inside('bonuses', '+4%'))
  await picture('an outfit')
  await tapOutside()
  await tap(cell('attachments', 1))
  await sees(inside('common_title_details_pop', '+1%'))
  await picture('a title')
  await tapOutside()
  await tap('Collect')
  expect(outfitsOf(player)).toContain(COURIER)
  await closeAll()
  await open(6)
  await sees(inside('ndWorn', 'Newcomer'))
  await tap(inside('svTitles', 'Pen pal'))
  await tap('Wear')
  await sees(inside('ndWorn', 'Pen pal'))
  await picture('a title worn')
  await tap('Take off')
  await seesNo('ndWorn')
  await scrollTo('Star of the fair')
  await tap('Star of the fair')
  await sees('42/60')
  await tap('Wear')
  await command('setrolelv 43')
  await sees('43/60')
  expect(asked('Title.MsgTitleDress')).toHaveLength(2)
})
