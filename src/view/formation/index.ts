export { byQuality, type Creature } from './assist_team'
export { candidates, deployed, hasKin, levelOf, uidsOf } from './deploy_list'
export { Deployment } from './deployment'
export { FormationEditor, type Lineup } from './formation_editor'
