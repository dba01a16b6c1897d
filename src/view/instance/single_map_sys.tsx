/*
 * Draws the controls over a single-player instance: the corner map with the goal, the button for
 * leaving, the finger and the key counter. Two followed methods fill in goal and keys from the
 * current pass. The pass answer and the closing of the win screen both lead to offer(), which
 * opens the reward choice when the run turns finished. wasFinished carries the last seen state
 * between those calls.
 */
import { forever, moveBy, sequence } from '#engine'
import { Panel, Piece, pressable, Rich, RoundBtn, Txt } from '../../core/kit'
import { isBattleUnderWay } from '../../entity/ask_battle'
import { boxPicture } from '../../entity/entity_singlebox'
import { curPass, curPassRow } from '../../mgrs/code_base/instance'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { onDark } from '../../skin/on_dark'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_maptop_unit } from '../common/common_maptop_unit'
import { askToLeave } from '../common/leave_mode'
import { litmap_unit } from '../map'
import { view_base } from '../view_base'
import { offerFlop } from './offer_flop'

declare module '../../layouts/names' {
  interface Called {
    single_map_sys: single_map_sys
  }
}

const [GO_TO, DEFEAT, LEAVE] = [1002689, 1002680, 1002681]
const [DONE, UNDONE] = [1, 5]
const KEY = 2001

export const layout = (
  <node cover fields={{ winFull: true }}>
    <node name="ndSide" left={6} top={226} width={230} height={420}>
      <prefab is="litmap_unit" name="corner" left={0} top={0} />
      <Panel
        name="ndGoal"
        is="tooltip"
        anchor={[0, 1]}
        x={-115}
        y={-22}
        width={296}
        gap={4}
        align="start"
        padding={{ left: 18, top: 14, bottom: 20 }}
      >
        <Txt text={['目标', 'Goal', '목표']} as="label" role="stressed" dark />
        <Rich name="rtGoTo" as="note" dark width={262} />
        <Rich name="rtDefeat" as="note" dark width={262} />
      </Panel>
    </node>
    <RoundBtn
      name="btnLeave"
      icon="icon-city"
      text={['离开', 'Leave', '나가기']}
      right={14}
      top={140}
      click="didClickback"
    />
    <node right={150} top={186}>
      <Piece name="ndFinger" is="arrow-right" />
    </node>
    <Piece name="ndKeys" is="round" right={14} top={262} use={pressable('didClickItem')}>
      <Piece name="ndKeyLight" is="glow" width={170} height={170} hidden />
      <sprite name="spKey" y={4} width={60} height={60} />
      <Txt name="txtKeys" as="number" dark x={28} y={-28} />
    </Piece>
    <prefab is="common_maptop_unit" name="topBar" />
    <prefab is="common_mapchat_unit" bottom={12} centerX={0} />
  </node>
)

/** Lies over the scenes of a single-player instance. */
export class single_map_sys extends view_base {
  private readonly topBar = this.part('topBar', common_maptop_unit)
  private readonly corner = this.part('corner', litmap_unit)
  /**
   * The finished flag as offer() last saw it. It starts false, so a view created on a run that is
   * already finished still offers the reward, provided flopTimes is 0.
   */
  private wasFinished = false

  override initData(): void {
    this.corner.setMapId(zqx.SceneMgr.getCurMapId(), this.part('ndGoal'))
    this.corner.addMask()
    this.topBar._clickBack = (folded) => this.shown('ndSide', folded)
  }

  override initWidget(): void {
    this.picture('spKey', boxPicture(KEY))
    this.part('ndFinger').runAction(forever(sequence(moveBy(0.4, -16, 0), moveBy(0.4, 16, 0))))
    // A new connection may tell of that win before its screen has closed, or after.
    this.nowAndAt(() => isBattleUnderWay() || this.offer(), 'MsgCurPassDataRsp')
    this.follow(this.showGoal)
    this.follow(this.showKeys)
    // During a battle the listener above skips offer() and leaves wasFinished untouched, so the
    // win still counts as new when this event arrives.
    this.addStateLister(() => this.offer(), 'CloseResultWin')
  }

  enterSceneFinish(sceneId: number): void {
    this.corner.refreshMap(sceneId)
    this.topBar.announceTeam()
  }

  didClickItem(): void {
    this.shown('ndKeyLight', true)
  }

  didClickback(): void {
    askToLeave(LEAVE, () => zqx.Net.request(Proto_MAP.SinglePass.MsgExitReq))
  }

  /** Once after the last win, and after each login until a ball is picked. */
  private offer(): void {
    const { finished = false, flopTimes = 0 } = curPass() ?? {}
    // Acts only on the change from unfinished to finished: a second call with finished still true
    // does nothing, and a nonzero flopTimes rules the offer out. Without a current pass finished
    // falls back to false, which arms the check for the next run.
    if (finished && !this.wasFinished && !flopTimes) offerFlop()
    this.wasFinished = finished
  }

  private showGoal(): void {
    const { getConfigRealStr, setRtColor } = zqx.CodeBase
    // The first entry of clear is skipped; the second is the scene to reach and the third the boss
    // to beat. A missing row gives 0 for both.
    const [, scene = 0, boss = 0] = curPassRow()?.clear ?? []
    const [map, card] = [Config('map')?.[scene], Config('card')?.[boss]]
    const finished = !!curPass()?.finished
    // The score stands for the run as a whole, not for a count of kills, so it can only read 0/1
    // or 1/1.
    const score = setRtColor(null, finished ? '1/1' : '0/1', finished ? DONE : UNDONE)
    this.write('rtGoTo', map && text(GO_TO, getConfigRealStr(map, 'name')))
    this.write('rtDefeat', card && onDark(text(DEFEAT, getConfigRealStr(card, 'name')) + score))
    this.shown('ndGoal', !!map)
    this.shown('ndFinger', finished)
  }

  private showKeys(): void {
    const keys = curPass()?.boxKeyNum ?? 0
    this.shown('ndKeys', keys > 0)
    this.write('txtKeys', keys || '')
    // Hiding ndKeys alone would leave the glow switched on, and it would be lit again as soon as
    // the next key came.
    if (!keys) this.shown('ndKeyLight', false)
  }
}
