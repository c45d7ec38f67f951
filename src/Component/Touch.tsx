import type {ReactNode} from 'react';
import {type AccessibilityRole, Pressable, type StyleProp, View, type ViewStyle} from 'react-native';
import {handlerOnceTap} from '../navigation';
import {isWeb} from '../style/sizes';

interface Props {
  onPress?: () => void;
  onLongPress?: () => void;
  /** What a screen reader says of an icon or a picture. What has text inside needs none, for it would hide that. */
  label?: string;
  role?: AccessibilityRole;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Ticked, chosen: for checkboxes, tabs and options. */
  selected?: boolean;
  /** Takes every tap, also two within half a second (counters, keyboards). */
  quick?: boolean;
  /** Other things to tap lie inside: a screen reader goes through them one by one. */
  card?: boolean;
  /** Widens the area that takes the tap beyond what is drawn. */
  hitSlop?: number;
  children?: ReactNode;
}

/** Browsers know nothing of `accessibilityState`, and each of their own words belongs to some roles only. */
function stateOf(role: AccessibilityRole, selected?: boolean): object {
  if (role === 'checkbox' || role === 'radio' || role === 'switch') return {'aria-checked': !!selected};
  return isWeb() && role !== 'tab' ? {'aria-pressed': selected} : {'aria-selected': selected};
}

/** Everything that can be tapped: dims under the finger and takes a double tap once. */
export const Touch = ({
  onPress,
  onLongPress,
  label,
  role = 'button',
  style,
  disabled,
  selected,
  quick,
  card,
  hitSlop,
  children,
}: Props) => {
  // A card that is only looked at must not switch off what lies inside.
  if (card && !onPress && !onLongPress) return <View style={style}>{children}</View>;
  return (
    <Pressable
      accessible={!card}
      accessibilityRole={card ? undefined : isWeb() && role === 'imagebutton' ? 'button' : role}
      // Android ends the app over a number, and names of shops may be figures alone.
      accessibilityLabel={label && String(label)}
      {...(!card && stateOf(role, selected))}
      disabled={disabled || !(onPress || onLongPress)}
      onPress={() => (quick ? onPress?.() : handlerOnceTap(onPress))}
      onLongPress={onLongPress && (() => onLongPress())}
      hitSlop={hitSlop}
      style={({pressed}) => [style, pressed && {opacity: 0.6}]}
    >
      {children}
    </Pressable>
  );
};
