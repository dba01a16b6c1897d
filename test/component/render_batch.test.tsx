import { afterEach, expect, it, vi } from 'vitest'
import {
  Animation,
  type Content,
  component,
  instantiate,
  type NodeProps,
  Patch,
  stage,
  Visual,
} from '#engine'
import { RenderBatchLayerParent } from '../../src/core/component/render_batch'
import type { Letters } from '../../src/engine/draw/letters'
import { Matrix } from '../../src/engine/draw/matrix'
import { Scene } from '../../src/engine/draw/scene'
import { Spot } from '../../src/engine/draw/spot'
import type { Cut, Triangles } from '../../src/engine/draw/triangles'
import { frames } from '../common/world'

// The renderer needs a page.
vi.mock('../../src/engine/draw/images', () => ({ sourceOf: () => undefined }))

const names = new Map<Patch, string>()

/** Stands for what its node shows. */
class Blot extends Visual {
  paint(): Patch[] {
    const patch = Patch.rect({ x: 0, y: 0, width: 10, height: 10 })
    names.set(patch, this.node.name)
    return [patch]
  }
}

const blot = component(Blot)
const Picture = ({ name }: NodeProps) => <node name={name} use={blot} />
const Anim = ({ name, children }: NodeProps) => (
  <node name={name} use={[blot, component(Animation)]}>
    {children}
  </node>
)
const Text = ({ name }: NodeProps) => <label name={name} use={blot} />

afterEach(() => stage.scene.clear())

/** The names in the order of drawing; "/" marks what a mask cuts. */
function drawn(content: Content, fields = {}): string {
  const layout = (
    <node x={50} y={50}>
      <node use={component(RenderBatchLayerParent, fields)}>{content}</node>
      <Picture name="after" />
    </node>
  )
  const root = instantiate({ name: 'view', layout })
  stage.scene.addChild(root)
  frames(1)
  const order: string[] = []
  const add = (patch: Patch, _source: unknown, _place: Matrix, _opacity: number, { area }: Cut) =>
    order.push(`${names.get(patch)}${area.left ? '/' : ''}`)
  const triangles = { add, clear() {}, close() {}, next: new Spot() } as unknown as Triangles
  new Scene(triangles, {} as Letters).show(root, new Matrix(), 100, 100)
  return order.join(' ')
}

const mixed = [
  <richtext name="rich" use={blot} />,
  <Text name="label" />,
  <Anim name="anim">
    <Picture name="limb" />
  </Anim>,
  <Picture name="picture" />,
]

it.each([
  [{}, 'picture anim limb label rich after'],
  [{ labelBatch: false }, 'label picture anim limb rich after'],
  [{ richtextBatch: false, animBatch: false }, 'rich anim limb picture label after'],
  [{ renderBatch: false }, 'rich label anim limb picture after'],
])('with %j the order is %s', (fields, order) => {
  expect(drawn(mixed, fields)).toBe(order)
})

it('a text keeps its mask, and a batcher inside keeps its texts', () => {
  const content = [
    <node width={40} height={40} use={{ type: 'mask' }}>
      <Text name="masked" />
    </node>,
    <node use={component(RenderBatchLayerParent)}>
      <Text name="inner" />
    </node>,
    <Picture name="picture" />,
  ]
  expect(drawn(content)).toBe('inner picture masked/ after')
})
