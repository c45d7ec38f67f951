import type {ReactNode} from 'react';
import {type AccessibilityRole, Pressable, type StyleProp, View, type ViewStyle} from 'react-native';
import {handlerOnceTap} from '../navigation';

interface Props {
  onPress?: () => void;
  onLongPress?: () => void;
  /** What a screen reader says; the text inside when absent. */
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
      accessibilityRole={card ? undefined : role}
      accessibilityLabel={label}
      // Browsers know nothing of `accessibilityState`.
      aria-selected={selected}
      aria-checked={role === 'checkbox' || role === 'radio' ? selected : undefined}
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
