/** Where the host keeps its remote view descriptions. */
export interface UIConfig {
  UIHost: string
  Post: string
  UIPath: string
  AtlasDir: string
  AtlasJson: string
  Game?: string
  UrlParams?: UrlParams
  PostUrl?: string
  UIUrl?: string
  AtlasDirUrl?: string
  AtlasJsonUrl?: string
  getUrlParam?(address: string): UrlParams
  /** Fills in the addresses. */
  initConfig(): void
}

export interface UrlParams {
  host: string
  params?: Record<string, string | undefined>
}

function getUrlParam(address: string): UrlParams {
  const [host = '', query] = address.split('?')
  if (query === undefined) return { host }
  return { host, params: Object.fromEntries(query.split('&').map((pair) => pair.split('='))) }
}

/** Gives a host's bare `UIConfig` the operations that deployed hosts bring themselves. */
export function completeUIConfig(config: UIConfig, pageAddress: string) {
  config.getUrlParam = getUrlParam
  config.initConfig = () => {
    config.UrlParams = getUrlParam(pageAddress)
    config.Game = config.UrlParams.params?.game || config.Game
    const base = `${config.UIHost}/ui/${config.Game}/ui/`
    config.PostUrl = config.UIHost + config.Post
    config.UIUrl = base + config.UIPath
    config.AtlasDirUrl = base + config.AtlasDir
    config.AtlasJsonUrl = base + config.AtlasJson
  }
}
