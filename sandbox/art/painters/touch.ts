/*
 * Answers its one path with effect's ripple, given 2 and 6.
 */
import type { Painter } from '../painter'
import { effect } from './effect'

export const path: Painter['path'] = /^other\/dj1\/dj1$/
export const samples = ['other/dj1/dj1']

export const paint: Painter['paint'] = () => effect('ripple', 2, 6)
