import {
  type Action,
  call,
  type Easing,
  easeIn,
  easeOut,
  type Node,
  over,
  scaleTo,
  sequence,
  together,
} from '#engine'
import { settings } from '../../config'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, pressable, Txt } from '../../core/kit'
import type { AncientRuins } from '../../protocol'
import { zqx } from '../../zqx'
import { getRuinsPath } from './games'

declare module '../../newStore' {
  interface DesignEvents {
    /** A card has come to lie face up. */
    ancientRuins_pagoda_game_btn: AncientRuins.GridData
  }
}

export const CARD = { width: 148, height: 184 }

export const layout = (
  <node {...CARD} use={pressable('tapped', { clickDelay: 0 })}>
    <Piece is="inset" width={CARD.width - 8} height={CARD.height - 8} opacity={50} />
    <sprite name="back" {...CARD} />
    <sprite name="front" {...CARD} scale={[-1, 1]} hidden />
    <Txt name="txtPair" as="number" dark y={-64} hidden />
  </node>
)

const HALF_FLIP = 0.35
const LEAN = 20

const lean = (from: number, to: number, easing: Easing): Action =>
  over(
    HALF_FLIP,
    (node) => (share) => {
      node.skewY = from + (to - from) * share
    },
    easing,
  )

/** Turns a face over; at the halfway point it takes that opacity. */
function flip(face: Node, opacity: number, done: () => void): void {
  const side = Math.sign(face.scaleX)
  face.runAction(
    sequence(
      together(scaleTo(HALF_FLIP, 0, 1, easeIn()), lean(0, -LEAN * side, easeOut())),
      call(() => {
        face.opacity = opacity
      }),
      together(scaleTo(HALF_FLIP, -side, 1, easeOut()), lean(-LEAN * side, 0, easeIn())),
      call(done),
    ),
  )
}

/** A card of the pair game. */
export class ancientRuins_pagoda_game_item_unit extends BaseComponent {
  private readonly back = this.part('back')
  private readonly front = this.part('front')
  private card: AncientRuins.GridData = { gridId: 0, pos: 0 }
  private flipping = false

  initData(_index: number, card: AncientRuins.GridData): void {
    this.card = card
    this.picture('back', getRuinsPath('card/back'))
    this.picture('front', getRuinsPath(`card/${card.gridId - 1}`))
    this.write('txtPair', card.gridId)
    this.shown('txtPair', settings.PAGODA_SHOW_ID)
  }

  tapped(): void {
    if (this.flipping || !this.back.active) return
    this.turn(this.back, this.front, () =>
      zqx.NewStore.triggerDesignListener('ancientRuins_pagoda_game_btn', this.card),
    )
  }

  turnDown(): void {
    this.turn(this.front, this.back)
  }

  remove(): void {
    for (const part of ['back', 'front', 'txtPair']) this.shown(part, false)
  }

  private turn(going: Node, coming: Node, done?: () => void): void {
    this.flipping = true
    coming.opacity = 0
    coming.active = true
    // The card may turn back at once, so both faces have to lie flat first.
    let turning = 2
    const landed = () => {
      if (--turning) return
      this.flipping = false
      going.active = false
      done?.()
    }
    flip(going, 0, landed)
    flip(coming, 255, landed)
  }
}
