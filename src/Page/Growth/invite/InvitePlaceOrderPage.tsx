/*
 * Shows a shop the text with which it invites others to order, lets it choose the facts in it, and
 * copies or shares the result. The shop's data come through a cached record, opened when the page
 * mounts and reloaded after a login change. The ticked ids are the page's only state; preview,
 * clipboard and share sheet take their words from the same getter, so they agree. Without a login
 * or a shop the card with the facts is left out, and the general advice below it stays.
 */
import {Copy} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {CachedRecord} from '../../../Component/CachedRecord';
import {Choice} from '../../../Component/Choice';
import {FadingBar} from '../../../Component/FadingBar';
import {FailedArea, LoadStateView} from '../../../Component/LoadStateView';
import Page from '../../../Component/Page';
import {ShareModal} from '../../../Component/ShareModal';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, AppLoginInfo, hasShop} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {zq_app_logo120_url} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {AuthType} from '../../../model/qualification';
import {clipText} from '../../../services/phone';
import {toStep} from '../../../services/qualification';
import * as s from '../../../style';
import {factsOf, type InvitingShop, inviteFacts, inviteText} from './inviteText';

/**
 * Holds the ids of facts a shop may lack, too. They do no harm in the ticked list, because the
 * text is built only from the facts that factsOf lets through.
 */
const all = inviteFacts.map(({id}) => id);

/** A shop invites others to order from it, with a text about itself. */
export default class InvitePlaceOrderPage extends Page<object, {ticked: string[]}> {
  state = {ticked: all};
  private share = createRef<ShareModal>();
  private bar = createRef<FadingBar>();
  /**
   * Its value stays empty until data have come, and renderFacts and _shareView both test for that.
   */
  private shop = new CachedRecord<InvitingShop>({
    key: 'invited_place_order',
    // A good answer without store_info is passed on as {}, not as undefined. An empty object is
    // truthy, so it counts as a loaded shop, one without web address or QQ.
    load: async () => {
      const {ok, data, ...told} = await ask('store/show', {store_id: AppLoginInfo?.store_id ?? ''});
      return ok ? {ok, data: data?.store_info ?? {}, ...told} : {ok, ...told};
    },
    // All lines of the text are chosen each time the shop's data come, until the member removes some.
    onChange: () => this.gone || this.setState({ticked: all}),
  });

  /**
   * The listener is set before a login is asked for, so the login that follows is heard and loads
   * the shop.
   */
  componentDidMount() {
    this.atEnd(this.shop.stop);
    this.listen(EventName_LoginStatusListener, () => void this._getStoreData());
    if (AppIsLogin) void this._getStoreData(this.shop.open);
    else NativeApi.getLoginfo();
  }
  /**
   * Mounting passes the record's open; a call without an argument uses reload. With no login or no
   * shop there is nothing to ask for, but the page is still drawn again, because neither fact is
   * part of its state.
   */
  _getStoreData = async (load = this.shop.reload): Promise<void> => {
    if (!AppIsLogin || !hasShop()) return this.gone ? undefined : this.forceUpdate();
    // No answer at all is passed over in silence; only an answer that failed is told, and only
    // while the page is still there.
    const answer = await load();
    if (answer && !answer.ok && !this.gone) toast(answer.msg || '数据获取失败');
  };

  /**
   * Before the data have come, empty objects stand in, so the text can be built at any time.
   */
  private get text() {
    return inviteText(this.state.ticked, this.shop.value ?? {}, AppLoginInfo ?? {});
  }
  /**
   * A new id goes to the end of the list, which does not change the order of the lines: with '0'
   * and '3' ticked, adding '1' gives ['0', '3', '1'], yet the web address still stands above the
   * phone number, as inviteText walks the facts in their own order.
   */
  private toggle = (id: string) =>
    this.setState(({ticked}) => ({ticked: ticked.includes(id) ? ticked.filter(each => each !== id) : [...ticked, id]}));

  _copyText = (): void => {
    clipText(this.text);
    toast('已复制到粘贴板', 1);
  };
  /**
   * The checks build on each other: first a login, then a shop, then its data. The first one that
   * fails sends the member to the matching step or tells them to wait, and nothing is shared.
   */
  _shareView = async (): Promise<void> => {
    if (!AppIsLogin) return NativeApi.getLoginfo();
    if (!hasShop()) {
      const goes = await this.confirm({text: '您还不是花店，请先完善店铺资料', cancel: '关闭', ok: '去完善'});
      // The reload goes along as a callback, so that this page can fetch the shop after that step.
      if (goes) toStep(AuthType.Store, () => void this._getStoreData());
      return;
    }
    if (!this.shop.value) return toast('数据加载中，请稍候');
    // With || an empty avatar also gives way to the app's logo. A shop without a web address
    // shares an empty link, and render then hides the copy choice of the sheet.
    this.share.current?._show({
      title: '邀约下单',
      content: this.text,
      imgUrl: AppLoginInfo?.avatar || zq_app_logo120_url,
      linkUrl: this.shop.value.shorturl ?? '',
    });
  };

