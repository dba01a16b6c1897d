/*
 * Cuts one picture into sixteen frames and lets `frameClip` turn each row of four into a clip, in
 * the order by which `_createEAnimByPath` picks its row.
 */
import { type AnimationClip, SpriteFrame } from '#engine'
import { BaseAnimData } from './anim_data'
import { frameClip } from './frame_clip'

const CELLS = [0, 1, 2, 3]

/** A sheet of 4 × 4 equal cells; its rows are the clips "1" to "4". */
export class EquallyAnim extends BaseAnimData<AnimationClip[]> {
  protected override async createAnimaClip(): Promise<AnimationClip[]> {
    const sheet = await this.fetchPicture('.png')
    const width = sheet.width / CELLS.length
    const height = sheet.height / CELLS.length
    return CELLS.map((row) => {
      // On a sheet of 256 × 256, row 2 and column 1 give the 64 × 64 cell at x 64, y 128.
      const stills = CELLS.map((column) => ({
        frame: new SpriteFrame(sheet, { rect: { x: column * width, y: row * height, width, height } }),
        anchorX: 0.5,
        anchorY: 0.5,
        scaleX: 1,
        scaleY: 1,
      }))
      return frameClip(String(row + 1), stills)
    })
  }
}
