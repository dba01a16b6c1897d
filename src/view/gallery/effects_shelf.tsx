/*
 * Gathers the components that move, clip, recolour or reorder what they draw. Most are set up
 * entirely in the layout, through component and ref. Code is needed only for the flying messages,
 * which a timer repeats, and for the star, where a press must be passed from one component to
 * another. The message prefab is registered while the module loads, so it exists before the shelf
 * is built.
 */
import { component, ref, registerPrefab } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { ClickShow } from '../../core/component/click_show'
import { Negative_Black_White } from '../../core/component/negative_black_white'
import { RenderBatchLayerParent } from '../../core/component/render_batch'
import { SpecialClick } from '../../core/component/special_click'
import { SpriteGray } from '../../core/component/sprite_gray'
import { Barrage, Circle, EllipseScroll, Landscape, Piece, Strip, signs, Txt } from '../../core/kit'
import { Shelf, Specimens } from './shelf'

class message_unit extends BaseComponent {
  /**
   * Writes into the text called 'words' in the prefab's layout below, so the two names must stay
   * the same.
   */
  setBarrageInfo(words: string): void {
    this.write('words', words)
  }
}
// The barrage in the layout asks for this prefab by its name; a change here has to be made in
// pfbBarrage too.
registerPrefab({
  name: 'message_unit',
  type: message_unit,
  layout: (
    <Strip is="pill" height={44} padding={{ left: 20, right: 20 }}>
      <Txt name="words" as="label" dark />
    </Strip>
  ),
})

const ICONS = ['icon-bag', 'icon-battle', 'icon-guild', 'icon-map', 'icon-rank', 'icon-shop'] as const
/**
 * Five points on a circle of radius 48, each 72 degrees after the last. Tip 0 lies straight up at
 * (0, 48), and tip 1 at about (45.7, 14.8).
 */
const STAR = [0, 1, 2, 3, 4].map((tip) => ({
  x: 48 * Math.sin(tip * 0.4 * Math.PI),
  y: 48 * Math.cos(tip * 0.4 * Math.PI),
}))
/**
 * Twice the radius of STAR, so the points just reach the edges of the piece.
 */
const SIZE = { width: 96, height: 96 }

export const layout = (
  <Shelf>
    <Specimens of="EllipseScroll">
      <node
        width={620}
        height={260}
        use={component(EllipseScroll, { content: ref('ring'), width: 500, height: 120, depth: 0.5 })}
      >
        <node name="ring" y={10}>
          {ICONS.map((icon) => (
            <Piece is={icon} width={140} height={140} />
          ))}
        </node>
      </node>
    </Specimens>
    <Specimens of="Barrage">
      <Landscape land="dusk" width={640} height={220}>
        <node
          name="lane"
          left={10}
          right={10}
          top={12}
          bottom={16}
          use={[{ type: 'mask' }, component(Barrage, { pfbBarrage: 'message_unit', barrgeCD: 0.8 })]}
        />
      </Landscape>
    </Specimens>
    <Specimens of="Circle, SpriteGray, negative, SpecialClick with ClickShow">
      <row gap={40}>
        <node {...SIZE} use={component(Circle, { frame: 'skin/round', number: 0.7 })} />
        <Piece is="icon-gift" {...SIZE} use={component(SpriteGray)} />
        <Piece is="icon-gift" {...SIZE} use={component(Negative_Black_White)} />
        <Piece
          name="star"
          is="star-gold"
          {...SIZE}
          use={[
            component(SpecialClick, { points: STAR }),
            component(ClickShow, { target: ref('hit'), delay: 1 }),
          ]}
        >
          <Piece name="hit" is="tick" />
        </Piece>
      </row>
    </Specimens>
    <Specimens of="The same without and with RenderBatchLayerParent">
      <row gap={80}>
        {[[], component(RenderBatchLayerParent)].map((use) => (
          <node width={200} height={96} use={use}>
            <Txt text={signs('Drawn first')} as="number" dark />
            <Piece is="round" />
          </node>
        ))}
      </row>
    </Specimens>
  </Shelf>
)

/** What turns, flies, or is drawn in a way of its own. */
export class effects_shelf extends BaseComponent {
  override initWidget(): void {
    const lane = this.part('lane', Barrage)
    const cheer = () =>
      lane.showBarrageList(['Go, Vera!', 'What a catch', 'Good luck, everyone', 'So close!'])
    // Called once directly, so the lane has messages before the timer first fires; after that they
    // come again every 4 seconds.
    cheer()
    this.schedule(cheer, 4)
    // Both components sit on the node 'star'. SpecialClick is given the points, and its click
    // function starts ClickShow, whose target is the tick inside.
    this.part('star', SpecialClick).setClickFunc(() => this.part('star', ClickShow).clickShow())
  }
}
