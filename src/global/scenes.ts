/** The city, to which every mode leads back. */
export const HOME_SCENE = 20001
/** For whoever has not been in any other field yet. */
export const FIRST_FIELD = 10001
