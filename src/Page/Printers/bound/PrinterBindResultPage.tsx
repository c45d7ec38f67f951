/*
 * Confirms that the printer is bound and offers two ways on: a test print, sent through the page's
 * `write`, or the settings page. The page keeps no state and asks nothing when it opens, so
 * whoever shows it must already know that the binding worked.
 */
import {CircleCheck} from 'lucide-react-native';
import {Image, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import Page from '../../../Component/Page';
import {emit} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {EventName_BindSucceed} from '../events';

/** A printer was bound: it can be tried, and set. */
export default class PrinterBindResultPage extends Page {
  /**
   * With no answer the print may still have come out, so `silence` sends the member to look at the
   * printer instead of speaking of a failure.
   */
  private _printTest = () =>
    this.write({
      path: 'printer/print_test',
      cover: '打印中...',
      says: '打印成功',
      fails: '打印失败',
      silence: '网络不稳定，没有收到结果，请查看打印机是否已打印',
    });
  /**
   * The event goes out here and not on opening: `PrinterBuyHistoryPage` listens for it to take
   * away its bind button.
   */
  private toSettings = () => {
    this.closeTo('PrinterSetPage');
    emit(EventName_BindSucceed);
  };

  render() {
    return (
      <View style={[s.flex1, s.center, s.bgc_w, s.p_24, s.gap_12]}>
        <View>
          <Image
            source={{uri: imageUrl('zq_printer/printer_white.png')}}
            accessibilityLabel="云打印机"
            resizeMode="contain"
            style={{width: 200, height: 170}}
          />
          <View style={[s.bgc_w, {position: 'absolute', right: 4, bottom: 4, borderRadius: 20}]}>
            <CircleCheck size={40} color={s.colorW} fill="#35C272" />
          </View>
        </View>
        <Text accessibilityRole="header" style={[s.fs_18, s.fw_m, s.c_3]}>
          绑定成功
        </Text>
        <Text style={[s.fs_14, s.c_6]}>您已成功绑定Zinquo云打印机</Text>
        <View style={[s.gap_12, s.mt_24, {alignSelf: 'stretch'}]}>
          <Button text="打印测试" onPress={() => void this._printTest()} />
          <Button look="line" text="返回设置页" onPress={this.toSettings} />
        </View>
      </View>
    );
  }
}
