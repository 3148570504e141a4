/*
 * Wraps a component so that a ref given to the wrapper is handed on as its ref prop.
 */
import { type ComponentType, forwardRef } from 'react'

export function withForwardRef<Target, Props extends object>(Component: ComponentType<Props>) {
  const Forwarding = forwardRef<Target, Props>((props, ref) => <Component {...(props as Props)} ref={ref} />)
  Forwarding.displayName = `withForwardRef(${Component.displayName || Component.name || 'Component'})`
  return Forwarding
}
