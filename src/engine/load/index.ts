export * from './assets'
export * from './download'
