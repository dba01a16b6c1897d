/*
 * Shows one instance as a card with its map, power and texts, and decides whether a tap may enter
 * or sweep it. The button colours are only a hint from the time of drawing: the click handlers
 * check afresh and tell the first condition that fails. What passes goes out through the enter and
 * sweep callbacks that initData stores along with the row.
 */
import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Btn, BtnFace, Piece, Txt } from '../../core/kit'
import { globals } from '../../global'
import { usesLeft } from '../../mgrs/code_base/counts'
import { roleData } from '../../mgrs/code_base/role'
import { tell } from '../../mgrs/code_base/say'
import { textColor } from '../../skin/look'
import type { SingleInstanceRow } from '../../tables/rows/singleInstance'
import { zqx } from '../../zqx'

/** The count group of runs and sweeps. */
export const RUNS = 18

const [TOO_WEAK, NEEDS_RANK_2, NEEDS_RANK_3, PREVIOUS_FIRST] = [1002672, 1002687, 1002688, 1002670]
const [NEVER_CLEARED, NO_USES, VIP_TOO_LOW] = [1002674, 1002333, 1002238]

const WORDS = { left: 276, right: 24, overflow: 'shrink' } as const

export const layout = (
  <Piece is="card" width={688} height={236}>
    <sprite
      name="spFrame"
      left={16}
      top={16}
      width={246}
      height={200}
      use={looks('skin/cell-2', 'skin/cell-3', 'skin/cell-4')}
    >
      <sprite name="spMap" y={16} width={222} height={148} />
      <row y={-74} gap={8}>
        <Txt text={['战力', 'Power', '전투력']} as="mapName" dark />
        <Txt name="txtPower" as="count" dark />
      </row>
    </sprite>
    <Txt name="txtName" as="rowTitle" {...WORDS} top={22} height={38} />
    <Txt name="txtDes" as="note" role="note" {...WORDS} top={64} height={64} valign="top" />
    <row right={22} bottom={24} gap={14}>
      <Btn name="btnSweep" as="small" width={184} text={['扫荡', 'Skip', '소탕']} click="didClickMoup" />
      <Btn name="btnFight" as="small" width={184} text={['进入', 'Enter', '입장']} click="didClickFight" />
    </row>
  </Piece>
)

export interface Instance {
  cfg: SingleInstanceRow
  enter(passId: number): void
  sweep(passId: number): void
}

/**
 * While the store has no passedList this gives false, so nothing counts as cleared and sweeping is
 * refused.
 */
const isCleared = (id: number) => !!zqx.NewStore.getData('singlePassList').passedList?.includes(id)
const hasUses = () => usesLeft(RUNS) > 0

/** An instance in their list. */
export class single_pass_unit extends BaseComponent {
  readonly wide = true
  private instance!: Instance

  initData(index: number, instance: Instance): void {
    this.instance = instance
    const { cfg } = instance
    const { getConfigRealStr } = zqx.CodeBase
    const strong = (roleData().power ?? 0) >= cfg.fightPower
    this.picture('spMap', `${globals.ResNetPath}mapicon/${cfg.icon}`)
    // A needworld of 1 gives index 0, the first look, skin/cell-2; a needworld of 3 gives index 2,
    // skin/cell-4.
    this.part('spFrame', SpriteList).index = cfg.needworld - 1
    this.write('txtName', `${index + 1} ${getConfigRealStr(cfg, 'name')}`)
    this.write('txtDes', getConfigRealStr(cfg, 'describe'))
    this.write('txtPower', cfg.fightPower)
    this.part('txtPower').color = textColor.onDark[strong ? 'normal' : 'short']
    // Only power decides this colour. A blue button can still be refused for rank, an earlier
    // instance or a lack of uses.
    this.part('btnFight', BtnFace).show(strong ? 'blue' : 'grey')
    this.part('btnSweep', BtnFace).show(isCleared(cfg.id) ? 'blue' : 'grey')
  }

  didClickFight(): void {
    const { id, fightPower, needworld, copyID } = this.instance.cfg
    // A run that can be resumed goes ahead of all the checks below, so it needs neither the power
    // nor a use left.
    if (zqx.SceneMgr.runEntry.resume(id)) return
    // Missing values fall back to power 0 and rank 1. In the rank test a needworld of 1 then
    // passes, 2 tells NEEDS_RANK_2 and 3 tells NEEDS_RANK_3.
    const { power = 0, trainerlv = 1 } = roleData()
    // The first test that fails tells its message and ends the chain. A copyID of 0 skips the test
    // for an earlier instance.
    if (power < fightPower) tell(TOO_WEAK)
    else if (trainerlv < needworld) tell(needworld === 2 ? NEEDS_RANK_2 : NEEDS_RANK_3)
    else if (copyID && !isCleared(copyID)) tell(PREVIOUS_FIRST)
    else if (!hasUses()) tell(NO_USES)
    else this.instance.enter(id)
  }

  didClickMoup(): void {
    const { id, vip } = this.instance.cfg
    // Vip is tested last, and a missing vip counts as 0, so a row that asks for 0 is never refused
    // on that ground.
    if (!isCleared(id)) tell(NEVER_CLEARED)
    else if (!hasUses()) tell(NO_USES)
    else if ((roleData().vip ?? 0) < vip) tell(VIP_TOO_LOW, vip)
    else this.instance.sweep(id)
  }
}
