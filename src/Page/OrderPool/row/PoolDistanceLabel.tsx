import {Info} from 'lucide-react-native';
import {memo, useEffect, useState} from 'react';
import {Text, View} from 'react-native';
import {useDialogs} from '../../../Component/Acting';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {distanceKey, distanceText, isMeasuredHere, measureDistance, PRECISION_NOTE} from '../distance';
import type {PoolOrder, PoolPurchaseNeed} from '../records';
import {useMultiple} from './scale';

interface Props {
  item: PoolOrder | PoolPurchaseNeed;
  /** The item is a need for flower material, whose distance the server has written out. */
  isHcPurchaseRequireOrder?: boolean;
  localPermission?: boolean;
  showLocalModal?: () => void;
  showStoreLocalErrModal?: () => void;
  toDetail?: () => void;
}

/** How far an order is from the shop, and what to do when that is not known. */
export const PoolDistanceLabel = memo(
  ({item, isHcPurchaseRequireOrder, localPermission, showLocalModal, showStoreLocalErrModal, toDetail}: Props) => {
    const measured = !isHcPurchaseRequireOrder && isMeasuredHere(item as PoolOrder);
    const [distance, setDistance] = useState(String(item.distance || '0'));
    const {tell} = useDialogs();
    const m = useMultiple();
    // A row keeps its distance while its order changes, until the shop gets another address.
    useEffect(() => {
      let there = true;
      if (measured) void measureDistance(item).then(found => there && setDistance(found));
      else setDistance(String(item.distance || '0'));
      return () => {
        there = false;
      };
    }, [distanceKey(item)]);

    const {value, unknown} = isHcPurchaseRequireOrder
      ? {value: item.distance ?? '', unknown: '距离不详'}
      : distanceText(distance, measured);
    const explain = () => void tell({text: PRECISION_NOTE, align: 'left'});
    const repair = localPermission ? showStoreLocalErrModal : showLocalModal;
    const grey = [s.c_9, {fontSize: 11 * m, lineHeight: 18 * m}];
    return (
      <View style={[s.flexRow, s.aCenter, s.gap_4]}>
        <Touch onPress={value ? toDetail : unknown === '未知' ? repair : explain} hitSlop={8} style={{flexShrink: 1}}>
          {value ? (
            <Text style={grey}>
              距离您店铺<Text style={[s.c_3, s.fw_b, {fontSize: 15 * m}]}>{value}</Text>（距离仅供参考）
            </Text>
          ) : (
            <Text style={grey}>{unknown}</Text>
          )}
        </Touch>
        <Touch label="距离说明" onPress={explain} hitSlop={12}>
          <Info size={12 * m} color={s.color9} />
        </Touch>
      </View>
    );
  },
);
