import {Image, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {range} from '../../../util';

interface Props {
  pictures: readonly string[];
  /** Seconds that each picture stands. */
  step: number;
  size: number;
}

const numbered = (name: string, first: number, last: number) =>
  range(first, last).map(number => imageUrl(`${name}${number}.png`));
/** A grab waits in the queue. */
export const waiting: Props = {pictures: numbered('orderDetail_rotaryTable', 1, 6), step: 0.1, size: 180};
/** An assigned order is being answered. */
export const answering: Props = {pictures: numbered('orderDetail_rob', 0, 20), step: 0.02, size: 80};

/** Pictures that follow each other, round and round. */
export class PictureSequence extends Living<Props, {at: number}> {
  state = {at: 0};

  componentDidMount() {
    const {pictures, step} = this.props;
    this.every(step, () => this.setState(({at}) => ({at: (at + 1) % pictures.length})));
  }

  render() {
    const {pictures, size} = this.props;
    return (
      <View accessibilityRole="progressbar" accessibilityLabel="请稍候" style={{width: size, height: size}}>
        {/* All pictures lie on each other, so that none has to load when its turn comes. */}
        {pictures.map((uri, at) => (
          <Image key={uri} source={{uri}} style={[s.fill, {opacity: at === this.state.at ? 1 : 0}]} />
        ))}
      </View>
    );
  }
}
