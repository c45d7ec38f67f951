/*
 * Shows the new notice centre as tabs, one list for each kind that the server names. The tab
 * counts live in this page, while each list loads its own rows and reports back when a notice was
 * read. Login changes and a return of the network load the kinds again.
 */
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {ClearUnreadButton} from '../../../Component/ClearUnreadButton';
import {FailedArea} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {TabPages} from '../../../Component/TabPages';
import {AppIsLogin, ZqMessageCountData} from '../../../globals';
import {EventName_LoginStatusListener, EventName_MessageCountChanged} from '../../../host/events';
import {whenBackOnline} from '../../../host/network';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {type NoticeTypeTab, SysNoticeList} from './SysNoticeList';

interface State {
  types: NoticeTypeTab[];
  index: number;
}

/** All notices of the platform, by kind. */
export default class SysMessagePage extends Page<object, State> {
  state: State = {types: [], index: 0};
  /**
   * Lists by tab index; a slot is null when React has detached its list.
   */
  private lists: (SysNoticeList | null)[] = [];

  componentDidMount() {
    // The count on the clear button is a global and not state, so a change in it needs a forced
    // redraw.
    this.listen(EventName_MessageCountChanged, () => this.forceUpdate());
    this.listen(EventName_LoginStatusListener, () => void this.load());
    this.keepFresh(this.load);
    this.atEnd(whenBackOnline(this.load));
    void this.load();
  }

  private load = async () => {
    const {ok, data} = await this.latest('types', ask('new_message_message_type_list'));
    // A failed answer leaves the tabs as they were.
    if (ok) this.setState({types: recordsIn(data?.type_list)});
  };
  /**
   * Tab counts and rows come from separate requests, so both are fetched again.
   */
  private cleared = () => {
    void this.load();
    for (const list of this.lists) list?._refresh();
  };
  /**
   * Lowers the count of one tab without asking the server: "3" becomes 2, while a missing count or
   * 0 stays 0.
   */
  private read = (at: number) =>
    this.setState(({types}) => ({
      types: types.map((type, each) =>
        each === at ? {...type, no_read_count: Math.max(0, (Number(type.no_read_count) || 0) - 1)} : type,
      ),
    }));

  private drawPage = (at: number) => (
    <SysNoticeList
      ref={list => {
        this.lists[at] = list;
      }}
      type={this.state.types[at]}
      onRead={() => this.read(at)}
    />
  );

  render() {
    const {types, index} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="系统通知"
          lineColor="transparent"
          rightContent={() => (
            <ClearUnreadButton count={ZqMessageCountData?.system_no_read_num} types={[5]} onCleared={this.cleared} />
          )}
        />
        {!AppIsLogin && <FailedArea words="请先登录" retry={() => void this.load()} />}
        {types.length > 0 && (
          <TabPages
            titles={types.map(({name = ''}) => name)}
            counts={types.map(({no_read_count}) => no_read_count)}
            index={index}
            onChange={index => this.setState({index})}
            textColor={s.color3}
            renderPage={this.drawPage}
          />
        )}
      </View>
    );
  }
}
