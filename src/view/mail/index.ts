export { boughtRoom, lacksCreatureRoom, lacksItemRoom, lacksRoom, roomRules, rosterRoom } from './bag_room'
