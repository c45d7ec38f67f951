import {MapPin} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {recall} from '../../../host/LocalStorage';
import * as s from '../../../style';
import {distanceKey} from '../../OrderPool';
import type {ReceivedOrder} from '../records';

const FARTHEST = 9999;
const distanceText = (distance: unknown) => {
  const way = Number.parseFloat(String(distance ?? ''));
  return way > 0 && way <= FARTHEST ? `${way}km` : '未知';
};

/** Ways measured by this phone, for each pair of shop and order: a row keeps its own when its order is read again. */
const measured = new Map<string, string>();

/** Where the flowers go and how far that is: as the phone measured it for the pool, else as the server says. */
export class OrderDistanceText extends Living<{data: ReceivedOrder}> {
  componentDidMount() {
    const key = distanceKey(this.props.data);
    if (measured.has(key)) return;
    void this.latest('distance', recall<{distance?: string}>(key)).then(stored => {
      if (!(Number(stored?.distance) > 0)) return;
      measured.set(key, String(stored!.distance));
      this.forceUpdate();
    });
  }
  shouldComponentUpdate({data}: {data: ReceivedOrder}) {
    return data !== this.props.data;
  }

  render() {
    const {data} = this.props;
    return (
      <View>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Text numberOfLines={1} style={[s.flex1, s.fs_13, s.c_6]}>
            {data.area_info}
          </Text>
          <View style={[s.flexRow, s.aCenter, {gap: 2}]}>
            <MapPin size={13} color={s.colorTheme} />
            <Text style={[s.fs_13, s.fw_m, s.c_3]}>
              {distanceText(measured.get(distanceKey(data)) ?? data.distance)}
            </Text>
          </View>
        </View>
        <Text style={[s.fs_11, s.c_9, s.mt_4]}>*订单距离仅供参考，实际地址以文字为准。</Text>
      </View>
    );
  }
}
