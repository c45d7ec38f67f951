/*
 * Floats a button with the number of the member's pending orders over the page and leads to their
 * list. The number is loaded on mount and again after each login event. Two conditions decide
 * whether the button is seen: the owner's switch, turned by `_show` and `_hide`, and a count above
 * zero.
 */
import {Image, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BadgeView} from '../../../Component/BadgeView';
import {EdgeDragButton} from '../../../Component/EdgeDragButton';
import {Living} from '../../../Component/Living';
import {AppIsLogin, AppLoginInfo, isSubAccount, ZqUserType} from '../../../globals';
import {Event_ToMainPage, EventName_LoginStatusListener, emit} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {GoToRoot, haveLimit, PushToPage} from '../../../navigation';

interface Props {
  marginBottom?: number;
  marginHorizontal?: number;
}
/** The group of released orders that are still to be paid, or wait for the shops that they were meant for. */
const WAITING = 2;

/** The floating way to the member's own orders that are still to be dealt with; there is none without such orders. */
export class OrderFormHoverTouch extends Living<Props, {show: boolean; count: number}> {
  state = {show: true, count: 0};

  componentDidMount() {
    // The count goes back to 0 first and the request starts from the callback of `setState`, so
    // the number of one account isn't shown to the next, even when the new request fails.
    this.listen(EventName_LoginStatusListener, () => this.setState({count: 0}, this._refreshCount));
    this._refreshCount();
  }

  _show = () => this.setState({show: true});
  _hide = () => this.setState({show: false});
  _refreshCount = async () => {
    if (!AppIsLogin || !haveLimit('buyer')) return this.setState({count: 0});
    // A sub-account sends its own id with the request; a main account sends none.
    const account = isSubAccount ? {account_id: AppLoginInfo?.account_id ?? ''} : {};
    const {ok, data} = await this.latest('count', ask('buyer_new_order_count', account));
    // A failed answer keeps the last count. A missing number becomes 0, and so does text that is
    // no number, since `NaN || 0` is 0.
    if (ok) this.setState({count: Number(data?.pending_count ?? 0) || 0});
  };

  private open = () => {
    if (ZqUserType !== 'RELEASE') return PushToPage('ReleaseOrderMainPage', {page: WAITING});
    // For a RELEASE member the list is part of the main page, so the way leads back to the root
    // first and the event then picks the tab and the group in it.
    GoToRoot();
    emit(Event_ToMainPage, {index: 1, pageIndex: WAITING});
  };

  render() {
    const {marginBottom = 160, marginHorizontal = 4} = this.props;
    const {show, count} = this.state;
    return (
      <EdgeDragButton
        label={`我的下单，${count}单待处理`}
        width={52}
        bottom={marginBottom}
        margin={marginHorizontal}
        hidden={!show || !count}
        folded
        onPress={this.open}
      >
        <View>
          <Image source={{uri: imageUrl('zq_img/im_place_order.png')}} style={{width: 44, height: 44}} />
          {BadgeView(count, {position: 'absolute', top: -2, left: -2})}
        </View>
      </EdgeDragButton>
    );
  }
}
