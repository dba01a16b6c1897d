import { BaseComponent } from '../../core/component/base_component'
import { Piece, painted, StatIcon, Txt } from '../../core/kit'
import { textColor } from '../../skin/look'
import type { Bonus } from '../../tables/columns'
import { effectText, gainFirst } from './effects'

const Line = ({ at }: { at: number }) => (
  <node name={`ndLine${at}`} width={224} height={32}>
    <StatIcon name={`icon${at}`} left={0} centerY={0} size={30} />
    <Txt
      name={`txtLine${at}`}
      as="mapName"
      left={34}
      right={at ? 20 : 0}
      height={30}
      valign="center"
      overflow="shrink"
    />
    {at > 0 && <Piece name="ndDown" is="battle-arrow-weak" right={0} centerY={0} width={20} height={24} />}
  </node>
)

export const layout = (
  <node width={300} height={96} use={painted('row')}>
    <Piece is="round" x={-116} y={3} scale={0.48} />
    <Txt name="txtSpot" as="label" dark x={-116} y={5} />
    <column left={64} centerY={4}>
      <Line at={0} />
      <Line at={1} />
    </column>
  </node>
)

/** The effects of one spot. */
export class arrangement_upLevel_unit extends BaseComponent {
  initData(index: number, effects: readonly Bonus[]): void {
    const lines = gainFirst(effects)
    this.write('txtSpot', index + 1)
    this.shown('ndDown', (lines[1]?.[1] ?? 0) < 0)
    for (const at of [0, 1]) {
      const effect = lines[at]
      this.shown(`ndLine${at}`, !!effect)
      if (!effect) continue
      this.part(`icon${at}`, StatIcon).show(effect[0])
      this.write(`txtLine${at}`, effectText(effect))
      this.part(`txtLine${at}`).color = textColor.onPage[effect[1] < 0 ? 'short' : 'enough']
    }
  }
}
