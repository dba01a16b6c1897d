import { getSignPath } from '../../../core/component/picture_paths'
import { Landscape, Piece, Pop, Txt } from '../../../core/kit'
import { copies } from '../../../core/kit/copies'
import { Config } from '../../../tables'
import { view_base } from '../../view_base'
import { typeName } from '../record'

/** The types in the places "sp1" to "sp6". */
const TYPES = [6, 1, 4, 2, 5, 3]
const RADIUS = 190
const EVEN = 10000

/** The types stand in a ring, clockwise from the top. */
function placeOf(type: number) {
  const angle = ((type - 1) / TYPES.length) * 2 * Math.PI
  return { x: RADIUS * Math.sin(angle), y: RADIUS * Math.cos(angle) }
}

const ARROW = <Piece is="stat-arrow" width={48} height={48} />

export const layout = (
  <Pop title={['宠物克制', 'Pet types', '펫 상성']}>
    <Landscape land="dusk" width={552} height={552}>
      <node y={8}>
        <Piece is="glow" width={300} height={300} />
        <Piece is="icon-pet" width={110} height={110} />
        <node name="arrows" />
        {TYPES.map((type, at) => (
          <Piece is="round" {...placeOf(type)}>
            <sprite name={`sp${at + 1}`} width={64} height={64} y={4} />
            <Txt name={`txt${at + 1}`} as="label" dark y={-48} />
          </Piece>
        ))}
      </node>
    </Landscape>
    <Txt
      width={552}
      align="center"
      text={[
        '箭头指向被克制的一方。克制对方宠物时，伤害更高。',
        'Each arrow points at the type it beats. A pet with the upper hand hits harder.',
        '화살표는 유리한 상대를 가리킵니다. 상성이 유리하면 피해가 늘어납니다.',
      ]}
    />
  </Pop>
)

/** Which type of pet beats which. */
export class pet_system_pet_details_restraint_pop extends view_base {
  override initWidget(): void {
    for (const [at, type] of TYPES.entries()) {
      this.picture(`sp${at + 1}`, getSignPath(`danzu/${type}`))
      this.write(`txt${at + 1}`, typeName(type))
    }
    const wins = Object.values(Config('petconter') ?? {}).filter(({ damageadd }) => damageadd > EVEN)
    for (const [at, arrow] of copies(this.part('arrows'), ARROW, wins.length).entries()) {
      const [from, to] = [placeOf(wins[at]!.attacktype), placeOf(wins[at]!.defencetype)]
      arrow.x = (from.x + to.x) * 0.56
      arrow.y = (from.y + to.y) * 0.56
      arrow.rotation = (Math.atan2(from.y - to.y, to.x - from.x) * 180) / Math.PI
    }
  }
}
