import {Image, ScrollView, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import {ossImageUrl} from '../../../host/images';
import * as s from '../../../style';

/** Pictures over the whole width: number in their name, and height. Each covers the edge of the one above. */
const pictures = [195, 263, 355];

/** What the entry by photo does, and how a good photo looks. */
const AIPlaceOrderDescPage = () => (
  <View style={[s.flex1, s.bgc_w]}>
    <NavBar title="快速拍照下单" backgroundColor={s.colorClear} lineColor={s.colorClear} />
    <ScrollView style={s.flex1}>
      {pictures.map((height, at) => (
        <Image
          key={height}
          source={{uri: ossImageUrl(`AIPlaceOrderDescPage_ai_desc_new_${at + 1}.png`, true, false)}}
          style={{width: s.SCREEN_WIDTH, height: s._rem(height), marginTop: at ? -1 : 0}}
        />
      ))}
    </ScrollView>
  </View>
);
export default AIPlaceOrderDescPage;
