/*
 * Decides whether a member may quote and, if not, shows what is lacking and leads there. The parts
 * are meant to be used in turn: `mayOffer` gives the verdict, the modal is opened on a plain
 * false, and its answer goes to `goOn`.
 */
import {ChevronRight, Flower2, Store} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {SheetModal} from '../../../Component/SheetModal';
import type {Answers} from '../../../Component/screen/Opened';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, AppLoginInfo} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {NewUserType} from '../../../model/newUserType';
import {PushToPage} from '../../../navigation';
import {getHcOfferIsAuthZqStore, hasCentre} from '../../../services/member';
import * as s from '../../../style';

/**
 * Whether the member may quote: a supplier of the mall, or a shop whose papers are complete. Undefined when that can't be read,
 * which was told.
 */
export async function mayOffer(): Promise<boolean | undefined> {
  // A supplier id settles it without waiting for `hasCentre`.
  if (Number(AppLoginInfo?.hc_supplier_id) > 0) return true;
  // `hasCentre` is awaited before the shop's state is read. If it fails for a guest, the state is
  // still read, so a guest gets a verdict and not the error message.
  if ((await hasCentre()) || !AppIsLogin) return getHcOfferIsAuthZqStore();
  toast('数据获取失败');
  // Differs from false: callers must not show the modal for it, since nothing is known of the
  // member's papers.
  return undefined;
}

type Choice = 'store' | 'supplier';
/**
 * `as const` keeps each `choice` a literal, so that it fits the type of the modal's answer.
 */
const cards = [
  {choice: 'store', title: '花店商家', Icon: Store, color: '#FB6A4A'},
  {choice: 'supplier', title: '花材批发商', Icon: Flower2, color: s.colorHcTheme},
] as const;

/** Leads to what a member lacks for a quote. */
export const goOn = (choice: Choice | undefined): void => {
  // No card was chosen, so nothing is opened.
  if (!choice) return;
  // For a guest both cards lead to the same native call, and no page is pushed.
  if (!AppIsLogin) NativeApi.getLoginfo();
  else if (choice === 'store') PushToPage('AuthGuidePage', {isHcOfferAuth: true});
  else PushToPage('NewUserZoneStrategyPage', {type: NewUserType.Supplier});
};

/** What a member has to be before it may quote. */
export const HcOfferAuthModal = ({answer}: Answers<Choice>) => (
  <SheetModal title="请完成资质认证" style={{minHeight: 240}}>
    <Text style={[s.fs_13, s.c_6, s.ta_c, s.ph_16]}>您未完成资质认证，完成以下任意一种身份认证后即可报价</Text>
    <View style={[s.flexRow, s.gap_12, s.p_16]}>
      {cards.map(({choice, title, Icon, color}) => (
        <Touch key={choice} onPress={() => answer(choice)} style={styles.card}>
          <View style={[s.flex1, s.gap_4]}>
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>{title}</Text>
            <View style={[s.flexRow, s.aCenter]}>
              <Text style={[s.fs_12, {color}]}>去认证</Text>
              <ChevronRight size={13} color={color} />
            </View>
          </View>
          <Icon size={32} color={color} strokeWidth={1.6} />
        </Touch>
      ))}
    </View>
  </SheetModal>
);

const styles = StyleSheet.create({
  card: {...s.flexRow, ...s.aCenter, ...s.flex1, ...s.radius, backgroundColor: s.colorBg, padding: 14, minHeight: 84},
});
