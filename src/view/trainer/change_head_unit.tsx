import { Sprite, SpriteState } from '#engine'
import { ChoiceCell } from '../../core/component/choice'
import { getPortraitPath } from '../../core/component/picture_paths'
import { CELL, CellChosen, Piece, pressable } from '../../core/kit'
import type { PortraitEntry } from './portraits'

export const layout = (
  <node width={CELL} height={CELL} use={pressable('didClick')}>
    <Piece name="ndSelect" is="glow" scale={0.75} hidden />
    <sprite name="spHead" width={76} height={76} />
    <Piece is="head-frame" width={CELL} height={CELL} />
    <Piece name="ndLock" is="lock" x={34} y={-32} scale={0.8} />
    <CellChosen name="ndChosen" hidden />
    <Piece name="ndRed" is="dot" x={-36} y={36} hidden />
  </node>
)

/** A portrait to choose. */
export class change_head_unit extends ChoiceCell<PortraitEntry> {
  protected draw({ cfg, have, red }: PortraitEntry): void {
    const portrait = this.part('spHead', Sprite)
    this.autoSetSprite(portrait, getPortraitPath(cfg.id), undefined, false, true)
    portrait.setState(have ? SpriteState.normal : SpriteState.grey)
    this.shown('ndLock', !have)
    this.shown('ndRed', red)
  }

  override setSelect(chosen: boolean): void {
    super.setSelect(chosen)
    this.shown('ndChosen', chosen)
  }
}
