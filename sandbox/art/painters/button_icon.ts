/*
 * Paints the icon named by the path across the whole square; names beginning with a capital letter
 * are not matched.
 */
import { icon } from '../icons'
import type { Painter } from '../painter'
import { inset } from '../svg'

export const path: Painter['path'] = /^(?:buttonicon|buttonsort)\/([^/A-Z][^/]*)$/
export const samples = ['buttonicon/mail', 'buttonicon/shop', 'buttonsort/bag']

export const paint: Painter['paint'] = ([, name]) => ({
  width: 128,
  height: 128,
  markup: inset(0, 0, 128, 128, '0 0 64 64', icon(name!)),
})
