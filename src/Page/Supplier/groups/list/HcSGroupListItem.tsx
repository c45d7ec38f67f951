/*
 * Draws the card of one group-buy: picture, title, period, price, how many have joined, and a row
 * of buttons. Which buttons there are follows from the list it stands in and from the group
 * itself, by way of `deedsOf`. The card carries nothing out: a press on it calls `open`, and a
 * press on a button hands its deed to `act`.
 */
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {RowButton} from '../../goods/spec/RowButton';
import {deeds, deedsOf, type GroupDeed} from '../deeds';
import {GroupListType, type HcsGroupPurchase, hasHelpSale, periodOf} from '../records';

interface Props {
  data: HcsGroupPurchase;
  /** The list that it stands in. */
  type: GroupListType;
  open: () => void;
  /**
   * Gets the key of the deed; the list that draws the card knows how to do it.
   */
  act: (deed: GroupDeed) => void;
}

/** One group-buy among the wholesaler's, with what can be done with it now. */
export const HcSGroupListItem = ({data, type, open, act}: Props) => {
  // `member_num` has no default, because without it the second half of the count is left out: 3
  // joined of '10' reads 已拼团3人 / 10人成团, and without a number just 已拼团3人.
  const {title = '', banners, group_purchase_amount, buy_num_total, member_num} = data;
  // Nulls have to go, since each deed is looked up in `deeds` for its text. In the list of failed
  // audits 'audit' is put in front of these when they are drawn. The deed is also the React key,
  // so `deedsOf` must not name 'audit' there itself, or two buttons would share a key.
  const offered = deedsOf(type, data).filter(deed => deed !== null);
  return (
    <Touch card onPress={open} style={styles.card}>
      <View style={[s.flexRow, s.gap_12]}>
        <PlaceholderImage url={recordsIn(banners)[0]?.thumbnail} style={styles.picture} />
        <View style={[s.flex1, s.gap_4]}>
          <Text numberOfLines={2} style={[s.fs_15, s.fw_m, s.c_3, {lineHeight: 20}]}>
            {title}
          </Text>
          <Text style={[s.fs_12, s.c_9, {lineHeight: 17}]}>{periodOf(data)}</Text>
          <View style={[s.flexRow, s.aEnd, s.gap_8]}>
            <Text style={[s.fs_17, s.fw_b, s.c_t]}>
              <Text style={s.fs_12}>¥</Text>
              {group_purchase_amount || '0.00'}
            </Text>
            <Text style={[s.flex1, s.fs_12, s.c_6, s.ta_r]}>
              已拼团{buy_num_total || 0}人{Number(member_num) > 0 && ` / ${member_num}人成团`}
            </Text>
          </View>
          {hasHelpSale(data) && <Text style={[s.fs_11, styles.tag]}>帮卖</Text>}
        </View>
      </View>
      <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8]}>
        {[...(type === GroupListType.AuditFail ? (['audit'] as const) : []), ...offered].map(deed => (
          <RowButton
            key={deed}
            text={deeds[deed].text}
            label={`${deeds[deed].text}${title}`}
            muted={deeds[deed].look === 'grey'}
            onPress={() => act(deed)}
          />
        ))}
      </View>
    </Touch>
  );
};

/**
 * The spread of `s.card` comes first so that the margins and the gap here win over it. The tag's
 * background adds two hex digits for opacity, about 8%, to the warning colour, which therefore has
 * to be written as six hex digits.
 */
const styles = StyleSheet.create({
  card: {...s.card, marginHorizontal: 12, marginTop: 12, gap: 12},
  picture: {width: 88, height: 88, borderRadius: 8},
  tag: {
    alignSelf: 'flex-start',
    color: s.colorWarn,
    backgroundColor: `${s.colorWarn}14`,
    lineHeight: 18,
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
  },
});
