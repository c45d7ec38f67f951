/*
 * Tells a shop that it lost its selected-store standing, shows four conditions as met or missed,
 * and offers ways back. `_show` takes a record from the caller and opens the card; a link or the
 * rejoin button hides it and opens another page. Pages that were given `refresh` can have the
 * record asked for again, which ends either in the parent's `callback` or in this card reopening
 * with newer data. The tick against reminders is stored per login, and `isLossSilent` reads it
 * back.
 */
import {ChevronRight, TriangleAlert, X} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ImageBackground, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {Choice} from '../../../Component/Choice';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {loginKey} from '../../../globals';
import {imageUrl, ossImageUrl} from '../../../host/images';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {type Flag, isOn} from '../../../util';
import {toQualityStoreJoin} from '../../../webProjects';

/** How a shop stands to the selected-store programme. */
export interface SelectedStoreRecord {
  /** When the platform took the standing away. */
  remove_time?: string;
  /**
   * The five flags below are read through `isOn`. This one decides between the two closing
   * sentences and whether the rejoin button appears; the other four belong to one row of
   * `standards` apiece.
   */
  is_all_achieved?: Flag;
  is_credit?: Flag;
  is_deduct?: Flag;
  is_security_deposit?: Flag;
  is_store_auth?: Flag;
  /** '2': the shop belongs to the programme. */
  is_sign_contract?: Flag;
}
/**
 * Used by `refresh` below as well as by callers, so a first look and a repeated one read the same
 * record.
 */
export const askSelectedStore = () => ask('special_get_good_store_qualification');
/**
 * The comparison goes through String, so a number 2 counts like '2'. A record without the field
 * gives 'undefined' and is no member.
 */
export const isSelectedStore = ({is_sign_contract}: SelectedStoreRecord) => String(is_sign_contract) === '2';

/**
 * A function and not a constant, because the login can change while the app runs. Built once, the
 * key would carry one account's choice over to the next.
 */
const silentKey = () => `noRemindLoseQualityStore_${loginKey()}`;
/**
 * The card does not consult this itself: `_show` opens it regardless, so a caller that wants to
 * respect the tick has to await this first.
 */
export const isLossSilent = async () => isOn(await recall(silentKey()));

/**
 * One row of the table. `met` names the flag in the record that decides the row, and `open`
 * receives the refresh that a page may call when the shop has done its part.
 */
interface Standard {
  type: string;
  title: string;
  demand: string;
  met: keyof SelectedStoreRecord;
  link: string;
  open: (refresh: () => void) => void;
}
/**
 * The rows appear in this order. `type` serves as the React key, so it must differ between rows.
 */
const standards: Standard[] = [
  {
    type: 'CreditPoint',
    title: 'Zinquo平台信用分',
    demand: '70分及以上',
    met: 'is_credit',
    link: '去查看',
    // This row and the next pass no callback on, so coming back from the points page neither asks
    // for the record again nor reopens the card.
    open: () => PushToPage('CreditPointsPage'),
  },
  {
    type: 'Punishment',
    title: '近3个月被处罚率',
    demand: '≤0.5%',
    met: 'is_deduct',
    link: '去查看',
    open: () => PushToPage('CreditPointsPage', {toModuleAtIndex: 5}),
  },
  {
    type: 'Deposit',
    title: 'Zinquo保证金余额',
    demand: '≥1000元',
    met: 'is_security_deposit',
    link: '去缴纳',
    // Paying or getting authenticated can change the standing, so this row and the licence row
    // hand the refresh to their page.
    open: callback => PushToPage('V2DepositRechargePage', {callback}),
  },
  {
    type: 'License',
    title: '花店完成',
    demand: '营业执照认证',
    met: 'is_store_auth',
    link: '去认证',
    open: callback => PushToPage('V1AuthenticationPage', {status_type: 1, callback}),
  },
];

interface Props {
  /** The shop belongs to the programme again. */
  callback?: () => void;
  tabIndex?: number;
}
interface State {
  data: SelectedStoreRecord;
  noRemind: boolean;
}

/** Tells a shop that it is no selected store any more, what it misses, and how to come back. */
export class SelectedStoreLostModal extends Living<Props, State> {
  state: State = {data: {}, noRemind: false};
  private frame = createRef<ModalCard>();

  /**
   * The record is set before the card opens. `noRemind` is left alone, so a tick made earlier
   * still shows when `refresh` brings the card back.
   */
  _show = (data: SelectedStoreRecord) => {
    this.setState({data});
    this.frame.current?.show();
  };
  _hide = (then?: () => void) => this.frame.current?.hide(then);

