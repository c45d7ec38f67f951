import {Image, type ImageStyle, type StyleProp, View} from 'react-native';
import {BadgeView} from '../../../Component/BadgeView';
import {EdgeDragButton} from '../../../Component/EdgeDragButton';
import {Living} from '../../../Component/Living';
import {unreadMessages} from '../../../globals';
import {EventName_MessageCountChanged} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import {StatusBarHeight} from '../../../style';

interface Props {
  /** Where it first stands above the bottom edge. */
  marginBottom?: number;
  /** How far down it can be dragged. */
  minBottom?: number;
  imageStyle?: StyleProp<ImageStyle>;
  /** '1': on a home whose top bar leads to the messages too; it comes up once that is out of sight. */
  isHome?: string;
}
interface State {
  show: boolean;
  count: number;
  isTop: boolean;
}

/** The floating way to the messages, with their unread count. */
export class MessageHoverTouch extends Living<Props, State> {
  state: State = {show: true, count: unreadMessages(), isTop: true};

  componentDidMount() {
    this.listen(EventName_MessageCountChanged, () => {
      if (unreadMessages() !== this.state.count) this.setState({count: unreadMessages()});
    });
  }

  _show = () => this.setState({show: true});
  _hide = () => this.setState({show: false});
  /** The page tells how far it is scrolled. */
  _setOffsetY = (offsetY: number) => {
    const isTop = offsetY < StatusBarHeight + 60;
    if (isTop !== this.state.isTop) this.setState({isTop});
  };

  render() {
    const {marginBottom = 100, minBottom, imageStyle, isHome} = this.props;
    const {show, count, isTop} = this.state;
    return (
      <EdgeDragButton
        label={count ? `消息，${count}条未读` : '消息'}
        width={52}
        margin={4}
        bottom={marginBottom}
        lowest={minBottom}
        hidden={!show || (isHome === '1' && isTop)}
        onPress={() => PushToPage('TIMMessageListPage', {isMustLogin: '1'})}
      >
        <View>
          <Image
            source={{uri: imageUrl('zq_img/im_message.png')}}
            resizeMode="contain"
            style={[{width: 44, height: 44, borderRadius: 22}, imageStyle]}
          />
          {BadgeView(count, {position: 'absolute', top: -2, right: -2})}
        </View>
      </EdgeDragButton>
    );
  }
}
