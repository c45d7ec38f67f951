/*
 * Lets a shop choose the areas whose new orders it is notified of, one by one or all together.
 * `RecordPage` reads the record through `load` and hands it to `draw`; a tap goes to `switch_`,
 * which writes the change and then reads the record again. The switches have no state of their
 * own, so what they show is what was last read, and a refused change needs no undoing.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {FailedArea} from '../../../Component/LoadStateView';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {type Flag, isOn, recordsIn} from '../../../util';

/**
 * One area with its switch; `is_open` is a flag of the platform and must be read through `isOn`,
 * not by its truth value.
 */
interface OrderPushArea {
  area_id?: string;
  area_name?: string;
  is_open?: Flag;
}
export interface OrderPushAreas {
  list?: OrderPushArea[];
  /** How many areas may be on at once; missing when there is no limit. */
  max_num?: Flag;
}

/** The areas whose new orders the shop is told of. */
export default class OrderPushAreaManagerPage extends RecordPage<{callBack?: () => void}, OrderPushAreas> {
  protected title = '订单通知区域设置';
  /**
   * Name under which the record is stored; another page with the same name would share its entry.
   */
  protected storedAs = 'order_push_areas';
  /**
   * Takes away the padding around the content so that the banner and the row for all areas reach
   * the screen's edges; the other blocks bring their own margins or padding.
   */
  protected contentStyle = {padding: 0};
  protected load = () => ask('store_order_notify_area_list');
  /** The page itself shows the failure, below the areas. */
  protected failed() {}

  componentDidMount() {
    // Tells the opener when this page ends, whether or not anything was switched.
    this.atEnd(() => this.call('callBack'));
  }

  /** Turns an area, or all of them, on or off. Only turning off is asked about; the platform refuses too many areas. */
  private switch_ = (isOpen: boolean, area?: OrderPushArea) =>
    this.write({
      path: area ? 'store_order_notify_area_set' : 'store_order_notify_area_set_all',
      params: {area_id: area?.area_id, is_open: isOpen ? '1' : '0'},
      question: isOpen
        ? undefined
        : {
            title: '提示',
            ok: '确认关闭',
            text: (
              <Text>
                关闭后您将无法收到 <Text style={s.c_t}>{area ? area.area_name : '所有区域'}</Text>{' '}
                的订单推送，是否确认关闭？
              </Text>
            ),
          },
      cover: true,
      says: '设置成功',
      fails: '设置失败',
      reload: this.reload,
    });

  /**
   * Draws the last record that could be read and, if the latest reading failed, a retry below it.
   * A failure therefore does not hide the areas, and the next successful reading removes the
   * retry.
   */
  protected draw(record: OrderPushAreas) {
    return (
      <>
        {this.areas(record)}
        {this.record.failure !== null && <FailedArea words="" retry={this.reload} />}
      </>
    );
  }
  /**
   * Draws the limit, the notice, the switch for all and the tiles. With no areas it draws nothing.
   * A missing `max_num` becomes NaN, which is not above 0, so the banner is left out just as it is
   * for 0.
   */
  private areas({list, max_num}: OrderPushAreas) {
    const areas = recordsIn(list);
    if (!areas.length) return null;
    // On only if no area is off. With three of four on, the switch shows off and a tap asks for
    // all to be turned on; with four of four, the tap asks whether to turn all off. `every` is
    // true for an empty list, but that case has already returned.
    const isAll = areas.every(({is_open}) => isOn(is_open));
    return (
      <>
        {Number(max_num) > 0 && (
          <Text style={styles.banner}>
            根据您的信用分情况，您最多设置<Text style={s.c_t}>{max_num}个</Text>订单通知区域
          </Text>
        )}
        <Text style={styles.notice}>
          {'开启后您将收到该区域的订单推送，并且该区域会展示在店铺主页-接单区域。\n'}
          <Text style={s.c_t}>注意：</Text>
          请认真设置您能接单的真实区域，否则不能承接区域的订单通知将严重影响您的工作和生活，并错过重要且真实的订单通知。
        </Text>
        <Touch
          role="switch"
          selected={isAll}
          onPress={() => this.switch_(!isAll)}
          style={[s.flexRow, s.aCenter, s.between, s.bgc_w, styles.all]}
        >
          <Text style={[s.fs_15, s.c_3]}>全部开启</Text>
          <Image
            source={{uri: imageUrl(isAll ? 'placeorder_open.png' : 'placeorder_close.png')}}
            style={{width: 44, height: 24}}
          />
        </Touch>
        <View style={[s.flexRow, s.flexWrap, styles.areas]}>
          {areas.map((area, at) => {
            // The tile sends the opposite of what it shows, so the tap on an open area leads to
            // the question and the tap on a closed one writes at once.
            const isOpen = isOn(area.is_open);
            return (
              <View key={at} style={styles.place}>
                <Touch
                  role="switch"
                  selected={isOpen}
                  style={[s.center, styles.tile, isOpen && styles.open]}
                  onPress={() => this.switch_(!isOpen, area)}
                >
                  <Text numberOfLines={1} style={[s.fs_14, isOpen ? s.c_t : s.c_6]}>
                    {area.area_name}
                  </Text>
                </Touch>
              </View>
            );
          })}
        </View>
      </>
    );
  }
}

/**
 * Three tiles fill a line: on a screen 375 wide, (375 - 30) / 3 = 115 each, where 30 is the margin
 * on both sides. Rounding down keeps their sum within the line; a fraction too much would push the
 * third tile to the next one. A closed tile has a border in its own colour, so opening it doesn't
 * change its size. `open` appends 14 to the theme colour as hexadecimal opacity, about 8%, which
 * needs that colour in the six-digit form.
 */
const styles = StyleSheet.create({
  banner: {...s.fs_13, ...s.c_6, backgroundColor: '#FFF6E8', paddingHorizontal: 15, paddingVertical: 10},
  notice: {...s.fs_12, ...s.c_9, lineHeight: 19, paddingHorizontal: 15, paddingVertical: 10},
  all: {height: 52, paddingHorizontal: 15, marginBottom: 10},
  areas: {marginHorizontal: 15, marginBottom: 24},
  place: {width: Math.floor((s.SCREEN_WIDTH - 30) / 3), padding: 4},
  tile: {height: 42, borderRadius: 6, backgroundColor: s.colorW, borderWidth: 1, borderColor: s.colorW},
  open: {backgroundColor: `${s.colorTheme}14`, borderColor: s.colorTheme},
});
