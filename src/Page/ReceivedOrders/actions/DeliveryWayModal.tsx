/*
 * Offers the ways in which one order can be sent and hands the tapped one back through `answer`;
 * nothing is sent from here, the opener acts on the answer. Flags of the order decide which rows
 * appear and which hint stands under them. Most rows answer at once with their `DeliveryOrderWay`,
 * while the scanning row settles the camera permission first and may answer `NO_CAMERA` instead.
 * The cancel row gives no answer itself, it only hides the sheet.
 */
import {Bike, Keyboard, type LucideIcon, ScanBarcode, Store} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {SheetModal} from '../../../Component/SheetModal';
import type {Answers} from '../../../Component/screen/Opened';
import {Touch} from '../../../Component/Touch';
import {AppPMType} from '../../../host/HostApi';
import {DeliveryOrderWay} from '../../../model/order';
import {hasPermission, requestPermission} from '../../../services/permissions';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {ReceivedOrder} from '../records';

/** The camera that reads express numbers may not be used. */
export const NO_CAMERA = 'no camera';
interface Props extends Answers<DeliveryOrderWay | typeof NO_CAMERA> {
  order: ReceivedOrder;
}
/** Words with some in the theme's colour among them. */
type About = [before: string, marked?: string, after?: string];
/**
 * The verb is filled into one shared sentence, and as a one-part `About` it is shown without
 * coloured words.
 */
const byExpress = (how: string): About => [`支持${how}快递单号，快递送达后系统自动完成送达`];
const byPlatform: About = ['支持绑定自有配送账号或Zinquo聚合配送（有效提升您的', '信用分', '）'];
const onlyDada: About = [
  '(此订单是',
  '京东自营订单，只能使用达达进行配送',
  '），若未使用达达配送造成的订单售后问题，将由接单方全部承担。',
];

/** The ways in which an order may leave the shop. */
export class DeliveryWayModal extends Living<Props> {
  private sheet = createRef<SheetModal>();
  /**
   * Called while rendering, once per row, and returns the handler that answers with that way when
   * the row is tapped.
   */
  private choose = (way: DeliveryOrderWay) => () => this.props.answer(way);
  /**
   * A permission already granted skips the request. After a refusal `NO_CAMERA` is answered,
   * except on iOS, where nothing is answered and the sheet stays open for another choice.
   */
  private scan = async () => {
    if ((await hasPermission(AppPMType.CAMERA)) || (await requestPermission(AppPMType.CAMERA)))
      this.props.answer(DeliveryOrderWay.EXPRESS_SCAN);
    else if (!s.isIOS()) this.props.answer(NO_CAMERA);
  };

  render() {
    const {order} = this.props;
    // The flag adds both express rows and changes the hint under 商家自送. With `is_baoyue` on and
    // `is_not_self_distribution` off, four rows show; with both the other way round, 第三方配送 is the
    // single one left.
    const isSubscription = isOn(order.is_baoyue);
    return (
      <SheetModal ref={this.sheet} title="选择配送方式">
        <ScrollView style={{flexGrow: 0}} contentContainerStyle={[s.ph_16, s.gap_12]}>
          {isSubscription && (
            <>
              <Way Icon={ScanBarcode} title="拍照识别快递单号" about={byExpress('拍照识别')} onPress={this.scan} />
              <Way
                Icon={Keyboard}
                title="手动填写快递单号"
                about={byExpress('手动填写')}
                onPress={this.choose(DeliveryOrderWay.EXPRESS_INPUT)}
              />
            </>
          )}
          <Way
            Icon={Bike}
            title="第三方配送"
            about={isOn(order.is_jd_dada) ? onlyDada : byPlatform}
            onPress={this.choose(DeliveryOrderWay.THIRD)}
          />
          {!isOn(order.is_not_self_distribution) && (
            <Way
              Icon={Store}
              title="商家自送"
              about={[
                isSubscription
                  ? '商家自行配送，配送完成后请点击【确认送达】'
                  : '为提升顾客的购花体验，建议您使用第三方配送',
              ]}
              onPress={this.choose(DeliveryOrderWay.SELF)}
            />
          )}
          <Touch onPress={() => this.sheet.current?.hide()} style={[s.center, {height: 48}]}>
            <Text style={[s.fs_16, s.c_6]}>取消</Text>
          </Touch>
        </ScrollView>
      </SheetModal>
    );
  }
}

interface WayProps {
  Icon: LucideIcon;
  title: string;
  about: About;
  onPress: () => void;
}
/**
 * The tuple is taken apart in the parameters. When `about` has one part, `marked` and `after` are
 * undefined and React Native renders nothing for them, so plain hints need no branch of their own.
 */
const Way = ({Icon, title, about: [before, marked, after], onPress}: WayProps) => (
  <Touch onPress={onPress} style={[s.flexRow, s.aCenter, s.gap_12, styles.way]}>
    <View style={[s.center, styles.icon]}>
      <Icon size={24} color={s.colorTheme} />
    </View>
    <View style={[s.flex1, s.gap_4]}>
      <Text style={[s.fs_16, s.fw_m, s.c_3]}>{title}</Text>
      <Text style={[s.fs_12, s.c_6, {lineHeight: 17}]}>
        {before}
        <Text style={s.c_t}>{marked}</Text>
        {after}
      </Text>
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  way: {backgroundColor: s.colorBg, borderRadius: 12, padding: 14, minHeight: 76},
  icon: {width: 44, height: 44, borderRadius: 22, backgroundColor: '#FFECEC'},
});
