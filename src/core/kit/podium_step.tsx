import { type NodeProps, type NodeRecord, registerPrefab } from '#engine'
import { getTitlePath } from '../component/picture_paths'
import { looks, SpriteList } from '../component/sprite_list'
import { factsOf } from './creature_facts'
import { Figure, Stand } from './figure'
import { Piece } from './pieces'
import { imageOfLook } from './plinth'
import type { RankPlace } from './rank_place'
import { MEDALS } from './rank_row'
import { Tappable, tappable } from './tappable'
import { Txt } from './texts'

/** By place: the height of the block, and how large figure and medal are. */
const STEPS = [
  { block: 226, scale: 1.12, medal: 1 },
  { block: 202, scale: 1, medal: 0.8 },
  { block: 188, scale: 1, medal: 0.8 },
]
/** From the upper edge of the block to the feet. */
const FEET = 20
const FOOT = 28

/** One of the first three of a ranking, as a living figure on its block. */
export class PodiumStep extends Tappable {
  /** `foot` adds a third line of that name, for which the block grows. */
  static layout({ foot, ...props }: NodeProps & { foot?: boolean }): NodeRecord {
    const lift = foot ? FOOT : 0
    const line = { width: 172, align: 'center', valign: 'center', overflow: 'shrink' } as const
    return (
      <node width={216} height={460} {...props} use={tappable(0.5)} fields={{ lift }}>
        <Piece name="block" is="podium" bottom={0}>
          <sprite name="medal" top={30} anchor={[0.5, 1]} width={80} height={88} use={looks(...MEDALS)} />
          <Txt name="name" as="rowTitle" bottom={50 + lift} height={36} {...line} />
          <Txt name="value" as="mapName" role="stressed" bottom={22 + lift} height={28} {...line} />
          {foot && <Txt name="foot" as="note" role="note" bottom={22} height={FOOT} {...line} />}
          <node name="top" top={FEET}>
            <Stand name="figure" size={216} />
            <sprite name="emblem" width={160} height={160} y={76} />
            <column anchor={[0.5, 0]} y={152} gap={-2}>
              <sprite name="title" width={120} height={48} />
              <sprite name="crown" use={looks('skin/crown-1', 'skin/crown-2', 'skin/crown-3')} />
            </column>
          </node>
        </Piece>
      </node>
    )
  }

  private lift = 0

  /** Without an entry the block stands empty. */
  initData(step: number, entry: RankPlace | undefined): void {
    const { who, name, label, value, species, emblem, tap } = entry ?? {}
    const { block, scale, medal } = STEPS[step]!
    this.part('block').height = block + this.lift
    this.part('top').setScale(scale)
    this.part('medal').setScale(medal)
    this.part('medal', SpriteList).index = step
    this.write('name', name)
    this.write('value', `${label ?? ''} ${value ?? ''}`.trim())

    const trainer = species === undefined && !emblem ? who : undefined
    const image = trainer ? imageOfLook(trainer) : factsOf(species)?.card.image
    const title = getTitlePath(trainer?.title)
    this.shown('figure', !!image)
    if (image) this.part('figure', Figure)[trainer ? 'showTrainer' : 'showCreature'](image)
    this.picture('emblem', emblem)
    this.shown('title', !!title)
    this.picture('title', title)
    this.shown('crown', !!trainer)
    this.part('crown', SpriteList).index = step
    this.onTap(tap)
  }
}

registerPrefab({ name: 'PodiumStep', layout: PodiumStep.layout({}), type: PodiumStep })
