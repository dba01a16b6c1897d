import type { NodeProps, NodeRecord } from '#engine'
import { ChoiceCell } from '../../core/component/choice'
import { Landscape, Piece, pressable, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { getRuinsPath, type RuinsGame } from './games'

const [WIDTH, HEIGHT] = [292, 340]
const PALE = 150

/** One of the two games, to be chosen. */
export class RuinsDoor extends ChoiceCell<RuinsGame> {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={WIDTH} height={HEIGHT} {...props} use={pressable('didClick', { clickDelay: 0 })}>
        <Piece name="ndSelect" is="row-on" width={WIDTH + 16} height={HEIGHT + 16} y={-1}>
          <Piece is="arrow-down" width={44} height={44} y={-HEIGHT / 2 - 16} />
        </Piece>
        <Landscape name="view" land="dusk" width={WIDTH} height={HEIGHT} />
        <Piece is="pill" width={WIDTH - 40} height={52} bottom={24} centerX={0}>
          <Txt
            name="txtName"
            as="rowTitle"
            dark
            width={WIDTH - 64}
            height={40}
            align="center"
            valign="center"
            overflow="shrink"
          />
        </Piece>
      </node>
    )
  }

  protected draw({ name, place }: RuinsGame): void {
    this.write('txtName', text(name))
    this.part('view', Landscape).showLand(getRuinsPath(`${place}/door`))
  }

  override setSelect(chosen: boolean): void {
    this.shown('ndSelect', chosen)
    this.part('view').opacity = chosen ? 255 : PALE
  }
}
