/*
 * Draws one stronghold as a row with its number, defender, power and stars, and opens it from the
 * button. Data flows one way: initData stores the stronghold and writes the texts, and the tap
 * hands the stored object to openStronghold.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Btn, Piece, Stars, Txt } from '../../core/kit'
import { opponentName } from '../../mgrs/code_base/opponents'
import { text } from '../../mgrs/code_base/say'
import { openStronghold, STARS, type Stronghold } from './war'

export const layout = (
  <Piece is="row" width={608} height={104}>
    <Piece is="round-gold" left={14} centerY={2} width={60} height={60}>
      <Txt name="txtNumber" as="rowTitle" dark y={2} />
    </Piece>
    <Txt name="txtName" as="rowTitle" left={86} top={14} width={350} height={36} overflow="shrink" />
    <Txt name="txtPower" as="note" role="note" left={86} top={56} />
    <Stars name="stars" plain size={34} x={70} y={-18} />
    <Btn text={['查看', 'Scout', '정찰']} as="small" right={14} centerY={0} click="didClickBtn" />
  </Piece>
)

const [DEFENDER, POWER] = [1003709, 1001496]

/** A stronghold in the list. */
export class guild_hegemony_fight_unit extends BaseComponent {
  /**
   * Replaced by each initData, so a row that is filled again opens the stronghold it shows now.
   */
  private stronghold!: Stronghold

  initData(_index: number, { alli }: { alli: Stronghold }): void {
    this.stronghold = alli
    this.write('txtNumber', alli.pos)
    this.write('txtName', text(DEFENDER, opponentName(alli)))
    this.write('txtPower', text(POWER, alli.power))
    // The first number is the stars lost so far, the second the most that can be lost.
    this.part('stars', Stars).show(alli.stars, STARS)
  }

  didClickBtn(): void {
    openStronghold(this.stronghold)
  }
}
