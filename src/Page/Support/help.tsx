/*
 * Renders what a member sees when a search finds nothing: a picture and two lines of text, each
 * with a coloured part to tap. One part opens the assistant in the general web page screen, the
 * other opens the customer service screen. The first of these jumps is exported, so other screens
 * can open the assistant with the same title and settings.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../Component/Touch';
import {imageUrl} from '../../host/images';
import {zq_cute_hand_url} from '../../host/settings';
import {WebViewType} from '../../model/webPage';
import {PushToPage} from '../../navigation';
import * as s from '../../style';

/**
 * Takes no arguments, so it can be handed to onPress as it is.
 */
export const openAssistant = () =>
  PushToPage('WebViewPage', {
    title: '智能助手',
    url: zq_cute_hand_url,
    type: WebViewType.Type_ShowNaviBar,
    isHideShare: true,
  });
const openCustomerService = () => PushToPage('UserCustomerServicePage');

/** No article has the word: the ways to somebody who knows. */
export const NoMatchView = () => (
  <View style={[s.aCenter, {paddingVertical: 40}]}>
    <Image source={{uri: imageUrl('search_no_data.png')}} style={{width: 140, height: 110}} />
    <View style={styles.line}>
      <Text style={styles.text}>暂未找到匹配内容，您可前往</Text>
      <Touch hitSlop={8} onPress={openAssistant}>
        <Text style={[styles.text, s.c_t]}>智能助手</Text>
      </Touch>
      <Text style={styles.text}>咨询，</Text>
    </View>
    <View style={styles.line}>
      <Text style={styles.text}>更多疑问请联系</Text>
      <Touch hitSlop={8} onPress={openCustomerService}>
        <Text style={[styles.text, s.c_t]}>官方客服</Text>
      </Touch>
    </View>
  </View>
);

const styles = StyleSheet.create({
  line: {...s.flexRow, ...s.aCenter, minHeight: 26},
  text: {...s.fs_14, ...s.c_6, lineHeight: 22},
});
