/*
 * Shows ErrorView in place of the children once drawing them has failed, and reports the failure.
 * The callback given to ErrorView puts the state back, which makes the children mount anew.
 */
import { Component, type ErrorInfo, type ReactNode } from 'react'
import { captureException } from '@/platform/crashReports'
import { ERROR_EVENTS } from '@/types'
import { describeFailure } from './describeFailure'
import { ErrorView } from './ErrorView'

interface State {
  hasError: boolean
  error: unknown
  errorInfo: ErrorInfo | null
}

const NO_ERROR: State = { hasError: false, error: null, errorInfo: null }

/** Catches a failure to draw anything below it. */
export class ErrorBoundary extends Component<{ children: ReactNode }, State> {
  override state = NO_ERROR

  /**
   * Runs during rendering, so it only returns state; the report, a side effect, waits for
   * componentDidCatch.
   */
  static getDerivedStateFromError(): Partial<State> {
    return { hasError: true }
  }

  override componentDidCatch(error: unknown, errorInfo: ErrorInfo) {
    captureException(describeFailure(ERROR_EVENTS.BOUNDARY, error, errorInfo), {
      tags: { Feature_Tag: ERROR_EVENTS.BOUNDARY },
    })
    this.setState({ error, errorInfo })
  }

  onResetErrorState = () => this.setState(NO_ERROR)

  override render() {
    return this.state.hasError ? <ErrorView resetErrorState={this.onResetErrorState} /> : this.props.children
  }
}
