import { Pending } from '../../core/component/pending'
import { Btn, List, Panel, Piece, PieceBtn, pressable, Strip, Txt } from '../../core/kit'
import { lang } from '../../global'
import { usesLeft } from '../../mgrs/code_base/counts'
import { GymCount, gymRow, ownHold, timeHeld } from '../../mgrs/code_base/gyms'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { view_base } from '../view_base'
import { AREAS, areaTitle, gymsIn } from './areas'
import { daoguan_fights_unit } from './daoguan_fights_unit'

const EDITOR_WAY = 160
const [RULES, RULES_HEAD, RULES_TEXT] = [1001422, 1002829, 1002830]
const [ATTEMPTS, BUY_ONE, HELD_FOR] = [1002814, 1002828, 1003461]

export const layout = (
  <node cover>
    <PieceBtn name="btnHelp" is="help" right={8} top={0} click="didClickHelp" />
    <List
      name="gyms"
      cell="daoguan_fights_unit"
      gap={6}
      left={16}
      right={16}
      top={180}
      bottom={204}
      ending={[
        '同一时间只能占领一座道馆',
        'You can hold one gym at a time',
        '도장은 한 번에 하나만 점령할 수 있습니다',
      ]}
    />
    <Piece is="card" left={16} right={16} height={164} bottom={34}>
      <Txt text={['我的道馆', 'Your gym', '내 도장']} as="note" role="note" left={30} top={22} />
      <Txt name="txtHeld" as="rowTitle" left={30} top={54} width={310} height={40} overflow="shrink" />
      <Txt name="txtHeldTime" as="note" role="stressed" left={30} top={98} />
      <Strip is="pill" right={22} top={18} height={52} gap={10} padding={{ left: 20 }}>
        <Txt name="txtCount" as="label" dark />
        <node width={46}>
          <PieceBtn name="btnBuy" is="plus" scale={0.84} click="didClickBuy" />
        </node>
      </Strip>
      <Btn
        text={['道馆队伍', 'Gym team', '도장 팀']}
        as="small"
        width={220}
        right={22}
        bottom={18}
        click="didClickTeam"
      />
    </Piece>
    <Strip
      name="btnAreas"
      is="pill"
      left={16}
      top={116}
      height={56}
      gap={4}
      padding={{ left: 10, right: 12 }}
      use={pressable('didClickArrow')}
    >
      <Txt name="txtArea" as="label" dark />
      <Piece is="arrow-down" width={36} height={36} />
    </Strip>
    <Panel
      name="ndAreas"
      is="tooltip"
      left={16}
      top={178}
      gap={20}
      padding={20}
      use={{ type: 'block' }}
      hidden
    >
      {AREAS.map((area) => (
        <Btn
          name={`btnArea${area}`}
          label={`txtArea${area}`}
          as="small"
          width={300}
          click={['didClickArea', `${area}`]}
        />
      ))}
    </Panel>
  </node>
)

/** The gyms of an area with their holders, and the one that the player holds. */
export class daoguan_fights_sys extends view_base {
  private readonly buying = new Pending(this)
  private readonly seizing = new Pending(this)

  override initWidget(): void {
    for (const area of AREAS) this.write(`txtArea${area}`, areaTitle(area))
    this.showArea(1)
    this.follow(this.showHeld)
    this.follow(this.showCount)
    this.schedule(() => this.showHeld(), 1)
  }

  didClickArrow(): void {
    this.shown('ndAreas', !this.part('ndAreas').active)
  }

  didClickArea(_event: unknown, area: string): void {
    this.shown('ndAreas', false)
    this.showArea(Number(area))
  }

  private get price(): number {
    return zqx.CodeBase.getCountCfgData(GymCount.seize).costNum ?? 0
  }

  didClickBuy(): void {
    const { price } = this
    if (this.buying.holdsBack()) return
    zqx.ViewMgr.showAlert({
      describe: text(BUY_ONE, price),
      sureCallback: () => {
        // An earlier purchase may have been answered meanwhile.
        if (this.price !== price) this.didClickBuy()
        else this.buying.ask(Proto_MAP.Count.MsgCountBuyReq, { groupId: GymCount.seize, count: 1 })
      },
    })
  }

  didClickHelp(): void {
    openRules(RULES_HEAD, RULES_TEXT, { title: RULES })
  }

  didClickTeam(): void {
    zqx.CodeBase.openDesignatedUI(EDITOR_WAY)
  }

  private showArea(area: number): void {
    this.write('txtArea', areaTitle(area))
    this.list('gyms', daoguan_fights_unit).showItem(
      gymsIn(area).map((cfg) => ({
        cfg,
        seize: (budokanId) => this.seizing.ask(Proto_MAP.Budokan.MsgVieReq, { budokanId }),
      })),
    )
  }

  private showHeld(): void {
    const hold = ownHold()
    const gym = gymRow(hold?.budokanId)
    this.write('txtHeld', gym ? zqx.CodeBase.getConfigRealStr(gym, 'name') : lang.NotHave)
    this.write('txtHeldTime', hold?.startTime ? text(HELD_FOR) + timeHeld(hold) : '')
  }

  private showCount(): void {
    this.write('txtCount', text(ATTEMPTS, usesLeft(GymCount.seize)))
  }
}
