/*
 * Shows how a beast stands and offers the one step that fits: closing when it is absent, a fight
 * when it is free, the catch when the player has beaten it. Each redraw first renews the stored
 * encounter, and a tap decides from that same record. Both fight and catch start with a walk to
 * the beast, and the pop closes as soon as the walk has begun.
 */
import { Btn, BtnFace, Plinth, Pop, Showcase, Strip, TimeLeft, Txt } from '../../../core/kit'
import { askBattle } from '../../../entity/ask_battle'
import { usesLeft } from '../../../mgrs/code_base/counts'
import { afresh, BeastStatus } from '../../../mgrs/code_base/islands'
import { tell, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { nameColor } from '../../../skin/look'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { cooldownEnd, type Encounter, FIGHTS, isOwn, rowOfBeast, walkToBeast } from './beasts'

const CATCH_WAY = 166
const [FIGHT, CATCH] = [1002239, 1003028]
const [WILD, DEFEATED, FOUGHT_BY, OWNER] = [1003022, 1003023, 1003024, 1003027]
const [COOLING_DOWN, NO_FIGHTS] = [1001657, 1003003]

export const layout = (
  <Pop gap={20}>
    <Showcase>
      <Plinth name="head" size={152} y={-54} />
    </Showcase>
    <column gap={6}>
      <Txt name="txtName" as="popupTitle" />
      <Txt name="txtState" as="label" role="note" />
      <Txt name="txtFighter" role="short" width={540} align="center" overflow="shrink" />
    </column>
    <Strip name="ndOwner" is="inset" height={64} gap={10} padding={{ left: 28, right: 28 }}>
      <Txt text={OWNER} as="label" />
      <Txt name="txtOwner" as="rowTitle" />
    </Strip>
    <TimeLeft name="clock" />
    <Btn name="btnOpen" as="wide" text={FIGHT} click="didClickOpen" />
  </Pop>
)

/** How it stands with a beast, and the way to its fight or its catch. */
export class beastIsland_beastStaus_pop extends view_base {
  private met!: Encounter

  override initData({ cardId, islandId, bossData }: Encounter): void {
    // A new object, because draw() later replaces cardId and bossData in it; writing to the
    // argument would change the caller's own record.
    this.met = { cardId, islandId, bossData }
  }

  override initWidget(): void {
    this.write('txtTitle', zqx.CodeBase.getConfigRealStr(Config('island')?.[this.met.islandId], 'name'))
    this.follow(this.draw)
  }

  didClickOpen(): void {
    // Status decides in turn: absent, free, then ownership. A beast that is neither absent nor
    // free and not the player's own matches no branch, so the tap does nothing.
    const { status } = this.met.bossData
    if (status === BeastStatus.absent) this.close()
    else if (status === BeastStatus.free) this.fight()
    else if (isOwn(this.met.bossData))
      this.walk(() => zqx.CodeBase.openDesignatedUI(CATCH_WAY, { ...this.met }))
  }

  private fight(): void {
    const { isTimeStampEffective } = zqx.CodeBase
    // The cooldown is tested before the fights left, so a player held back by both is told of the
    // cooldown. Either refusal leaves the pop open and starts no walk.
    if (isTimeStampEffective(cooldownEnd())) return tell(COOLING_DOWN)
    if (usesLeft(FIGHTS) <= 0) return tell(NO_FIGHTS)
    const { bossData, islandId } = this.met
    // The battle is asked for on arrival, by which time this pop has closed; the position and the
    // island are therefore read out beforehand.
    this.walk(() => {
      askBattle(() => zqx.Net.request(Proto_MAP.Island.MsgIslandBattleReq, { pos: bossData.pos, islandId }))
    })
  }

  private walk(arrived: () => void): void {
    walkToBeast(this.met.bossData, arrived)
    this.close()
  }

  private draw(): void {
    const { met } = this
    // The record is renewed before the card, since the row is looked up from the new record. When
    // no row is found the earlier cardId stays.
    met.bossData = afresh(met.bossData, met.islandId)
    met.cardId = rowOfBeast(met.bossData)?.card ?? met.cardId
    const { status, name, delay } = met.bossData
    const { getConfigRealStr, getTimeToChinese, isTimeStampEffective } = zqx.CodeBase
    const card = Config('card')?.[met.cardId]
    const [fought, defeated] = [status === BeastStatus.fought, status === BeastStatus.defeated]
    this.part('head', Plinth).show(met.cardId)
    this.write('txtName', getConfigRealStr(card, 'name'))
    this.part('txtName').color = nameColor('onPage', card?.quality)
    this.write('txtState', text(defeated ? DEFEATED : WILD))
    this.shown('txtFighter', fought)
    this.write('txtFighter', text(FOUGHT_BY, name))
    this.shown('ndOwner', defeated)
    this.write('txtOwner', name)
    this.shown('clock', isTimeStampEffective(delay))
    this.part('clock', TimeLeft).until(delay, { format: getTimeToChinese, over: '' })
    // Grey while the beast is being fought, or once another player has defeated it. For the
    // player's own defeated beast the button is gold with the text of CATCH.
    const barred = fought || (defeated && !isOwn(met.bossData))
    this.part('btnOpen', BtnFace).show(barred ? 'grey' : 'gold', defeated ? CATCH : FIGHT)
    // The closing is put off so that it does not happen inside draw(). An absent beast with a
    // delay of 0 keeps the pop open until the button is tapped.
    if (status === BeastStatus.absent && delay > 0) this.scheduleOnce(() => this.close())
  }
}
