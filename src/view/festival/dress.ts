import type { BannerProps } from '../../core/kit'

/** What tells one festival's look from another's. */
export type Dress = Pick<BannerProps, 'title' | 'wash' | 'hero' | 'things'>
