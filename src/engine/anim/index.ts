/**
 * Exports no names; the empty export merely makes this a module.
 */
export {}
