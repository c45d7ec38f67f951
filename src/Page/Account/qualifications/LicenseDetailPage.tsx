/*
 * Shows one of two licence pictures once a four-digit code has been typed correctly. `verify` in
 * state chooses between the check and the picture, and `confirmCode` is what turns it off. The
 * code itself is owned by `GraphicCodeView`; the page reads and renews it through the `code` ref.
 */
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {type Flag, verifyInput} from '../../../util';
import type {AccountRoutes} from '../routes';
import {GraphicCodeView} from './GraphicCodeView';

export interface LicenseDetailParams {
  title?: string;
  /** 0 the business licence, else the permit. */
  type?: Flag;
}
/**
 * The 30 is the scroll view's padding of 15 on both sides.
 */
const WIDTH = s.SCREEN_WIDTH - 30;
/**
 * The height follows from the width by the ratio 3507 : 2585. On a screen 390 wide, WIDTH is 360,
 * which gives about 265 here and about 488 for the upright permit.
 */
const licence = {name: 'zq_img/zinquo_yyzz.jpg', height: (WIDTH * 2585) / 3507};
const permit = {name: 'zq_img/zinquo_jyxk.png', height: (WIDTH * 3507) / 2585};

/** One of the platform's licences, for people: a code keeps programs away. */
export default class LicenseDetailPage extends Page<
  AccountRoutes['LicenseDetailPage'],
  {verify: boolean; text: string}
> {
  state = {verify: true, text: ''};
  private code = createRef<GraphicCodeView>();

  private confirmCode = () => {
    const {text} = this.state;
    // Compared as text, so a leading zero counts: [0, 4, 2, 7] matches only '0427'. If the view is
    // not mounted, the right side is undefined and nothing matches.
    if (text === this.code.current?.getValue().join('')) return this.setState({verify: false});
    this.setState({text: ''});
    toast('验证码不正确请重新输入!', 1);
    // One second here and the view's own 0.2 pass before the new code shows; meanwhile the old one
    // still counts.
    this.after(1, () => this.code.current?.refresh());
  };

  render() {
    const {title = '营业执照', type = 0} = this.params;
    // Through `String`, 0 and '0' both choose the licence.
    const {name, height} = String(type) === '0' ? licence : permit;
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title={title} />
        {this.state.verify ? (
          this.renderCheck()
        ) : (
          <ScrollView contentContainerStyle={{padding: 15}}>
            <Image source={{uri: imageUrl(name)}} alt={title} resizeMode="contain" style={{width: WIDTH, height}} />
          </ScrollView>
        )}
      </View>
    );
  }

  /**
   * The field's `maxLength` of 4 has to equal the code's length, which is the view's default
   * because no `codeLength` is passed.
   */
  private renderCheck() {
    return (
      <View style={{padding: 24, gap: 24}}>
        <Text style={[s.fs_15, s.c_3, s.ta_c]}>输入验证码查看证照信息</Text>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <TextInput
            value={this.state.text}
            onChangeText={text => this.setState({text: verifyInput('number', text)})}
            keyboardType="number-pad"
            maxLength={4}
            placeholder="验证码"
            placeholderTextColor={s.color9}
            accessibilityLabel="验证码"
            style={styles.field}
          />
          <GraphicCodeView
            ref={this.code}
            mode="number"
            containerStyle={styles.code}
            textStyle={{fontSize: 20, color: s.color3}}
          />
          <Touch quick onPress={() => this.code.current?.refresh()} style={[s.center, s.minH, s.ph_8]}>
            <Text style={[s.fs_14, {color: s.colorLink, textDecorationLine: 'underline'}]}>刷新</Text>
          </Touch>
        </View>
        <Button text="确定" onPress={this.confirmCode} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  field: {
    ...s.flex1,
    ...s.fs_15,
    ...s.c_3,
    height: 40,
    minWidth: 0,
    borderRadius: 6,
    paddingHorizontal: 12,
    backgroundColor: '#F2F0F0',
  },
  code: {...s.flexRow, ...s.center, width: 97, height: 36, gap: 4, backgroundColor: '#F2F0F0'},
});
