import { Stat } from '../../core/kit'

export const layout = Stat.layout({})

/** An attribute that grows with intimacy, and by how much. */
export class spirit_intimacy_unit extends Stat {}
