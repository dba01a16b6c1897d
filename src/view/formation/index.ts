export { byQuality, creatureOf } from './assist_team'
export { FormationEditor, type Lineup } from './formation_editor'
