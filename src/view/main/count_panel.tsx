import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, pressable, Txt } from '../../core/kit'
import { usesLeft } from '../../mgrs/code_base/counts'
import { text } from '../../mgrs/code_base/say'
import { SideTab, slide } from './side_tab'

const WIDTH = 226
const HEIGHT = 108
/** Boxes, wild creatures and rare ones. */
const EVENTS = [
  { group: 40, caption: 1002598 },
  { group: 41, caption: 1002599 },
  { group: 42, caption: 1002600 },
]

/** How many of the field's events are left today. */
export class CountPanel extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={0} height={HEIGHT} {...props}>
        <node name="ndBox" x={-WIDTH} anchor={[0, 0.5]} width={WIDTH} height={HEIGHT}>
          <Piece is="tooltip" left={-28} right={0} top={0} bottom={0} use={{ type: 'block' }} />
          {EVENTS.map((_, at) => (
            <Txt name={`rtCountBox${at}`} as="mapName" dark left={14} centerY={30 - 28 * at} />
          ))}
          <node name="btnWildMail" right={16} width={52} height={52} use={pressable('didClickMail')}>
            <Piece is="icon-mail" cover />
          </node>
          <SideTab name="btnCounts" arrow="ndArrowTop" click="didClickArrowTop" />
        </node>
      </node>
    )
  }

  /** Hears a tap on the letter. */
  mail: (() => void) | undefined
  private open = false

  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    for (const [at, { group, caption }] of EVENTS.entries())
      this.write(`rtCountBox${at}`, `${text(caption)}${usesLeft(group)}`)
  }

  didClickMail(): void {
    this.mail?.()
  }

  didClickArrowTop(): void {
    this.open = !this.open
    slide(this.part('ndBox'), this.open ? 0 : -WIDTH, this.part('ndArrowTop'), this.open)
  }
}
