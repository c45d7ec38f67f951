/*
 * Tells a user how many steps are left and leads on to paying the deposit. `_show` copies the
 * global user record into state and opens the card; heading, text and amount are all worked out
 * from that copy while rendering. The paying button closes the card and leaves `toDeposit` to
 * `hide` as its callback.
 */
import {createRef} from 'react';
import {ImageBackground, StyleSheet, Text, View} from 'react-native';
import {ZqUserCenterData} from '../globals';
import {imageUrl} from '../host/images';
import {AuthType, firstDeposit, isNewToDeposit, openSteps, stepNames} from '../model/qualification';
import * as s from '../style';
import type {Row} from '../util';
import {Button} from './Button';
import {Living} from './Living';
import {ModalCard} from './ModalCard';

/** Asks a shop for its deposit: the last step before it may take orders, unless it lacks papers too. */
export class ToDepositModal extends Living<{toDeposit: () => void}, {centre: Row}> {
  /**
   * Rendering starts before the first `_show`, so the helpers must cope with an empty row.
   */
  state: {centre: Row} = {centre: {}};
  private frame = createRef<ModalCard>();

  _show = (): void => {
    // Read anew at each opening; a record that replaces the global one while the card is open
    // shows only the next time.
    this.setState({centre: ZqUserCenterData});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  render() {
    const {centre} = this.state;
    // The deposit is taken out here and counted again in the heading: two other open steps give
    // 还差3步, none gives 最后一步.
    const papers = (openSteps(centre) ?? []).filter(step => step !== AuthType.Honest);
    return (
      <ModalCard ref={this.frame} dim={0.5} style={{width: s.px2dp(321)}}>
        <ImageBackground source={{uri: imageUrl('to_deposit_bg.png')}} style={styles.card}>
          <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_t, s.ta_c]}>
            {papers.length ? `还差${papers.length + 1}步` : '最后一步'}
          </Text>
          <View style={s.gap_8}>
            <Text style={[s.fs_15, s.c_3, s.ta_c, {lineHeight: 22}]}>
              {papers.length
                ? `去缴纳保证金，并完成${stepNames(papers)}，即可参与抢单。`
                : '去缴纳保证金，解锁抢单池权限，即可参与抢单。'}
            </Text>
            <Text style={[s.fs_13, s.c_6, s.ta_c]}>
              {isNewToDeposit(centre) && `新用户只需${firstDeposit(centre)}元，`}保证金随时可退。
            </Text>
          </View>
          <View style={[s.flexRow, s.gap_12]}>
            <Button text="暂不缴纳" look="grey" onPress={this._hide} style={s.flex1} />
            <Button text="去缴纳" onPress={() => this.frame.current?.hide(this.props.toDeposit)} style={s.flex1} />
          </View>
        </ImageBackground>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({card: {...s.between, minHeight: s.px2dp(209), padding: 20, gap: 16}});
