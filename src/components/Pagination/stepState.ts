export type StepState = 'current' | 'failed' | 'pending' | 'done'

export function stepState(index: number, currentStep: number, isCurrentStepError: boolean): StepState {
  if (index > currentStep) return 'pending'
  if (index < currentStep) return 'done'
  return isCurrentStepError ? 'failed' : 'current'
}

/** Per cent of the bar. Past the last step everything is done. */
export const stepFill = (steps: readonly { progressPercentage: number }[], currentStep: number): number =>
  steps[currentStep]?.progressPercentage || 100
