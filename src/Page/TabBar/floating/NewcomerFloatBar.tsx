/*
 * Draws a floating picture button that stays hidden until its owner calls `_show` through a ref,
 * and leaves again with `_hide`. A press only runs the `callback` that was handed in, so the owner
 * decides both when it appears and where it leads.
 */
import {Component} from 'react';
import {Image, type ImageStyle, type StyleProp} from 'react-native';
import {EdgeDragButton} from '../../../Component/EdgeDragButton';

import {imageUrl} from '../../../host/images';

interface Props {
  /** Where it first stands above the bottom edge. */
  marginBottom?: number;
  imageStyle?: StyleProp<ImageStyle>;
  callback: () => void;
}

/** The floating way into the new members' zone. */
export class NewcomerFloatBar extends Component<Props, {show: boolean}> {
  /**
   * Starts hidden, unlike the buttons for messages and orders, so nothing appears before the owner
   * asks for it.
   */
  state = {show: false};

  _show = () => this.setState({show: true});
  _hide = () => this.setState({show: false});

  render() {
    const {marginBottom = 100, imageStyle, callback} = this.props;
    return (
      <EdgeDragButton
        label="新人专区"
        width={60}
        bottom={marginBottom}
        hidden={!this.state.show}
        folded
        onPress={callback}
      >
        <Image
          source={{uri: imageUrl('newcomer_icon.gif')}}
          resizeMode="contain"
          style={[{width: 51, height: 68}, imageStyle]}
        />
      </EdgeDragButton>
    );
  }
}
