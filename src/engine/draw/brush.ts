import { type Shader, STENCIL_MODES, State, Ticker, type WebGLRenderer } from 'pixi.js'
import { makeCanvasSize, makeGeometry, makeShader } from './shader'
import { CORNER, type Cut, SLOTS, type Triangles } from './triangles'

/** Frames from one tidying of the graphics memory to the next. */
const TIDY = 1800

/** Draws the triangles of a frame into the canvas. */
export class Brush {
  private readonly state = State.for2d()
  private readonly canvas = makeCanvasSize()
  private readonly fromOne = makeShader(1, this.canvas)
  private readonly fromMany = makeShader(SLOTS, this.canvas)
  private readonly shape = makeGeometry()
  private drawn = 0
  /** Shaders that know the size of the canvas. */
  private readonly ready = new Set<Shader>()

  constructor(
    private readonly renderer: WebGLRenderer,
    private readonly triangles: Triangles,
  ) {}

  /** Draws straight into the canvas: going through the renderer's own scene takes a fifth of a frame's time. */
  draw(): void {
    const { renderer, triangles, shape } = this
    const { gl, gc } = renderer
    gc.now = performance.now()
    renderer.renderTarget.bind({ target: renderer.view.renderTarget })
    this.measure(renderer.width, renderer.height)
    shape.corners.setDataWithSize(triangles.floats, triangles.end.corners * CORNER, true)
    if (triangles.changed) shape.indices.setDataWithSize(triangles.indices, triangles.changed, true)
    triangles.changed = 0
    renderer.state.set(this.state)
    gl.enable(gl.SCISSOR_TEST)
    const { runs, end } = triangles
    for (let at = 0; at <= end.run; at++) {
      const { cut, sources, first } = runs[at]!
      const count = (at < end.run ? runs[at + 1]!.first : end.used) - first
      this.hold(cut)
      const shader = sources.length > 1 ? this.fromMany : this.fromOne
      renderer.shader.bind(shader, this.ready.has(shader))
      this.ready.add(shader)
      renderer.geometry.bind(shape.geometry, shader.glProgram)
      for (let slot = 0; slot < sources.length; slot++) renderer.texture.bind(sources[slot]!, slot)
      renderer.geometry.draw('triangle-list', count, first)
    }
    gl.disable(gl.SCISSOR_TEST)
    renderer.stencil.setStencilMode(STENCIL_MODES.DISABLED, 0)
    renderer.colorMask.setMask(15)
    this.drawn += 1
    if (this.drawn % TIDY === 0) this.tidy()
  }

  /** After the drawing context was lost. */
  forget(): void {
    this.ready.clear()
  }

  private measure(width: number, height: number): void {
    const { uCanvas } = this.canvas.uniforms
    if (uCanvas[0] === width && uCanvas[1] === height) return
    uCanvas.set([width, height])
    this.ready.clear()
  }

  /** Images that were not seen for a minute leave the graphics memory until they are seen again. */
  private tidy(): void {
    Ticker.system.update()
    this.renderer.gc.run()
  }

  /** Draws only where the cut lets it. */
  private hold({ area, depth, stamp }: Cut): void {
    const { gl, stencil, colorMask } = this.renderer
    gl.scissor(area.left, area.bottom, area.right - area.left, area.top - area.bottom)
    colorMask.setMask(stamp ? 0 : 15)
    if (stamp === 'add') stencil.setStencilMode(STENCIL_MODES.RENDERING_MASK_ADD, depth)
    else if (stamp === 'remove') stencil.setStencilMode(STENCIL_MODES.RENDERING_MASK_REMOVE, depth)
    else stencil.setStencilMode(depth ? STENCIL_MODES.MASK_ACTIVE : STENCIL_MODES.DISABLED, depth)
  }
}
