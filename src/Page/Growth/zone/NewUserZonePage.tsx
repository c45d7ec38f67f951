/*
 * Shows a member's first steps, in one of two forms chosen by the record's identity. RecordPage
 * gets the record through load and hands it to draw; new shops then see a countdown, their order
 * progress and a button for each gift, others a plain task list and articles. Both forms share
 * open, which picks the screen for a task, and withLogin, which wraps the taps. Claims, finished
 * screens and the event for passed papers all lead back to reload, so the buttons follow the
 * platform's record rather than local flags.
 */
import {createRef} from 'react';
import {Image, ImageBackground, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, hasShop} from '../../../globals';
import {EventName_PapersPassed} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {WaitToDo} from '../../../host/toast';
import {hasDone} from '../../../model/qualification';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOff, isOn, keyValueNotNull} from '../../../util';
import {toReceiveOrder} from '../../../webProjects';
import {ArticleTiles} from '../tiles';
import {GiftCountdown} from './GiftCountdown';
import {GiftItems} from './GiftItems';
import {NewUserGiftModal} from './NewUserGiftModal';
import {NewUserTaskType, type NewUserZoneData, type Task, tasks} from './records';
import {SupportProgress} from './SupportProgress';

interface Zone extends NewUserZoneData {
  /** When the gifts can no longer be claimed. */
  until: number;
}
const picture = (name: string) => ({uri: imageUrl(`zq_newUser/${name}.png`)});

/** New shops claim a gift for each of their first steps; everybody else sees the steps and what brings orders. */
export default class NewUserZonePage extends RecordPage<object, Zone> {
  protected title = '新手专区';
  /**
   * The dialog is drawn next to either form of the page, and claim opens it through this ref.
   */
  private gift = createRef<NewUserGiftModal>();

  componentDidMount() {
    this.listen(EventName_PapersPassed, this.reload);
    // A visitor who returns from the login without having signed in is sent away, unless the page
    // has already gone.
    if (!AppIsLogin) NativeApi.getLoginfo(isLogin => isLogin || this.gone || this.close());
  }
  /**
   * Turns the platform's remaining seconds into a fixed moment on arrival, so drawing again does
   * not start the countdown afresh. With novice_time 3600, until is now plus 3,600,000
   * milliseconds; a missing or non-numeric value counts as 0 and until is now. A failed answer is
   * passed on as it is.
   */
  protected load = async () => {
    const answer = await ask('user_new_canon');
    if (!answer.ok) return answer;
    return {...answer, data: {...answer.data, until: Date.now() + (Number(answer.data?.novice_time) || 0) * 1000}};
  };
  protected failed(msg: string) {
    WaitToDo(msg || '数据获取失败');
  }

  /** Opens the screen where a task is done, or asks for what must come before. */
  private open = async (type: Task['type'], record: Zone) => {
    // Goes along to the opened screens so that they can have the record read again.
    const callback = () => void this.reload();
    // Identity decides twice below: which screen Real_Name opens, and whether the deposit may go
    // ahead.
    const isVerified = !!hasDone(record, NewUserTaskType.Real_Name);
    // This task and Real_Name come before the shop check, so they can be opened without a shop.
    // Asking for one first would make the shop task itself unreachable.
    if (type === NewUserTaskType.Receive_Info) return PushToPage('OpenShopPage', {type: 1, callback});
    if (type === NewUserTaskType.Real_Name)
      return PushToPage(isVerified ? 'NewAuthCard' : 'V1AuthenticationPage', {callback, status_type: 0});
    // Both questions below offer the same two answers.
    const answers = {ok: '去完善', cancel: '下次再说'};
    // Only License and Deposit are left here, and both need a shop. Deposit also needs the
    // identity: with a shop but no verified identity, the user is asked and, on agreeing, lands on
    // the identity screen instead of the deposit. Declining either question opens nothing.
    if (!hasShop()) {
      if (await this.confirm({text: '您还未完善店铺资料，是否去完善？', ...answers}))
        PushToPage('OpenShopPage', {callback});
    } else if (type === NewUserTaskType.License) PushToPage('V1AuthenticationPage', {callback, status_type: '1'});
    else if (isVerified) PushToPage('HonestPlan', {callback});
    else if (await this.confirm({text: '您还未完成实名认证，是否完善？', ...answers}))
      PushToPage('V1AuthenticationPage', {callback, status_type: 0});
  };
  /**
   * Returns a press handler rather than acting at once. The act runs only after a successful login
   * and only while the page still exists, since the login's answer may come after the user has
   * left.
   */
  private withLogin = (act: () => unknown) => () =>
    NativeApi.getLoginfo(isLogin => isLogin && !this.gone && void act());

  /**
   * Sends the task's type as the claim code. On success the dialog opens for the same type, and
   * reload is passed along so that the button can change to claimed.
   */
  private claim = ({type}: Task) =>
    this.write({
      path: 'user_member_receive',
      params: {type: String(type)},
      cover: true,
      fails: '领取失败',
      reload: this.reload,
      done: () => this.gift.current?._show(type),
    });

  /**
   * The dialog stands outside the choice between the two forms, so its ref does not depend on
   * which one is drawn.
   */
  protected draw(record: Zone) {
    return (
      <View style={s.gap_12}>
        {isOff(record.identity) ? this.drawNewShop(record) : this.drawOthers(record)}
        <NewUserGiftModal ref={this.gift} toReceiveOrder={toReceiveOrder} />
      </View>
    );
  }

