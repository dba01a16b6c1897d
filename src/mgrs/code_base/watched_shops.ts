/** The shops with a red point. An answer replaces the stored list, so they are asked for together. */
export const WATCHED_SHOPS = [16, 17, 18, 22, 24]
