export { pieceLevel } from './bag_cells'
