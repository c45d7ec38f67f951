/*
 * Draws the upper part of a shop's page from a record its parent has loaded: identity, four
 * figures, address, delivery area, links and rulings. It loads and keeps nothing itself. Taps lead
 * to the picture viewer, to the map page or to a notice held by ref, and lines without content are
 * left out. The address leads to the map only where the shop has a position.
 */
import {ChevronRight, MapPin, Truck} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {showPictures} from '../../../Component/ImagePagerModal';
import {Living} from '../../../Component/Living';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {GuaranteeNoticeModal} from '../../../Component/shops/GuaranteeNoticeModal';
import {ShopMarks} from '../../../Component/shops/ShopMarks';
import {Touch} from '../../../Component/Touch';
import {hasPosition} from '../../../model/place';
import {PushToPage} from '../../../navigation';
import {explainMark} from '../../../services/shops';
import * as s from '../../../style';
import type {ShopViolation} from '../api';
import type {ShopDetail} from './records';
import {ShopViolationRecordList} from './ShopViolationRecordList';

interface Props {
  storeInfo: ShopDetail;
  violations: ShopViolation[];
  /** In kilometres, where it is known. */
  distance?: string;
  /**
   * Names of the areas it delivers to, joined by commas in one line. An empty list leaves the line
   * out.
   */
  area_list: string[];
  /** Pictures of its licences. */
  licences: string[];
}

/** Who the shop is: name, marks, figures, where it stands and delivers, and what was ruled against it. */
export class ShopDetailHeader extends Living<Props> {
  private guarantee = createRef<GuaranteeNoticeModal>();

  /**
   * Passes on just the four fields shown, not the whole record. It is attached only when isOnMap
   * holds, so the axes are usable here.
   */
  private toMap = () => {
    const {store_address, area_info, x_axis, y_axis} = this.props.storeInfo;
    PushToPage('StoreLocationMapPage', {store: {store_address, area_info, x_axis, y_axis}});
  };

  render() {
    const {storeInfo, violations, distance, area_list, licences} = this.props;
    const {store_name, store_label, store_address, on_time_rate, x_axis, y_axis} = storeInfo;
    // Without its position a map shows just any place.
    const isOnMap = hasPosition({longitude: x_axis, latitude: y_axis});
    // Turns plain addresses of pictures into the shape that showPictures takes; it serves the
    // shop's photo, as a list of one, and the licences.
    const show = (urls: string[]) => showPictures(urls.map(url => ({url})));
    // Points and order count use ??, so a real 0 is shown and only a missing value becomes '-'.
    // The two rates show '-' for 0 as well: '98.5' gives '98.5%', while '0', an unreadable text or
    // nothing gives '-'. Only the on-time rate brings a handler that explains it; the other three
    // do nothing on a tap. The label is the key, so it must stay unique.
    const figures: [label: string, value: ReactNode, onPress?: () => void][] = [
      ['信用分', storeInfo.store_credit_points ?? '-'],
      ['近3月接单', storeInfo.three_month_order ?? '-'],
      ['准时送达率', Number(on_time_rate) > 0 ? `${on_time_rate}%` : '-', explainMark.onTime],
      ['好评率', Number(storeInfo.praise_rate) > 0 ? `${storeInfo.praise_rate}%` : '-'],
    ];
    return (
      <Gradient colors={['#9FBAC0', s.colorBg]} angle={180} style={styles.head}>
        <View style={s.card}>
          <View style={[s.flexRow, s.gap_12]}>
            <Touch label="查看店铺照片" onPress={() => show([store_label ?? ''])}>
              <PlaceholderImage url={store_label} style={styles.avatar} />
            </Touch>
            <View style={[s.flex1, s.gap_8]}>
              <Text numberOfLines={2} style={[s.fs_18, s.fw_b, s.c_3]}>
                {store_name}
              </Text>
              <ShopMarks shop={storeInfo} />
            </View>
          </View>
          <View style={[s.flexRow, s.gap_4, styles.figures]}>
            {figures.map(([label, value, onPress]) => (
              <Touch key={label} onPress={onPress} style={[s.flex1, s.aCenter, s.gap_4]}>
                <Text style={[s.fs_17, s.fw_b, s.c_3]}>{value}</Text>
                <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_11, s.ta_c, s.c_6]}>
                  {label}
                </Text>
              </Touch>
            ))}
          </View>
          {!!store_address && (
            <Touch onPress={isOnMap ? this.toMap : undefined} style={styles.line}>
              <MapPin size={15} color={s.color6} />
              <Text numberOfLines={1} style={[s.flex1, s.fs_13, s.c_6]}>
                {store_address}
              </Text>
              {Number(distance) > 0 && <Text style={[s.fs_12, s.c_9]}>{distance}km</Text>}
              {isOnMap && <ChevronRight size={14} color={s.color9} />}
            </Touch>
          )}
          {area_list.length > 0 && (
            <View style={styles.line}>
              <Truck size={15} color={s.color6} />
              <Text numberOfLines={2} style={[s.flex1, s.fs_13, s.c_6, {lineHeight: 19}]}>
                配送区域：{area_list.join(',')}
              </Text>
            </View>
          )}
          <View style={[s.flexRow, styles.links]}>
            <Touch onPress={() => this.guarantee.current?.show()} hitSlop={10}>
              <Text style={styles.link}>服务保障</Text>
            </Touch>
            {licences.length > 0 && (
              <Touch onPress={() => show(licences)} hitSlop={10}>
                <Text style={styles.link}>查看证照</Text>
              </Touch>
            )}
          </View>
        </View>
        <ShopViolationRecordList rows={violations} />
        <GuaranteeNoticeModal ref={this.guarantee} />
      </Gradient>
    );
  }
}

/**
 * The head starts 8 below the height of the navigation bar, because that bar lies over the page
 * instead of pushing it down; a smaller padding would hide the card under it. The address and area
 * lines share one style, whose top border divides them from what is above, so either can be
 * missing without leaving a stray rule.
 */
const styles = StyleSheet.create({
  head: {paddingTop: s.NavBarHeight + 8, paddingHorizontal: 12, paddingBottom: 12, gap: 12},
  avatar: {width: 70, height: 70, borderRadius: 8},
  figures: {...s.br_t, marginTop: 14, paddingVertical: 12},
  line: {...s.flexRow, ...s.aCenter, ...s.br_t, gap: 6, minHeight: 42, paddingVertical: 6},
  links: {...s.br_t, gap: 16, paddingTop: 12, paddingBottom: 2},
  link: {...s.fs_12, color: s.colorLink},
});
