import { afterEach, expect, it, vi } from 'vitest'
import { component, instantiate, Patch, stage, Visual } from '#engine'
import type { Letters } from '../../src/engine/draw/letters'
import { Matrix } from '../../src/engine/draw/matrix'
import { Scene } from '../../src/engine/draw/scene'
import { Triangles } from '../../src/engine/draw/triangles'
import { screen } from '../../src/engine/scene/changes'

// The renderer needs a page.
vi.mock('../../src/engine/draw/images', () => ({ sourceOf: () => undefined }))

class Plate extends Visual {
  paint(): Patch[] {
    return [Patch.rect(this.node.box)]
  }
}

const SIZE = 100

afterEach(() => stage.scene.clear())

it('what changes just before it is hidden is seen again when it is shown', () => {
  // Where much has changed, all is drawn anew.
  const plates = Array.from({ length: 20 }, (_, i) => (
    <node name={`plate${i}`} width={10} height={10} x={50} y={50} use={component(Plate)} />
  ))
  const top = instantiate({ name: 'top', layout: <node>{plates}</node> })
  stage.scene.addChild(top)
  const triangles = new Triangles()
  const scene = new Scene(triangles, {} as Letters)
  /** How many plates are seen. */
  const draw = (whole = false) => {
    screen.drawn += 1
    const changed = screen.changed.splice(0)
    if (whole || !scene.renew(changed)) {
      screen.whole = screen.drawn
      scene.show(top, new Matrix(), SIZE, SIZE)
    }
    return triangles.end.corners / 4
  }
  const plate = top.child('plate7')!
  expect(draw(true)).toBe(20)
  plate.width = 20
  plate.active = false
  expect(draw()).toBe(19)
  plate.active = true
  expect(draw()).toBe(20)
})
