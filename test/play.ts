/**
 * Plays the real client against the real stand-in world, in Node. Time passes only inside the words, so await
 * each; a word waits up to ten seconds of the game for what it needs, then fails and tells what is on the screen.
 * After each test its views are closed. `npm run pictures` plays the same journeys again in Chromium.
 */
export {
  asked,
  count,
  entries,
  heard,
  nodeOf,
  picture,
  rows,
  sees,
  seesNo,
  shown,
  textOf,
  texts,
  tips,
  told,
  until,
} from './play/looking'
export { another } from './play/others'
export { pay, paying } from './play/paying'
export * from './play/playing'
export { cell, describeScreen, gains, inside, link, npc, nth, type Target, views } from './play/screen'
export { expectError } from './play/slips'
export {
  drag,
  hold,
  lift,
  moveTo,
  press,
  scrollTo,
  setOut,
  tap,
  tapOutside,
  type,
  walkTo,
} from './play/touching'
