/*
 * Draws a fixed guide of four steps, each with a heading, a line of text and a picture. The steps
 * and the list of pictures are built once, when the module loads, and the page keeps no state.
 * Tapping a picture opens the viewer on the whole list at that step, and a step with an address
 * also offers to copy it.
 */
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {showPictures} from '../../../Component/ImagePagerModal';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {imageUrl, placeHolderImage} from '../../../host/images';
import {setting} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {clipText} from '../../../services/phone';
import * as s from '../../../style';
import type {AccountRoutes} from '../routes';

/** The national register of companies. */
const company_register_url = setting('company_register_url', 'https://register.example');

/**
 * The height is a share of the screen's width, not a number of points: on a screen 375 wide, 0.488
 * gives 183 and 0.154 gives 57.75. The short img name is turned into a full address by the map
 * below, so 'step_one' becomes the picture zq_authentication/step_one.png.
 */
const steps = [
  {title: '第一步', content: '访问国家企业信息公示系统', url: company_register_url, img: 'step_one', height: 0.154},
  {title: '第二步', content: '输入企业名称等信息查询', img: 'step_two', height: 0.488},
  {title: '第三步', content: '点击信息查看详情', img: 'step_three', height: 0.488},
  {title: '第四步', content: '查看商户主体信息', img: 'step_four', height: 0.488},
].map(({img, ...step}) => ({...step, img: imageUrl(`zq_authentication/${img}.png`)}));
/**
 * Made from steps in the same order, so a step's index also finds its picture in the viewer.
 */
const pictures = steps.map(({img}) => ({url: img}));

/** How to find a licence's registered data in the public register. */
export default class LicenseQueryGuidePage extends Page<AccountRoutes['LicenseQueryGuidePage']> {
  private copy = (url: string) => {
    clipText(url);
    toast('复制成功');
  };

  /**
   * Only the first step has a url. The double negation turns a missing or empty one into false,
   * since a bare string must not stand directly in a View.
   */
  render() {
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="认证指南" lineColor={s.colorW} />
        <ScrollView
          showsVerticalScrollIndicator={false}
          style={styles.ground}
          contentContainerStyle={{paddingBottom: 30}}
        >
          {steps.map(({title, content, url, img, height}, at) => (
            <View key={title}>
              <View style={[s.p_12, s.gap_8]}>
                <Text accessibilityRole="header" style={[s.c_w, s.fw_b, {fontSize: 20}]}>
                  {title}
                </Text>
                <Text style={[s.fs_15, s.c_w, s.fw_b]}>{content}</Text>
                {!!url && (
                  <View style={[s.flexRow, s.aCenter, s.gap_8]}>
                    <Text style={[s.flex1, s.fs_13, s.c_w]}>网址：{url}</Text>
                    <Touch onPress={() => this.copy(url)} hitSlop={8} style={styles.copy}>
                      <Text style={[s.fs_12, {color: s.hyStyleColor}]}>复制</Text>
                    </Touch>
                  </View>
                )}
              </View>
              <Touch role="imagebutton" label={`查看${title}`} onPress={() => showPictures(pictures, at)}>
                <Image
                  source={{uri: img}}
                  defaultSource={placeHolderImage}
                  resizeMode="contain"
                  style={{width: s.SCREEN_WIDTH, height: s.SCREEN_WIDTH * height}}
                />
              </Touch>
            </View>
          ))}
        </ScrollView>
      </View>
    );
  }
}

/**
 * The texts lie in white on the coloured ground, and the copy button turns the pair round. Its
 * radius is half its height, which makes the ends round.
 */
const styles = StyleSheet.create({
  ground: {backgroundColor: s.hyStyleColor},
  copy: {...s.center, ...s.bgc_w, height: 24, borderRadius: 12, paddingHorizontal: 12},
});
