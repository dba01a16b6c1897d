/*
 * Turns the skins of a skeleton file into Skin objects, kept by name and filled with shapes by
 * slot and attachment name. Pictures and meshes are built in a first pass; linked meshes wait in a
 * list for a second one, since they reuse the geometry of a shape that must exist by then. Each
 * shape gets corner places, uvs and the matching positions on its atlas page. A picture that the
 * atlas lacks brings a warning and no shape.
 */
import type { Atlas, AtlasRegion } from './atlas'
import { type Shape, Skin } from './data'
import type { AttachmentFile, SkeletonFile, SkinFile } from './file'
import { colorNumbers } from './numbers'
import type { Plan } from './plan'

const COMMON = 'default'

/** A shape that borrows its surface from another one, which may stand further on in the file. */
interface Variant {
  readonly skin: string
  readonly slot: number
  readonly name: string
  readonly file: AttachmentFile
}

export function readSkins({ skins = [] }: SkeletonFile, plan: Plan, atlas: Atlas): Map<string, Skin> {
  // Both forms end as one list: { red: {…} } becomes [{ name: 'red', attachments: {…} }].
  const list: SkinFile[] = Array.isArray(skins)
    ? skins
    : Object.entries(skins).map(([name, attachments = {}]) => ({ name, attachments }))
  const common = new Skin()
  const found = new Map([[COMMON, common]])
  const variants: Variant[] = []
  for (const { name: skin, attachments = {} } of list) {
    // "default" is in the map from the start, so its entry fills common itself, wherever it stands
    // in the file.
    if (!found.has(skin)) found.set(skin, new Skin(common))
    for (const [slotName, shapes] of Object.entries(attachments)) {
      const slot = plan.slots.get(slotName)
      if (slot === undefined) continue
      for (const [name, file] of Object.entries(shapes)) {
        if (file.type === 'linkedmesh') variants.push({ skin, slot, name, file })
        else {
          const shape = readShape(name, file, atlas)
          if (shape) found.get(skin)!.add(slot, name, shape)
        }
      }
    }
  }
  for (const { skin, slot, name, file } of variants) {
    // Without a skin of its own, a linked mesh looks for its parent in "default", in the same
    // slot.
    const model = found.get(file.skin ?? COMMON)?.shape(slot, file.parent)
    const region = regionOf(name, file, atlas)
    if (model && region) found.get(skin)!.add(slot, name, variantOf(model, file, region))
  }
  return found
}

/** Only what is seen: pictures and meshes. */
function readShape(name: string, file: AttachmentFile, atlas: Atlas): Shape | undefined {
  const { type = 'region' } = file
  if (type !== 'region' && type !== 'mesh' && type !== 'weightedmesh' && type !== 'skinnedmesh')
    return undefined
  const region = regionOf(name, file, atlas)
  return region && (type === 'region' ? picture(file, region) : mesh(file, region))
}

function regionOf(name: string, file: AttachmentFile, atlas: Atlas): AtlasRegion | undefined {
  // An explicit path wins over the attachment's own name, and that over its key in the skin.
  const path = file.path ?? file.name ?? name
  const region = atlas.regions.get(path)
  if (!region) console.warn(`Skeleton: its atlas has no picture "${path}"`)
  return region
}

/**
 * Fractions of the packed region, clockwise from the top left, as v grows downwards.
 */
const CORNERS = [0, 0, 1, 0, 1, 1, 0, 1]
const TRIANGLES = Uint16Array.of(0, 1, 2, 0, 2, 3)

/** A rectangle around its middle; the clear rim that was cut off in the atlas is left out. */
function picture(file: AttachmentFile, region: AtlasRegion): Shape {
  const { x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1, width = 0, height = 0 } = file
  const cos = Math.cos((rotation * Math.PI) / 180)
  const sin = Math.sin((rotation * Math.PI) / 180)
  const uvs: number[] = []
  const places: number[] = []
  for (let i = 0; i < CORNERS.length; i += 2) {
    // With left 10, width 80 and fullWidth 100, u runs from 0.1 to 0.9; a picture 200 wide then
    // reaches from -80 to 80, not from -100 to 100.
    const u = (region.left + CORNERS[i]! * region.width) / region.fullWidth
    const v = (region.top + CORNERS[i + 1]! * region.height) / region.fullHeight
    const right = (u - 0.5) * width * scaleX
    const up = (0.5 - v) * height * scaleY
    uvs.push(u, v)
    places.push(x + right * cos - up * sin, y + right * sin + up * cos, 1)
  }
  return {
    places: Float32Array.from(places),
    page: region.page,
    uvs,
    pixels: pixelsOf(uvs, region),
    triangles: TRIANGLES,
    color: colorNumbers(file.color),
  }
}

function mesh(file: AttachmentFile, region: AtlasRegion): Shape {
  const { uvs = [], triangles = [], vertices = [] } = file
  const surface = {
    page: region.page,
    uvs,
    pixels: pixelsOf(uvs, region),
    triangles: Uint16Array.from(triangles),
    color: colorNumbers(file.color),
  }
  const places: number[] = []
  // Equal lengths mean plain x, y pairs, which get weight 1. Weighted data is longer, with at
  // least five numbers for a corner that has a bone.
  if (vertices.length === uvs.length) {
    for (let i = 0; i < vertices.length; i += 2) places.push(vertices[i]!, vertices[i + 1]!, 1)
    return { ...surface, places: Float32Array.from(places) }
  }
  // For each corner a count, then so many times: bone, x, y, weight.
  const bones: number[] = []
  const placeCounts: number[] = []
  for (let i = 0; i < vertices.length; ) {
    const count = vertices[i]!
    placeCounts.push(count)
    i += 1
    // The inner loop moves the outer index on. From [2, 3, 10, 0, 0.5, 4, -5, 0, 0.5] come count
    // 2, bones 3 and 4, places 10, 0, 0.5, -5, 0, 0.5, and i stops at 9.
    for (const end = i + count * 4; i < end; i += 4) {
      bones.push(vertices[i]!)
      places.push(vertices[i + 1]!, vertices[i + 2]!, vertices[i + 3]!)
    }
  }
  return {
    ...surface,
    places: Float32Array.from(places),
    bones: Uint16Array.from(bones),
    placeCounts: Uint16Array.from(placeCounts),
  }
}

function variantOf(model: Shape, file: AttachmentFile, region: AtlasRegion): Shape {
  // Shares the model's geometry. variantOf lets a DeformTimeline made for the model move this
  // shape too; an explicit undefined also overrides a value spread from the model.
  return {
    ...model,
    page: region.page,
    pixels: pixelsOf(model.uvs, region),
    color: colorNumbers(file.color),
    variantOf: (file.deform ?? file.timelines ?? true) ? model : undefined,
  }
}

function pixelsOf(uvs: readonly number[], region: AtlasRegion): Float32Array {
  const pixels = new Float32Array(uvs.length)
  for (let i = 0; i < uvs.length; i += 2) {
    const { x, y } = region.onPage(uvs[i]!, uvs[i + 1]!)
    pixels[i] = x
    pixels[i + 1] = y
  }
  return pixels
}
