import { createHash } from 'node:crypto'
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs'
import { fileURLToPath } from 'node:url'
import { Resvg } from '@resvg/resvg-js'
import sharp from 'sharp'
import { normalizePath, type Plugin } from 'vite'
import type { Frame, Insets, Piece, PieceName } from '../src/skin/piece'

const scale = 2
const pageSize = 2048
/** Edge pixels repeated around every piece, so that smoothing never reaches a neighbour. */
const border = 2
/** A picture of more pixels has a page of its own, which needs memory only while the picture is seen. */
const large = 512 * 512

const packer = fileURLToPath(import.meta.url)
const table = fileURLToPath(new URL('../src/skin/skin.json', import.meta.url))
const pieces = fileURLToPath(new URL('../src/skin/pieces/', import.meta.url))
const cache = fileURLToPath(new URL('../node_modules/.cache/skin/', import.meta.url))

interface Picture {
  width: number
  height: number
  /** RGBA, colours not multiplied by alpha. */
  pixels: Uint32Array<ArrayBuffer>
  /** Nothing is painted between the insets. */
  hollow?: boolean
}

function render(name: string, density: number) {
  try {
    const svg = readFileSync(`${pieces}${name}.svg`)
    return new Resvg(svg, {
      fitTo: { mode: 'zoom', value: density },
      font: { loadSystemFonts: false },
    }).render()
  } catch (error) {
    throw new Error(`The piece "${name}" of the skin cannot be painted: ${error}`)
  }
}

function draw(name: string, density: number): Picture {
  const image = render(name, density)
  const bytes = new Uint8ClampedArray(image.pixels)
  for (let i = 0; i < bytes.length; i += 4) {
    const alpha = bytes[i + 3]!
    if (alpha === 0 || alpha === 255) continue
    for (let c = i; c < i + 3; c++) bytes[c] = (bytes[c]! * 255) / alpha
  }
  return { width: image.width, height: image.height, pixels: new Uint32Array(bytes.buffer) }
}

function isHollow({ width, height, pixels }: Picture, { t, l, r, b }: Insets): boolean {
  return pixels.every((pixel, i) => {
    const x = i % width
    const y = Math.floor(i / width)
    const inside = x >= l * scale && x < width - r * scale && y >= t * scale && y < height - b * scale
    return !inside || pixel >>> 24 === 0
  })
}

/** Leaves one unit of the part that stretches sideways, if all its columns are alike. */
function narrow(picture: Picture, slice: Insets): Picture {
  const { width, height, pixels } = picture
  const left = slice.l * scale
  const right = width - slice.r * scale
  const hollow = isHollow(picture, slice)
  const alike = pixels.every((pixel, i) => {
    const x = i % width
    return x < left - 1 || x > right || pixel === pixels[i - x + left]
  })
  if (!alike) return { ...picture, hollow }
  const kept = pixels.filter((_, i) => i % width < left + scale || i % width >= right)
  return { width: kept.length / height, height, pixels: kept, hollow }
}

/** One picture that holds pieces, filled from the top. */
class Page {
  private readonly pixels: Uint32Array<ArrayBuffer>
  /** How far down each column is taken. */
  private readonly taken: number[]

  constructor(
    private readonly width: number,
    private readonly height: number,
    private readonly border: number,
    /** All of a page's pieces are loaded at the same time. */
    private readonly first: Piece,
  ) {
    this.pixels = new Uint32Array(width * height)
    this.taken = new Array(width).fill(0)
  }

  /** The place where the piece and its border reach least far down. */
  private spot(piece: Picture) {
    const width = piece.width + 2 * this.border
    let best = { x: 0, y: this.height }
    for (let x = 0; x + width <= this.width; x++) {
      if (this.taken[x] === this.taken[x - 1]) continue
      const y = Math.max(...this.taken.slice(x, x + width))
      if (y < best.y) best = { x, y }
    }
    return best
  }

  takes({ login, late, rare }: Piece, picture: Picture): boolean {
    const { first, border, height } = this
    if (first.login !== login || first.late !== late || first.rare !== rare) return false
    return this.spot(picture).y + picture.height + 2 * border <= height
  }

  /** Draws the piece and tells where it lies. */
  place(piece: Picture) {
    const { x: left, y: top } = this.spot(piece)
    const [width, height] = [piece.width + 2 * this.border, piece.height + 2 * this.border]
    this.taken.fill(top + height, left, left + width)
    for (let y = 0; y < height; y++) {
      const from = Math.min(Math.max(y - this.border, 0), piece.height - 1) * piece.width
      const row = piece.pixels.subarray(from, from + piece.width)
      const to = (top + y) * this.width + left
      this.pixels.fill(row[0]!, to, to + this.border)
      this.pixels.set(row, to + this.border)
      this.pixels.fill(row.at(-1)!, to + this.border + piece.width, to + width)
    }
    return {
      x: left + this.border,
      y: top + this.border,
      w: piece.width,
      h: piece.height,
      hollow: piece.hollow,
    }
  }

