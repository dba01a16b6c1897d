import { registerClass } from '#engine'
import { normal_city } from './normal_city'

/** A city without anything of its own. */
export class zhu_cheng extends normal_city {}

registerClass(zhu_cheng)
