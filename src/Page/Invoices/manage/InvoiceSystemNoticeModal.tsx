/*
 * Shows an announcement in a card over the page. The parent opens it through a ref and hands over
 * the notice, which is copied into state before the card appears. The button at the bottom hides
 * it.
 */
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import * as s from '../../../style';

/**
 * All fields are optional, as the platform may send a notice without text or date.
 */
export interface SystemNotice {
  /** The number 1: the assistant pauses. */
  is_notice?: number | string;
  content?: string;
  notice_date?: string;
}

/** What the platform has to say about the assistant. */
export class InvoiceSystemNoticeModal extends Living<object, SystemNotice> {
  state: SystemNotice = {};
  private frame = createRef<ModalCard>();

  /**
   * Missing parts become empty strings, which also clears the text of an earlier notice. is_notice
   * is not looked at here: whoever calls decides whether there is a reason to open.
   */
  _show = ({content = '', notice_date = ''}: SystemNotice = {}): void => {
    this.setState({content, notice_date});
    this.frame.current?.show();
  };

  render() {
    const {content, notice_date} = this.state;
    return (
      <ModalCard ref={this.frame} keepsOnBack style={styles.card}>
        <View style={s.aCenter}>
          <View style={styles.mark} />
          <Text accessibilityRole="header" style={[s.fs_17, s.fw_b, s.c_3]}>
            系统公告
          </Text>
        </View>
        <Text style={[s.fs_14, s.c_3]}>尊敬的用户：</Text>
        <ScrollView style={styles.text}>
          <Text style={[s.fs_14, s.c_6, {lineHeight: 22}]}>{`       ${content}`}</Text>
        </ScrollView>
        {!!notice_date && <Text style={[s.fs_13, s.c_6, s.ta_r]}>{notice_date}</Text>}
        <Button text="我已知晓" onPress={() => this.frame.current?.hide()} />
      </ModalCard>
    );
  }
}

/**
 * The text takes its own height up to 40% of the screen, so 320 of 800, and scrolls beyond that,
 * which keeps the button in view.
 */
const styles = StyleSheet.create({
  card: {borderRadius: 12, padding: 20, gap: 12},
  mark: {position: 'absolute', bottom: 1, width: 55, height: 6, borderRadius: 3, backgroundColor: '#FBA8A8'},
  text: {flexGrow: 0, maxHeight: s.SCREEN_HEIGHT * 0.4},
});
