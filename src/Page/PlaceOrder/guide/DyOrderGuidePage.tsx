/*
 * Draws the guide as a row of tabs above one long scroll view that holds the steps from content.ts
 * one below the other. Layout fills starts with the offset of each later step; a tap on a tab
 * scrolls to that offset, and scrolling looks up in the same list which tab to light. A tap
 * therefore does not set the step itself: the scroll events that it causes do. Pictures are passed
 * around as places in largePictures, which serve both the small picture and the viewer.
 */
import {createRef} from 'react';
import {
  Image,
  ImageBackground,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {showPictures} from '../../../Component/ImagePagerModal';
import {Later} from '../../../Component/Later';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {icon_back_white, ossImageUrl} from '../../../host/images';
import * as s from '../../../style';
import type {PlaceOrderRoutes} from '../routes';
import {type Instruction, largePictures, type Step, smallPicture, steps} from './content';

const picture = (name: string, addVersion = false) => ossImageUrl(`DyOrderProgress/${name}`, addVersion, false);
/**
 * Keeps the order of largePictures, because showPictures gets the place of the tapped picture in
 * this very list.
 */
const large = largePictures.map(name => ({url: picture(name)}));

/** Why the receivers of an outside shop's orders are masked, and how their data comes into the app. */
export default class DyOrderGuidePage extends Page<PlaceOrderRoutes['DyOrderGuidePage'], {step: number}> {
  /**
   * Counts from 1, while starts and the `at` arguments count from 0.
   */
  state = {step: 1};
  private scroll = createRef<ScrollView>();
  /** Where each step begins. */
  private starts = [0, Infinity, Infinity];

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
  }

  private follow = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    // Counts the steps that begin at or above the top edge. With starts [0, 890, 2000] an offset
    // of 950 gives 2, the second step. Steps without a layout stand at Infinity and are not
    // counted. An offset below 0, as when iOS bounces at the top, counts none and falls back to 1.
    const step = this.starts.filter(start => start <= nativeEvent.contentOffset.y).length || 1;
    // Scroll events come many times a second, so the page is drawn again just when the step
    // changes.
    if (step !== this.state.step) this.setState({step});
  };
  private goTo = (at: number) => {
    const start = this.starts[at]!;
    // A step that has not been laid out has no offset to go to, so a tap on its tab does nothing
    // yet.
    if (start < Infinity) this.scroll.current?.scrollTo({y: start, animated: true});
  };

  /**
   * The first step is drawn outside Later. slice(1) starts counting at 0 again, so at + 1 restores
   * the place in steps, under which drawStep stores the offset.
   */
  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <ImageBackground source={{uri: picture('DyOrderProgress_HeaderBg.png')}} style={styles.head}>
          <NavBar
            backgroundColor={s.colorClear}
            lineColor={s.colorClear}
            leftSource={icon_back_white}
            leftImageContainer={styles.back}
            centerContent={() => (
              <Image
                source={{uri: picture('DyOrderProgress_Title.png')}}
                alt="订单打印全流程"
                resizeMode="contain"
                style={{width: 170, height: 24, marginRight: 44}}
              />
            )}
          />
          <Text style={[s.fs_12, s.c_w, s.ph_16, {lineHeight: 19}]}>
            短视频电商平台不再对鲜花类目的订单解密，收货人姓名、电话等关键信息受到限制，影响订单在Zinquo发布。按以下步骤操作，即可获取完整的收货信息。
          </Text>
          <View accessibilityRole="tablist" style={styles.tabs}>
            {steps.map(this.drawTab)}
          </View>
        </ImageBackground>
        <ScrollView
          ref={this.scroll}
          onScroll={this.follow}
          scrollEventThrottle={16}
          contentContainerStyle={[s.p_12, s.gap_12, {paddingBottom: 40}]}
        >
          {this.drawStep(steps[0]!, 0)}
          <Later>{steps.slice(1).map((step, at) => this.drawStep(step, at + 1))}</Later>
        </ScrollView>
      </View>
    );
  }

  private drawTab = ({tab, says}: Step, at: number) => {
    const isCurrent = at + 1 === this.state.step;
    return (
      <Touch
        key={tab}
        role="tab"
        selected={isCurrent}
        quick
        onPress={() => this.goTo(at)}
        style={[s.flex1, s.center, styles.tab]}
      >
        {isCurrent && (
          <Image source={{uri: picture('DyOrderProgress_StepTouchBg.png')}} resizeMode="contain" style={styles.light} />
        )}
        <Text style={[s.fs_15, s.fw_m, isCurrent ? s.c_t : s.c_9]}>{tab}</Text>
        <Text style={[s.fs_11, s.ta_c, isCurrent ? s.c_t : s.c_9]}>{says}</Text>
        {isCurrent && <View style={styles.line} />}
      </Touch>
    );
  };

  private drawStep = ({title, intro, chapters}: Step, at: number) => (
    <View
      key={title}
      onLayout={({nativeEvent}) => {
        // The first step keeps its 0, so it is current from the very top. The others begin 10
        // early to leave some room above the card: a card at y 900 is stored as 890, and after
        // scrolling there follow counts it, since 890 <= 890. The y is relative to the parent
        // view, so a view put between the cards and the scroll content would break the comparison
        // with contentOffset.
        if (at) this.starts[at] = nativeEvent.layout.y - 10;
      }}
      style={styles.step}
    >
      <Gradient colors={['#FFE3DE', '#FFFFFF']} style={s.p_12}>
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3]}>
          {title}
        </Text>
      </Gradient>
      <View style={[s.ph_12, s.gap_12]}>
        {!!intro && <Text style={styles.text}>{intro}</Text>}
        {chapters.map(({heading, instructions}) => (
          <View key={heading ?? title} style={s.gap_12}>
            {!!heading && (
              <View style={s.gap_4}>
                <Text style={[s.fs_15, s.fw_m, s.c_3]}>{heading}</Text>
                <Gradient colors={s.themeColors} style={{width: 40, height: 3, borderRadius: 2}} />
              </View>
            )}
            {instructions.map(this.drawInstruction)}
          </View>
        ))}
      </View>
    </View>
  );

  /**
   * The brackets in the pattern make split keep the names it splits at: 打开【订单】，进入 becomes 打开, 【订单】
   * and ，进入, and the middle part gets the accent colour. The lazy .*? keeps two names in one
   * sentence apart. Numbers start at 1 again in each chapter, because `at` is the place within its
   * instructions.
   */
  private drawInstruction = ({text, note, pictures}: Instruction, at: number) => (
    <View key={at} style={s.gap_8}>
      <Text style={styles.text}>
        {at + 1}、
        {text.split(/(【.*?】)/).map((part, place) => (
          <Text key={place} style={part.startsWith('【') && s.c_t}>
            {part}
          </Text>
        ))}
      </Text>
      {!!note && <Text style={[s.fs_12, s.c_t, {lineHeight: 19}]}>{note}</Text>}
      {pictures.map(index => (
        <Touch
          key={index}
          role="imagebutton"
          label="查看大图"
          onPress={() => showPictures(large, index)}
          style={styles.frame}
        >
          <PlaceholderImage url={picture(smallPicture(index), true)} style={styles.picture} />
        </Touch>
      ))}
    </View>
  );
}

/**
 * The aspectRatio of picture derives a height from the width, so a picture that loads late need
 * not move the steps below it. light and line are absolute and take no room in a tab.
 */
const styles = StyleSheet.create({
  head: {backgroundColor: '#F0474A'},
  back: {width: 28, height: 28, borderRadius: 14, backgroundColor: 'rgba(0,0,0,0.35)'},
  tabs: {...s.flexRow, ...s.bgc_w, marginTop: 12, borderTopLeftRadius: 12, borderTopRightRadius: 12},
  tab: {minHeight: 60, gap: 3, paddingHorizontal: 4, paddingVertical: 8},
  light: {position: 'absolute', top: 6, width: 90, height: 26},
  line: {position: 'absolute', bottom: 0, width: 24, height: 3, borderRadius: 2, backgroundColor: s.colorTheme},
  step: {...s.bgc_w, ...s.radius, overflow: 'hidden', paddingBottom: 16},
  text: {...s.fs_14, ...s.c_6, lineHeight: 23},
  frame: {borderWidth: 1, borderColor: '#F6CFCB', borderRadius: 8, overflow: 'hidden'},
  picture: {width: '100%', aspectRatio: 1.5},
});
