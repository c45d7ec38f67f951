/*
 * Lists the chosen goods in a sheet where they can be removed one at a time or all at once. Each
 * removal is done twice, in the sheet's own list and through `callback` in the opener's, and the
 * sheet closes itself when nothing is left.
 */
import {Trash2} from 'lucide-react-native';
import {useState} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../../Component/Button';
import {SheetModal} from '../../../../Component/SheetModal';
import type {Answers} from '../../../../Component/screen/Opened';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import type {HcsCateGoods} from '../records';

interface Props extends Answers {
  data: readonly HcsCateGoods[];
  /** Takes one out, or all of them. */
  callback: (goods?: HcsCateGoods) => void;
}

/** The goods that were chosen for an activity. */
export const HcSSelectedGoodsModal = ({data, callback, answer}: Props) => {
  // A copy of its own, since `data` is the list from the moment of opening; `useState` ignores
  // later values.
  const [goods, keep] = useState(data);
  const remove = (one: HcsCateGoods) => {
    const rest = goods.filter(each => each !== one);
    keep(rest);
    callback(one);
    // Reads `rest`, because `goods` still holds the old list until the next render.
    if (!rest.length) answer();
  };
  const clear = () => {
    // Without an argument the opener empties its whole choice.
    callback();
    answer();
  };
  return (
    <SheetModal title="已选商品">
      <ScrollView style={{maxHeight: s.SCREEN_HEIGHT * 0.5}}>
        {goods.map(each => (
          <View key={each.goods_id} style={styles.row}>
            <Text style={[s.flex1, s.fs_14, s.c_3, {lineHeight: 20}]}>
              {each.goods_name}
              <Text style={s.c_6}>({each.specifications})</Text>
            </Text>
            <Touch label={`删除${each.goods_name}`} onPress={() => remove(each)} style={[s.center, styles.remove]}>
              <Trash2 size={17} color={s.color9} />
            </Touch>
          </View>
        ))}
      </ScrollView>
      <Button text="清空" look="grey" onPress={clear} style={[s.mh_12, s.mt_12]} />
    </SheetModal>
  );
};

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, ...s.border_b, minHeight: 48, paddingLeft: 16},
  remove: {width: 48, height: 48},
});
