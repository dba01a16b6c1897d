import { readSkeleton, type SkeletonData, type SkeletonFile } from '#engine'
import { BaseAnimData } from './anim_data'

interface SkeletonFolder extends SkeletonFile {
  /** The text of its atlas. */
  z: string
  /** How many pictures the atlas has; one unless set. */
  p?: number
}

/** A folder with a skeleton and the pages of its atlas. */
export class SpineAnim extends BaseAnimData<SkeletonData> {
  protected override async createAnimaClip(): Promise<SkeletonData> {
    const [firstPage, file] = await Promise.all([
      this.fetchPicture('/skeleton.png'),
      this.fetch('/skeleton.json'),
    ])
    const folder = file as SkeletonFolder
    const skeleton = readSkeleton(folder, folder.z)
    skeleton.atlas.setTexture('skeleton.png', firstPage)
    const others = Array.from({ length: (folder.p ?? 1) - 1 }, (_, i) => `skeleton${i + 2}.png`)
    await Promise.all(
      others.map(async (name) => skeleton.atlas.setTexture(name, await this.fetchPicture(`/${name}`))),
    )
    return skeleton
  }
}
