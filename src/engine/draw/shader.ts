/*
 * Builds what the graphics card needs to draw the corners that Triangles writes: a program for a
 * number of images, its uniforms, and a geometry over one corner and one index buffer. Each corner
 * carries its slot and mark, so patches with different images and effects can share a draw.
 */
import { Buffer, BufferUsage, Geometry, GlProgram, Shader, UniformGroup } from 'pixi.js'
import { CORNER } from './triangles'

/** Reduced images are taken from a version that is somewhat too large rather than blurred. */
const SHARPER = -0.6

/**
 * Positions come in canvas pixels and leave between -1 and 1: in a canvas 800 wide, x = 200
 * becomes 200 / 800 * 2 - 1 = -0.5.
 */
const vertex = `#version 300 es
in vec2 aPosition;
in vec2 aPixel;
in vec4 aInk;
in vec2 aSlot;
uniform vec2 uCanvas;
out vec2 vPixel;
out vec4 vInk;
out vec2 vSlot;
void main() {
  gl_Position = vec4(aPosition / uCanvas * 2.0 - 1.0, 0.0, 1.0);
  vPixel = aPixel;
  vInk = aInk;
  vSlot = aSlot;
}`

/** The renderer takes uniforms of one name and type for the same, however long they are. */
const nameOf = (images: number) => `uImagesOf${images}`

/**
 * GLSL ES 3.00 indexes samplers by constants only, hence the chain of tests: slot 2 fails 0.5 and
 * 1.5, then passes 2.5. PLAIN (255) passes none, so the colour stays white and the ink alone
 * shows.
 */
const fragment = (images: number) => `#version 300 es
in highp vec2 vPixel;
in vec4 vInk;
in vec2 vSlot;
uniform sampler2D ${nameOf(images)}[${images}];
out vec4 seen;
void main() {
  vec4 color = vec4(1.0);
  ${Array.from(
    { length: images },
    (_, i) => `if (vSlot.x < ${i}.5) color = texture(${nameOf(images)}[${i}], vPixel, ${SHARPER});`,
  ).join('\n  else ')}
  seen = color * vInk;
  if (vSlot.y > 2.5) seen = vInk * smoothstep(0.4, 0.8, color.a);
  else if (vSlot.y > 1.5) seen = vec4(vec3(1.0 - dot(color.rgb, vec3(0.3, 0.59, 0.11))), 1.0);
  else if (vSlot.y > 0.5) seen.rgb = vec3(dot(seen.rgb, vec3(0.299, 0.587, 0.114)));
}`

/** The size of the canvas, for all shaders. */
export function makeCanvasSize(): UniformGroup<{ uCanvas: { value: Float32Array; type: 'vec2<f32>' } }> {
  return new UniformGroup({ uCanvas: { value: new Float32Array([1, 1]), type: 'vec2<f32>' } })
}

/** Draws triangles from so many images at the same time. */
export function makeShader(images: number, canvas: UniformGroup): Shader {
  // Sampler i reads texture unit i, so a run's images must be bound in the order of its sources.
  const slots = Int32Array.from({ length: images }, (_, slot) => slot)
  return new Shader({
    glProgram: GlProgram.from({ name: `patches from ${images}`, vertex, fragment: fragment(images) }),
    resources: {
      canvas,
      images: new UniformGroup(
        { [nameOf(images)]: { value: slots, type: 'i32', size: images } },
        { isStatic: true },
      ),
    },
  })
}

export function makeGeometry(): { geometry: Geometry; corners: Buffer; indices: Buffer } {
  const corners = new Buffer({
    data: new Float32Array(CORNER),
    usage: BufferUsage.VERTEX | BufferUsage.COPY_DST,
    shrinkToFit: false,
  })
  const indices = new Buffer({
    data: new Uint32Array(3),
    usage: BufferUsage.INDEX | BufferUsage.COPY_DST,
    shrinkToFit: false,
  })
  // Words have 4 bytes, so a corner spans 24 and its slot starts at byte 20. The order must match
  // what Triangles.add writes.
  const attribute = (format: 'float32x2' | 'unorm8x4' | 'uint16x2', word: number) => ({
    buffer: corners,
    format,
    stride: CORNER * 4,
    offset: word * 4,
  })
  const geometry = new Geometry({
    attributes: {
      aPosition: attribute('float32x2', 0),
      aPixel: attribute('float32x2', 2),
      aInk: attribute('unorm8x4', 4),
      aSlot: attribute('uint16x2', 5),
    },
    indexBuffer: indices,
  })
  return { geometry, corners, indices }
}
