/*
 * Gathers an organisation's details and licence picture, sends them to the academy, and shows how
 * the application stands. `load` reads the record, and its `audit_status` then decides whether
 * `draw` locks the fields, what `head` tells and whether `foot` offers a button. The fields write
 * into the record through `edit`, and `send` works on the form that `foot` was drawn with. A first
 * application and one after a refusal go to different requests. A licence known from elsewhere may
 * fill part of the form after loading.
 */
import {BadgeCheck} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {type Answer, ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {CityAreaChooser} from '../../../../Component/CityAreaChooser';
import {ChoiceRow, FieldView, FormCard, TextRow} from '../../../../Component/forms';
import {NavBar} from '../../../../Component/NavBar';
import {NoticeStrip} from '../../../../Component/NoticeStrip';
import {RecordPage} from '../../../../Component/RecordPage';
import {AppLoginInfo} from '../../../../globals';
import {loadingToast, toast} from '../../../../host/toast';
import {academyArea} from '../../../../model/area';
import type {PickedMedia} from '../../../../model/pickedMedia';
import {PushToPage} from '../../../../navigation';
import {saveImageUrl} from '../../../../services/media';
import {shows} from '../../../../services/proof';
import {getImageUrl} from '../../../../services/uploads';
import * as s from '../../../../style';
import {isOn, keyValueNotNull, NUMBER_RULE, testMobile} from '../../../../util';
import {SupportLine} from '../../SupportLine';
import {authStatus, type HyOrgRecord} from '../api';
import {awaitReview} from '../centre/news';
import type {OrganisationRoutes} from '../routes';
import {LicenceBox} from './LicenceBox';

/** What the organisation says of itself; the picture of the licence may be a new one. */
interface Application extends HyOrgRecord {
  /**
   * Kept beside the stored licence, not over it: when set, `send` uploads it; when unset,
   * `business_license` goes out as it stands.
   */
  chosen?: PickedMedia;
}
/** A mobile number begins with 1. */
const phoneText = (typed: string) => NUMBER_RULE(typed).replace(/^[^1]/, '');

interface State {
  /** The name was emptied while the field has the keyboard. */
  isShowWarm: boolean;
}

/** Where a member registers a training organisation, and follows what becomes of it. */
export default class ZurIvRegisterOrgPage extends RecordPage<
  OrganisationRoutes['ZurIvRegisterOrgPage'],
  Application,
  State
> {
  state = {isShowWarm: false};
  protected title = '认证机构';
  /**
   * The chooser is drawn once below the cards, and the area row opens it through this ref.
   */
  private area = createRef<CityAreaChooser>();

  protected load = async (): Promise<Answer<Application>> => {
    const answer = await ask('hy_org_org_info');
    if (!answer.ok) return answer;
    // The status is compared with `===` further on, so a text such as '2' has to become 2 here. It
    // is taken out and put back only if there is one: otherwise a first applicant's record would
    // carry NaN under that key when `loaded` looks at it.
    const {audit_status, ...form} = answer.data ?? {};
    return {...answer, data: audit_status === undefined ? form : {...form, audit_status: Number(audit_status)}};
  };
  componentDidMount() {
    // Tied to the end of the page and not to a successful `send`, so the opener also hears of a
    // member who leaves without applying.
    this.atEnd(() => this.call('willUnmount'));
  }

  /** A push message may tell the result of the review. */
  protected pushed() {
    void this.reload();
  }

  /**
   * Limits the offer to one for each opening of the page. `pushed` reloads the record, and a
   * member who has declined would otherwise be asked again. It is set before the request starts,
   * not after the answer.
   */
  private isOffered = false;
  protected loaded(record: Application) {
    if (keyValueNotNull(record) || this.isOffered || !isOn(AppLoginInfo?.renzheng_yyzz)) return;
    this.isOffered = true;
    void this.offerLicence();
  }
  /** The shop's licence, which the platform has seen, can be taken over. */
  private offerLicence = async () => {
    const {data} = await this.latest('licence', ask('zq_get_licence_img'));
    const {licence_img, idcard_name = '', yyzz_image_url} = data ?? {};
    // An answer without data lands here too, so a failed request ends as quietly as having no
    // licence to offer.
    if (!licence_img) return;
    const text = '检测到您已认证过Zinquo营业执照信息，是否直接使用？';
    if (!(await this.confirm({title: '', text, ok: '确定使用', cancel: '暂不使用'}))) return;
    // Filled in before the picture is fetched, so name and phone stay in the form even if the
    // picture can't be read.
    this.record.edit({legal_person: idcard_name, phone: AppLoginInfo?.member_mobile ?? ''});
    const ready = loadingToast('读取中');
    // Leaving the page while the picture is being read must take the loading toast away as well.
    // `end` withdraws this registration and closes the toast.
    const forget = this.atEnd(ready);
    const end = () => {
      forget();
      ready();
    };
    await saveImageUrl(
      licence_img,
      url => {
        end();
        // The picture takes the same place as one chosen by hand, so `send` uploads it like any
        // other. Nothing is edited once the page is gone.
        if (url && !this.gone) this.record.edit({chosen: {url, name: yyzz_image_url, type: 'image'}});
      },
      () => {
        end();
        toast('营业执照信息读取失败，请手动上传');
      },
    );
    // Covers a call that settles without running either callback. After a callback `end` runs a
    // second time here, so it has to stay harmless when repeated.
    end();
  };

  private send = (form: Application) => {
    const {org_name = '', legal_person = '', phone = '', area_info, address = '', chosen, audit_status} = form;
    const isAgain = audit_status === authStatus.FAIL;
    // Each entry holds a value that must be truthy, the message if it isn't, and the `field` name
    // of the row in `draw`. After a refusal no new picture is demanded, since the stored licence
    // can be sent again.
    const fine = this.checks([
      [org_name, '请输入机构名称', 'name'],
      [legal_person, '请输入机构法定代表人', 'person'],
      [testMobile(phone), '请输入有效联系电话', 'phone'],
      [area_info, '请选择所在省市区', 'area'],
      [address, '请输入详细地址', 'address'],
      [isAgain || chosen, '请上传营业执照信息', 'licence'],
    ]);
    if (!fine || !this.canSave()) return;
    void this.write({
      path: isAgain ? 'hy_org_submit_org_audit' : 'hy_org_add_org',
      // Built asynchronously because the upload has to yield its address first. An upload that
      // returns an empty list gives `undefined` in place of parameters. The stored licence is
      // wrapped in a list of one, so the length test concerns only uploads.
      params: async () => {
        const sent = chosen ? await getImageUrl([chosen]) : [form.business_license ?? ''];
        return sent.length
          ? {
              org_id: form.org_id ?? '',
              org_name,
              legal_person,
              phone,
              province_id: form.province_id ?? 0,
              city_id: form.city_id ?? 0,
              area_id: form.area_id ?? 0,
              address,
              business_license: sent.join(''),
            }
          : undefined;
      },
      // The application may have been reviewed already when the record is read after a lost answer.
      made: shows('hy_org_org_info', {}, ({audit_status}) =>
        [authStatus.WAIT, authStatus.SUCCESS].some(state => state === Number(audit_status)),
      ),
      done: ({msg}) => {
        void awaitReview();
        this.finish({message: msg || '提交成功'});
      },
      refused: ({status, msg}) => {
        // This refusal is answered by real-name authentication, so its message becomes a question
        // that leads there; other refusals are just told.
        if (status === '2') void this.toRealName(msg);
        else void this.tell({title: '', text: msg || '提交失败', ok: '我知道了'});
        return true;
      },
    });
  };
  private toRealName = async (text: string) => {
    if (await this.confirm({title: '', text, ok: '去实名认证'})) PushToPage('V1AuthenticationPage', {status_type: '0'});
  };

  protected head(form: Application | null) {
    // `form` may be null here, and then only the navigation bar appears.
    const isNoted = form?.audit_status === authStatus.WAIT || form?.audit_status === authStatus.FAIL;
    return (
      <>
        <NavBar title={this.title} />
        {isNoted && <NoticeStrip text={form.refuse_reason} />}
        {form?.audit_status === authStatus.SUCCESS && (
          <View style={[s.flexRow, s.center, s.gap_8, s.bgc_w, s.minH]}>
            <BadgeCheck size={18} color={this.theme.color} />
            <Text style={[s.fs_15, s.fw_m, this.theme.c_t]}>已认证</Text>
          </View>
        )}
      </>
    );
  }
  protected foot(form: Application) {
    // The same two states that lock the fields in `draw`; the tests have to agree, or a locked
    // form could be sent. Without a status the button sends a first application, after FAIL a
    // repeated one.
    if (form.audit_status === authStatus.WAIT || form.audit_status === authStatus.SUCCESS) return null;
    const isAgain = form.audit_status === authStatus.FAIL;
    return (
      <>
        {isAgain && <SupportLine />}
        <BottomActionBar data={[{name: isAgain ? '重新提交' : '提交申请', callback: () => this.send(form)}]} />
      </>
    );
  }

  protected draw(form: Application) {
    const {audit_status, org_name = '', legal_person = ''} = form;
    const isLocked = audit_status === authStatus.WAIT || audit_status === authStatus.SUCCESS;
    const {edit} = this.record;
    // Spread first in each row, so that a row's own `placeholder`, as for the name, wins over this
    // one.
    const field = {editable: !isLocked, placeholder: '请输入', required: true, labelWidth: 108};
    return (
      <>
        <FormCard>
          <TextRow
            {...field}
            label="机构名称"
            field="name"
            placeholder="请谨慎输入，审核通过后不可修改"
            maxLength={20}
            value={org_name}
            onFocus={() => this.setState({isShowWarm: !org_name})}
            onBlur={() => this.setState({isShowWarm: false})}
            onChange={text => {
              // Tests the text just typed, because `org_name` still holds the value of the last
              // drawing.
              this.setState({isShowWarm: !text});
              edit({org_name: text});
            }}
            below={this.state.isShowWarm && <Text style={[s.fs_12, s.c_t, {paddingBottom: 8}]}>机构名称不能为空</Text>}
          />
          <TextRow
            {...field}
            label="法定代表人"
            field="person"
            maxLength={10}
            value={legal_person}
            onChange={text => edit({legal_person: text})}
            onHelp={() =>
              void this.tell({
                title: '',
                text: `法定代表人必须和当前账户的实名认证姓名${legal_person}保持一致`,
                ok: '我知道了',
              })
            }
          />
          <TextRow
            {...field}
            label="联系电话"
            field="phone"
            kind="phone"
            maxLength={11}
            value={form.phone}
            onChange={text => edit({phone: phoneText(text)})}
          />
          <ChoiceRow
            label="所在省市区"
            labelWidth={108}
            required
            field="area"
            placeholder="请选择"
            lines={1}
            value={form.area_info}
            onPress={
              isLocked
                ? undefined
                : () =>
                    this.area.current?.show({
                      callback: (...levels) => {
                        const {areaInfo, provinceId, cityId, areaId} = academyArea(...levels);
                        // Text and ids are set in one edit, so the area on show and the ids that
                        // are sent stem from the same choice. `send` checks only the text.
                        edit({area_info: areaInfo, province_id: provinceId, city_id: cityId, area_id: areaId});
                      },
                    })
            }
          />
          <TextRow
            {...field}
            label="联系地址"
            field="address"
            maxLength={30}
            value={form.address}
            onChange={text => edit({address: text})}
          />
        </FormCard>
        <FieldView field="licence">
          <FormCard title="机构营业执照信息" required>
            <View style={{paddingVertical: 12}}>
              <LicenceBox
                chosen={form.chosen}
                thumb={form.business_license_thumb}
                large={form.business_license_big}
                isLocked={isLocked}
                onChoose={chosen => edit({chosen})}
                onRemove={isLocked ? undefined : () => edit({chosen: undefined, business_license_thumb: ''})}
              />
            </View>
          </FormCard>
        </FieldView>
        <CityAreaChooser ref={this.area} isShowAll="0" />
      </>
    );
  }
}
