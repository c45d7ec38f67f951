/*
 * Lists those who help to sell one group-buy, with totals above, a search by name and a button to
 * invite more. `PagedList` calls `load` with the page, the size and the current keyword; the rows
 * come from its answers, and the same answers carry the totals, which `onAnswer` puts into the
 * state for the header. Typing alone asks for nothing: a new keyword is set on submitting or
 * clearing.
 */
import {MessageCircleMore} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {LoadStateView} from '../../../../Component/LoadStateView';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {PagedList} from '../../../../Component/PagedList';
import {SearchField} from '../../../../Component/SearchField';
import {Touch} from '../../../../Component/Touch';
import {AppLoginInfo} from '../../../../globals';
import {zq_image_default_url} from '../../../../host/images';
import {toast} from '../../../../host/toast';
import {chatWithData} from '../../../../navigation/chat';
import * as s from '../../../../style';
import {figureIn, withoutBlanks} from '../../../../util';
import type {HcsHelpSaleDetail, HcsHelpSeller} from '../records';
import type {GroupsRoutes} from '../routes';
import {HcSHelpSaleInviteModal} from './HcSHelpSaleInviteModal';

interface State {
  totals?: HcsHelpSaleDetail;
  /** As typed, and as it was searched for. */
  typed: string;
  keyword: string;
}
/**
 * A value with its unit already in it, and the words below it.
 */
type Figure = [value: string, caption: string];

/** The first count in a text and the words behind it: "3" and "天前". */
function _splitNumberAndText(text: string): {number?: number; text: string} {
  // "3天前" gives 3 and "天前", so that the number can be coloured. A text without digits followed by
  // words, such as "刚刚", does not match; the empty list stands in for the missing match, and the
  // text comes back whole without a number.
  const [, digits, words] = /(\d+)(\D+)/.exec(text) ?? [];
  return digits && words ? {number: parseInt(digits, 10), text: words.trim()} : {text};
}

/**
 * The captions serve as keys, so they must differ within one row.
 */
const Figures = ({figures}: {figures: Figure[]}) => (
  <View style={s.flexRow}>
    {figures.map(([value, caption]) => (
      <View key={caption} style={[s.flex1, s.aCenter, s.gap_4]}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_14, s.fw_m, s.c_3]}>
          {value}
        </Text>
        <Text style={[s.fs_11, s.c_9]}>{caption}</Text>
      </View>
    ))}
  </View>
);

const drawSeller = (seller: HcsHelpSeller) => {
  const {zinquo_member_id = '', member_name = '', member_avatar, time_interval = ''} = seller;
  // The number is compared with undefined further down and not tested for truth, so a count of 0
  // is still shown.
  const {number, text} = _splitNumberAndText(time_interval);
  // Ids are compared as text, as one may be a number and the other a string. Those who sell for
  // their own group-buy get no button to chat with themselves.
  const isMe = String(zinquo_member_id) === String(AppLoginInfo?.member_id);
  return (
    <View style={styles.card}>
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <Image source={{uri: member_avatar || zq_image_default_url}} style={styles.avatar} />
        <View style={[s.flex1, s.gap_4]}>
          <Text numberOfLines={1} style={[s.fs_15, s.fw_b, s.c_3]}>
            {member_name}
          </Text>
          {!!time_interval && (
            <Text style={[s.fs_12, s.c_6]}>
              {number !== undefined && <Text style={s.c_t}>{number}</Text>}
              {text}
              <Text style={s.c_t}>发起帮卖</Text>
            </Text>
          )}
        </View>
        {!isMe && (
          <Touch
            label={`联系${member_name}`}
            onPress={() => chatWithData(String(zinquo_member_id), member_name, '1')}
            style={[s.center, styles.chat]}
          >
            <MessageCircleMore size={22} color={s.colorHcTheme} />
          </Touch>
        )}
      </View>
      <View style={styles.strip}>
        <Figures
          figures={[
            [`￥${seller.dis_order_amount || '0'}`, '帮卖金额'],
            [`${seller.dis_order_nums || '0'}单`, '帮卖订单'],
            [`￥${seller.dis_wait_transfer_commission || '0'}`, '待发佣金'],
            [`￥${seller.dis_has_transfer_commission || '0'}`, '已发佣金'],
          ]}
        />
      </View>
    </View>
  );
};

