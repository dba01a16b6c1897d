import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../component/base_component'
import { PieceBtn } from './buttons'
import { Txt } from './texts'

export const PAGER = 72

/** "2/5" between two arrows, at the foot of its parent. */
export class Pager extends BaseComponent {
  static layout({ dark, ...props }: NodeProps & { dark?: boolean }): NodeRecord {
    const quick = { clickDelay: 0, scale: 0.8 }
    return (
      <node left={0} right={0} bottom={4} height={PAGER} {...props}>
        <PieceBtn {...quick} name="back" is="arrow-left" click={['tapped', '-1']} x={-110} />
        <Txt name="page" as="rowTitle" dark={dark} />
        <PieceBtn {...quick} name="on" is="arrow-right" click={['tapped', '1']} x={110} />
      </node>
    )
  }

  private turn: ((by: number) => void) | undefined

  /** `page` counts from 0; `turn` gets 1 or -1. An arrow that leads nowhere is hidden. */
  show(page: number, pages: number, turn: (by: number) => void): void {
    this.turn = turn
    this.write('page', `${page + 1}/${pages}`)
    this.shown('back', page > 0)
    this.shown('on', page < pages - 1)
  }

  tapped(_event: unknown, by: string): void {
    this.turn?.(Number(by))
  }
}
