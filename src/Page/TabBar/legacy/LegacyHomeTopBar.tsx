import {MessageSquareText, Repeat} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {BadgeView} from '../../../Component/BadgeView';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {unreadMessages} from '../../../globals';
import {EventName_MessageCountChanged} from '../../../host/events';
import {PushToPage} from '../../../navigation';
import {aCenter, c_w, center, colorW, flexRow, fs_11} from '../../../style';
import {HomeSearchBox} from '../home/HomeSearchBox';

/** Search, identity and messages at the top of the legacy home. */
export class LegacyHomeTopBar extends Living<{isReview: boolean}, {count: number}> {
  state = {count: unreadMessages()};

  componentDidMount() {
    this.listen(EventName_MessageCountChanged, () => {
      if (unreadMessages() !== this.state.count) this.setState({count: unreadMessages()});
    });
  }

  render() {
    const {count} = this.state;
    return (
      <View style={[flexRow, aCenter, styles.row]}>
        <HomeSearchBox hideScan={this.props.isReview} />
        <Touch
          label="切换身份"
          onPress={() => PushToPage('ChangeUserTypePage', {isMustLogin: '1'})}
          style={[center, styles.button]}
        >
          <Repeat size={20} color={colorW} />
          <Text style={[fs_11, c_w]}>身份</Text>
        </Touch>
        <Touch
          label={count ? `消息，${count}条未读` : '消息'}
          onPress={() => PushToPage('TIMMessageListPage', {isMustLogin: '1'})}
          style={[center, styles.button]}
        >
          <MessageSquareText size={20} color={colorW} />
          <Text style={[fs_11, c_w]}>消息</Text>
          {BadgeView(count, styles.badge)}
        </Touch>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {paddingTop: 10, paddingLeft: 12, paddingRight: 4, paddingBottom: 6},
  button: {width: 46, height: 44, gap: 2},
  badge: {position: 'absolute', top: 0, left: 24, borderWidth: 0.5, borderColor: colorW},
});
