// What a host page sets before the client starts; this one belongs to the stand-in world.
const server = `${location.origin}/`
const debug = new URLSearchParams(location.search).has('debug')

Object.assign(
  globalThis,
  // The form for developers looks for its servers on the page's own address.
  debug
    ? { LOCAL_DEBUG: true }
    : {
        SERURL: `${server}api/Navigation/index/`,
        RESURL: `${server}resources/`,
        RVER: '1',
        CVER: '1',
        PLANTFORM: 'zuvo',
        Gid: '113',
        TimeZone: 8,
        SaveAccount: true,
      },
)
