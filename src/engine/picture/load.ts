import { assets } from '../load/assets'
import { download } from '../load/download'
import { Texture } from './texture'

assets.handle(['.png', '.jpg', '.jpeg', '.webp'], async (address) => {
  const file = await download(address)
  const texture = new Texture({ address })
  // Without a page a picture has no image.
  if (typeof createImageBitmap === 'undefined') return texture
  // Half a file, or the page of a public network: the browser may keep that.
  await texture.read(file).catch(async () => texture.read(await download(address, 'reload')))
  return texture
})
