/*
 * Draws two cards side by side for selling flower material in the city and decides where a press
 * leads. A press first asks the host for the login state, then either opens the surplus page or
 * hands over to sellMaterial. The modal at the end of the row is reached by reference, so that
 * sellMaterial can have its words shown there.
 */
import {ChevronRight} from 'lucide-react-native';
import {useRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import {imageUrl} from '../../../../host/images';
import {NativeApi} from '../../../../host/NativeApi';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {type StoreModePrompt, ToBeCitySupplierModal} from '../../publish/StoreModePrompt';
import {SAME_CITY, sellMaterial} from '../../publish/sellMaterial';

export const CityWideType = {CityWholesale: 'CityWholesale', SurplusFlower: 'SurplusFlower'} as const;
/**
 * The type bears the same name as the object above and is the union of its two values, so a
 * misspelt kind in entries does not compile.
 */
type CityWideType = (typeof CityWideType)[keyof typeof CityWideType];

const entries: [kind: CityWideType, title: string, text: string, picture: string][] = [
  ['CityWholesale', '售卖同城花材', '批发花材给同城花店', 'UserCenter_BuyFlower_CityFlower.png'],
  ['SurplusFlower', '转卖闲置花材', '避免多余花材浪费丢弃', 'UserCenter_BuyFlower_SurplusFlower.png'],
];

/** Two ways to sell flower material within the city. */
export const CityWideMaterialEntries = () => {
  const prompt = useRef<StoreModePrompt>(null);
  // The login state comes in a callback, so nothing opens until the host has answered.
  const open = (kind: CityWideType) =>
    NativeApi.getLoginfo(loggedIn => {
      // Without a login the press ends here, with neither a page nor a message from this
      // component.
      if (!loggedIn) return;
      // Only the surplus kind has a page of its own; CityWholesale goes through sellMaterial,
      // which gets a callback that opens the modal with the words passed to it.
      if (kind === CityWideType.SurplusFlower) PushToPage('HcPublishSurplusPage');
      else sellMaterial(SAME_CITY, words => prompt.current?._show(words));
    });
  return (
    <View style={[s.flexRow, s.gap_8, {marginTop: 6}]}>
      {entries.map(([kind, title, text, picture]) => (
        <Touch key={kind} onPress={() => open(kind)} style={[s.flexRow, s.aCenter, s.flex1, styles.card]}>
          <Image source={{uri: imageUrl(`zq_userCenter/${picture}`)}} style={styles.picture} />
          <View style={s.flex1}>
            <View style={[s.flexRow, s.aCenter]}>
              <Text style={[s.fs_14, s.fw_m, s.c_3, {flexShrink: 1}]}>{title}</Text>
              <ChevronRight size={13} color={s.color3} />
            </View>
            <Text style={[s.fs_11, s.c_9, {marginTop: 3}]}>{text}</Text>
          </View>
        </Touch>
      ))}
      <ToBeCitySupplierModal ref={prompt} />
    </View>
  );
};

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, ...s.shadow, minHeight: 56, padding: 6, gap: 4},
  picture: {width: 28, height: 28},
});
