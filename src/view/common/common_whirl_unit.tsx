import { Spinner } from '../../core/kit'

/** Lies over a picture that takes long to load. */
export const layout = <Spinner />
