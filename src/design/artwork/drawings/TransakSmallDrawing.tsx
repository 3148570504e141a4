// Written by scripts/artwork/buildComponents.ts: change the drawing there.
import { Circle, Path } from 'react-native-svg'

export function TransakSmallDrawing() {
  return (
    <>
      <Circle cx="200" cy="200" r="200" fill="#1461DB" />
      <Path d="M112 126H288V166H222V286H178V166H112Z" fill="#FFFFFF" />
    </>
  )
}
