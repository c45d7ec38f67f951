/*
 * Shows the bound printer's state, its print figures, its switches and its film tutorials, all
 * drawn from one `PrinterSettingInfo`. `load` fetches that record and `draw` hands it to `health`,
 * `counters` and `tutorial`. A switch writes to the server and then reloads, so the page keeps no
 * copy of the switches of its own. Unbinding is the one action that ends the page. The only thing
 * remembered between draws is which film is on show.
 */
import {CirclePlay, CircleX, History} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {Button} from '../../../Component/Button';
import {FactLink, Section} from '../../../Component/Fact';
import {FormCard, FormRow, SwitchRow} from '../../../Component/forms';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {memberId} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import {type PrinterSettingInfo, PrinterSwitchType} from '../records';
import type {PrintersRoutes} from '../routes';
import {healthOf} from './health';

const notes = [
  '抢单池订单，抢单成功默认自动打印。',
  '指定待接收订单，机器每30秒提醒一次，接单后自动打印，拒单后不再提醒。',
  '机器自动播报普通/优先抢单用户订单推送内容，点击接单后自动打印订单内容',
];
/** Outside platforms whose orders will come out of it too. */
const later = ['美团订单', '淘宝闪购订单', '大众点评订单'];
/**
 * A film without an address does nothing when tapped.
 */
const play = (video?: string) => video && NativeApi.playVideo(video);

/** The shop's printer: how it is, what it has done, and what it does by itself. */
export default class PrinterSetPage extends RecordPage<PrintersRoutes['PrinterSetPage'], PrinterSettingInfo> {
  protected title = 'Zinquo云打印';
  /** The place of the film on show. */
  private film = 0;

  protected load = () => ask('printer/get_setting_info', {member_id: memberId()});

  /**
   * A page that is already closing skips the reload, since its answer would no longer be of use.
   */
  componentDidMount() {
    // Orders that are printed on other screens change the figures here.
    this.keepFresh(() => this.closing || this.reload());
  }

  /**
   * The server takes 1 for on and 2 for off, not 0. The switch is drawn from the loaded record, so
   * its new position comes with the reload; a refused change leaves it where it was.
   */
  private _switchAction = (type: PrinterSwitchType, on: boolean) =>
    this.write({
      path: 'printer/setting',
      params: {member_id: memberId(), type, value: on ? 1 : 2},
      cover: true,
      busy: '',
      fails: () => '',
      reload: this.reload,
    });

  /**
   * Asks first, and sends the request only after the member agrees.
   */
  private _unbind = () =>
    this.write({
      path: 'printer/delbinded',
      params: {member_id: memberId()},
      question: {title: '', text: '解除绑定后，您将无法打印订单', cancel: '考虑一下', ok: '确定'},
      cover: true,
      fails: '解绑失败',
      // Runs once the server has unbound the printer. The native side is told to update its local
      // data before the page finishes, so that it does not go on with the old binding. The
      // server's own message is shown if there is one.
      done: ({msg}) => {
        NativeApi.updateLocalData();
        this.finish({message: msg || '解绑成功'});
      },
    });

  protected draw(info: PrinterSettingInfo) {
    // One `type` serves twice: it names the field of `info` that holds the present position, and
    // it is sent to the server as the setting to change. A new switch therefore needs a value of
    // `PrinterSwitchType` that is also a field of the record.
    const toggle = (type: PrinterSwitchType, label: string, tip?: string) => (
      <SwitchRow label={label} tip={tip} on={isOn(info[type])} onChange={on => void this._switchAction(type, on)} />
    );
    // The rows for outside platforms carry a "coming soon" text in place of a switch, so they send
    // nothing. Whether the unbind button stands at the end is decided by the server's
    // `is_show_unbind`, not by this page.
    return (
      <>
        {this.health(info)}
        {this.counters(info)}
        <FormCard>
          {toggle(
            PrinterSwitchType.vioce_status,
            '新订单自动语音播报',
            '开启订单自动语音播报功能后，新订单将由Zinquo云打印机自动为您语音播报',
          )}
          {toggle(
            PrinterSwitchType.privacy_status,
            '客户敏感信息隐私保护',
            '开启后，用户名及贺卡内容将做加密处理，不会直接打印在订单上',
          )}
          <FormRow tip="开启自动打印订单功能后，新订单将由Zinquo云打印机自动为您打印">
            <Text style={[s.fs_14, s.c_3]}>自动打印订单</Text>
          </FormRow>
          {toggle(PrinterSwitchType.auto_print, 'Zinquo订单')}
          {later.map(name => (
            <FormRow key={name} right={<Text style={[s.fs_13, s.c_9]}>即将上线</Text>}>
              <Text style={[s.fs_14, s.c_3]}>{name}</Text>
            </FormRow>
          ))}
        </FormCard>
        {this.tutorial(info)}
        <Section title="《使用须知》">
          {notes.map((note, at) => (
            <Text key={note} style={[s.fs_13, s.c_6, styles.note]}>
              {at + 1}.{note}
            </Text>
          ))}
        </Section>
        <Touch onPress={() => PushToPage('PrinterBuyHistoryPage')} style={[s.flexRow, s.center, s.gap_4, s.minH]}>
          <History size={16} color={s.color6} />
          <Text style={[s.fs_14, s.c_6]}>购买记录</Text>
        </Touch>
        {isOn(info.is_show_unbind) && <Button look="line" text="解除绑定" onPress={() => void this._unbind()} />}
      </>
    );
  }

