export { nextProfile } from './next_profile'
