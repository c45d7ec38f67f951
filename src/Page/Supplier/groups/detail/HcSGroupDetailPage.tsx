/*
 * Shows one group-buy with its pictures, terms, state and goods, and offers deeds on it in the
 * bottom bar. The id in the route parameters decides what is read, the type there which deeds are
 * offered. Each button goes to `doDeed`, which gets this page as its screen and `outcomes` for
 * what follows. After a change the opener is told and the record read again; after a deletion or
 * take-down the page finishes.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {Section} from '../../../../Component/Fact';
import {showPictures} from '../../../../Component/ImagePagerModal';
import {RecordPage} from '../../../../Component/RecordPage';
import {Touch} from '../../../../Component/Touch';
import {zq_image_default_url} from '../../../../host/images';
import * as s from '../../../../style';
import {isOn, recordsIn} from '../../../../util';
import {deeds, deedsOf, doDeed} from '../deeds';
import {GroupListType, type HcsGroupPurchase, hasHelpSale, isFree, periodOf} from '../records';
import type {GroupsRoutes} from '../routes';
import {TakeDownNotice} from '../TakeDownNotice';
import {GroupGoodsCard} from './GroupGoodsCard';

const isTakenDown = ({is_examine}: HcsGroupPurchase) => isOn(is_examine);
/**
 * The take-down is tested first, so it wins over the status: a group-buy with status 1 that was
 * taken down is not stamped as running. Any status other than 1 and 2 counts as not started.
 */
function stampOf(group: HcsGroupPurchase): [text: string, color: string] {
  if (isTakenDown(group)) return ['审核未通过', '#E0393C'];
  if (Number(group.publish_status) === 1) return ['进行中', s.colorHcTheme];
  return Number(group.publish_status) === 2 ? ['已结束', s.color9] : ['未开始', s.colorLink];
}

/** One group-buy in full, with what the list that it came from offers. */
export default class HcSGroupDetailPage extends RecordPage<GroupsRoutes['HcSGroupDetailPage'], HcsGroupPurchase> {
  protected title = '拼团详情';
  /**
   * The parameter is compared as text, so a number works too. A missing or unknown type is treated
   * as under way.
   */
  private type: GroupListType =
    Object.values(GroupListType).find(type => type === String(this.params.type ?? '')) ?? GroupListType.UnderWay;
  protected load = () => ask('hcs_group_purchase_purchaseDetail', {group_purchase_id: this.params.id ?? ''});
  /** Closes the page when the group-buy could not be read at all. */
  protected failed(msg: string) {
    // With a record already read, as when a later reload fails, the page stays and the base class
    // deals with the message.
    if (this.record.value) super.failed(msg);
    else this.close();
  }

  /**
   * `doDeed` takes `saved` as the reload of its writes and as the callback of the edit page, and
   * `ended` as what is done after a deletion or take-down.
   */
  private outcomes = {
    saved: () => {
      // The opener is told first, then this page reads again. The result of the reload is returned
      // so that the caller can wait for it.
      this.call('callback');
      return this.reload();
    },
    ended: () => this.finish({seconds: 1}),
  };

  private drawPictures(group: HcsGroupPurchase) {
    // The viewer gets this same list, so the index of the touched picture fits there as well. A
    // picture without an address is replaced by the default one and not left out, which would
    // shift the places.
    const pictures = recordsIn(group.banners).map(({thumbnail}) => ({url: thumbnail || zq_image_default_url}));
    return (
      <View style={[s.flexRow, s.flexWrap, s.gap_12]}>
        {pictures.map(({url}, at) => (
          <Touch key={at} role="imagebutton" label={`查看第${at + 1}张图片`} onPress={() => showPictures(pictures, at)}>
            <Image source={{uri: url}} style={[styles.picture, at > 0 && styles.small]} />
          </Touch>
        ))}
      </View>
    );
  }

