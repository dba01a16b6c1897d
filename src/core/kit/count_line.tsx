import type { NodeProps, NodeRecord } from '#engine'
import { usesLeft } from '../../mgrs/code_base/counts'
import { refuse } from '../../mgrs/code_base/say'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { BaseComponent } from '../component/base_component'
import { PieceBtn } from './buttons'
import { Strip } from './pieces'
import { type Caption, Txt } from './texts'
import { type Words, worded } from './words'

export interface CountLineProps extends NodeProps {
  /** "Attempts" unless set. */
  text?: Caption
  /** Writes "3/5" in place of "3". */
  total?: boolean
}

const ATTEMPTS: Caption = ['次数', 'Attempts', '횟수']
const NONE_LEFT: Words = ['今日次数已用完', 'No attempts left today', '오늘 횟수를 모두 사용했습니다']

/** How often something can still be done, and the way to more. */
export class CountLine extends BaseComponent {
  static layout({ text = ATTEMPTS, total = false, ...props }: CountLineProps): NodeRecord {
    return (
      <Strip is="pill" height={52} gap={20} padding={{ left: 20 }} {...props} fields={{ total }}>
        <Txt name="countName" text={text} as="label" color={textColor.onDark.note} />
        <Txt name="countLeft" as="number" color={textColor.onDark.enough} />
        <node name="countEnd" width={2} />
        <node name="countMore" width={46} hidden>
          <PieceBtn is="plus" click="tapped" scale={0.84} />
        </node>
      </Strip>
    )
  }

  private total = false
  private group: number | undefined
  private uses = 0
  private more: (() => void) | undefined

  override initWidget(): void {
    this.follow(this.draw)
  }

  /** Follows one of the day's counts. The plus calls `more`; with `true` it opens the purchase of another use. */
  show(group: number, more?: true | (() => void)): void {
    this.group = group
    this.offer(
      more === true ? () => zqx.ViewMgr.showUI('common_count_sys', null, 0, { id: group, type: 1 }) : more,
    )
    this.draw()
  }

  /** For a number that the screen knows itself. */
  showLeft(left: number, all?: number, more?: () => void): void {
    this.group = undefined
    this.offer(more)
    this.put(left, all)
  }

  get left(): number {
    return this.group === undefined ? this.uses : usesLeft(this.group)
  }

  /** Whether a use is left; if not, the player is told. */
  check(tip: Words = NONE_LEFT): boolean {
    if (this.left <= 0) refuse(worded(tip))
    return this.left > 0
  }

  tapped(): void {
    this.more?.()
  }

  private offer(more: (() => void) | undefined): void {
    this.more = more
    this.shown('countMore', !!more)
    this.shown('countEnd', !more)
  }

  private draw(): void {
    if (this.group === undefined) return
    this.put(this.left, this.total ? (zqx.CodeBase.getOneTypeCount(this.group)?.todayall ?? 0) : undefined)
  }

  private put(left: number, all: number | undefined): void {
    this.uses = left
    this.write('countLeft', all === undefined ? left : `${left}/${all}`)
    this.part('countLeft').color = textColor.onDark[left > 0 ? 'enough' : 'short']
  }
}