  /**
   * Draws the line and the marks that `healthOf` works out. A mark's place in the array plus one
   * is the number in its picture's name, so the order of `marks` must match the pictures. With
   * {internet: 1, paper: 2} the marks are [false, true, false, true]: pictures 1 and 3 are the
   * plain ones, 2 and 4 the `error_` ones with a badge.
   */
  private health(info: PrinterSettingInfo) {
    const {text, marks} = healthOf(info);
    // A single fault is enough to colour the line and add the cross beside it.
    const isFine = !marks.includes(true);
    return (
      <View style={[s.card, s.aCenter, s.gap_8, s.pv_16]}>
        <Image
          source={{uri: imageUrl('zq_printer/print_header_icon.png')}}
          accessibilityLabel="云打印机"
          resizeMode="contain"
          style={{width: 160, height: 136}}
        />
        <Text style={[s.fs_16, s.fw_m, s.c_3]}>已绑定</Text>
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          <Text style={[s.fs_14, isFine ? s.c_6 : s.c_t]}>{text}</Text>
          {!isFine && <Fault size={16} />}
        </View>
        <View style={[s.flexRow, s.around, s.mt_8, {alignSelf: 'stretch'}]}>
          {marks.map((isFault, at) => (
            <View key={at}>
              <Image
                source={{uri: imageUrl(`zq_printer/printer_header_icon_${isFault ? 'error_' : ''}${at + 1}.png`)}}
                style={{width: 32, height: 32}}
              />
              {isFault && (
                <View style={styles.badge}>
                  <Fault size={14} />
                </View>
              )}
            </View>
          ))}
        </View>
      </View>
    );
  }

  /**
   * There are four figures either way: the month's stands in only when today's is undefined, so a
   * 0 for today is still shown as today's. A figure that is undefined is drawn as 0 by the default
   * in the `map` below. The accessibility label joins name and count, and `bound.test.tsx` finds
   * the figures by it.
   */
  private counters({total_print, week_print, today_print, month_print, fail_print}: PrinterSettingInfo) {
    const figures = [
      ['总打印量', total_print],
      ['周打印', week_print],
      // Some servers send no figure for today.
      today_print === undefined ? ['月打印', month_print] : ['今日打印', today_print],
      ['失败量', fail_print],
    ] as const;
    return (
      <Section title="最近打印" right={<FactLink text="查看详情" onPress={() => PushToPage('PrinterHistoryPage')} />}>
        <View style={s.flexRow}>
          {figures.map(([name, count = 0]) => (
            <View key={name} accessible accessibilityLabel={`${name}${count}`} style={[s.flex1, s.aCenter, s.gap_4]}>
              <Text numberOfLines={1} adjustsFontSizeToFit style={styles.figure}>
                {count}
              </Text>
              <Text style={[s.fs_12, s.c_6]}>{name}</Text>
            </View>
          ))}
        </View>
      </Section>
    );
  }

  /**
   * Each film can be tapped in the swiper, and the round button plays the one on show. The swiper
   * reports its place into `film`, a plain field and not state, because nothing drawn depends on
   * it. Without films the swiper is left out; `films[0]` is then undefined and the button does
   * nothing.
   */
  private tutorial({resource}: PrinterSettingInfo) {
    const films = recordsIn(resource);
    return (
      <View style={[s.card, s.gap_12]}>
        {films.length > 0 && (
          <BannerSwiper containerStyle={styles.films} onIndexChanged={at => (this.film = at)}>
            {films.map(({image = '', video}, at) => (
              <Touch key={at} label={`播放教程${at + 1}`} onPress={() => play(video)} style={s.fill}>
                <PlaceholderImage url={image} style={s.fill} />
              </Touch>
            ))}
          </BannerSwiper>
        )}
        <View style={[s.flexRow, s.aCenter, s.between]}>
          <View style={s.gap_4}>
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>使用教程</Text>
            <Text style={[s.fs_12, s.c_9]}>查看云打印机视频教程</Text>
          </View>
          <Touch
            label="播放使用教程"
            onPress={() => play(films[this.film]?.video)}
            style={[s.center, s.minH, {width: 44}]}
          >
            <CirclePlay size={32} color={s.colorTheme} strokeWidth={1.6} />
          </Touch>
        </View>
      </View>
    );
  }
}

/**
 * The cross on a filled disc, used beside the status line and as a badge on a faulty mark.
 */
const Fault = ({size}: {size: number}) => <CircleX size={size} color={s.colorW} fill={s.colorTheme} />;

const styles = StyleSheet.create({
  badge: {position: 'absolute', right: -4, bottom: -4},
  figure: {...s.fw_b, ...s.c_3, fontSize: 22, lineHeight: 30},
  films: {aspectRatio: 16 / 6, borderRadius: 8, overflow: 'hidden'},
  note: {lineHeight: 21, marginTop: 4},
});
