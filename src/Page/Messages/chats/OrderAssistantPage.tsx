/*
 * Lists the orders between the two members named in the route parameters, in one tab per kind, or
 * looks one up by its number. Both ways go through `ask`: `loads` binds it to a kind for each tab,
 * and `search` merges the answers for both kinds. The result list follows `searched`, not the text
 * being typed, so a request goes out when the member confirms and not at each key. Posting an
 * order from any card closes the page.
 */
import {Search} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Chips} from '../../../Component/Chips';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {TabPages} from '../../../Component/TabPages';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {watchBackKey} from '../../../host/backKey';
import {GoBack} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {MessagesRoutes} from '../routes';
import {type ChatOrderRecord, OrderMessageCard} from './OrderMessageCard';

interface State {
  activeTab: number;
  isSearch: boolean;
  /**
   * The text in the field as it is typed; `find` turns it into `searched`.
   */
  searchKey: string;
  /** The number that was searched for; nothing before. */
  searched?: string;
}
const tabs = ['我接的单', '我发的单'];

/** Finds one of the orders that the two members of a chat share, and posts it there. */
export default class OrderAssistantPage extends Page<MessagesRoutes['OrderAssistantPage'], State> {
  state: State = {activeTab: 0, isSearch: false, searchKey: ''};

  /**
   * While the search is open, the back key leaves the search and keeps the page.
   */
  componentDidMount() {
    this.atEnd(
      watchBackKey(() => {
        // False leaves the key to others, true says it was used up. A page that is covered by
        // another must not take the key, even with its search still open.
        if (!this.state.isSearch || !this.isInFront()) return false;
        this.leaveSearch();
        return true;
      }),
    );
  }

  /**
   * Missing route parameters are sent as empty strings, and the tab lists leave `order_sn` empty
   * too.
   */
  private ask = (type: number, page: number, size: number, order_sn = '') => {
    const {member_id = '', store_member_id = ''} = this.params;
    return ask('order_get_chat_order_list', {
      type,
      member_id,
      store_member_id,
      order_sn,
      page,
      size,
    });
  };
  /**
   * Built once per page, so each tab hands its list the same function at every draw. The position
   * matches `tabs`: index 0 asks for type 1, index 1 for type 2.
   */
  private loads = [1, 2].map(type => (page: number, size: number) => this.ask(type, page, size));
  /** A number is looked for among both kinds. */
  private search = async (page: number, size: number, order_sn: string) => {
    // Both kinds are asked side by side for the same page and size, so one merged page can hold
    // twice the size: two full answers of 10 give 20 rows, the received ones first.
    const [received, released] = await Promise.all([1, 2].map(type => this.ask(type, page, size, order_sn)));
    // One failed answer fails the whole page, so the member never takes half a result for a
    // complete one. If both fail, the received one is reported.
    if (!received.ok || !released.ok) return received.ok ? released : received;
    return {...received, data: {list: [...recordsIn(received.data.list), ...recordsIn(released.data.list)]}};
  };

  private drawOrder = (order: ChatOrderRecord) => <OrderMessageCard orders={order} callback={this.sent} />;
  /**
   * Shared by the cards of both tabs and of the search, and called once the order was handed to
   * the host.
   */
  private sent = () => this.close();
  private drawPage = (index: number) => (
    <PagedList
      load={this.loads[index]}
      keyOf={({order_id}) => order_id}
      renderRow={this.drawOrder}
      emptyText="暂无订单"
      contentStyle={s.p_12}
    />
  );

  /**
   * The typed text stays in `searchKey`, so opening the search again shows it, but with `searched`
   * cleared the hint comes back instead of the old results.
   */
  private leaveSearch = () => this.setState({isSearch: false, searched: undefined});
  /**
   * Spaces around the number are cut off. A field of nothing but spaces becomes undefined, which
   * shows the hint rather than asking for an empty number.
   */
  private find = () => this.setState(({searchKey}) => ({searched: searchKey.trim() || undefined}));

  private field = () => (
    <View style={styles.field}>
      <Search size={16} color={s.color9} />
      <TextInput
        autoFocus
        value={this.state.searchKey}
        onChangeText={searchKey => this.setState({searchKey})}
        onSubmitEditing={this.find}
        placeholder="请输入订单号"
        placeholderTextColor={s.color9}
        accessibilityLabel="请输入订单号"
        returnKeyType="search"
        clearButtonMode="while-editing"
        style={styles.input}
      />
    </View>
  );

  render() {
    // The right button of the search bar depends on `searchKey`: with text in the field it
    // confirms the search, with an empty field it leaves it.
    const {activeTab, isSearch, searchKey, searched} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        {isSearch ? (
          <NavBar
            centerContent={this.field}
            leftAction={this.leaveSearch}
            showRightTouch
            rightText={searchKey ? '确定' : '取消'}
            rightAction={searchKey ? this.find : this.leaveSearch}
          />
        ) : (
          <NavBar
            title="订单助手"
            leftAction={() => GoBack()}
            rightContent={() => (
              <Touch label="搜索订单" onPress={() => this.setState({isSearch: true})} style={[s.center, styles.search]}>
                <Search size={20} color={s.color3} />
              </Touch>
            )}
          />
        )}
        {!isSearch ? (
          <TabPages
            titles={tabs}
            index={activeTab}
            onChange={activeTab => this.setState({activeTab})}
            renderPage={this.drawPage}
            bar={
              <Chips
                options={tabs.map((label, value) => ({value, label}))}
                value={activeTab}
                onChange={activeTab => this.setState({activeTab})}
                style={styles.tabs}
              />
            }
          />
        ) : searched ? (
          <PagedList
            load={this.search}
            query={searched}
            keyOf={({order_id}: ChatOrderRecord) => order_id}
            renderRow={this.drawOrder}
            emptyText="没有找到该订单"
            contentStyle={s.p_12}
          />
        ) : (
          <Text style={[s.fs_13, s.c_9, s.ta_c, s.p_24]}>输入订单号，在两人之间的订单中查找</Text>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  field: {...s.flexRow, ...s.aCenter, ...s.bgc_bg, height: 34, borderRadius: 17, paddingLeft: 12},
  input: {...s.flex1, ...s.fs_14, ...s.c_3, height: 34, minWidth: 0, paddingVertical: 0, paddingHorizontal: 8},
  search: {width: 44, height: 44},
  tabs: {marginHorizontal: 8, marginTop: 8},
});
