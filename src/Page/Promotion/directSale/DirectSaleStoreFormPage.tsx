/*
 * Lets a shop fill in, send and look up its application for direct sale. `load` turns the
 * platform's record into a form, which is kept in `this.record`; the rows and the pages they open
 * change it through `edit`. `_next` sends the form as an application, and `_storeInformationData`
 * writes it to the shop's profile; both go through `isComplete` first. The agreement's tick is
 * kept apart in the state, shared by the dialog and the foot. After a successful application the
 * prompt opens, and closing it leads to the guide.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {whileAsking} from '../../../api/waiting';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Choice} from '../../../Component/Choice';
import {ChoiceRow, FormCard, FormRow, TextRow} from '../../../Component/forms';
import {NavBar} from '../../../Component/NavBar';
import {PictureGrid} from '../../../Component/PictureGrid';
import {RecordPage} from '../../../Component/RecordPage';
import {AppIsLogin} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {loadingToast, toast} from '../../../host/toast';
import {joinArea, splitArea, spokenArea} from '../../../model/area';
import {PushToPage} from '../../../navigation';
import {nameOfArea} from '../../../services/areaTree';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import type {PromotionRoutes} from '../routes';
import {AGREE_FIRST, AgreementModal, NAME} from './AgreementModal';
import {CorvaneSubmitSuccessPrompt} from './CorvaneSubmitSuccessPrompt';
import {
  AuditState,
  application,
  canEdit,
  type DirectSaleForm,
  formOf,
  hasAddress,
  PHOTOS,
  placeOnMap,
  profile,
  rulesFor,
} from './form';
import type {ReceiveAreas} from './records';
import {UserFieldEditType} from './UserFieldEditPage';

interface State {
  isCheckAgrment: boolean;
}

/** A shop applies to sell for the partner brand, or looks how its application stands. */
export default class DirectSaleStoreFormPage extends RecordPage<
  PromotionRoutes['DirectSaleStoreFormPage'],
  DirectSaleForm,
  State
