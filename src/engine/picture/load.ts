import { assets } from '../load/assets'
import { download } from '../load/download'
import { Texture } from './texture'

assets.handle(['.png', '.jpg', '.jpeg', '.webp'], async (address) => {
  const file = await download(address)
  const texture = new Texture({ address })
  // Without a page a picture has no image.
  if (typeof createImageBitmap !== 'undefined') await texture.read(file)
  return texture
})
