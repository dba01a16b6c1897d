import { registerKind } from '../build/kinds'
import { Change } from '../scene/changes'
import { Drawing } from './drawing'
import type { Patch } from './patch'
import { Visual } from './visual'

/** Shows simple shapes. */
export class Shapes extends Visual {
  readonly drawing = new Drawing(() => this.node?.mark(Change.paint))

  override paint(): readonly Patch[] {
    return this.drawing.patches
  }
}

declare module '../build/record' {
  interface ComponentRecords {
    shapes: { drawn?: readonly Patch[] | undefined }
  }
}

registerKind('shapes', {
  type: Shapes,
  fill(shapes, { drawn = [] }) {
    shapes.drawing.patches.push(...drawn)
  },
  describe: (shapes) => ({ drawn: shapes.drawing.patches }),
})
