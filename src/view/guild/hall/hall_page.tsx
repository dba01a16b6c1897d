import type { Content, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'

export const PAGE = { width: 608, height: 780 }

/** The layout of a `HallPage`. */
export const Page = ({ children }: { children: Content }): NodeRecord => <node {...PAGE}>{children}</node>

/** A page under a tab of the guild's hall. */
export abstract class HallPage extends BaseComponent {
  /** Each time that its tab is chosen, it asks the server anew. */
  abstract open(): void
}
