import { assets } from '../load/assets'
import { downloadBytes } from '../load/download'
import { Texture } from './texture'

assets.handle(['.png', '.jpg', '.jpeg', '.webp'], async (address) => {
  const bytes = await downloadBytes(address)
  // Without a page a picture has no image.
  if (typeof createImageBitmap === 'undefined') return new Texture({ address })
  return new Texture({ address, image: await createImageBitmap(new Blob([bytes as BlobPart])) })
})
