/*
 * Draws one field map as a cell of the map list, either open or locked. draw asks isOpen once and
 * sets the picture, the touch areas and the lock from that one answer, so they agree. showRed
 * stands apart because `follow` runs it too, without a new draw. mapPicture also serves the window
 * that holds the list, so both show the same picture.
 */
import { component, ref, Sprite, SpriteState } from '#engine'
import { ChoiceCell } from '../../core/component/choice'
import { Piece, painted, pressable, Txt } from '../../core/kit'
import { swort_fight } from '../../entity/swort_fight'
import { globals } from '../../global'
import { refuse, text } from '../../mgrs/code_base/say'
import type { MapRow } from '../../tables/rows/map'
import { zqx } from '../../zqx'
import { canTakeReward, isOpen } from './map_rewards'

const PICTURE = { width: 252, height: 168 }

/**
 * ndOpen and ndLock both cover the whole cell, and draw shows one of them, which decides whether a
 * tap chooses the map or is refused. Both have ndFace as their target, as they have no picture of
 * their own to react to a press.
 */
export const layout = (
  <node width={280} height={246}>
    <node name="ndFace" cover use={painted('row')}>
      <Piece name="ndSelect" is="row-on" cover hidden />
      <sprite name="spMap" top={14} centerX={0} {...PICTURE} />
      <Txt
        name="txtName"
        as="rowTitle"
        bottom={18}
        centerX={0}
        width={252}
        height={42}
        align="center"
        valign="center"
        overflow="shrink"
      />
      <node name="ndFight" y={24} scale={0.7} use={component(swort_fight)} hidden />
      <node name="ndLocked" top={16} centerX={0} {...PICTURE} hidden>
        <Piece is="lock" y={30} scale={0.9} />
        <Txt
          name="txtStage"
          as="note"
          dark
          y={-26}
          width={232}
          height={56}
          align="center"
          overflow="shrink"
        />
      </node>
      <Piece name="ndRed" is="dot" right={-4} top={-4} hidden />
    </node>
    <node name="ndOpen" cover use={{ ...pressable('didClick'), target: ref('ndFace') }} />
    <node name="ndLock" cover use={{ ...pressable('didClickLock'), target: ref('ndFace') }} hidden />
  </node>
)

/** So that the condition can be read on the picture. */
const DIMMED = 0x8a82a0

const OPENS_AFTER = 1002583
const NOT_OPEN = 1002584

/** A field map to travel to. */
export class map_change_unit extends ChoiceCell<MapRow> {
  override initWidget(): void {
    this.follow(this.showRed)
  }

  /**
   * Each part is set for both cases, so a cell drawn again for another map keeps nothing of the
   * last one: an open map gets the normal state and white, which undoes the grey and the tint.
   */
  protected draw(map: MapRow): void {
    const open = isOpen(map)
    const picture = this.part('spMap', Sprite)
    this.autoSetSprite(picture, mapPicture(map), undefined, false, true)
    picture.setState(open ? SpriteState.normal : SpriteState.grey)
    picture.node.color = open ? 0xffffff : DIMMED
    this.write('txtName', zqx.CodeBase.getConfigRealStr(map, 'name'))
    // The second entry of opentype goes into the text, such as 30 from [1, 30]. It is written for
    // open maps too, where ndLocked hides it.
    this.write('txtStage', text(OPENS_AFTER, map.opentype?.[1]))
    this.shown('ndOpen', open)
    this.shown('ndLock', !open)
    this.shown('ndLocked', !open)
    this.shown('ndFight', map.id === zqx.SceneMgr.getCurMapId())
    this.showRed()
  }

  didClickLock(): void {
    refuse(NOT_OPEN)
  }

  private showRed(): void {
    this.shown('ndRed', canTakeReward(this.entry))
  }
}

/**
 * Gives undefined for a row without an icon instead of a path that ends in nothing.
 */
export const mapPicture = ({ icon }: MapRow) => (icon ? `${globals.ResNetPath}mapicon/${icon}` : undefined)
