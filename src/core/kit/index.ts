export * from './buttons'
export * from './pieces'
export * from './texts'
export * from './windows'