  /**
   * Counts that are missing or not numeric become 0 before they reach the progress bar.
   */
  private drawNewShop(record: Zone) {
    return (
      <>
        <ImageBackground source={picture('newUser_header')} resizeMode="cover" style={styles.head}>
          <Text style={[s.fs_14, s.c_w]}>新店扶持礼包领取倒计时</Text>
          <GiftCountdown until={record.until} />
          <Text style={[s.fs_13, s.c_w, s.ta_c]}>
            完成全部任务，领取价值<Text style={[s.fs_18, s.fw_b]}>1999元</Text>专属礼包
          </Text>
        </ImageBackground>
        <SupportProgress total={Number(record.total_order) || 0} unlocked={Number(record.unlock_order) || 0} />
        <View style={s.card}>
          <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, s.c_3]}>
            新店扶持礼包
          </Text>
          {tasks.map((task, at) => (
            <View key={task.type} style={[s.gap_8, s.pv_12, at > 0 && s.br_t]}>
              <Text style={[s.fs_14, s.fw_m, s.c_3]}>{task.gift}</Text>
              <View style={[s.flexRow, s.aCenter, s.gap_8]}>
                <GiftItems items={task.items} style={s.flex1} />
                {this.drawGiftButton(task, record)}
              </View>
            </View>
          ))}
          <Text style={[s.fs_12, s.c_9, s.ta_c, s.mt_8]}>以上所有新店扶持礼包权益，将在您完成10单后正式结束</Text>
        </View>
      </>
    );
  }
  /**
   * A button has three states: an undone task opens its screen, a done one claims the gift, and a
   * claimed one is veiled and disabled.
   */
  private drawGiftButton(task: Task, record: Zone) {
    const isDone = hasDone(record, task.type);
    // The claimed flag counts only together with a done step; if the step is not done, the button
    // leads to the task again.
    const isClaimed = isDone && isOn(record[task.claimed]);
    // Both the claim and the way to the screen pass through the login check.
    const act = this.withLogin(() => {
      if (isDone) return isClaimed ? undefined : this.claim(task);
      return this.open(task.type, record);
    });
    return (
      <Touch onPress={act} disabled={isClaimed}>
        <ImageBackground
          source={picture(isClaimed ? 'newUser_get' : 'newUser_noGet')}
          resizeMode="stretch"
          style={[s.center, styles.button]}
        >
          <Text style={[s.fs_13, s.fw_m, s.c_w]}>{isClaimed ? '已领取' : isDone ? '立即领取' : task.action}</Text>
          {isClaimed && <View style={[s.fill, styles.veil]} />}
        </ImageBackground>
      </Touch>
    );
  }

  /**
   * Uses the same tasks as the gifts but shows name and about, with nothing to claim. The articles
   * are left out when the list is empty.
   */
  private drawOthers(record: Zone) {
    return (
      <>
        <Image source={{uri: imageUrl('miji-banner_new.png')}} resizeMode="cover" style={styles.banner} />
        <View style={s.card}>
          <Image source={picture('xinsou_title1')} alt="新手任务" resizeMode="contain" style={styles.title} />
          {tasks.map(({type, name, about, action}, at) => {
            const isDone = hasDone(record, type);
            // Shared by the row, the badge and the button. A done task stays open to taps, so a
            // verified member can still reach the identity screen.
            const open = this.withLogin(() => this.open(type, record));
            return (
              <Touch
                key={type}
                card
                onPress={open}
                style={[s.flexRow, s.aCenter, s.gap_8, styles.row, at > 0 && s.br_t]}
              >
                <View style={[s.flex1, s.gap_4]}>
                  <Text style={[s.fs_15, s.fw_m, s.c_3]}>{name}</Text>
                  <Text style={[s.fs_12, s.c_9]}>{about}</Text>
                </View>
                {isDone ? (
                  <Touch label={`${name}已完成`} onPress={open}>
                    <Image source={{uri: imageUrl('zq_authGuide/icon_license_success.png')}} style={styles.badge} />
                  </Touch>
                ) : (
                  <Button small text={action} onPress={open} />
                )}
              </Touch>
            );
          })}
        </View>
        {keyValueNotNull(record.explosive_list) && (
          <View style={s.card}>
            <Image source={picture('newUser_title1')} alt="爆单攻略" resizeMode="contain" style={styles.title} />
            <ArticleTiles list={record.explosive_list} side={(s.SCREEN_WIDTH - 80) / 3} />
          </View>
        )}
      </>
    );
  }
}

/**
 * The banner's height follows the screen: at a width of 375 it is (375 - 24) * 0.29 = 101.79.
 */
const styles = StyleSheet.create({
  head: {...s.center, ...s.radius, gap: 12, minHeight: 160, padding: 16, overflow: 'hidden'},
  button: {width: 80, height: 32, borderRadius: 16, overflow: 'hidden'},
  veil: {backgroundColor: 'rgba(255,255,255,0.5)'},
  banner: {width: '100%', height: (s.SCREEN_WIDTH - 24) * 0.29, borderRadius: 10},
  title: {alignSelf: 'center', width: 140, height: 28, marginBottom: 8},
  row: {minHeight: 68, paddingVertical: 8},
  badge: {width: 36, height: 36},
});
