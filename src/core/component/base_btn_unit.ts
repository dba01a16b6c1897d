import type { Component, FingerEvent } from '#engine'
import { TAB_HOST } from '../../global'
import { zqx } from '../../zqx'
import { BaseComponent } from './base_component'

/** A method by its name, and what it gets before the event. */
export interface NamedCall {
  func: string
  args?: unknown
}

export interface BtnDatum {
  /** Names from an open view down to the node whose class has the method, joined by "/". */
  jspath: string
  click: NamedCall
}

type Call = (event?: FingerEvent) => void

/** A button that calls a method of an open view, as its data says. */
export class BaseBtnUnit extends BaseComponent {
  private datum: BtnDatum | undefined
  private target: Component | null = null
  private call: Call | undefined

  setData(datum: BtnDatum): void {
    this.datum = datum
    this.setClick(datum.jspath, datum.click)
  }
  setClick(path: string, click: NamedCall): void {
    this.setJsPath(path)
    this.setJsClick(click)
  }
  setJsPath(path: string): void {
    this.target = this.targetAt(path)
  }
  setJsClick(click: NamedCall): void {
    this.call = callOf(this.target, click, this.datum)
  }

  onClick(event?: FingerEvent): void {
    this.call?.(event)
  }

  getCall(path: string, click: NamedCall, data?: unknown): Call {
    return callOf(this.targetAt(path), click, data)
  }

  /** The name of a tab set leads to the panel of that name, not to its host. */
  private targetAt(path: string): Component | null {
    const found = zqx.ViewMgr.getScriptFromPath(path)
    if (found?.node.name !== TAB_HOST) return found
    return this.seekNodeByName(found.node, path)?.getComponent(path) ?? null
  }
}

function callOf(target: Component | null, { func, args }: NamedCall, data: unknown): Call {
  const first = args ?? data
  return (event) => {
    const method: unknown = target?.isValid && Reflect.get(target, func)
    if (typeof method !== 'function') console.warn('No open view has the method', func)
    else method.apply(target, first === undefined ? [event] : [first, event])
  }
}
