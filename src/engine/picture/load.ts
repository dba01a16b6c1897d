import { assets } from '../load/assets'
import { downloadAs } from '../load/download'
import { Texture } from './texture'

assets.handle(['.png', '.jpg', '.jpeg', '.webp'], (address) =>
  downloadAs(address, async (file) => {
    const texture = new Texture({ address })
    // Without a page a picture has no image.
    if (typeof createImageBitmap !== 'undefined') await texture.read(file)
    return texture
  }),
)