  /**
   * Ends in one of three ways. A failed or empty answer changes nothing and leaves the card as it
   * is; a regained standing goes to the parent; otherwise the card opens again with the new flags,
   * so a condition just fulfilled shows as met.
   */
  private refresh = async () => {
    const {ok, data} = await this.latest('record', askSelectedStore());
    if (!ok || !data) return;
    if (isSelectedStore(data)) this.props.callback?.();
    else this._show(data);
  };
  /**
   * The new value is worked out once and used for both state and storage, as `this.state` may
   * still hold the old one right after setState. Taking the tick away writes '0' over an earlier
   * '1'. The write is not awaited.
   */
  private tick = () => {
    const noRemind = !this.state.noRemind;
    this.setState({noRemind});
    void LocalStorage.keep(silentKey(), noRemind ? '1' : '0');
  };

  render() {
    const {data, noRemind} = this.state;
    // Taken from the record's own flag, not worked out from the four rows, so the text and the
    // rejoin button follow the server's verdict.
    const complete = isOn(data.is_all_achieved);
    return (
      <ModalCard ref={this.frame} tabIndex={this.props.tabIndex}>
        <ScrollView
          style={{maxHeight: s.SCREEN_HEIGHT * 0.78}}
          bounces={false}
          contentContainerStyle={[s.p_16, s.gap_8]}
        >
          <View style={[s.aCenter, s.gap_8, {paddingTop: 6}]}>
            <TriangleAlert size={36} color={s.colorWarn} />
            <Text accessibilityRole="header" style={[{fontSize: 18}, s.fw_m, s.c_3]}>
              您已失去甄选花店身份
            </Text>
          </View>
          <Text style={[s.fs_14, s.c_6, {lineHeight: 22}]}>
            您因不符合甄选花店条件，已被系统取消甄选花店身份（取消时间：{data.remove_time ?? ''}）。
            {complete
              ? '您当前已满足甄选花店申请条件，您可重新成为甄选花店（无需再次签约）'
              : '您可在满足以下条件后重新成为甄选花店（无需再次签约）'}
          </Text>
          <ImageBackground
            source={{uri: ossImageUrl('special/zq_selection_store/pop_bg.png')}}
            style={styles.standards}
            imageStyle={{borderRadius: 10}}
          >
            <Text style={[s.fs_15, s.fw_b, s.c_3, s.ta_c]}>“甄选”花店评定标准</Text>
            {standards.map(({type, title, demand, met, link, open}) => {
              // A met row gets the success picture and loses its link. In a missed one the link
              // hides the card first and opens the page from the continuation of `hide`.
              const is_complete = isOn(data[met]);
              return (
                <View
                  key={type}
                  style={[
                    s.flexRow,
                    s.aCenter,
                    s.gap_8,
                    styles.row,
                    {backgroundColor: is_complete ? '#FFFBE8' : '#FFF0EF'},
                  ]}
                >
                  <Image
                    source={{uri: imageUrl(`OfflineInvoiceDetail_Status_${is_complete ? 'Success' : 'Fail'}.png`)}}
                    alt={is_complete ? '已满足' : '未满足'}
                    style={{width: 20, height: 20}}
                  />
                  <Text style={[s.fs_13, s.c_3, s.flex1]}>
                    {title}
                    <Text style={s.fw_b}>{demand}</Text>
                  </Text>
                  {!is_complete && (
                    <Touch
                      hitSlop={10}
                      onPress={() => this._hide(() => open(() => void this.refresh()))}
                      style={[s.flexRow, s.aCenter]}
                    >
                      <Text style={[s.fs_13, s.c_t]}>{link}</Text>
                      <ChevronRight size={13} color={s.colorTheme} />
                    </Touch>
                  )}
                </View>
              );
            })}
          </ImageBackground>
          {complete && (
            <Button
              text="我已知晓，重新成为甄选花店"
              onPress={() => this._hide(() => toQualityStoreJoin(() => void this.refresh()))}
            />
          )}
          <Choice text="不再提醒" on={noRemind} onPress={this.tick} style={s.jCenter} textStyle={s.c_6} />
        </ScrollView>
        <Touch label="关闭" onPress={() => this._hide()} style={styles.close}>
          <X size={20} color={s.color9} />
        </Touch>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  standards: {padding: 10, gap: 8, borderRadius: 10},
  row: {borderRadius: 8, paddingHorizontal: 10, minHeight: 42},
  close: {...s.center, position: 'absolute', right: 0, top: 0, width: 46, height: 46},
});
