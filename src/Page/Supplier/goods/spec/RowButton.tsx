import {Button} from '../../../../Component/Button';

interface Props {
  text: string;
  onPress: () => void;
  /** Grey, for what is rarely wanted. */
  muted?: boolean;
  /** Of what one of several rows of buttons does it to. */
  label?: string;
}

/** One of the small buttons below a row. */
export const RowButton = ({muted, ...button}: Props) => <Button small look={muted ? 'grey' : 'line'} {...button} />;
