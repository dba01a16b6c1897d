import type { RenderedImage } from '@resvg/resvg-js'
import sharp from 'sharp'

const isOpaque = (pixels: Buffer) => {
  for (let i = 3; i < pixels.length; i += 4) if (pixels[i] !== 255) return false
  return true
}

/**
 * A small file that shows what was painted. Flat pictures keep their sharp edges, for which 256 colours suffice.
 * Scenes have soft skies, and may blur a little; without other word they are what fills its whole area.
 */
export async function pack({ width, height, pixels }: RenderedImage, isScene = isOpaque(pixels)) {
  // Nobody draws nothing: a font was missing, and the next try may have it.
  if (!pixels.some(Boolean)) throw new Error('the picture came out empty')
  const painted = sharp(pixels, { raw: { width, height, channels: 4, premultiplied: true } })
  if (isScene) return painted.webp({ quality: 88, smartSubsample: true }).toBuffer()
  // Figures are wanted soon; a map's colours are chosen with more care, which saves a third of what comes over the line.
  const effort = width > 2048 ? 7 : 3
  const flat = await painted.png({ colours: 256, dither: 0.5, compressionLevel: 0, effort }).toBuffer()
  return sharp(flat).webp({ lossless: true, effort: 1 }).toBuffer()
}
