import { Banner, Piece, Pop, pressable, Txt } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { BOX_TYPES, type Boxes, pictureOfThing, Way } from '../race'
import { BOX_LOOKS, hearBoxes, NO_BOX } from './boxes'

const CLICKS = ['clickOpenRwdBoxView_pt', 'clickOpenRwdBoxView_gj']

export const layout = (
  <Pop title={['竞速宝箱', 'Race chests', '경주 상자']}>
    <row gap={16}>
      {BOX_LOOKS.map(({ name, wash }, kind) => (
        <node width={268} height={320} use={pressable(CLICKS[kind])}>
          <Banner wash={wash} width={268} height={320} />
          <Txt text={name} as="rowTitle" dark top={24} />
          <sprite name={`spBox${kind}`} width={180} height={180} />
          <Piece is="pill" width={120} height={48} bottom={24}>
            <Txt name={`txtCount${kind}`} as="number" dark y={1} />
          </Piece>
          <Piece name={`spRed${kind}`} is="dot" right={-4} top={-4} />
        </node>
      ))}
    </row>
    <Txt text={['点击宝箱即可开启', 'Tap a chest to open it', '상자를 눌러 여세요']} role="note" />
  </Pop>
)

/** The boxes that the player has picked up on the track. */
export class guild_match_rwdBox_pop extends view_base {
  private boxes: Boxes = []

  override initData({ num }: { num: Boxes }): void {
    this.boxes = num
  }

  override initWidget(): void {
    hearBoxes(this, (boxes) => this.draw(boxes))
    this.draw(this.boxes)
  }

  private draw(boxes: Boxes): void {
    this.boxes = boxes
    for (const [kind, type] of BOX_TYPES.entries()) {
      this.picture(`spBox${kind}`, pictureOfThing(type))
      this.write(`txtCount${kind}`, `x${boxes[kind] ?? 0}`)
      this.shown(`spRed${kind}`, !!boxes[kind])
    }
  }

  private open(type: number): void {
    const have = this.boxes[type]
    if (have) zqx.CodeBase.openDesignatedUI(Way.open, { type, have })
    else refuse(NO_BOX)
  }

  clickOpenRwdBoxView_pt(): void {
    this.open(0)
  }
  clickOpenRwdBoxView_gj(): void {
    this.open(1)
  }
}
