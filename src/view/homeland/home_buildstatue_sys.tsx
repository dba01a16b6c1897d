import { home_buildbase } from './home_buildbase'

export { layout } from './home_buildbase'

/** The details of a statue. */
export class home_buildstatue_sys extends home_buildbase {}
