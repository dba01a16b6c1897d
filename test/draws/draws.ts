import { seconds, tapOutside, until } from '../play'

/** Waits for the view of what was won, and closes it. */
export async function takeRewards() {
  await until(/^(Rewards!|A new friend!)$/)
  await seconds(1)
  await tapOutside()
}
