export { emblemOf, positionName } from './guild_facts'
export { confirmInGuild } from './questions/question'
