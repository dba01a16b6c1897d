export { TileGrid } from './tile-grid'
export * from './tile-map'
export * from './tmx'