/** Who helps to sell a group-buy, and what came of it. */
export default class HcSHelpSaleDetailPage extends Page<GroupsRoutes['HcSHelpSaleDetailPage'], State> {
  state: State = {typed: '', keyword: ''};

  /**
   * `member_name` is the list's `query`, that is, the keyword without blanks. An empty one asks
   * for the helpers without a name to search by.
   */
  private load = (page: number, limit: number, member_name: string) =>
    ask('hcs_group_purchase_distributionDetail', {
      ...{page, limit, member_name},
      group_purchase_id: this.params.group_purchase_id ?? '',
    });
  /** Shares the invitation. When the page was opened by a link, the group-buy is read first. */
  private invite = async () => {
    const {group_purchase_id = ''} = this.params;
    const known = this.given('data');
    // A group-buy handed over by the opener is used as it is. Otherwise it is fetched, and `msg`
    // carries the reason if that fails.
    const {data, msg} = known
      ? {data: known, msg: ''}
      : await this.latest('group', ask('hcs_group_purchase_purchaseDetail', {group_purchase_id}));
    // Three ways out: no data gives the server's message or a general one, an ended group-buy
    // (status 2, as number or text) gives a notice, and otherwise the invitation opens.
    if (!data) toast(msg || '数据获取失败');
    else if (Number(data.publish_status) === 2) toast('该团购已结束');
    else await this.dialog(HcSHelpSaleInviteModal, {group: data});
  };
  /**
   * Sets both texts together: the field keeps what was typed, blanks included, while the list
   * searches without them. Clearing calls this with an empty text, which brings back the full
   * list.
   */
  private search = (typed: string) => this.setState({typed, keyword: withoutBlanks(typed)});

  private drawTotals() {
    // The type admits just the fields that begin with `all_`, so a misspelt name fails to compile.
    // The totals are undefined until the first answer, which `figureIn` is given to deal with; an
    // absent field counts as 0.
    const total = (name: keyof HcsHelpSaleDetail & `all_${string}`) =>
      figureIn(this.state.totals, totals => totals[name] || 0);
    return (
      <View style={styles.card}>
        <Text style={[s.fs_14, s.c_6]}>
          帮卖金额：<Text style={styles.amount}>{total('all_order_amount')}</Text>元
        </Text>
        <Figures
          figures={[
            [`${total('all_dis_member_num')}人`, '帮卖团长'],
            [`${total('all_order_nums')}单`, '帮卖订单'],
            [`￥${total('all_wait_transfer_commission')}`, '待发佣金'],
            [`￥${total('all_has_transfer_commission')}`, '已发佣金'],
          ]}
        />
      </View>
    );
  }

  /**
   * The list and its totals depend on `keyword`, the field on `typed`. Giving `typed` to the list
   * as its query would start a search with each letter.
   */
  render() {
    const {typed, keyword} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="帮卖明细" lineColor={s.colorClear} />
        <View style={styles.search}>
          <SearchField
            value={typed}
            onChange={typed => this.setState({typed})}
            onSubmit={() => this.search(typed)}
            onClear={() => this.search('')}
            placeholder="搜索帮卖团长昵称"
          />
        </View>
        <PagedList
          load={this.load}
          size={20}
          query={keyword}
          keyOf={({zinquo_member_id}: HcsHelpSeller) => zinquo_member_id}
          renderRow={drawSeller}
          silent
          isLive
          header={this.drawTotals()}
          empty={<LoadStateView promptText="暂无数据" hideBtn style={{height: 280}} />}
          onAnswer={({last}) => this.setState({totals: last as HcsHelpSaleDetail | undefined})}
          noMoreTitle="我是有底线的~"
          contentStyle={{paddingBottom: 12}}
        />
        <BottomActionBar data={[{name: '邀请帮卖', callback: () => void this.invite()}]} />
      </View>
    );
  }
}

/**
 * The shared styles are spread first, so that the values after them win.
 */
const styles = StyleSheet.create({
  search: {...s.flexRow, ...s.bgc_w, paddingHorizontal: 12, paddingBottom: 8},
  card: {...s.card, marginHorizontal: 12, marginTop: 12, gap: 12},
  amount: {...s.c_t, ...s.fw_b, fontSize: 24},
  avatar: {width: 40, height: 40, borderRadius: 20},
  chat: {width: 40, height: 40},
  strip: {backgroundColor: '#F7F7F7', borderRadius: 6, paddingVertical: 10},
});
