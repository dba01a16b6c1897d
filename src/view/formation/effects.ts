import { getSignPath } from '../../core/component/picture_paths'
import { lang } from '../../global'
import { text } from '../../mgrs/code_base/say'
import type { Bonus } from '../../tables/columns'
import type { FormationLevelRow } from '../../tables/rows/embattle'

const COLON = 1002331

export const attributeName = (attribute: number) => lang.EquipMentType[attribute] ?? ''

/** Of ten-thousandths: "+12.5%". */
export const signedPercent = (value: number) => `${value < 0 ? '' : '+'}${value / 100}%`

/** "Attack: " */
export const effectName = ([attribute]: Bonus) => attributeName(attribute) + text(COLON)

export const effectText = (effect: Bonus | undefined) =>
  effect ? effectName(effect) + signedPercent(effect[1]) : ''

/** The one or two effects of a spot, a loss last. A spot without any may have 0 in place of a list. */
export const gainFirst = (effects?: readonly Bonus[]) =>
  !effects || effects.length > 2 ? [] : effects.toSorted((a, b) => Number(a[1] < 0) - Number(b[1] < 0))

export const formationIcon = (row: FormationLevelRow | undefined) =>
  row && getSignPath(`embattle/${row.icon}`)
