import { Component } from '../scene/component'
import type { Writing } from '../text/writing'
import type { Patch } from './patch'

/** A component that shows something. */
export abstract class Visual extends Component {
  /**
   * What it shows, in draw order. Asked again after `node.mark(Change.paint)` and whenever the node's size,
   * anchor or colour changed; the same objects may come back with other values.
   */
  abstract paint(): readonly (Patch | Writing)[]
}
