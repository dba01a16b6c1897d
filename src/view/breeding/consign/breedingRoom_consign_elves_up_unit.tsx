import type { Vec2 } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { getSignPath } from '../../../core/component/picture_paths'
import { factsOf, Piece, Plinth, Sex, Stars, Txt } from '../../../core/kit'
import { creatureOf } from '../../../mgrs/code_base/creatures'
import { nameColor } from '../../../skin/look'

export const layout = (
  <node width={240} height={320}>
    <Plinth name="plinth" size={220} y={-104} />
    <Piece name="ndAdd" is="plus" y={-36} scale={1.3} />
    <column name="ndFacts" centerX={0} top={0} gap={0}>
      <row gap={4}>
        <sprite name="spGroup" width={36} height={36} />
        <Txt name="txtName" as="label" dark />
        <Sex name="sex" />
      </row>
      <Stars name="stars" size={26} />
    </column>
  </node>
)

/** One of the two places of a pair. */
export class breedingRoom_consign_elves_up_unit extends BaseComponent {
  private readonly plinth = this.part('plinth', Plinth)
  private uid: number | undefined

  setData({ uid }: { uid: number | undefined }): void {
    const facts = factsOf(creatureOf(uid))
    this.uid = uid
    this.setModelShow(true)
    this.shown('ndAdd', !facts)
    this.shown('ndFacts', !!facts)
    if (!facts) return
    this.picture('spGroup', getSignPath(`danzu/${facts.card.egg}`))
    this.write('txtName', facts.name)
    this.part('txtName').color = nameColor('onDark', facts.card.quality)
    this.part('sex', Sex).show(facts.sex)
    this.part('stars', Stars).show(facts.stars ?? 0)
  }

  setModelShow(show: boolean): void {
    this.plinth.show(show ? creatureOf(this.uid) : undefined)
  }

  /** Whether a point of the window lies on it. */
  holds(point: Vec2): boolean {
    const { x, y } = this.node.fromWorld(point)
    return Math.abs(x) <= this.node.width / 2 && Math.abs(y) <= this.node.height / 2
  }
}
