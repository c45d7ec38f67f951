/*
 * Draws a round, draggable button that shows up half a second after mounting and calls back when
 * pressed.
 */
import {Store} from 'lucide-react-native';
import {Image} from 'react-native';
import {EdgeDragButton} from '../../../Component/EdgeDragButton';
import {Living} from '../../../Component/Living';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

interface Props {
  marginBottom?: number;
  callback: () => void;
}
/**
 * Serves as the width and height of both button and picture; half of it, 30, as the radius makes
 * the square a circle.
 */
const SIZE = 60;

/** Floats at the side of a member's page and leads to the member's shop for customers. */
export class MicroStoreFloatButton extends Living<Props, {isShown: boolean}> {
  state = {isShown: false};

  componentDidMount() {
    // The delay goes through the base class's after, and nothing is drawn until it has passed.
    this.after(0.5, () => this.setState({isShown: true}));
  }

  render() {
    // The distance from the bottom is 180 unless the caller gives another.
    const {marginBottom = 180, callback} = this.props;
    if (!this.state.isShown) return null;
    return (
      <EdgeDragButton
        label="进入微店"
        width={SIZE}
        height={SIZE}
        bottom={marginBottom}
        lowest={100}
        highest={s.SCREEN_HEIGHT - 180}
        onPress={callback}
        icon={Store}
        style={{borderRadius: SIZE / 2, backgroundColor: s.colorTheme}}
      >
        <Image source={{uri: imageUrl('icon_micro_store_float.png')}} style={{width: SIZE, height: SIZE}} />
      </EdgeDragButton>
    );
  }
}
