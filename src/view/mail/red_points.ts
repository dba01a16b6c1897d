import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import type { Mail } from '../../protocol'
import { zqx } from '../../zqx'

const COLLECTED = 2

/** It is new, or there are gifts in it. */
const waits = ({ status, state, attach }: Mail.MailData) =>
  status === 0 || (state !== COLLECTED && !!attach?.length)

export const redPoints: RedPoints = {
  getEmalPoint: () => (zqx.NewStore.getData('mailInfo').list ?? []).filter(waits).length,
}
