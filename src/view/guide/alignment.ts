import type { Rect, Vec2 } from '#engine'
import { globals } from '../../global'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { aligned } from './holes'

/** Rectangles of the design, in the window as it is now, by rows of `guidewidget`. */
export function _getWidgetRects(rects: readonly Rect[], widgets: number | readonly number[] = []) {
  const design = zqx.Game.getDesignResolution()
  const { width, height } = globals.WinSize
  const rules = [widgets].flat().map((id) => Config('guidewidget')?.[id])
  return aligned(rects, rules, { width: width - design.width, height: height - design.height })
}

export function alignedPoint({ x, y }: Vec2, widget: number | undefined): Vec2 {
  const [place = { x, y }] = _getWidgetRects([{ x, y, width: 0, height: 0 }], widget)
  return { x: place.x, y: place.y }
}

/** The scale along x for a step's facing. */
export const flipOf = (facing: number | undefined) => (facing === 2 ? -1 : 1)
