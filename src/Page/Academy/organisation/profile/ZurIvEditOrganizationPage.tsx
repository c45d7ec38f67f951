/*
 * Edits how an organisation presents itself: address, introduction, three groups of photos and a
 * list of honours. The loaded record is reshaped into a Profile, the inputs change that copy
 * through record.edit, and saving turns it back into the fields the server takes. The address is
 * chosen on a page of its own and merged in when that page answers. Photos are uploaded during
 * saving, before the profile itself is written, so nothing on this page reaches the server until
 * the button is pressed.
 */
import {CircleX} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {type Answer, ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {ChoiceRow, CountedText, FieldView, FormCard} from '../../../../Component/forms';
import {RecordPage} from '../../../../Component/RecordPage';
import {TextInput} from '../../../../Component/TextInput';
import {Touch} from '../../../../Component/Touch';
import {toast} from '../../../../host/toast';
import {PushToPage} from '../../../../navigation';
import {store} from '../../../../store';
import {getOrganizationInfo} from '../../../../store/hyUser';
import * as s from '../../../../style';
import {recordsIn, textsIn} from '../../../../util';
import {keptPicture, type MediaItem, sendMedia} from '../../media/media';
import type {HyOrgPhoto, HyOrgRecord} from '../api';
import type {OrganisationRoutes} from '../routes';
import {OrgPhotoSection, PhotoType} from './OrgPhotoSection';
import {storedPath} from './storedPath';

/**
 * The working copy. Photos and honours are edited in these two fields, while env_imgs, class_imgs,
 * work_imgs and org_honor keep what was loaded and are not sent back from there.
 */
interface Profile extends HyOrgRecord {
  photos: Record<PhotoType, MediaItem[]>;
  honours: string[];
}
/**
 * A photo whose address yields no stored path is left out, since there would be nothing to name it
 * by when saving. The others become kept pictures with their path and thumbnail.
 */
const photosIn = (photos?: HyOrgPhoto[]) =>
  recordsIn(photos).flatMap(({big = '', thumb}) => (storedPath(big) ? keptPicture(big, storedPath(big), thumb) : []));
const profileOf = (record: HyOrgRecord): Profile => {
  // No honours become one empty string, so that there is a row to type in. Saving filters that row
  // out again.
  const honours = textsIn(record.org_honor);
  return {
    ...record,
    photos: {
      org_env: photosIn(record.env_imgs),
      org_lesson: photosIn(record.class_imgs),
      org_work: photosIn(record.work_imgs),
    },
    honours: honours.length ? honours : [''],
  };
};

const example = `Zinquo花艺学堂成立于2014年，十余年来培训学员三千多名。

课程涵盖零基础花束、婚礼花艺、节日花礼和花店经营，从入门到开店一路陪伴。授课老师均有八年以上实战经验，小班教学，每节课都亲手完成作品。

毕业学员可享花材采购、门店运营和接单推广的长期支持。`;

/** How an organisation presents itself to learners. */
export default class ZurIvEditOrganizationPage extends RecordPage<
  OrganisationRoutes['ZurIvEditOrganizationPage'],
  Profile
> {
  protected title = '编辑机构资料';

  protected load = async (): Promise<Answer<Profile>> => {
    // A failed answer passes through untouched. A successful one without data gives an empty
    // profile, so the form can still be drawn.
    const answer = await ask('hy_org_org_info', {org_id: this.params.org_id ?? ''});
    return answer.ok ? {...answer, data: profileOf(answer.data ?? {})} : answer;
  };
  protected failed(msg: string) {
    super.failed(msg || '机构未找到');
  }

  /**
   * The whole profile goes along as a copy, but what comes back is just the seven address fields.
   */
  private chooseAddress = (profile: Profile) =>
    PushToPage('ZurIvOrgAddressPage', {
      data: {...profile},
      is_edit: true,
      // Those fields have the same names in the profile, so they can be merged as they are, and
      // the address row then shows the new place.
      callback: address => this.record.edit(address),
    });
  private addHonour = ({honours}: Profile) => {
    // Only an empty string counts as unfilled here. A row of spaces passes this test but is
    // dropped when saving, which trims.
    if (!honours.every(Boolean)) return toast('请先完善已添加的荣誉与奖项');
    this.record.edit({honours: [...honours, '']});
    // The new row has to be drawn before the end of the form includes it, hence the delay before
    // scrolling.
    this.after(0.5, () => this.form.current?.toEnd());
  };

  /**
   * Checks first and writes afterwards. The third entry of each check names the field it concerns,
   * matching the field names given to the address row and the photo sections.
   */
  private save = (profile: Profile) => {
    const {photos, honours, org_desc = ''} = profile;
    // Blank or missing coordinates turn into 0 or NaN, and neither is above 0. A latitude of 31.2
    // with an empty longitude therefore still counts as no place.
    const hasPlace = Number(profile.lat) > 0 && Number(profile.lng) > 0;
    const fine = this.checks([
      [hasPlace, '请选择机构地址', 'address'],
      [photos.org_env.length, '请上传机构环境照', PhotoType.org_env],
    ]);
    if (!fine || !this.canSave()) return;
    void this.write({
      path: 'hy_org_recruit_edit_org_info',
      // Given as a function because the file names are known only after uploading. It yields
      // undefined in place of parameters as soon as one group has no names.
      params: async () => {
        const sent: string[] = [];
        // The groups are uploaded one after another, and their order matters: names are collected
        // by position and taken apart below as environment, class and work. Reordering PhotoType
        // without changing that line would file photos under the wrong heading.
        for (const type of Object.values(PhotoType)) {
          const names = (await sendMedia(photos[type]))?.names;
          // An empty array is not a failure: it passes this test and is joined to an empty string,
          // which is how a group without photos is sent.
          if (!names) return undefined;
          sent.push(names.join());
        }
        const [env_imgs, class_imgs, work_imgs] = sent;
        return {
          org_id: this.params.org_id ?? '',
          province_id: profile.province_id ?? '',
          city_id: profile.city_id ?? '',
          area_id: profile.area_id ?? '',
          address: profile.address ?? '',
          lat: profile.lat ?? '',
          lng: profile.lng ?? '',
          org_desc,
          org_honor: honours.filter(honour => honour.trim()),
          env_imgs,
          class_imgs,
          work_imgs,
        };
      },
      cover: '数据提交中...',
      // The organisation's data in the store is fetched again so that other screens see the
      // change. The page does not wait for it before closing.
      done: ({msg}) => {
        void store.dispatch(getOrganizationInfo());
        this.finish({message: msg || '修改成功'});
      },
    });
  };

  /**
   * The button is drawn with the current profile, so saving sends what the form showed at that
   * draw.
   */
  protected foot(profile: Profile) {
    return <BottomActionBar data={[{name: '保存', callback: () => this.save(profile)}]} />;
  }

  protected draw(profile: Profile) {
    // An edit replaces a field as a whole, so the handlers below copy what must survive: changing
    // one photo group spreads the other two, and typing in honour 2 of 3 maps the list and swaps
    // just that entry. Honours are recognised by position, as two of them may hold the same text.
    const {photos, honours, org_desc} = profile;
    const {edit} = this.record;
    const place = [profile.area_info, profile.address].filter(Boolean).join(' ');
    return (
      <>
        <FormCard>
          <ChoiceRow
            label="机构地址"
            required
            field="address"
            value={place}
            placeholder="请选择机构地址"
            onPress={() => this.chooseAddress(profile)}
          />
        </FormCard>
        <FormCard title="机构介绍" required>
          <View>
            <CountedText
              max={500}
              height={130}
              value={org_desc}
              onChange={text => edit({org_desc: text.slice(0, 500)})}
              placeholder="介绍机构成立时间，培训学员数量，涵盖课程类型，师资力量，教学特色等"
            />
            <Touch
              role="link"
              onPress={() => void this.tell({title: '机构介绍示例内容', text: example, align: 'left', ok: '知道了'})}
              style={[s.center, s.minH, {marginTop: -6}]}
            >
              <Text style={[s.fs_14, this.theme.c_t]}>示例内容</Text>
            </Touch>
          </View>
        </FormCard>
        {Object.values(PhotoType).map(type => (
          <OrgPhotoSection
            key={type}
            type={type}
            data={photos[type]}
            callback={chosen => edit({photos: {...photos, [type]: chosen}})}
          />
        ))}
        <FieldView>
          <FormCard title="所获荣誉与奖项">
            {honours.map((honour, at) => (
              <View key={at} style={[s.flexRow, s.aCenter, {minHeight: 48}]}>
                <TextInput
                  accessibilityLabel={`荣誉${at + 1}`}
                  placeholder="请输入"
                  placeholderTextColor={s.color9}
                  maxLength={50}
                  value={honour}
                  onChangeText={text => edit({honours: honours.map((one, other) => (other === at ? text : one))})}
                  style={[s.flex1, s.fs_15, s.c_3, {height: 44, padding: 0}]}
                />
                {honours.length > 1 && (
                  <Touch
                    quick
                    label={`删除荣誉${at + 1}`}
                    onPress={() => edit({honours: honours.filter((_, other) => other !== at)})}
                    style={[s.center, {width: 40, height: 44}]}
                  >
                    <CircleX size={17} color={s.color9} />
                  </Touch>
                )}
              </View>
            ))}
            <Touch onPress={() => this.addHonour(profile)} style={[s.center, {height: 46}]}>
              <Text style={[s.fs_14, this.theme.c_t]}>+ 添加</Text>
            </Touch>
          </FormCard>
        </FieldView>
      </>
    );
  }
}
