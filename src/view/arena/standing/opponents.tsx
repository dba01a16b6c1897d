import type { NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Btn, Landscape, Piece, Plinth, Txt } from '../../../core/kit'
import type { LayoutName } from '../../../layouts/names'
import { opponentName } from '../../../mgrs/code_base/opponents'
import { text } from '../../../mgrs/code_base/say'
import type { ZuvoArena } from '../../../protocol'
import { powerText } from '../contests'

type Rival = ZuvoArena.LadderOpponent | ZuvoArena.SingleOpponent

const RANK = 1002607
const PLACES = [0, 1, 2]
const LINE = { height: 34, align: 'center', valign: 'center', overflow: 'shrink' } as const

/** What stands over the name is the cell's own. */
export const OpponentLayout = ({ children }: { children: NodeRecord }): NodeRecord => (
  <node width={224} height={480}>
    <Plinth name="plinth" size={216} y={-26} />
    <node y={218}>{children}</node>
    <Txt name="txtName" as="rowTitle" size={26} dark y={176} width={224} {...LINE} />
    <Piece is="tooltip" width={204} height={82} y={-120}>
      <Txt name="txtRank" as="rowTitle" role="stressed" dark y={16} width={180} {...LINE} />
      <Txt name="txtPower" as="mapName" dark y={-16} width={180} {...LINE} />
    </Piece>
    <Btn
      name="btnChallenge"
      text={['挑战', 'Challenge', '도전']}
      as="small"
      width={188}
      y={-200}
      click="challenge"
    />
  </node>
)

/** Somebody to challenge, on a plinth. */
export abstract class Opponent<Entry extends Rival> extends BaseComponent {
  protected readonly plinth = this.part('plinth', Plinth)
  /** From 1. */
  protected place = 0

  protected abstract draw(entry: Entry): void
  abstract challenge(): void

  initData(index: number, entry: Entry): void {
    this.place = index + 1
    this.write('txtName', opponentName(entry))
    this.write('txtRank', text(RANK, entry.rank))
    this.write('txtPower', powerText(entry.power))
    this.draw(entry)
  }
}

export const OpponentsLayout = ({ cell }: { cell: LayoutName }): NodeRecord => (
  <node cover>
    <Landscape land="arena" bare cover />
    <node name="ndPlaces" centerX={0} bottom={0} width={700} height={496}>
      {PLACES.map((place) => (
        <prefab is={cell} name={`place${place}`} x={232 * (place - 1)} y={place === 1 ? 8 : -4} />
      ))}
    </node>
  </node>
)

/** The upper half of a tab: three opponents in the ring. */
export class Opponents<Entry extends Rival> extends BaseComponent {
  private rivals: readonly Entry[] = []

  initData({ battleData }: { battleData: readonly Entry[] }): void {
    this.rivals = battleData
  }

  override initWidget(): void {
    for (const place of PLACES) {
      const rival = this.rivals[place]
      this.shown(`place${place}`, !!rival)
      if (rival) this.part(`place${place}`).getComponent<Opponent<Entry>>(Opponent)!.initData(place, rival)
    }
  }
}
