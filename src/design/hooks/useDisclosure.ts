/*
 * Holds an open flag and gives functions that stay the same between drawings.
 */
import { useCallback, useState } from 'react'

export function useDisclosure(initial = false) {
  const [isOpen, setIsOpen] = useState(initial)
  const onOpen = useCallback(() => setIsOpen(true), [])
  const onClose = useCallback(() => setIsOpen(false), [])
  // Starts from the latest value, so two calls in a row cancel out.
  const onToggle = useCallback(() => setIsOpen(open => !open), [])
  return { isOpen, onOpen, onClose, onToggle }
}
