import { forever, rotateBy } from '#engine'
import { looks, SpriteList } from '../../../core/component/sprite_list'
import { ClaimStatus, Piece, Tappable, Txt, tappable } from '../../../core/kit'
import { zqx } from '../../../zqx'
import type { WeeklyBox } from './weekly_boxes'

export const layout = (
  <node width={104} height={108} use={tappable()}>
    <Piece name="ndSelect" is="row-on" width={100} height={100} y={8} hidden />
    <node name="ndGlow" y={18}>
      <Piece is="glow" width={128} height={128} />
      <Piece name="ndRays" is="rays" width={150} height={150} />
    </node>
    <sprite
      name="spBox"
      width={74}
      height={74}
      y={16}
      use={looks('skin/chest-shut', 'skin/chest-ready', 'skin/chest-open')}
    />
    <Piece is="tooltip" width={108} height={64} scale={0.55} y={-36} />
    <Txt name="txtCount" as="badge" dark y={-35} />
  </node>
)

const TURN = 6

/** A weekly box over its number of challenges. */
export class arena_reward_box_unit extends Tappable {
  private box: WeeklyBox | undefined

  override initWidget(): void {
    this.part('ndRays').runAction(forever(rotateBy(TURN, 360)))
  }

  initData(_index: number, box: WeeklyBox): void {
    const { status, count } = box
    this.box = box
    this.part('spBox', SpriteList).index = Object.values<number>(ClaimStatus).includes(status) ? status : 0
    this.shown('ndGlow', status === ClaimStatus.ready)
    this.write('txtCount', count)
  }

  /** From then on it takes taps and shows whether it is the chosen one. */
  offer(): void {
    this.onTap(() => this.didClickFunc())
    this.addStateLister(
      ({ pos, isShow }) => this.shown('ndSelect', isShow && pos === this.box?.pos),
      'arena_ladder_reward_select',
    )
  }

  didClickFunc(): void {
    if (this.box) zqx.NewStore.triggerDesignListener('arena_ladder_reward', this.box)
  }
}