  private renderFacts() {
    // Only null means that loading goes on. An empty failure text is still a failure and shows the
    // area with the retry.
    const {value, failure} = this.shop;
    if (!value)
      return (
        <View style={s.card}>
          {failure === null ? (
            <LoadStateView isLoading hidePrompt hideImage hideBtn />
          ) : (
            <FailedArea words={failure} otherwise="数据获取失败" retry={this._getStoreData} />
          )}
        </View>
      );
    const {ticked} = this.state;
    const facts = factsOf(value);
    // Compares with the facts on offer, not with the full list. A shop without QQ counts as
    // complete with '0', '1', '2', '3' and '5' ticked, and the next tap on the box clears
    // everything.
    const hasAll = facts.every(({id}) => ticked.includes(id));
    return (
      <View style={[s.card, s.gap_8]}>
        <View style={[s.flexRow, s.aCenter, s.between]}>
          <Choice text="全选" on={hasAll} onPress={() => this.setState({ticked: hasAll ? [] : all})} />
          <Touch onPress={this._copyText} style={[s.flexRow, s.aCenter, s.gap_4, s.minH]}>
            <Copy size={15} color={s.colorTheme} />
            <Text style={[s.fs_14, s.c_t]}>复制文案</Text>
          </Touch>
        </View>
        <View style={[s.flexRow, s.flexWrap]}>
          {facts.map(({id, name}) => (
            <Choice
              key={id}
              text={name}
              on={ticked.includes(id)}
              onPress={() => this.toggle(id)}
              style={{width: '33.33%'}}
            />
          ))}
        </View>
        <Text selectable style={styles.preview}>
          {this.text}
        </Text>
      </View>
    );
  }

  render() {
    // A member sees the benefits first, a visitor the channels first. The array is built anew on
    // each render, so reverse(), which changes it in place, does not carry over to the next one.
    const parts = [<Benefits key="benefits" mark={AppIsLogin ? '：' : '？'} />, <Channels key="channels" />];
    return (
      <View style={[s.flex1, {backgroundColor: '#FFE9E6'}]}>
        <ScrollView
          scrollEventThrottle={16}
          onScroll={({nativeEvent}) => this.bar.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
          contentContainerStyle={styles.body}
        >
          {/* Its headline goes up with the cards. */}
          <Image source={{uri: imageUrl('invite_order_bg.png')}} style={styles.ground} />
          {AppIsLogin && hasShop() && this.renderFacts()}
          <View style={[s.card, s.gap_8]}>
            {AppIsLogin ? parts : parts.reverse()}
            {!AppIsLogin && <Button text="登录" onPress={() => NativeApi.getLoginfo()} style={s.mt_8} />}
          </View>
        </ScrollView>
        <FadingBar ref={this.bar} isLight title="邀约下单" ground={s.colorTheme}>
          {() => (
            <Touch onPress={this._shareView} style={[s.center, styles.share]}>
              <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_14, s.c_w]}>
                分享
              </Text>
            </Touch>
          )}
        </FadingBar>
        <ShareModal ref={this.share} isHideCopy={!this.shop.value?.shorturl} />
      </View>
    );
  }
}

const Heading = ({text}: {text: string}) => (
  <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, s.c_3]}>
    {text}
  </Text>
);
const benefits = [
  '1.有效提高花店接单量3倍；',
  '2.提高花店知名度，增强品牌影响力；',
  '3.鲜花网可通过花店发送的网址直接下单，免去找花店步骤；',
  '4.鲜花网通过链接下订单有效避免下错单的情况。',
];
/**
 * The mark closes the heading: a colon for members, a question mark for visitors.
 */
const Benefits = ({mark}: {mark: string}) => (
  <>
    <Heading text={`主动邀约的好处有哪些${mark}`} />
    <Text style={styles.text}>{benefits.join('\n')}</Text>
  </>
);
const Channels = () => (
  <>
    <Heading text="邀约渠道有哪些：" />
    <Text style={styles.text}>
      大家可通过QQ、微信等在线聊天工具发送给鲜花同行群或好友，也可通过朋友圈、空间以及微博、论坛、贴吧等社交平台发布，邀请好友帮忙转发您的生意圈。
    </Text>
  </>
);

/**
 * The background keeps the ratio 750:1624, so a screen 375 wide gets a picture 812 high. It is
 * placed absolutely and takes no room, which is why the body's top padding has to keep the first
 * card below its headline.
 */
const styles = StyleSheet.create({
  ground: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height: (s.SCREEN_WIDTH * 1624) / 750},
  body: {gap: 12, paddingTop: s.NavBarHeight + (s.isIOS() ? 180 : 150), paddingHorizontal: 12, paddingBottom: 30},
  share: {position: 'absolute', right: 4, bottom: 0, minWidth: 52, height: 44},
  preview: {...s.fs_14, ...s.c_3, lineHeight: 23, padding: 12, borderRadius: 8, backgroundColor: '#FFF6F5'},
  text: {...s.fs_14, ...s.c_6, lineHeight: 23},
});
