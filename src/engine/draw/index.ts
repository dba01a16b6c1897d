export { openPage } from './page'
