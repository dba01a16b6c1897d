import type { NodeRecord } from '#engine'

export const SIX = [0, 1, 2, 3, 4, 5]

/** A cell for each attribute, in two columns that share the width; the parts are "stat0" to "stat5". */
export const SixPlaces = ({ cell }: { cell: string }): NodeRecord => (
  <node cover>
    {[0, 2, 4].map((first) => (
      <row left={0} right={0} top={first * 49} height={96} gap={8} share>
        {[first, first + 1].map((at) => (
          <prefab is={cell} name={`stat${at}`} nickName={at + 1} />
        ))}
      </row>
    ))}
  </node>
)
