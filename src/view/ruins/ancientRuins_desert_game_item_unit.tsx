import { call, moveTo, sequence } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, pressable, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { getRuinsPath } from './games'
import { BLANK, SIDE, type Spot, spotOf } from './sliding'

declare module '../../newStore' {
  interface DesignEvents {
    ancientRuins_desert_game_clickMove: Spot
    ancientRuins_desert_game_moveStart: undefined
    ancientRuins_desert_game_moveEnd: undefined
  }
}

/** From the middle of a tile to that of the next. */
export const TILE = 152
const JOINT = 4
const SLIDE = 0.1

export const layout = (
  <node width={TILE} height={TILE} use={pressable('tapped', { clickDelay: 0 })}>
    <node name="tile" width={TILE - JOINT} height={TILE - JOINT} hidden>
      <mask cover>
        <sprite name="mural" width={SIDE * TILE} height={SIDE * TILE} />
      </mask>
      <Piece is="round" width={54} height={54} left={2} top={2}>
        <Txt name="txtNumber" as="label" dark y={2} />
      </Piece>
    </node>
  </node>
)

/** A place on the board of the sliding puzzle, and the piece of the mural that lies on it. */
export class ancientRuins_desert_game_item_unit extends BaseComponent {
  private readonly tile = this.part('tile')
  private spot: Spot = { x: 0, y: 0 }
  private busy = false

  override initWidget(): void {
    this.picture('mural', getRuinsPath('desert/mural'))
    this.addStateLister(() => {
      this.busy = true
    }, 'ancientRuins_desert_game_moveStart')
    this.addStateLister(() => {
      this.busy = false
    }, 'ancientRuins_desert_game_moveEnd')
  }

  /** Also ends a slide, without a word. */
  initData(index: number, number: number): void {
    this.spot = spotOf(index)
    this.busy = false
    this.tile.stopAllActions()
    this.tile.setPosition(0, 0)
    this.tile.active = number !== BLANK
    const home = spotOf(number - 1)
    const middle = (SIDE - 1) / 2
    this.part('mural').setPosition((middle - home.x) * TILE, (home.y - middle) * TILE)
    this.write('txtNumber', number)
  }

  slideTo({ x, y }: Spot, arrived: () => void): void {
    zqx.NewStore.triggerDesignListener('ancientRuins_desert_game_moveStart')
    const end = () => {
      arrived()
      zqx.NewStore.triggerDesignListener('ancientRuins_desert_game_moveEnd')
    }
    this.tile.runAction(
      sequence(moveTo(SLIDE, (x - this.spot.x) * TILE, (this.spot.y - y) * TILE), call(end)),
    )
  }

  tapped(): void {
    if (!this.busy) zqx.NewStore.triggerDesignListener('ancientRuins_desert_game_clickMove', this.spot)
  }
}
