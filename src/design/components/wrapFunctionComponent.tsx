/*
 * Wraps a component in a class that passes its props straight through.
 */
import { Component, type ComponentType } from 'react'

/** Animations attach themselves to class components only. */
export function wrapFunctionComponent<Props extends object>(Wrapped: ComponentType<Props>) {
  // Each call creates a new class, which React treats as a different component. Call it once,
  // outside rendering, or the wrapped content is remounted and loses its state.
  return class AnimationTarget extends Component<Props> {
    static displayName = `AnimationTarget(${Wrapped.displayName ?? Wrapped.name})`

    override render() {
      return <Wrapped {...this.props} />
    }
  }
}
