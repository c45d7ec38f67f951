/*
 * Wraps TextRow for passwords: it hides the text, turns off the keyboard's help and adds an eye
 * that shows or hides what was typed, each row for itself.
 */
import {Eye, EyeOff} from 'lucide-react-native';
import {type ComponentProps, useState} from 'react';
import {TextRow} from '../../../Component/forms';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

type Props = Pick<ComponentProps<typeof TextRow>, 'label' | 'field' | 'value' | 'onChange' | 'placeholder'> & {
  /**
   * Falls back to 32, above the 20 that PasswordSetPage accepts, so 21 characters still fit in and
   * meet that page's message instead of being cut off silently.
   */
  maxLength?: number;
};

/** A row for a password, which the eye at its end makes readable. */
export const PasswordRow = ({maxLength = 32, ...row}: Props) => {
  const [isOpen, setOpen] = useState(false);
  const Mark = isOpen ? Eye : EyeOff;
  return (
    <TextRow
      {...row}
      kind="noChinese"
      maxLength={maxLength}
      secureTextEntry={!isOpen}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="off"
      right={
        <Touch
          quick
          label={isOpen ? `隐藏${row.label}` : `显示${row.label}`}
          hitSlop={10}
          onPress={() => setOpen(!isOpen)}
        >
          <Mark size={20} color={s.color6} />
        </Touch>
      }
    />
  );
};
