declare module '../zqx' {
  interface Managers {
    DataMgr: DataMgr
  }
}

/** Every data model by its name; a model's file adds its own line by declaration merging. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the models
export interface Models {}

/** A model with store listeners or requests under way ends them in `destroy`. */
interface Model {
  destroy?(): void
}

const files = import.meta.glob<() => Model>('./data/*_data.ts', { eager: true, import: 'make' })

/** "./data/main_btn_data.ts" makes the model "MainBtn". */
const modelName = (path: string) =>
  path
    .replace('./data/', '')
    .replace('_data.ts', '')
    .replace(/(?:^|_)(\w)/g, (_, letter) => letter.toUpperCase())

const makers = new Map(Object.entries(files).map(([path, make]) => [modelName(path), make]))

/** The data models: they answer questions over what the server has said. Each is made when first asked for. */
export class DataMgr {
  private readonly _dataList = new Map<string, Model>()

  getDataInst<Name extends keyof Models>(name: Name): Models[Name] {
    const model = this._dataList.get(name) ?? makers.get(name)?.()
    if (model) this._dataList.set(name, model)
    return model as Models[Name]
  }

  /** Ends every model; whoever asks next gets a new one. */
  clear() {
    for (const model of this._dataList.values()) model.destroy?.()
    this._dataList.clear()
  }
}
