import { strollers } from '../../sandbox/features/map/strollers'

/** For a while nobody new comes into the city: the client would ask about him, and be told, at any moment. */
export function keepArrivalsAway(): void {
  for (const stroller of strollers) if (stroller.away) stroller.rest = 100
}
