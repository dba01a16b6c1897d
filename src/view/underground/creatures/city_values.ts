import { cityData } from '../../../mgrs/code_base/underground'

/** A creature's power and attributes inside the underground city, once the server has told them. */
export const cityValuesOf = (uid: number) => cityData().msg?.find((values) => values.uid === uid)
