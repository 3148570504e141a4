// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { Path } from 'react-native-svg'

export function R3apLogoDrawing({ color }: { color: string }) {
  return (
    <Path
      d="M11 21.5V14.8C6 15.2 2.3 12.4 1.5 6.2 6.8 5.4 10.7 7.6 11.9 11.7 12.8 6.2 16.6 3 23 2.5 23.3 9.2 20 13 14 13.4V21.5A1.5 1.5 0 0 1 11 21.5Z"
      fill={color}
    />
  )
}
