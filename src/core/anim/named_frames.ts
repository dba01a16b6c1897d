import { SpriteAtlas, SpriteFrame } from '#engine'
import { BaseAnimData } from './anim_data'
import type { FrameList } from './json_anim'

/** A sheet with a frame list whose pictures are wanted one by one, by their names. */
export class NamedFrames extends BaseAnimData<SpriteAtlas> {
  protected override async createAnimaClip(): Promise<SpriteAtlas> {
    const [sheet, list] = await Promise.all([this.fetchPicture('.png'), this.fetch('.json')])
    const atlas = new SpriteAtlas(this._orginPath)
    for (const { name, x, y, width, height, scalex } of (list as FrameList).SubTexture)
      atlas.add(new SpriteFrame(sheet, { name, rect: { x, y, width, height }, density: 1 / (scalex || 1) }))
    return atlas
  }
}
