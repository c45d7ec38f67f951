/*
 * Draws the card under the progress bar, with a pointer to the current step. Up to signing it
 * lists tasks with their buttons, during the audit it asks for patience, and on success it offers
 * a code to save. A task button runs `openTask`, which checks what must come first and then opens
 * the right page with the refresh callback. Nothing is stored here: a finished task shows once the
 * owner has loaded the record again and passes it down.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Touch} from '../../../Component/Touch';
import {imageUrl, ossImageUrl} from '../../../host/images';
import {loggedIn} from '../../../host/NativeApi';
import {app_cv_sign_protocol_url} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {AuthType, hasDone} from '../../../model/qualification';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {UnionJoinRecord} from './records';
import {BAR_WIDTH, CELL, ProgressStep} from './UnionProgressBar';

/** What a shop does to join. */
export const UnionTaskType = {store: 1, user: 2, business: 3, sign: 4} as const;
/**
 * Type and constant share one name. The type is the union 1 | 2 | 3 | 4, so another number passed
 * to `openTask` does not compile.
 */
export type UnionTaskType = (typeof UnionTaskType)[keyof typeof UnionTaskType];

interface Props {
  data: UnionJoinRecord;
  /**
   * Counts from 1, as in `ProgressStep`; the pointer position depends on that.
   */
  step: number;
  /** Runs at a long press on the code. */
  saveCallback: (url: string) => void;
  /** Runs when the shop comes back from a task. */
  refreshCallback: () => void;
}
const POINTER = 17.5;
const picture = (name: string) => ({uri: imageUrl(`zq_topicCorvaneUnion/${name}.png`)});
/**
 * Used for both the picture and the long press, so that the code saved is the one on the screen.
 */
const code = () => ossImageUrl('TopicCorvaneUnionPage_cv_erweima.png', true);

/** Opens what a task needs; the ones before it come first. */
async function openTask(type: UnionTaskType, data: UnionJoinRecord, callback: () => void): Promise<void> {
  // The order of the branches carries the rules. The store and user tasks open without looking at
  // the others; those below need the store data, and the last one the identity check too. An unmet
  // need ends in a toast that names it, and no page opens.
  const {store, user, sign} = UnionTaskType;
  if (type === store) {
    const login = await loggedIn();
    // Skipped without a login, since the page's `type` is derived from the login's `store_id`.
    if (login) PushToPage('OpenShopPage', {type: login.store_id === '' ? 0 : 1, callback});
  } else if (type === user) PushToPage('V1AuthenticationPage', {callback});
  else if (!hasDone(data, AuthType.Store)) toast('请完善店铺资料');
  else if (type === sign)
    PushToPage('WebViewPage', {url: app_cv_sign_protocol_url, type: WebViewType.Type_ShowStatusBar, callback});
  else if (!hasDone(data, AuthType.IDCard)) toast('请完成实名认证');
  else PushToPage('V1AuthenticationPage', {status_type: 1, callback});
}

/** What is to be done at this step, or what the shop waits for. */
export const UnionJoinSteps = ({data, step, saveCallback, refreshCallback}: Props) => (
  <View style={{width: BAR_WIDTH}}>
    <Image
      source={picture('zq_cv_triangle')}
      style={[styles.pointer, {left: (CELL - POINTER) / 2 + (step - 1) * CELL}]}
    />
    <View style={styles.card}>
      {step <= ProgressStep.sign && <Tasks data={data} refreshCallback={refreshCallback} />}
      {step === ProgressStep.audit && (
        <>
          <Image source={picture('zq_cv_sign_icon')} style={styles.picture} />
          <Text style={styles.title}>资质提交成功</Text>
          <Text style={styles.text}>请耐心等待，我们将在1～3个工作日内审核完毕</Text>
        </>
      )}
      {step === ProgressStep.success && (
        <>
          <Image source={picture('zq_cv_success')} style={styles.picture} />
          <Text style={styles.title}>恭喜您！成功加入Corvane鲜花联盟！</Text>
          <Touch role="imagebutton" label="长按保存二维码" onLongPress={() => saveCallback(code())}>
            <Image source={{uri: code()}} style={styles.code} />
          </Touch>
          <Text style={styles.text}>请添加Corvane运营企业微信</Text>
        </>
      )}
    </View>
  </View>
);

const Tasks = ({data, refreshCallback}: Pick<Props, 'data' | 'refreshCallback'>) => {
  // The rows leave out what does not apply to them, and missing fields read as undefined. The
  // signing row has no `isDone`, so it keeps its button, and `fail_reason` appears under its title
  // if there is one.
  const rows = [
    {
      type: UnionTaskType.store,
      icon: 'zq_cv_apply_icon1',
      title: '完善店铺资料',
      button: '立即完善',
      isDone: isOn(data.store),
    },
    {
      type: UnionTaskType.sign,
      icon: 'zq_cv_apply_icon4',
      title: '签订合同',
      button: '立即签约',
      isDimmed: !isOn(data.status),
      reason: data.fail_reason,
    },
  ];
  // `isDimmed` just fades the button. The press still reaches `openTask`, whose toast tells the
  // shop what is missing, where a disabled button would say nothing.
  return rows.map(({type, icon, title, button, isDone, isDimmed, reason}, at) => (
    <View key={type} style={[styles.row, at > 0 && styles.line]}>
      <Image source={picture(icon)} style={{width: 40, height: 40}} />
      <View style={[s.flex1, s.gap_4]}>
        <Text style={[s.fs_15, s.fw_b, s.c_3]}>{title}</Text>
        {!!reason && (
          <Text numberOfLines={3} style={styles.reason}>
            审核失败：{reason}
          </Text>
        )}
      </View>
      {isDone ? (
        <Image alt={`${title}已完成`} source={picture('zq_cv_success_icon')} style={styles.stamp} />
      ) : (
        <Button
          small
          text={button}
          style={isDimmed && {opacity: 0.5}}
          onPress={() => void openTask(type, data, refreshCallback)}
        />
      )}
    </View>
  ));
};

/**
 * `pointer` gets its left in the component: half the cell less the pointer, plus the cells before
 * it. On a screen 375 wide the bar is 325 and a cell 65, so step 3 gives 23.75 + 130 = 153.75. The
 * pointer's middle is then at 162.5, the centre of the third cell.
 */
const styles = StyleSheet.create({
  pointer: {width: POINTER, height: 10, marginTop: 8},
  card: {...s.bgc_w, ...s.aCenter, borderRadius: 12, padding: 14, minHeight: 120},
  row: {...s.flexRow, ...s.aCenter, alignSelf: 'stretch', gap: 12, minHeight: 76, paddingVertical: 10},
  line: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: s.colorLine},
  reason: {...s.fs_12, color: '#D53535', lineHeight: 18},
  stamp: {width: 60, height: 60},
  picture: {width: 90, height: 90, marginVertical: 12},
  title: {...s.fs_16, ...s.fw_m, ...s.c_3, ...s.ta_c, lineHeight: 24},
  text: {...s.fs_13, ...s.c_6, ...s.ta_c, lineHeight: 20, marginVertical: 8},
  code: {width: 117, height: 117, marginTop: 14},
});