  protected draw(group: HcsGroupPurchase) {
    const {title, remark, buy_num_total, member_num, group_purchase_amount, commission_amount} = group;
    const [stamp, color] = stampOf(group);
    // One line of label and value; `isMarked` sets the value in the accent colour.
    const line = (label: string, value: string, isMarked = false) => (
      <Text style={[s.fs_14, s.c_6, styles.line]}>
        {label}
        <Text style={isMarked ? [s.c_t, s.fw_m] : s.c_3}>{value}</Text>
      </Text>
    );
    return (
      <>
        <Section>
          {this.drawPictures(group)}
          <Text style={[s.fs_16, s.fw_b, s.c_3, s.mt_12, {lineHeight: 23}]}>{title}</Text>
          <Text style={[s.fs_13, s.c_6, styles.joined]}>
            已拼团<Text style={[s.c_t, s.fw_m]}>{buy_num_total || '0'}</Text>人
          </Text>
          <View style={s.gap_4}>
            <View style={[styles.stamp, {borderColor: color}]}>
              <Text style={[s.fs_12, s.fw_m, {color}]}>{stamp}</Text>
            </View>
            <Text style={[s.fs_14, s.c_6, styles.line]}>开始-结束时间：</Text>
            <Text style={[s.fs_14, s.c_3, styles.line]}>{periodOf(group)}</Text>
            {line('团购价：', `¥${group_purchase_amount || '0.00'}`, true)}
            {Number(member_num) > 0 && line('成团人数：', `${member_num}人`)}
            {hasHelpSale(group) && line('佣金：', isFree(group) ? '自由定价' : `¥${commission_amount || '0.00'}`)}
          </View>
          {!!remark && <Text style={[s.fs_14, s.c_6, s.br_t, styles.remark]}>{remark}</Text>}
        </Section>
        {isTakenDown(group) && (
          <Section title="审核详情">
            <TakeDownNotice group={group} />
          </Section>
        )}
        {recordsIn(group.goods_list).map((goods, at) => (
          <GroupGoodsCard key={goods.goods_id ?? at} group={group} goods={goods} at={at} />
        ))}
      </>
    );
  }

  protected foot(group: HcsGroupPurchase) {
    // The deeds follow the list that the page was opened from, not the status in the record, which
    // only decides the stamp.
    const {type} = this;
    return (
      <BottomActionBar
        data={deedsOf(type, group).map(
          deed =>
            deed && {
              name: deeds[deed].text,
              isLined: deeds[deed].look === 'line',
              // The page itself serves as the screen: it brings the `write`, `tell` and `dialog`
              // that deeds call.
              callback: () => doDeed(this, deed, group, this.outcomes),
            },
        )}
      />
    );
  }
}

const LARGE = s.SCREEN_WIDTH - 48;
/**
 * Three small pictures fit in the width of the large one: 72 is 24 more than the 48 above, which
 * leaves room for two gaps of 12. On a screen 375 wide, LARGE is 327 and SMALL 101, and 3 × 101 +
 * 24 is 327. Rounding down keeps the third from wrapping.
 */
const SMALL = Math.floor((s.SCREEN_WIDTH - 72) / 3);
/**
 * `small` is applied after `picture`, so it replaces the size and keeps the rounded corners.
 * `stamp` is a circle, its radius half its side, and lies over the lines without taking up space.
 */
const styles = StyleSheet.create({
  picture: {width: LARGE, height: LARGE, borderRadius: 8},
  small: {width: SMALL, height: SMALL},
  joined: {
    marginVertical: 12,
    paddingHorizontal: 10,
    lineHeight: 32,
    borderRadius: 6,
    backgroundColor: '#F7F7F7',
    overflow: 'hidden',
  },
  line: {lineHeight: 21},
  stamp: {
    ...s.center,
    position: 'absolute',
    right: 4,
    bottom: 0,
    width: 72,
    height: 72,
    borderRadius: 36,
    borderWidth: 2,
    opacity: 0.8,
    transform: [{rotate: '-18deg'}],
  },
  remark: {marginTop: 12, paddingTop: 12, lineHeight: 21},
});
