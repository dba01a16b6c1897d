import { BaseComponent } from '../../core/component/base_component'
import { Btn, BtnFace, Landscape, Piece, PieceBtn, painted, Stamp, Strip, Txt } from '../../core/kit'
import { globals } from '../../global'
import { usesLeft } from '../../mgrs/code_base/counts'
import { GymCount, holderOf, passedGyms, secondsHeld, timeHeld } from '../../mgrs/code_base/gyms'
import { isMe } from '../../mgrs/code_base/role'
import { refuse, text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'
import type { GymRow } from '../../tables/rows/pavilion'
import { zqx } from '../../zqx'

const PROTECTION = 10326
const [CLAIM, SEIZE, BUFF, POINTS] = [1002824, 1002825, 1002821, 1002823]
const [NOT_PASSED, PROTECTED, NONE_LEFT] = [1002827, 1002965, 1002237]

const FACTS = [
  ['txtHolder', ['占领者', 'Holder', '점령자']],
  ['txtPower', ['战力', 'Power', '전투력']],
  ['txtTime', ['占领时间', 'Held for', '점령 시간']],
] as const

export const layout = (
  <node width={688} height={300} use={painted('card')}>
    <Landscape left={14} centerY={2} width={284} height={272}>
      <sprite name="spGym" y={-4} width={264} height={205} />
      <Strip
        name="ndPassed"
        is="pill"
        left={14}
        bottom={18}
        height={40}
        gap={4}
        padding={{ left: 4, right: 14 }}
      >
        <Piece is="tick" width={32} height={32} />
        <Txt text={['已通过', 'Passed', '클리어']} as="mapName" role="enough" dark />
      </Strip>
    </Landscape>
    <Txt
      name="txtName"
      as="rowTitle"
      left={314}
      right={84}
      top={20}
      height={42}
      valign="center"
      overflow="shrink"
    />
    <PieceBtn name="btnMore" is="arrow-down" right={6} top={0} scale={0.72} click="didClickMore" />
    <Piece is="inset" left={308} right={20} top={70} height={128}>
      <node name="ndFacts" cover>
        {FACTS.map(([name, caption], at) => (
          <node left={18} right={18} top={12 + 35 * at} height={34}>
            <Txt text={caption} as="note" left={0} centerY={0} />
            <Txt
              name={name}
              as="label"
              left={110}
              right={0}
              height={34}
              align="right"
              valign="center"
              overflow="shrink"
            />
          </node>
        ))}
      </node>
      <Txt name="txtFree" text={['空闲', 'Free', '비어 있음']} as="rowTitle" role="enough" />
      <Txt
        name="txtDes"
        as="note"
        left={18}
        right={18}
        top={8}
        bottom={8}
        valign="center"
        overflow="shrink"
      />
    </Piece>
    <row name="ndProtected" left={310} bottom={38} gap={4}>
      <Piece is="icon-guild" width={40} height={40} />
      <Txt text={['保护中', 'Protected', '보호 중']} as="note" role="link" />
    </row>
    <Btn name="btnSeize" text={SEIZE} as="small" width={176} right={20} bottom={22} click="didClickSeize" />
    <Stamp name="ndOwn" text={['我的道馆', 'Yours', '내 도장']} right={24} bottom={22} />
  </node>
)

/** A gym in the list: who holds it, or what its holder gets. */
export class daoguan_fights_unit extends BaseComponent {
  readonly wide = true
  private gymId = 0
  private unfolded = false
  private seize!: (gymId: number) => void

  override initWidget(): void {
    this.follow(this.draw)
    this.schedule(() => this.showTime(), 1)
  }

  initData(_index: number, { cfg, seize }: { cfg: GymRow; seize(gymId: number): void }): void {
    const { getConfigRealStr } = zqx.CodeBase
    const buffs = (cfg.attribute ?? []).flatMap((id) => Config('timebuff')?.[id] ?? [])
    const gains = [
      ...buffs.map((buff) => text(BUFF, getConfigRealStr(buff, 'name'))),
      text(POINTS, cfg.integral),
    ]
    this.gymId = cfg.id
    this.seize = seize
    this.picture('spGym', `${globals.ResNetPath}pavilion/${cfg.icon}`)
    this.write('txtName', getConfigRealStr(cfg, 'name'))
    this.write('txtDes', gains.join('\n'))
    this.unfolded = false
    this.draw()
  }

  didClickMore(): void {
    this.unfolded = !this.unfolded
    this.draw()
  }

  didClickSeize(): void {
    const { barrier } = this
    if (barrier) refuse(barrier)
    else if (usesLeft(GymCount.seize) <= 0) refuse(NONE_LEFT)
    else this.seize(this.gymId)
  }

  private get isProtected(): boolean {
    const holder = holderOf(this.gymId)
    return !!holder && secondsHeld(holder) < configNumber(PROTECTION)
  }

  /** The text that says why nobody but its holder can have it now. */
  private get barrier(): number | undefined {
    if (!passedGyms().includes(this.gymId)) return NOT_PASSED
    return this.isProtected ? PROTECTED : undefined
  }

  private draw(): void {
    const holder = holderOf(this.gymId)
    const isOwn = isMe(holder?.occupierId)
    this.shown('txtDes', this.unfolded)
    this.shown('ndFacts', !this.unfolded && !!holder)
    this.shown('txtFree', !this.unfolded && !holder)
    this.part('btnMore').rotation = this.unfolded ? 180 : 0
    this.shown('ndPassed', passedGyms().includes(this.gymId))
    this.write('txtHolder', holder?.name)
    this.write('txtPower', holder?.power)
    this.shown('btnSeize', !isOwn)
    this.shown('ndOwn', isOwn)
    this.showTime()
  }

  private showTime(): void {
    const holder = holderOf(this.gymId)
    this.write('txtTime', holder && timeHeld(holder))
    this.shown('ndProtected', this.isProtected)
    this.part('btnSeize', BtnFace).show(this.barrier ? 'grey' : 'blue', holder ? SEIZE : CLAIM)
  }
}
