/*
 * Supplies the organisation panel with data and puts the messages mark over it. A reload runs two
 * independent reads: the organisation goes into the store and returns as props, the unread count
 * into local state. Mounting, login changes, pushes and the tab being shown all end in that
 * reload. A retry is offered to the panel only after a read that left the record empty.
 */
import {View} from 'react-native';
import {connect} from 'react-redux';
import {ask} from '../../../../api/ask';
import {FloatingBar} from '../../../../Component/FadingBar';
import Page from '../../../../Component/Page';
import {AppIsLogin} from '../../../../globals';
import {EventName_LoginStatusListener, EventName_ReceivePush} from '../../../../host/events';
import {needLogin, PushToPage} from '../../../../navigation';
import {type RootState, store} from '../../../../store';
import {getOrganizationInfo} from '../../../../store/hyUser';
import * as s from '../../../../style';
import {keyValueNotNull} from '../../../../util';
import {EventName_AcademyTabShown} from '../../events';
import {MessagesMark} from '../../mine/MessagesMark';
import {HyOrgMinePanel} from './HyOrgMinePanel';
import {organisationNews} from './news';

const fromStore = ({hyUser}: RootState) => ({data: hyUser.orgInfo, own: hyUser.memberInfo.org_info});

/** The academy's page of an organisation: all that it runs there. */
class OrgMinePage extends Page<object, {count: number; hasFailed: boolean}, ReturnType<typeof fromStore>> {
  state = {count: 0, hasFailed: false};

  componentDidMount() {
    for (const event of [EventName_LoginStatusListener, EventName_ReceivePush]) this.listen(event, this.reload);
    // The event goes out for other tabs as well, so the page's name is compared before reading.
    this.listen(EventName_AcademyTabShown, page => page === 'ZurIvOrgMinePage' && this.reload());
    this.reload();
    this.readAlways(() => organisationNews(this));
  }
  /**
   * Without a login nothing is requested, and the count returns to 0 so that no dot of the former
   * member remains.
   */
  private reload = () => {
    if (!AppIsLogin) return this.setState({count: 0});
    void this.readOrganisation();
    void this.readUnread();
  };
  /**
   * Must stay below `reload`: class fields are set in order, and above it this would be undefined.
   */
  freshen = this.reload;
  private readOrganisation = async () => {
    await this.latest('organisation', store.dispatch(getOrganizationInfo()));
    // Judges by the record in the props, not by the answer, so a failed refresh over a record
    // already held does not count as a failure.
    this.setState({hasFailed: !keyValueNotNull(this.props.data)});
  };
  private readUnread = async () => {
    // A failed read keeps the former count; an answer without a usable number counts as 0.
    const {ok, data} = await this.latest('unread', ask('hy_zuriv_unread_notice_count', {is_org: 1}, {waits: true}));
    if (ok) this.setState({count: Number(data?.count) || 0});
  };
  private toMessages = () => {
    // The callback rereads the unread count alone, since reading messages leaves the
    // organisation's record as it is.
    if (needLogin()) PushToPage('ZurIvOrganizationMessagePage', {callback: () => void this.readUnread()});
  };

  render() {
    // Without a route key the page is not on the navigation stack by itself, so the back button is
    // hidden.
    const {data, own, route} = this.props;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <HyOrgMinePanel data={data} own={own} retry={this.state.hasFailed ? this.reload : undefined} />
        <FloatingBar opacity={0} hideBack={!route?.key}>
          <View style={{position: 'absolute', right: 4, bottom: 0}}>
            <MessagesMark unread={this.state.count} onPress={this.toMessages} />
          </View>
        </FloatingBar>
      </View>
    );
  }
}
export default connect(fromStore)(OrgMinePage);
