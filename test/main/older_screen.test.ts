/*
 * Tries the older main screen through the views of a gallery: gathered buttons, strips, the red
 * packet and the offers. `openStrips` brings up the strips, and `eventsOn` has to come before the
 * views that show event buttons. The tests compare places on the screen as well as what the client
 * asked and what the server's role holds.
 */
import { expect, test } from 'vitest'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import {
  asked,
  command,
  count,
  heard,
  inside,
  nodeOf,
  picture,
  play,
  player,
  relogin,
  scrollTo,
  seconds,
  sees,
  seesNo,
  show,
  showCells,
  tap,
  views,
} from '../play'
import { eventsOn } from './events_on'

const EVENTS = 1026

async function openStrips(): Promise<void> {
  await show('kit_gallery', { shelf: 'main' })
  await tap('Strips')
}

test('gains of the same item are told as one', async () => {
  await play('veteran')
  await show('kit_gallery', { shelf: 'main' })
  await tap('Gain')
  await sees('The shop exists')
  await sees(/Coins x520/)
  await sees(/Diamonds x1/)
  await seesNo('Button 999 exists')
  await picture('the shelf')
})

test('gathered buttons open beside their button, and close when there are none', async () => {
  await play('veteran')
  // Five events, so that the panel has more than four buttons to show further down.
  await eventsOn([10229, 10043, 10215, 10042, 10186])
  await show('kit_gallery', { shelf: 'main' })
  await tap('Scene')
  await seconds(2)
  await picture('the older scene')
  await show('act_actbtns_sys', { btnId: EVENTS })
  await seconds(3)
  const heightOf = (node: ReturnType<typeof nodeOf>) => node.toWorld({ x: 0, y: 0 }).y
  const button = nodeOf(inside('main_sceneUI_sys', String(EVENTS)))
  // The panel starts at the lower edge of its button, half the button's height below the middle.
  expect(heightOf(nodeOf('ndPanel'))).toBeCloseTo(heightOf(button) - button.height / 2)
  expect(count(inside('ndPanel', 'main_btn_unit'))).toBeGreaterThan(4)
  await picture('gathered')
})

test('a button that gathers nothing opens no lasting panel', async () => {
  await play('veteran')
  // This button has no events behind it, so after three seconds no view may be left.
  await show('act_actbtns_sys', { btnId: 1009 })
  await seconds(3)
  expect(views()).toEqual([])
})

test('the older strips bring waiting buttons to the bottom, and offer a packet until it is grabbed', async () => {
  await play('veteran')
  await eventsOn([10229])
  await openStrips()
  await sees(inside('ndExtras', 'Mail'))
  await seesNo('ndPacket')
  // Read before the packet is sent, because its amount isn't fixed here; the test asks only that
  // the coins grow.
  const coins = roleOf(player).coin
  await command('redpacket')
  await seconds(2)
  await picture('the older strips')
  // Tapped twice on purpose: the list of requests below must still hold a single one, with the ids
  // of the packet that was announced.
  await tap('Grab', { times: 2 })
  const { id, roleId, uid } = heard('RedPacket.MsgRedPacketRsp')[0]!.list[0]!
  expect(asked('RedPacket.RobRedPacketReq')).toEqual([{ id, roleId, uid }])
  expect(roleOf(player).coin).toBeGreaterThan(coins)
  await seesNo('ndPacket')
})

test('the first top-up is offered, and then a blessing, once', async () => {
  // Set while the player is prepared, so that the first login already finds no top-up.
  await play('veteran', { prepare: (player) => changeRole(player, { isrecharge: 0 }) })
  const offerUnder = async (button: string) => {
    await sees('ndOffer')
    // The offer has to stand centred under its button, so the middles are compared and not the
    // left edges, as the widths may differ.
    const [offer, above] = [nodeOf('ndOffer').worldBox, nodeOf(inside('ndOfferBtns', button)).worldBox]
    expect(offer.x + offer.width / 2).toBeCloseTo(above.x + above.width / 2)
    await picture(`the offer under ${button}`)
    // Closing one offer is what brings the next, so the calls below depend on their order.
    await tap('btnCloseOffer')
  }
  await openStrips()
  await offerUnder('1048')
  await offerUnder('1135')
  await seesNo('ndOffer')
  await relogin()
  await openStrips()
  // After a new login the top-up is offered again, as none was made, but the blessing is not.
  await offerUnder('1048')
  await seesNo('ndOffer')
})

test('with every event on, the left column scrolls to its last button', async () => {
  await play('veteran')
  // Without ids this turns on the events of all buttons in the table, which makes the column too
  // long for the screen.
  await eventsOn()
  await openStrips()
  await seconds(2)
  await picture('every event')
  await scrollTo(inside('ndLeftBtns', 'Lantern fund'))
  const { x, y } = nodeOf(inside('ndLeftBtns', '1194')).worldBox
  // Compared as a pair, so that a failure shows which of the two failed: the left edge or the
  // height.
  expect([x < 100, y > 0]).toEqual([true, true])
})

test('a function button can be the cell of a list', async () => {
  await play('new')
  await showCells('main_btn_unit', [1013])
  await tap(inside('cells', 'Mail'))
  await sees('Collect all')
})
