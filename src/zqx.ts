/** Every manager by its name. A manager's file adds its own line here by declaration merging. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the managers
export interface Managers {}

/** The manager registry: start-up fills it, a reset keeps it. */
export const zqx = {} as Managers
