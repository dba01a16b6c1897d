import { WashResult, WashResultLayout } from '../gear'
import { washedLine } from './lines'

export const layout = <WashResultLayout />

/** A new roll of the bonus lines of a piece of the trainer's equipment. */
export class clean_result_pop extends WashResult {
  protected readonly line = washedLine
}
