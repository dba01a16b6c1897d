export { FormationEditor, type Lineup } from './formation_editor'
