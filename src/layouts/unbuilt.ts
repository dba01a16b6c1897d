/** Layouts that are named already and still to be built. One a line, sorted; a line goes when its file comes. */
export const UNBUILT = [] as const
