/*
 * Draws one stronghold on the war's map and opens it when tapped. setData takes the stronghold,
 * its place and its number, and derives the building, the fire and the defender's figure from it.
 * The instance can be given new data at any time, so each part is either set again or hidden.
 */
import type { Vec2 } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { AnimHolder, Figure, imageOfLook, Piece, pressable, Stand, Stars, Txt } from '../../core/kit'
import { globals } from '../../global'
import { opponentName } from '../../mgrs/code_base/opponents'
import { text } from '../../mgrs/code_base/say'
import { openStronghold, STARS, type Stronghold } from './war'

export const layout = (
  <node width={200} height={230} use={pressable('didClickBuild')}>
    <sprite name="spBuilding" y={22} width={190} height={190} />
    <AnimHolder name="fire" x={26} y={46} scale={0.6} />
    <Stand name="figure" size={96} x={-62} y={-56} />
    <Stars name="stars" plain size={34} y={84} />
    <Piece is="tooltip" y={-84} width={296} height={80} scale={0.76} />
    <Txt
      name="txtLabel"
      as="mapName"
      size={20}
      dark
      y={-83}
      width={204}
      height={60}
      lineHeight={24}
      align="center"
      valign="center"
      overflow="shrink"
    />
    <Piece is="round-gold" x={78} y={-38} width={50} height={50}>
      <Txt name="txtNumber" as="count" dark y={2} />
    </Piece>
  </node>
)

const LABEL = 1003665
const [BURNING, SMOULDERING] = [509537, 509538]
const FOREVER = -1

/** A stronghold on the war's map, with its defender and the stars that it has lost. */
export class guild_hegemony_building_unit extends BaseComponent {
  private stronghold!: Stronghold
  /**
   * The effect that is playing now, or undefined when nothing burns.
   */
  private fire: number | undefined

  setData({ cfg, pos, id }: { cfg: Stronghold; pos: Vec2; id: number }): void {
    this.stronghold = cfg
    this.node.setPosition(pos.x, pos.y)
    this.part('stars', Stars).show(cfg.stars, STARS)
    // One lost star is enough for the second picture.
    this.picture('spBuilding', `${globals.ResNetPath}zhengba/stronghold-${cfg.stars ? 1 : 0}`)
    // No star lost means no fire, some lost means BURNING, and all of them lost means SMOULDERING.
    // The full count has to be tested first, since it would pass the second test too.
    this.burn(cfg.stars >= STARS ? SMOULDERING : cfg.stars ? BURNING : undefined)
    this.write('txtLabel', text(LABEL, cfg.servid ?? 0, opponentName(cfg), cfg.power))
    this.write('txtNumber', id)
    // A look without an image hides the figure, so that an earlier defender doesn't stay on show.
    const image = imageOfLook(cfg)
    this.shown('figure', !!image)
    if (image) this.part('figure', Figure).showTrainer(image)
  }

  /**
   * Does nothing when the effect is unchanged, so a refresh of the map doesn't start the animation
   * over.
   */
  private burn(fire: number | undefined): void {
    if (fire === this.fire) return
    this.fire = fire
    if (fire) this.part('fire', AnimHolder).play(fire, FOREVER)
    else this.part('fire', AnimHolder).clear()
  }

  didClickBuild(): void {
    openStronghold(this.stronghold)
  }
}
