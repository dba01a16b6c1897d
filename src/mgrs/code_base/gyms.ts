import { lang } from '../../global'
import type { State } from '../../newReducer'
import { Config } from '../../tables'
import type { GymRow } from '../../tables/rows/pavilion'
import { zqx } from '../../zqx'
import { getServTime } from './clock'
import { getSecondToByTimeString } from './durations'
import { isMe } from './role'

/** The day's counts. */
export const GymCount = { real: 25, fake: 26, seize: 27 } as const

const NOT_PASSED = 1002833
export const NO_GYM_LEFT = 1002967

/** How far the player has come today. */
export const gymRun = () => zqx.NewStore.getData('budokanEnterData')
export const noteGymRun = (news: Pick<State<'budokanEnterData'>, 'newId' | 'oldBudokanId'>) =>
  zqx.NewStore.note('budokanEnterData', (run) => Object.assign(run, news))

export const gymRows = () => Object.values(Config('pavilion') ?? {})
export const gymRow = (id: number | null | undefined) => Config('pavilion')?.[id ?? 0]
export const currentGym = () => gymRow(gymRun().budokanId)
/** The gym so many places on in the order, or back. */
export const gymAfter = ({ num }: GymRow, places = 1) => gymRows().find((row) => row.num === num + places)

export const passedGyms = () => zqx.NewStore.getData('AllPassData').pass ?? []

export const trainersLeft = () => gymRun().robotId?.length ?? 0
/** Also the place of the one who comes next. */
export const trainersBeaten = () => (gymRun().allCount ?? 0) - trainersLeft()
export const leadsOn = (gym: GymRow) => !!gymAfter(gym) || trainersLeft() > 0

/** The text that says why the gym can't be swept. */
export function sweepRefusal(gym: GymRow | undefined): number | undefined {
  if (!gym || !passedGyms().includes(gym.id)) return NOT_PASSED
  return leadsOn(gym) ? undefined : NO_GYM_LEFT
}

const holders = () => (zqx.NewStore.getData('budokanData').data ?? []).filter(({ occupierId }) => occupierId)

export const holderOf = (gymId: number | undefined) => holders().find(({ budokanId }) => budokanId === gymId)
export const ownHold = () => holders().find(({ occupierId }) => isMe(occupierId))

export const secondsHeld = ({ startTime = 0 }: { startTime?: number }) => getServTime() - startTime
/** In days, hours and minutes; nothing where the server doesn't say since when. */
export function timeHeld(holder: { startTime?: number }): string {
  if (!holder.startTime) return ''
  const seconds = secondsHeld(holder)
  return (seconds < 60 ? `<1${lang.MINUTE}` : getSecondToByTimeString(seconds)).trimEnd()
}