  /**
   * As WebP, whose lossless pictures are smaller than PNG; their "quality" is how hard it tries: more for what comes
   * first, and least for a page that never leaves this machine.
   */
  file(forPlayers: boolean): Promise<Buffer> {
    const raw = { width: this.width, height: Math.max(...this.taken), channels: 4 } as const
    const pixels = new Uint8Array(this.pixels.buffer, 0, raw.width * raw.height * 4)
    const { late, rare } = this.first
    const pains = late || rare ? { effort: 4 } : { effort: 6, quality: 100 }
    return sharp(pixels, { raw })
      .webp({ lossless: true, ...(forPlayers ? pains : { effort: 0 }) })
      .toBuffer()
  }
}

/**
 * Paints every piece into a page, the login's, the late and the rare ones into their own; a large one or one that
 * repeats fills a page alone.
 */
async function pack(forPlayers: boolean) {
  const named: Record<string, Piece> = JSON.parse(readFileSync(table, 'utf8'))
  const drawn = Object.entries(named).map(([name, piece]) => {
    const picture = draw(name, piece.density ?? scale)
    return { name, piece, picture: piece.slice ? narrow(picture, piece.slice) : picture }
  })
  drawn.sort((a, b) => b.picture.height - a.picture.height || b.picture.width - a.picture.width)

  const pages: Page[] = []
  const frames: Record<string, Frame> = {}
  for (const { name, piece, picture } of drawn) {
    const { repeat } = piece
    const alone = repeat || picture.width * picture.height > large
    let page = alone ? -1 : pages.findIndex((page) => page.takes(piece, picture))
    if (page < 0) {
      const edge = repeat ? 0 : border
      const [across, down] = alone
        ? [picture.width + 2 * edge, picture.height + 2 * edge]
        : [pageSize, pageSize]
      const added = new Page(across, down, edge, piece)
      page = pages.push(added) - 1
    }
    const { use: _, ...known } = piece
    frames[name] = { ...known, page, ...pages[page]!.place(picture) }
  }
  return { frames, pages: await Promise.all(pages.map((page) => page.file(forPlayers))) }
}

/** Several commands that want it at once may all paint it: that does no harm. */
async function paint(folder: string, forPlayers: boolean) {
  console.log(
    forPlayers ? 'Painting the skin for players, which takes half a minute …' : 'Painting the skin …',
  )
  const { frames, pages } = await pack(forPlayers)
  mkdirSync(cache, { recursive: true })
  // The folder appears whole: a command that is ended leaves no half of it.
  const part = mkdtempSync(`${cache}part-`)
  for (const [i, page] of pages.entries()) writeFileSync(`${part}/skin-${i}.webp`, page)
  writeFileSync(`${part}/frames.json`, JSON.stringify(frames))
  if (!existsSync(`${folder}/frames.json`)) rmSync(folder, { recursive: true, force: true })
  try {
    renameSync(part, folder)
  } catch {
    rmSync(part, { recursive: true })
  }
}

/** By folder: who comes while it is painted waits for it. */
const underWay = new Map<string, Promise<void>>()

/**
 * Where every piece lies, and the files of the pages; paints them only when a piece or this file has changed. For
 * players the files are a third smaller, which takes six times as long.
 */
export async function packSkin(
  forPlayers = false,
): Promise<{ frames: Record<PieceName, Frame>; pages: string[] }> {
  const hash = createHash('sha1').update(String(forPlayers))
  for (const file of sources()) hash.update(file).update(readFileSync(file))
  const folder = `${cache}${hash.digest('hex').slice(0, 12)}`
  const index = `${folder}/frames.json`
  while (!existsSync(index)) {
    if (!underWay.has(folder)) {
      underWay.set(
        folder,
        paint(folder, forPlayers).finally(() => underWay.delete(folder)),
      )
    }
    await underWay.get(folder)
  }
  const frames: Record<PieceName, Frame> = JSON.parse(readFileSync(index, 'utf8'))
  const count = Math.max(...Object.values(frames).map((frame) => frame.page)) + 1
  return { frames, pages: Array.from({ length: count }, (_, i) => `${folder}/skin-${i}.webp`) }
}

const sources = () => [packer, table, ...readdirSync(pieces).map((file) => pieces + file)]

/** Gives the client its skin as the module "virtual:skin". */
export function skin(): Plugin {
  const id = '\0virtual:skin'
  let forPlayers = false
  return {
    name: 'skin',
    configResolved({ command, build }) {
      forPlayers = command === 'build' && !!build.minify
    },
    resolveId: (source) => (source === 'virtual:skin' ? id : undefined),
    async load(loaded) {
      if (loaded !== id) return
      for (const file of sources()) this.addWatchFile(file)
      const { frames, pages } = await packSkin(forPlayers)
      return [
        ...pages.map((file, i) => `import page${i} from ${JSON.stringify(normalizePath(file))}`),
        `export const pages = [${pages.map((_, i) => `page${i}`)}]`,
        `export const scale = ${scale}`,
        `export const frames = ${JSON.stringify(frames)}`,
      ].join('\n')
    },
  }
}
