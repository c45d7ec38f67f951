/*
 * Turns a list of delivery lines into a card, choosing the layout of each row from the line's
 * `type`. InfoCard hands its remaining props on to the rows, and there they decide which controls
 * appear. A separator, a status row and a rider row return early with layouts of their own; the
 * other types share one row of title, value and an optional control at its end. The status link
 * sits in Reachable, which reports its place to the map page so that it can be tapped while the
 * sheet is closed.
 */
import {ChevronRight, Info, Phone} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {DeliveryWhen} from '../../../Component/orders/DeliveryWhen';
import {PictureGrid} from '../../../Component/PictureGrid';
import {Touch} from '../../../Component/Touch';
import {callMobile} from '../../../services/phone';
import * as s from '../../../style';
import {fileName} from '../../../util';
import {GoodsTypeTags} from '../modals/GoodsTypeTags';
import {Reachable} from './DeliveryMap';
import type {DeliveryInfoLine} from './lines';

/**
 * A prop added here reaches the rows through the rest spread; only `lines` and `children` stay
 * with the card.
 */
interface Props {
  /**
   * Rows are keyed by their position, so after a change of order React reuses a row for a
   * different line.
   */
  lines: DeliveryInfoLine[];
  /** The carrier's own line, for whoever asks about the delivery. */
  hotline?: string;
  /** The viewer may call the rider. */
  callsRider?: boolean;
  /** Without it the state leads nowhere. */
  onStatus?: () => void;
  /**
   * Required, though only a 'delivery_amount' line calls it.
   */
  onFee: () => void;
  /**
   * Stands below the rows in the same card, and vanishes with the card when `lines` is empty.
   */
  children?: ReactNode;
}

/** Lines about a delivery; nothing without any. */
export const InfoCard = ({lines, children, ...rest}: Props) =>
  lines.length > 0 && (
    <View style={[s.card, s.gap_8]}>
      {lines.map((line, at) => (
        <Line key={at} line={line} {...rest} />
      ))}
      {children}
    </View>
  );

const Line = ({line, hotline, callsRider, onStatus, onFee}: Omit<Props, 'lines'> & {line: DeliveryInfoLine}) => {
  // The defaults replace undefined only, not null. They let `photos.length` be read below when a
  // line brings no photos.
  const {type, title = '', value = '', num, tel, isValueBold, labels, photos = []} = line;
  if (type === 'line') return <View style={styles.line} />;
  if (type === 'status') {
    const state = <Text style={[s.fs_18, s.fw_b, s.c_3]}>{title}</Text>;
    // Reachable and Touch take the same handler because one tap reaches one of them: the map's
    // spot while the sheet is closed, the Touch once it is open. Outside a DeliveryMap the context
    // does nothing and Reachable is a plain wrapper.
    return (
      <View style={[s.flexRow, s.aCenter, s.between, s.minH]}>
        {onStatus ? (
          <Reachable onPress={onStatus}>
            <Touch onPress={onStatus} style={[s.flexRow, s.aCenter, s.minH]}>
              {state}
              <ChevronRight size={18} color={s.color3} />
            </Touch>
          </Reachable>
        ) : (
          state
        )}
        <Text style={[s.fs_18, s.fw_b, s.c_3]}>{num}</Text>
      </View>
    );
  }
  // The call button needs both the viewer's right and a number. `!!tel` keeps an empty number from
  // being rendered as a bare string inside a View.
  if (type === 'delivery_man')
    return (
      <View style={[s.flexRow, s.aCenter, s.between, s.gap_8]}>
        <Text style={[s.flex1, styles.text]}>{value}</Text>
        {callsRider && !!tel && (
          <Touch onPress={() => void callMobile(tel)} hitSlop={6} style={styles.call}>
            <Text style={[s.fs_13, s.c_3]}>联系骑手</Text>
          </Touch>
        )}
      </View>
    );
  // Beside the name stands its phone, on small phones below it.
  const isCarrier = type === 'delivery_way' && !!hotline;
  // With a hotline the row may wrap, so the value grows from its own width instead of taking
  // `flex1`. A 'goods_pic' line shows its grid if it has photos and its `value` as text if it has
  // none.
  return (
    <View style={[s.flexRow, s.gap_4, isCarrier && s.flexWrap]}>
      <Text style={[styles.text, styles.title]}>{title}</Text>
      {type === 'goods_type' ? (
        <GoodsTypeTags labels={labels} style={s.flex1} />
      ) : type === 'goods_pic' && photos.length ? (
        <PictureGrid pictures={photos.map(url => ({url, name: fileName(url)}))} side={56} style={s.flex1} />
      ) : (
        <Text
          style={[
            isCarrier ? {flexGrow: 1} : s.flex1,
            styles.text,
            type === 'goods_pic' ? s.c_9 : s.c_3,
            isValueBold && s.fw_b,
          ]}
        >
          {type === 'due' ? <DeliveryWhen date={value} /> : value}
        </Text>
      )}
      {isCarrier && (
        <Text style={[s.ta_r, s.fs_12, s.c_9, {lineHeight: 22, flexShrink: 1}]}>
          {value}客服热线：{hotline}
        </Text>
      )}
      {type === 'receive_tel' && !!tel && (
        <Touch label="联系收货人" onPress={() => void callMobile(tel)} hitSlop={12} style={s.jCenter}>
          <Phone size={17} color={s.colorTheme} />
        </Touch>
      )}
      {type === 'delivery_amount' && (
        <Touch onPress={onFee} hitSlop={12} style={[s.flexRow, s.aCenter, s.gap_4]}>
          <Text style={[s.fs_13, {color: s.colorLink}]}>费用明细</Text>
          <Info size={13} color={s.colorLink} />
        </Touch>
      )}
    </View>
  );
};

/**
 * The hotline repeats the line height of `text`, 22, for its smaller font, so that both keep the
 * same height in a row.
 */
const styles = StyleSheet.create({
  line: {height: StyleSheet.hairlineWidth, backgroundColor: s.colorLine, marginVertical: 4},
  text: {...s.fs_14, ...s.c_6, lineHeight: 22},
  // The titles are spaced to one width; the value begins behind the widest.
  title: {minWidth: 74},
  call: {...s.center, ...s.radius, height: 30, paddingHorizontal: 12, borderWidth: 1, borderColor: '#D8D8D8'},
});
