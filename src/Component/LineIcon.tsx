import {Path, Svg} from 'react-native-svg';
import {type LineIconProps, linesOf} from './iconLines';

/**
 * Draws every icon of the set. Its lines are one path: long lists and menus are full of icons, and a phone makes a view of its
 * own for each part. Only where it is filled do the parts lie over each other.
 *
 * Nobody imports it: Metro, Vite and Jest are set up to put it in place of the set's own component.
 */
export default function LineIcon({icon, color, size = 24, strokeWidth = 2, fill = 'none', ...rest}: LineIconProps) {
  const lines = linesOf(icon);
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" {...rest}>
      {(fill === 'none' ? [lines.join('')] : lines).map(line => (
        <Path
          key={line}
          d={line}
          fill={fill}
          stroke={color}
          strokeWidth={strokeWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
    </Svg>
  );
}
