import type { Insets, NodeRecord } from '#engine'

/** The views that a host's editor has published. */
export interface UiDescription {
  prefabs: Record<string, DescribedNode | undefined>
  /** Pictures that are nine-sliced, by texture id. */
  textures: Record<string, Partial<Insets> | undefined>
  /** Size, line height and family by style name. */
  fontstyles: Record<string, [size: number, lineHeight: number, family: string] | undefined>
}

export interface DescribedNode extends Omit<NodeRecord, 'coms' | 'childs'> {
  coms?: DescribedComponent[]
  childs?: DescribedNode[]
}

export interface DescribedComponent {
  type: string
  ena?: boolean
  [field: string]: unknown
}

/** A value for a field of a script component. */
export interface Property {
  k: string
  t: string
  v: unknown
}

/** Atlases by name: the image file, and the pictures' places in it. */
export type AtlasDescription = Record<
  string,
  {
    fileName: string
    frame: Record<string, [x: number, y: number, width: number, height: number] | undefined>
  }
>
