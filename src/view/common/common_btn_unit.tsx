import { common_btn_base } from './common_btn_base'

export { layout } from './common_btn_base'

/** A tab of a card. */
export class common_btn_unit extends common_btn_base {}
