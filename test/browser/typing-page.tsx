import { Component, EditBox, instantiate, stage } from '#engine'
import { openPage } from '../../src/engine/draw'

/** Asks for an amount up to 99; the page's title tells what the game knows. */
class amount_pop extends Component {
  box = this.part('amount', EditBox)

  override onLoad(): void {
    const name = this.part('name', EditBox)
    name.string = 'Tamsin'
    name.isProposal = true
  }

  editBoxChanged(text: string): void {
    if (Number(text) > 99) {
      this.box.string = 99
      this.box.blur()
      this.box.focus()
    }
    document.title = this.box.string
  }

  editBoxEnded(): void {
    document.title = `${this.box.string} ended`
  }
}

const layout = (
  <node cover>
    <editbox
      name="amount"
      width={300}
      height={60}
      maxLength={4}
      changed="editBoxChanged"
      ended="editBoxEnded"
    />
    <editbox name="note" y={200} width={300} height={60} multiline stayOnTop />
    <editbox name="name" y={-400} width={300} height={60} />
    <editbox name="secret" y={-200} width={300} height={60} password />
  </node>
)

stage.scene.addChild(instantiate({ name: 'amount_pop', layout, type: amount_pop }))
await openPage(document.body)
