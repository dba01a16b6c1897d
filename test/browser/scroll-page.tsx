import { Component, type FingerEvent, instantiate, loop, ScrollView, Shapes, stage } from '#engine'
import { openPage } from '../../src/engine/draw'

/** A list of thirty buttons, each in a colour of its own; the page's title tells which were tapped. */
class shelf extends Component {
  list = this.part('list', ScrollView)

  override onLoad(): void {
    this.list.content?.children.forEach((cell, i) => {
      cell
        .addComponent(Shapes)
        .drawing.rect(cell.box, { fill: { r: i * 8, g: 255 - i * 8, b: (i % 2) * 255 } })
    })
  }

  clickCell(event: FingerEvent): void {
    document.title += ` ${event.node.name}`
  }
}

const cells = Array.from({ length: 30 }, (_, i) => (
  <button name={`${i}`} width={600} height={100} click="clickCell">
    <label text={`${i}`} color="black" />
  </button>
))
const layout = (
  <node cover>
    <scroll name="list" left={60} right={60} top={40} bottom={40}>
      <column gap={10}>{cells}</column>
    </scroll>
  </node>
)

stage.scene.addChild(instantiate({ name: 'shelf', layout, type: shelf }))
await openPage(document.body)
loop.afterDraw(() => {
  document.title = 'Tapped:'
})
