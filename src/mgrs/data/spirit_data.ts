import * as assistTeam from './spirit/assist_team'
import * as brannockTeams from './spirit/brannock_teams'
import * as fossils from './spirit/fossils'
import * as growth from './spirit/growth'
import * as roster from './spirit/roster'

declare module '../data_mgr' {
  interface Models {
    Spirit: ReturnType<typeof make>
  }
}

/** Knows which creatures can grow and where they stand. */
export const make = () => ({
  initData() {},
  ...growth,
  ...fossils,
  ...assistTeam,
  ...roster,
  ...brannockTeams,
})
