/** The client knows the first five as the opening: who comes back after the first has missed the others. */
export const Guide = {
  welcome: 1,
  choice: 2,
  rival: 3,
  battle: 4,
  farewell: 5,
  levelUp: 6,
  firstStage: 7,
  claim: 8,
  team: 9,
  idle: 10,
  nextStage: 11,
  capsules: 12,
  adventures: 13,
  quickBattle: 14,
  gyms: 15,
  guild: 16,
} as const
