import { INK, mix } from './colours'

/** Markup moved to a place, scaled around it, turned by degrees. */
export function at(x: number, y: number, markup: string, scale: number | string = 1, turn = 0): string {
  return `<g transform="translate(${x} ${y})rotate(${turn})scale(${scale})">${markup}</g>`
}

/** Markup of a 200 wide picture, turned left to right. */
export const mirrored = (markup: string) => `<g transform="translate(200 0)scale(-1 1)">${markup}</g>`

/** Half of a thing around (0, 0), and the same mirrored. */
export const onBothSides = (half: string) => half + at(0, 0, half, '-1 1')

export const repeated = (count: number, one: (i: number) => string) =>
  Array.from({ length: count }, (_, i) => one(i)).join('')

/** So many copies around (0, 0), each turned on. */
export const around = (count: number, markup: string) =>
  repeated(count, (i) => at(0, 0, markup, 1, (i * 360) / count))

/** A picture of what is drawn around (0, 0), at twice the size. */
export const doubled = (width: number, height: number, markup: string) => ({
  width: 2 * width,
  height: 2 * height,
  markup: at(width, height, markup, 2),
})

export const faded = (opacity: number, markup: string) => `<g opacity="${opacity}">${markup}</g>`

/**
 * A part of a picture: what lies outside its box is cut off. `view` is the area of the markup that fills it.
 * The rasteriser crashes when it lies far outside the picture, as it does over clipped and faded markup.
 */
export function inset(
  x: number,
  y: number,
  width: number,
  height: number,
  view: string,
  markup: string,
): string {
  return `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${view}">${markup}</svg>`
}

/** Markup cut to a shape. */
export function clipped(shape: string, markup: string): string {
  const id = `clip${shape.replace(/[^\w]/g, '')}`
  return `<clipPath id="${id}"><path d="${shape}"/></clipPath><g clip-path="url(#${id})">${markup}</g>`
}

/** Named by what it holds, so that drawing it twice into one picture does no harm. */
function gradient(
  kind: 'linear' | 'radial',
  place: string,
  stops: readonly string[],
): [markup: string, fill: string] {
  const id = `${kind[0]}${stops.join('').replace(/[^\w]/g, '')}${place.replace(/[^\d]/g, '')}`
  const list = stops.map((stop, i) => {
    const [colour, opacity] = stop.split('/')
    const alpha = opacity === undefined ? '' : ` stop-opacity="${opacity}"`
    return `<stop offset="${i / (stops.length - 1)}" stop-color="${colour}"${alpha}/>`
  })
  return [`<${kind}Gradient id="${id}" ${place}>${list.join('')}</${kind}Gradient>`, `url(#${id})`]
}

/** Light around a point, from its middle outwards; `#FFFFFF/0.5` is half transparent. */
export function glow(x: number, y: number, rx: number, colours: readonly string[], ry = rx): string {
  const [markup, fill] = gradient('radial', 'r=".5"', colours)
  return `${markup}<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`
}

/** What a drawing from a file shows, to be laid into another. */
export const contentOf = (file: string) => file.replace(/<\/?svg[^>]*>/g, '')

export const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0Z`
export const oval = (x: number, y: number, rx: number, ry: number) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 1 ${2 * rx} 0a${rx} ${ry} 0 1 1 ${-2 * rx} 0Z`
export const box = (x: number, y: number, width: number, height: number, r = 0) =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}Z`

/** A star with so many points; `depth` is how far its inner corners lie from the middle. */
export function star(x: number, y: number, r: number, points = 5, depth = 0.45): string {
  const corners = Array.from({ length: points * 2 }, (_, i) => {
    const reach = i % 2 ? r * depth : r
    const angle = (i / points) * Math.PI
    return `${(x + reach * Math.sin(angle)).toFixed(1)} ${(y - reach * Math.cos(angle)).toFixed(1)}`
  })
  return `M${corners.join('L')}Z`
}

/** A shape filled from top to bottom through these colours; with a rim when it stands free. */
export function shaded(shape: string, colours: readonly string[], rim = 0): string {
  const [markup, fill] = gradient('linear', 'x2="0" y2="1"', colours)
  const edge = rim
    ? ` stroke="${INK}" stroke-width="${rim}" stroke-linejoin="round" paint-order="stroke"`
    : ''
  return `${markup}<path d="${shape}" fill="${fill}"${edge}/>`
}

/** A small solid thing: light from above and a dark rim, half of whose width lies outside the shape. */
export const solid = (shape: string, colour: string, rim = 5) =>
  shaded(shape, [mix(colour, '#FFFFFF', 0.5), colour, mix(colour, '#5A1E50', 0.3)], rim)

export const flat = (shape: string, colour: string, opacity = 1) =>
  `<path d="${shape}" fill="${colour}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`

export const line = (shape: string, colour: string, width: number, opacity = 1) =>
  `<path d="${shape}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`

/** The white glint on the upper left of a thing. */
export const glint = (shape: string, width = 2.6) => line(shape, '#FFFFFF', width, 0.8)
