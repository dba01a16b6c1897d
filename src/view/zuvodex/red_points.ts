import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { zqx } from '../../zqx'
import { heldFragments } from './fragments'

const canCompose = () => heldFragments().some(({ isAll }) => isAll)

export const redPoints: RedPoints = {
  getZuvodexPoint: () => !!zqx.NewStore.getData('AtlasData').newCard || canCompose(),
  getZuvodexFragmentPoint: canCompose,
}
