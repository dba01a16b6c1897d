import { colorParts } from '../color'
import type { ComponentClass } from '../scene/classes'
import type { Component } from '../scene/component'
import type { Node } from '../scene/node'
import { Build } from './build'
import { kindOf } from './kinds'
import type { ComponentRecord, NodeRecord } from './record'

/**
 * A copy of a live node with everything below it, outside the scene. Its components are made anew and take over
 * their layout values and the engine's own state; references into the tree point into the copy.
 * Listeners, timers and actions stay behind.
 */
export function copyNode(node: Node): Node {
  return new Build(node.name).tree(describe(node))
}

function describe(node: Node): NodeRecord {
  const { x, y, width, height, scaleX, scaleY, anchorX, anchorY, skewX, skewY, color } = node
  return {
    copyOf: node,
    name: node.name,
    tag: node.tag,
    nickName: node._nickName,
    zIndex: node.zIndex,
    passTouches: node.passTouches,
    act: node.active ? 1 : 0,
    opa: node.opacity,
    rot: node.rotation,
    pos: { x, y },
    size: { w: width, h: height },
    sca: { x: scaleX, y: scaleY },
    anc: { x: anchorX, y: anchorY },
    skew: { x: skewX, y: skewY },
    col: colorParts(color),
    coms: node.components.map(describeComponent),
    childs: node.children.map(describe),
  }
}

function describeComponent(component: Component): ComponentRecord {
  const known = kindOf(component)
  if (known) {
    return { type: known.name, ena: component.enabled, ...known.kind.describe(component) } as ComponentRecord
  }
  const record: ComponentRecord = {
    type: 'script',
    ena: component.enabled,
    js: component.constructor as ComponentClass,
  }
  if (component._fields) record.fields = component._fields
  return record
}
