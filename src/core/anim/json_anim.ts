import { type AnimationClip, SpriteFrame } from '#engine'
import { BaseAnimData } from './anim_data'
import { frameClip, type Still } from './frame_clip'

export interface FrameList {
  SubTexture: {
    /** Clip name, "|", number. */
    name: string
    x: number
    y: number
    width: number
    height: number
    anchorx: number
    anchory: number
    scalex?: number
    scaley?: number
  }[]
}

/** A sheet of pictures with a list of their places; entries in a row with the same clip name are one clip. */
export class JsonAnim extends BaseAnimData<AnimationClip[]> {
  protected override async createAnimaClip(): Promise<AnimationClip[]> {
    const [sheet, list] = await Promise.all([this.fetchPicture('.png'), this.fetch('.json')])
    const runs: { name: string; stills: Still[] }[] = []
    for (const { name, x, y, width, height, ...stands } of (list as FrameList).SubTexture) {
      const clip = name.split('|')[0]!
      if (runs.at(-1)?.name !== clip) runs.push({ name: clip, stills: [] })
      runs.at(-1)!.stills.push({
        frame: new SpriteFrame(sheet, { name, rect: { x, y, width, height } }),
        anchorX: stands.anchorx,
        anchorY: stands.anchory,
        scaleX: stands.scalex || 1,
        scaleY: stands.scaley || 1,
      })
    }
    return runs.map(({ name, stills }) => frameClip(name, stills))
  }
}
