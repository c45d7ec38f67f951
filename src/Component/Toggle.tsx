import {Switch} from 'react-native';
import * as s from '../style';
import {useTheme} from './theme';

interface Props {
  /** What it turns on and off, for screen readers. */
  label: string;
  on: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
}

/** A switch in the app's colours. */
export const Toggle = ({label, on, onChange, disabled}: Props) => {
  const {color} = useTheme();
  return (
    <Switch
      accessibilityLabel={label}
      value={on}
      onValueChange={onChange}
      disabled={disabled}
      trackColor={{true: color, false: '#DDDDDD'}}
      thumbColor={s.colorW}
      {...browserThumb}
    />
  );
};

/** Browsers have a colour of their own for the switch that is on. */
const browserThumb: object = {activeThumbColor: s.colorW};
