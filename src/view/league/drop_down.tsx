import type { NodeProps, NodeRecord } from '#engine'
import { Btn, BtnFace, Chip, Panel, Piece } from '../../core/kit'
import { LeaguePanel } from './panel'

const OPTIONS = [0, 1, 2, 3]
const WIDTH = 288

/** For the top left of a `DropDownPanel`, after all that it may cover. */
export const DropDown = (props: NodeProps): NodeRecord => (
  <node width={WIDTH} height={68} {...props}>
    <Btn
      name="btnSelect"
      as="small"
      width={WIDTH}
      label="txtSelect"
      click="clickOpenSetSelect"
      clickDelay={0}
    >
      <Piece name="spMore" is="arrow-down" width={40} height={40} right={10} centerY={4} />
    </Btn>
    <Panel
      name="ndOptions"
      is="card"
      width={WIDTH}
      anchor={[0.5, 1]}
      y={-36}
      padding={24}
      gap={24}
      use={{ type: 'block' }}
      hidden
    >
      {OPTIONS.map((at) => (
        <Chip name={`option${at}`} />
      ))}
    </Panel>
  </node>
)

/** A page that shows one of a few divisions or matches, chosen in a drop-down. */
export abstract class DropDownPanel extends LeaguePanel {
  private options = 0

  /** Hears a tap on an option. */
  abstract clickSelectType(option: number): void

  clickOpenSetSelect(): void {
    this.shown('ndOptions', this.options > 1 && !this.part('ndOptions').active)
  }

  /** Also closes the list. */
  protected showOptions(names: readonly string[], chosen: number, title = names[chosen] ?? ''): void {
    this.options = names.length
    this.shown('btnSelect', names.length > 0)
    this.shown('spMore', names.length > 1)
    this.shown('ndOptions', false)
    this.part('btnSelect', BtnFace).show('blue', title)
    for (const at of OPTIONS) {
      const chip = this.part(`option${at}`, Chip)
      chip.node.active = at < names.length
      chip.show({ text: names[at] ?? '' }, at === chosen, () => this.clickSelectType(at))
      chip.node.width = WIDTH - 48
    }
  }
}
