/*
 * Gives the view tests a view manager with a small tree of layers and lets them move time by hand.
 * openViews() fills the global zqx with new managers at each call, so a test must patch them after
 * the call and not before. Nothing moves until frames() or loaded() steps the loop.
 */
import { vi } from 'vitest'
import { instantiate, loop, type Node, RichText, stage } from '#engine'
import { FileUsers } from '../../src/core/file_users'
import { codeBase } from '../../src/mgrs/code_base'
import { GameResMgr } from '../../src/mgrs/res_mgr'
import { ViewMgr } from '../../src/mgrs/view_mgr'
import { NewStore } from '../../src/newStore'
import '../../src/skin/atlas'
import '../../src/skin/text_styles'
import { globals } from '../../src/global'
import { zqx } from '../../src/zqx'
import { useManagers } from '../core/world'

const LAYERS = ['scene_view', 'ui_view', 'pop_view', 'info_view', 'anim_view', 'guide_view', 'maskPreNode']

/** A view manager in a window of its own. */
export function openViews(): ViewMgr {
  useManagers({ Game: { canTouch() {}, delayCanTouch() {} }, Http: { async getText() {} } })
  zqx.CodeBase = codeBase
  zqx.NewStore = new NewStore()
  zqx.CountMgr = new FileUsers()
  zqx.ResMgr = new GameResMgr()
  zqx.ViewMgr = new ViewMgr()
  const root = instantiate({
    name: 'views',
    layout: (
      <node>
        {[...LAYERS, 'load_view', 'click_node', 'ndFangChenMiBg'].map((name) => (
          <node name={name} />
        ))}
      </node>
    ),
  })
  globals.WinSize = stage.window
  stage.scene.addChild(root)
  // The managers, the window size and the place in the scene are all set before init() runs on the
  // tree.
  zqx.ViewMgr.init(root)
  return zqx.ViewMgr
}

export function frames(count: number): void {
  for (let i = 0; i < count; i++) loop.step()
}

/** Runs frames until a layout has been loaded; on a busy machine its file takes a while. */
export const loaded = (find: () => Node | null | undefined) =>
  vi.waitFor(
    () => {
      // Polling alone would not move the game on, so each attempt steps one frame. The error below
      // makes waitFor try again, until 20 seconds are over.
      loop.step()
      const node = find()
      if (!node) throw new Error('not there yet')
      return node
    },
    { timeout: 20_000 },
  )

/** The rich texts that are seen below a node. */
export function texts(node: Node): string[] {
  // A text that is empty, or hidden by itself or a node above it, is left out. A node's own text
  // comes before those of its children, so the order is that of the tree.
  const text = node.activeInHierarchy ? node.getComponent(RichText)?.string : undefined
  return [...(text ? [text] : []), ...node.children.flatMap(texts)]
}
