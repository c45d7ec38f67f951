import {Component} from 'react';
import {Image, type ImageStyle, type StyleProp, View} from 'react-native';
import {BadgeView} from '../../../Component/BadgeView';
import {EdgeDragButton} from '../../../Component/EdgeDragButton';
import {useUnreadMessages} from '../../../Component/useUnreadMessages';
import {imageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

interface Props {
  /** Where it first stands above the bottom edge. */
  marginBottom?: number;
  /** From the left edge; at the right side when absent. */
  left?: number;
  /** What it keeps from the sides. */
  marginHorizontal?: number;
  /** How far down it can be dragged. */
  minBottom?: number;
  imageStyle?: StyleProp<ImageStyle>;
  /** '1': on a home whose top bar leads to the messages too; it comes up once that is out of sight. */
  isHome?: string;
}

const Button = ({
  marginBottom = 100,
  marginHorizontal = 4,
  left,
  minBottom,
  imageStyle,
  isHome,
  hidden,
}: Props & {hidden: boolean}) => {
  const count = useUnreadMessages();
  return (
    <EdgeDragButton
      label={count ? `消息，${count}条未读` : '消息'}
      width={52}
      margin={marginHorizontal}
      bottom={marginBottom}
      left={left}
      lowest={minBottom}
      hidden={hidden}
      folded={!isHome}
      onPress={() => PushToPage('TIMMessageListPage', {isMustLogin: '1'})}
    >
      <View>
        <Image
          source={{uri: imageUrl('zq_img/im_message.png')}}
          resizeMode="contain"
          style={[{width: 44, height: 44, borderRadius: 22}, imageStyle]}
        />
        {BadgeView(count, {position: 'absolute', top: -2, left: -2})}
      </View>
    </EdgeDragButton>
  );
};

/** The floating way to the messages, with their unread count. */
export class MessageHoverTouch extends Component<Props, {show: boolean; isTop: boolean}> {
  state = {show: true, isTop: true};

  _show = () => this.setState({show: true});
  _hide = () => this.setState({show: false});
  /** The page tells how far it is scrolled. */
  _setOffsetY = (offsetY: number) => {
    const isTop = offsetY < s.StatusBarHeight + 60;
    if (isTop !== this.state.isTop) this.setState({isTop});
  };

  render() {
    const {show, isTop} = this.state;
    return <Button {...this.props} hidden={!show || (this.props.isHome === '1' && isTop)} />;
  }
}