> {
  state: State = {isCheckAgrment: false};
  protected title = '直卖合作店申请';
  /** Other kinds of application come without the agreement. */
  private needsAgreement = (Number(this.params.type) || 1) === 1;
  private agreement = createRef<AgreementModal>();
  private success = createRef<CorvaneSubmitSuccessPrompt>();
  /** The place that was chosen on the map. The form itself keeps only the address in words. */
  private place?: Partial<ReturnType<typeof placeOnMap>>;
  /**
   * Both grids are kept by reference because `isComplete` asks them for pictures that are not sent
   * yet.
   */
  private logo = createRef<PictureGrid>();
  private photos = createRef<PictureGrid>();

  componentDidMount() {
    if (!AppIsLogin) NativeApi.getLoginfo();
  }

  protected load = async () => {
    const answer = await ask('store_business/get_corvane_store');
    if (!answer.ok) return answer;
    // Without an application `corvane` is undefined. The form is then made from nothing, and there
    // are no districts to name.
    const {corvane} = answer.data ?? {};
    return {...answer, data: formOf(corvane, await this._getAreaText(corvane?.store_area_list))};
  };
  /** The platform tells of its decision by a push. */
  protected isNamed = () => this.record.value?.status === AuditState.review;
  /**
   * Turns ids such as '12,15' into their names, joined by commas in the same order. An empty list
   * splits into one empty id. Empty names are filtered out, so they leave no stray comma.
   */
  private _getAreaText = async (ids?: string) => {
    const names = await Promise.all(
      String(ids ?? '')
        .split(',')
        .map(nameOfArea),
    );
    return names.filter(Boolean).join();
  };
  protected loaded({status}: DirectSaleForm) {
    if (status !== AuditState.new || this.state.isCheckAgrment) return;
    // The agreement is only there once the record was drawn.
    this.forceUpdate(() => this.agreement.current?.show());
  }
  /**
   * Remembers that the tick was set at some time, even if it was removed again. After ticking,
   * unticking and closing the dialog, `declined` leaves the page open. Nothing is drawn from it,
   * so it need not be in the state.
   */
  private hasAgreed = false;
  private agree = (isCheckAgrment: boolean) => {
    this.hasAgreed ||= isCheckAgrment;
    this.setState({isCheckAgrment});
  };
  /** Closes the form of a shop that has never agreed; otherwise it stays, for it may be filled in. */
  private declined = () => {
    if (this.record.value?.status === AuditState.new && !this.hasAgreed) this.close();
  };

  private edit = (patch: Partial<DirectSaleForm>) => this.record.edit(patch);

  private _chooseShopAddress = async () => {
    const asked = whileAsking(() => ask('index/store'), loadingToast('正在加载中...'));
    const {ok, data} = await this.latest('address', asked);
    // If the question fails, `own` stays undefined, and the address then counts as changeable.
    const own = ok ? data?.store : undefined;
    // The form is read only after the wait, so it holds what was changed in the meantime.
    const form = this.record.value!;
    const {place} = this;
    // The place from the map is used again only while its name and detail still make up the form's
    // address. If the address has become another one, `placeOnMap` builds the place from the form.
    const isChosen = !!place && form.store_address === joinArea(place.name, place.detail);
    // The first address can always be chosen, even while the shop's own address is locked.
    const mayChange = !own || !hasAddress(form) || isOn(own.is_alter);
    // `is_alter` is set after the spread, so the address page gets the decision made here and not
    // the platform's own flag.
    PushToPage('StoreAddressPage', {
      storeInfo: {...own, is_alter: mayChange ? '1' : '0'},
      isCanEdit: mayChange,
      address: isChosen ? place : placeOnMap(form, own),
      addressCallBack: place => {
        // The whole place is kept before the form changes, because the form takes over only its
        // ids and joined words.
        this.place = place;
        const {province, city, area, province_id = '', city_id = '', area_id = '', name, detail} = place;
        // The ids are compared as strings, so 1301 and '1301' are the same city and the chosen
        // districts stay.
        const moves = String(city_id) !== String(this.record.value?.city_id);
        this.edit({
          province_id,
          city_id,
          area_id,
          area_info: joinArea(province, city, area),
          store_address: joinArea(name, detail),
          // With another city the chosen districts are removed.
          ...(moves && {store_area_list: '', AreaText: ''}),
        });
      },
    });
  };

  private _selectArea = async () => {
    const form = this.record.value!;
    // The districts are asked for by the ids of the address, so without an address there is
    // nothing to list.
    if (!hasAddress(form)) return toast('请先完善店铺地址资料');
    // The request spells these keys without the underscore.
    const {province_id: provinceid, city_id: cityid, area_id: areaid} = form;
    const asked = whileAsking(
      () => ask('store_receive_areas/list_city', {provinceid, cityid, areaid}),
      loadingToast('正在加载中...'),
    );
    const {ok, data, msg} = await this.latest('areas', asked);
    if (!ok) return toast(msg || '数据获取失败');
    // Only the province and the city are shown with the districts; the shop's own district is left
    // out.
    const [province, city] = splitArea(form.area_info);
    const areaInfo = {...data, storeName: form.store_name, storeAddress: joinArea(province, city)};
    PushToPage('UserInfoAreaPage', {areaInfo, saveButtonTouch: this._changeStoreArea});
  };
  /**
   * Ids and names come from the same filtered list and so stay in step. With 12 and 15 ticked,
   * `store_area_list` becomes '12,15', the form that `_getAreaText` splits again. With nothing
   * ticked both become ''.
   */
  private _changeStoreArea = ({districts}: ReceiveAreas) => {
    const chosen = recordsIn(districts).filter(({check}) => isOn(check));
    this.edit({
      store_area_list: chosen.map(({area_id}) => area_id).join(),
      AreaText: chosen.map(({area_name}) => area_name).join(),
    });
  };

  private _updataShopInfo = () =>
    PushToPage('UserFieldEditPage', {
      data: {
        title: '设置店铺简介',
        placeholder: '请输入店铺简介',
        text: this.record.value?.store_desc,
        type: UserFieldEditType.textView,
      },
      // An editor that hands back no text empties the description.
      saveFieldEdit: ({text = ''}) => this.edit({store_desc: text}),
    });

  // Sending

  private isComplete(form: DirectSaleForm) {
    // `unsent` gives the words to show while a picture is still waiting, and the logo is asked
    // before the photos. The rules run only when nothing waits, as the form would otherwise be
    // checked without its last pictures.
    const waits = this.logo.current?.unsent() || this.photos.current?.unsent();
    if (waits) toast(waits);
    return !waits && this.checks(rulesFor(form));
  }
  private _next = () => {
    const form = this.record.value!;
    // The agreement comes before the checks of the form. Without the tick the dialog opens again,
    // and nothing is checked or sent.
    if (this.needsAgreement && !this.state.isCheckAgrment) {
      this.agreement.current?.show();
      return toast(AGREE_FIRST);
    }
    if (!this.isComplete(form)) return;
    void this.write({
      path: 'store_business/save_corvane',
      params: application(form),
      cover: '提交中...',
      fails: '提交失败',
      reload: this.reload,
      // The record is marked as saved before the prompt opens, because closing the prompt leads on
      // to another page.
      done: () => {
        this.record.saved();
        this.success.current?.show();
      },
    });
  };
  private toGuide = () => PushToPage('AuthGuidePage', {corvane: 1});

  /** Copies the form into the shop's public profile. */
  private _storeInformationData = () => {
    // The profile needs the same complete form as an application, but not the agreement.
    const form = this.record.value!;
    if (!this.isComplete(form)) return;
    void this.write({
      path: 'member/set_info',
      params: profile(form),
      question: '店铺资料将更新为当前填写的内容，确定同步吗？',
      cover: '保存中...',
      fails: '提交失败',
      // The page finishes with the platform's own words, or with '保存成功' if it sent none.
      done: ({msg}) => this.finish({message: msg || '保存成功'}),
    });
  };

  // Drawing

  protected head(form: DirectSaleForm | null) {
    // `form` may be null here, so the bar is drawn with its title alone, and the entry on the
    // right appears only with a form that can be edited.
    return (
      <NavBar
        title={this.title}
        showRightTouch={!!form && canEdit(form)}
        rightText="同步店铺资料"
        rightAction={this._storeInformationData}
      />
    );
  }

  protected draw(form: DirectSaleForm) {
    const {status, fail} = form;
    // One flag locks the whole form: without it the rows and grids get no handler and the text
    // rows are not editable.
    const edits = canEdit(form);
    const notice = status === AuditState.review ? '审核中' : status === AuditState.refused ? `审核失败:${fail}` : '';
    // Makes the handler for one text field: `set('store_name')('A')` edits the form with
    // `{store_name: 'A'}`.
    const set = (name: 'store_name' | 'contact_name') => (value: string) => this.edit({[name]: value});
    return (
      <>
        {!!notice && <Text style={styles.notice}>{notice}</Text>}
        <FormCard>
          <FormRow
            label="店铺logo"
            required
            field="logo"
            isLong
            below={
              <PictureGrid
                ref={this.logo}
                byHost
                pictures={form.logo}
                onChange={edits ? logo => this.edit({logo}) : undefined}
                max={1}
                style={styles.pictures}
              />
            }
          />
          <TextRow
            label="店铺名"
            required
            field="name"
            editable={edits}
            value={form.store_name}
            onChange={set('store_name')}
          />
          <TextRow
            label="联系人"
            required
            field="contact"
            editable={edits}
            value={form.contact_name}
            onChange={set('contact_name')}
          />
          <ChoiceRow
            label="店铺地址"
            required
            field="address"
            lines={3}
            value={joinArea(spokenArea(...splitArea(form.area_info)), form.store_address)}
            onPress={edits ? this._chooseShopAddress : undefined}
          />
          <ChoiceRow
            label="接单区域"
            value={form.AreaText}
            placeholder={edits ? undefined : '未选择'}
            onPress={edits ? this._selectArea : undefined}
          />
          <ChoiceRow
            label="店铺简介"
            value={form.store_desc}
            placeholder="请输入店铺简介"
            onPress={edits ? this._updataShopInfo : undefined}
          />
        </FormCard>
        <FormCard>
          <FormRow
            label="店铺照片"
            required
            field="photos"
            below={
              <PictureGrid
                ref={this.photos}
                byHost
                pictures={form.photos}
                onChange={edits ? photos => this.edit({photos}) : undefined}
                max={PHOTOS}
                style={styles.pictures}
              />
            }
          >
            {edits && <Text style={[s.fs_12, s.c_9]}>请上传{PHOTOS}张，含门头和店内环境</Text>}
          </FormRow>
        </FormCard>
        <AgreementModal
          ref={this.agreement}
          agreed={this.state.isCheckAgrment}
          onAgree={this.agree}
          declined={this.declined}
        />
        <CorvaneSubmitSuccessPrompt ref={this.success} callback={this.toGuide} />
      </>
    );
  }

  protected foot(form: DirectSaleForm) {
    // A form that cannot be changed has neither a tick nor a button to send it.
    if (!canEdit(form)) return null;
    // This tick and the one in the dialog show the same state and both change it through `agree`,
    // so a yes given here also counts in `declined`.
    return (
      <View style={s.bgc_w}>
        {this.needsAgreement && (
          <Choice
            text="已阅读并同意"
            size={16}
            on={this.state.isCheckAgrment}
            onPress={() => this.agree(!this.state.isCheckAgrment)}
            style={s.ph_16}
            textStyle={[s.fs_12, s.c_6]}
          >
            <Text
              accessibilityRole="link"
              onPress={() => this.agreement.current?.show()}
              style={[s.fs_12, {color: s.colorLink}]}
            >
              {NAME}
            </Text>
          </Choice>
        )}
        <BottomActionBar data={[{name: '提交申请', callback: this._next}]} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  notice: {
    ...s.fs_13,
    ...s.radius,
    color: '#D53535',
    lineHeight: 20,
    padding: 12,
    backgroundColor: '#FFF0F0',
    overflow: 'hidden',
  },
  pictures: {paddingBottom: 12},
});
