import { ImageSource } from 'pixi.js'
import type { Texture } from '../picture/texture'

/** The image as the renderer takes it; nothing while it is not there. */
export function sourceOf(texture: Texture): ImageSource | undefined {
  if (!texture._upload && texture.image) texture._upload = new ImageSource({ resource: texture.image })
  return texture._upload as ImageSource | undefined
}
