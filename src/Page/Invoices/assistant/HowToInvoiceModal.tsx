/*
 * Offers a lesson on issuing invoices, to read or to watch, and a title bar link that opens it.
 * Choosing a lesson first closes the dialog, then opens the page; when that page reports back, the
 * dialog returns unless its owner has ruled that out. Showing and hiding go through the card's
 * ref, so no open flag is kept here.
 */
import {BookOpenText, CircleHelp, CirclePlay, CircleX, FileQuestion} from 'lucide-react-native';
import {createRef, useRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {zq_invoice_pic, zq_open_invoice_url} from '../../../host/settings';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

/** How a shop issues invoices by hand, in the tax office's own app. */
export class HowToInvoiceModal extends Living<{
  /** '1': the dialog does not come back after the lesson. */
  showAgain?: string;
}> {
  private frame = createRef<ModalCard>();

  _show = (): void => this.frame.current?.show();
  /**
   * Whatever is passed runs through the card's own hide. The close button wraps its call in a
   * function, so that the press event is not taken for `then`.
   */
  _hide = (then?: () => void): void => this.frame.current?.hide(then);

  /**
   * Handed to both lesson pages as their callback. It waits 0.2 seconds before showing the dialog
   * again. With showAgain at '1' it does nothing; the link below passes no such value, so there
   * the dialog returns.
   */
  private back = () => {
    if (this.props.showAgain !== '1') this.after(0.2, this._show);
  };
  /**
   * The page is opened from the hide callback rather than beside it, so that the dialog is
   * dismissed first and does not lie over the lesson.
   */
  private read = () =>
    this._hide(() =>
      PushToPage('WebViewPage', {url: zq_invoice_pic, type: WebViewType.Type_ShowStatusBar, callback: this.back}),
    );
  private watch = () =>
    this._hide(() => PushToPage('SaaSVideoPlayerPage', {url: zq_open_invoice_url, callback: this.back}));

  render() {
    return (
      <ModalCard
        ref={this.frame}
        below={
          <Touch label="关闭" onPress={() => this._hide()} style={[s.center, {width: 48, height: 48, marginTop: 12}]}>
            <CircleX size={30} color={s.colorW} strokeWidth={1.5} />
          </Touch>
        }
      >
        <Gradient colors={['#FFE9E4', s.colorW]} angle={180} style={styles.card}>
          <FileQuestion size={40} color={s.colorTheme} strokeWidth={1.5} />
          <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_3]}>
            如何开电子发票
          </Text>
          {[
            {name: '图文版 >>', Icon: BookOpenText, open: this.read},
            {name: '视频版 >>', Icon: CirclePlay, open: this.watch},
          ].map(({name, Icon, open}) => (
            <Touch key={name} onPress={open} style={{width: '100%'}}>
              <Gradient colors={s.themeColors} style={styles.way}>
                <Icon size={26} color={s.colorW} strokeWidth={1.6} />
                <View style={{gap: 2}}>
                  <Text style={[s.fs_12, s.fw_b, s.c_w]}>电子税务局APP开发票教程</Text>
                  <Text style={[s.fs_12, s.fw_b, s.c_w]}>{name}</Text>
                </View>
              </Gradient>
            </Touch>
          ))}
        </Gradient>
      </ModalCard>
    );
  }
}

/** The link in the title bars of invoices. */
export const HowToInvoiceLink = () => {
  // Each link owns its dialog, so a title bar can place it without adding a ref or a modal to the
  // page.
  const lesson = useRef<HowToInvoiceModal>(null);
  return (
    <>
      <Touch onPress={() => lesson.current?._show()} style={[s.flexRow, s.aCenter, s.minH, styles.link]}>
        <CircleHelp size={13} color={s.colorTheme} />
        <Text style={[s.fs_12, s.c_t]}>如何开电子发票</Text>
      </Touch>
      <HowToInvoiceModal ref={lesson} />
    </>
  );
};

/**
 * The height of 57 with a radius of 28 rounds the ends of the two lesson buttons into half
 * circles.
 */
const styles = StyleSheet.create({
  link: {gap: 3, paddingRight: 12},
  card: {...s.aCenter, paddingHorizontal: 24, paddingVertical: 24, gap: 14},
  way: {...s.flexRow, ...s.aCenter, height: 57, borderRadius: 28, paddingHorizontal: 24, gap: 14},
});
