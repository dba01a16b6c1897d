import { afterEach, expect, it } from 'vitest'
import {
  copyNode,
  instantiate,
  loop,
  type Node,
  type NodeRecord,
  PageDots,
  PageView,
  ProgressBar,
  ref,
  registerAtlas,
  SpriteAtlas,
  SpriteFrame,
  stage,
  Texture,
} from '#engine'

function open(layout: NodeRecord): Node {
  const root = instantiate({ name: 'shows', layout })
  stage.scene.addChild(root)
  loop.step()
  return root
}

afterEach(() => {
  stage.scene.clear()
  loop.step()
})

it('a progress bar shows its share from the left edge on, whatever is written into it', () => {
  const root = open(
    <progress width={200} height={20} value={0.25}>
      <node name="bar" height={20} />
    </progress>,
  )
  const bar = root.child('bar')!
  const seen = () => [bar.boxIn(root).x, bar.width]
  expect(seen()).toEqual([-100, 50])
  const shares = [0.5, 7, -1, Number.NaN, 1].map((share) => {
    root.getComponent(ProgressBar)!.progress = share
    return bar.width
  })
  expect(shares).toEqual([100, 200, 0, 0, 200])
  root.width = 300
  expect(seen()).toEqual([-150, 300])
  expect(copyNode(root).child('bar')!.width).toBe(300)
})

const marks = new SpriteAtlas('marks')
marks.add(new SpriteFrame(new Texture({ width: 12, height: 12 }), { name: 'page' }))
registerAtlas(marks)

it('a page view has a dot for every page, and the one of the current page stands out', () => {
  const page = () => <node width={100} height={100} />
  const root = open(
    <node>
      <pages name="pages" width={100} height={100}>
        <row>{[page(), page(), page()]}</row>
      </pages>
      <pagedots name="dots" gap={8} view={ref('pages', PageView)} frame="marks/page" />
    </node>,
  )
  const pages = root.child('pages')!.getComponent(PageView)!
  const dots = root.child('dots')!
  expect(dots.getComponent(PageDots)!.view).toBe(pages)
  const bright = () => dots.children.filter((dot) => dot.active).map((dot) => dot.opacity === 255)
  expect(bright()).toEqual([true, false, false])
  pages.turnTo(2)
  expect(bright()).toEqual([false, false, true])
  pages.getPages()[2]!.destroy()
  loop.step()
  expect(bright()).toEqual([false, true])
  pages.addPage(copyNode(pages.getPages()[0]!))
  pages.addPage(copyNode(pages.getPages()[0]!))
  loop.step()
  expect(bright()).toEqual([false, true, false, false])
})
