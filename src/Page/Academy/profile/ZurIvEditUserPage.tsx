/*
 * Lets a member edit name, sex, introduction, skills, avatar and card picture as one record and
 * sends them in one write. `load` turns the server's answer into a `Profile`; the radios, the text
 * page, the cropper and the skill sheet hand their results to `this.record.edit`, and the profile
 * itself is written only by `save`. Pictures have two places in the record, the stored address and
 * the newly chosen file: the new one wins on screen, and it alone is sent.
 */
import {Camera} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {type Answer, ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Choice} from '../../../Component/Choice';
import {ChoiceRow, FormCard, FormRow} from '../../../Component/forms';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import type {HyUserCenter} from '../../../globals';
import {hy_image_default_avatar_url} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import {store} from '../../../store';
import {getHyUserInfo} from '../../../store/hyUser';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import {type Crop, cropPicture, type StoredPicture} from '../media/media';
import type {TeacherRoutes} from '../teacherRoutes';
import type {Skill} from './api';
import {HyTeacherCardExampleModal} from './examples';
import {SkillSheet, skillIds, skillNames} from './SkillSheet';
import {HyEditInfo} from './ZurIvEditUserTextPage';

interface Profile {
  name: string;
  /** '1' a woman, '2' a man. */
  sex: string;
  about: string;
  skills: Skill[];
  /** As they are, and the newly chosen ones. */
  avatarUrl: string;
  cardUrl: string;
  /**
   * Unset until a picture is picked here; `save` takes a missing one to mean that the stored
   * picture stays.
   */
  avatar?: StoredPicture;
  card?: StoredPicture;
}
/**
 * Flattens the answer so that the form never meets a missing field: without `member` or
 * `teacher_info` the texts are ''. The name comes from `teacher_info`, the introduction and both
 * pictures from `member`. `String` makes a numeric 2 the '2' that the radios compare with.
 */
const profileOf = ({member = {}, teacher_info = {}}: HyUserCenter): Profile => ({
  name: teacher_info.teacher_name ?? '',
  sex: String(member.sex ?? ''),
  about: member.desc_txt ?? '',
  skills: recordsIn(teacher_info.cate),
  avatarUrl: member.member_avatar ?? '',
  cardUrl: member.teacher_img ?? '',
});
/**
 * The keys double as the `what` of `pick` and as the fields of `Profile` that receive the picture,
 * so all three must keep the same names.
 */
const crops = {
  avatar: {width: 375, isRound: true},
  card: {width: 375, height: (420 * s.SCREEN_WIDTH) / 750},
} satisfies Record<string, Crop>;

/** How a member shows itself in the academy. */
export default class ZurIvEditUserPage extends RecordPage<TeacherRoutes['ZurIvEditUserPage'], Profile> {
  protected title = '个人资料';
  private skillSheet = createRef<SkillSheet>();

  /**
   * A failed answer passes through untouched, so its failure reaches the page; a successful one
   * without data becomes a blank profile.
   */
  protected load = async (): Promise<Answer<Profile>> => {
    const answer = await ask('hy_user_centerV202011');
    return answer.ok ? {...answer, data: profileOf(answer.data ?? {})} : answer;
  };

  /**
   * Waits for the cropper under a key of its own for each kind, so avatar and card don't share
   * one. Without a picture the record stays as it was; otherwise 'card', for example, edits
   * `{card: picture}`.
   */
  private pick = async (what: 'avatar' | 'card') => {
    const picture = await this.latest(what, cropPicture(crops[what]));
    if (picture) this.record.edit({[what]: picture});
  };
  private openText = (type: HyEditInfo, text: string) =>
    PushToPage('ZurIvEditUserTextPage', {
      type,
      text,
      // Runs when the text page finishes, with the text it gives back. Only the record changes
      // here; the member still has to save this page.
      callback: typed => this.record.edit(type === HyEditInfo.UserName ? {name: typed} : {about: typed}),
    });

  private save = (profile: Profile) => {
    const {name, sex, about, skills, avatar, card} = profile;
    // The third entry, 'name', matches the `field` of the name's row, which ties the message to
    // that row. An empty name ends the save before anything is sent.
    if (!this.canSave() || !this.checks([[name, '昵称不能为空', 'name']])) return;
    // Introduction and skills go out each time, changed or not. A picture's key is added only if
    // one was chosen, since spreading `undefined` adds nothing, and what is not sent stays as it
    // is. A sex that was never set goes out as '1'.
    void this.write({
      path: 'hy_user_userEdit',
      params: {
        member_name: name,
        sex: sex || '1',
        desc_txt: about,
        cate_ids: skillIds(skills),
        ...(avatar && {member_avatar: avatar.dir_path}),
        ...(card && {teacher_img: card.dir_path}),
      },
      fails: '保存失败',
      done: () => {
        // Other screens read the member from the store, which editing this record doesn't touch.
        // The dispatch isn't awaited, so the page closes without waiting for it.
        void store.dispatch(getHyUserInfo());
        this.finish({message: '保存成功'});
      },
    });
  };

  protected draw(profile: Profile) {
    const {name, sex, about, skills, avatar, card, avatarUrl, cardUrl} = profile;
    // `||` rather than `??`, so that an empty address falls through too; if both are empty, the
    // camera and its caption show instead.
    const cardPicture = card?.url || cardUrl;
    return (
      <>
        <FormCard>
          <AvatarRow url={avatar?.url || avatarUrl} onPress={() => void this.pick('avatar')} />
          <ChoiceRow
            label="昵称"
            field="name"
            required
            value={name}
            onPress={() => this.openText(HyEditInfo.UserName, name)}
          />
          <ChoiceRow
            label="自我简介"
            placeholder="介绍一下自己"
            value={about}
            onPress={() => this.openText(HyEditInfo.UserIntro, about)}
          />
          <FormRow label="性别">
            <View style={[s.flexRow, s.flexWrap, s.gap_12]}>
              <Choice radio text="男" on={String(sex) === '2'} onPress={() => this.record.edit({sex: '2'})} />
              <Choice radio text="女" on={String(sex) === '1'} onPress={() => this.record.edit({sex: '1'})} />
            </View>
          </FormRow>
          <ChoiceRow
            label="擅长技能"
            placeholder="去设置"
            value={skillNames(skills)}
            onPress={() => this.skillSheet.current?.show(skills)}
          />
        </FormCard>
        <FormCard title="花艺师名片">
          <View style={[s.pv_12, s.gap_8]}>
            <Touch label="更换名片图片" onPress={() => void this.pick('card')} style={[s.center, styles.card]}>
              {cardPicture ? (
                <PlaceholderImage url={cardPicture} style={s.fill} />
              ) : (
                <>
                  <Camera size={28} color={s.color9} strokeWidth={1.6} />
                  <Text style={[s.fs_12, s.c_9, s.mt_4]}>上传图片</Text>
                </>
              )}
            </Touch>
            <View style={[s.flexRow, s.between]}>
              <Text style={[s.fs_12, s.c_9]}>也是您花艺师主页的背景</Text>
              <Touch hitSlop={10} onPress={() => void this.dialog(HyTeacherCardExampleModal, {})}>
                <Text style={[s.fs_12, this.theme.c_t]}>查看示例</Text>
              </Touch>
            </View>
          </View>
        </FormCard>
        <SkillSheet ref={this.skillSheet} onDone={chosen => this.record.edit({skills: chosen})} />
      </>
    );
  }
  /**
   * The button closes over the profile it was drawn with, so it has to be drawn again after each
   * edit for `save` to get the latest values.
   */
  protected foot(profile: Profile) {
    return <BottomActionBar data={[{name: '保存', callback: () => this.save(profile)}]} />;
  }
}

/**
 * The last of three choices falls here: the new picture, then the stored one, both settled by the
 * caller, then the default avatar for an empty address.
 */
const AvatarRow = ({url, onPress}: {url: string; onPress: () => void}) => (
  <FormRow
    label="头像"
    onPress={onPress}
    right={<PlaceholderImage url={url || hy_image_default_avatar_url} style={styles.avatar} />}
  />
);

const styles = StyleSheet.create({
  avatar: {width: 48, height: 48, borderRadius: 24, marginVertical: 6, backgroundColor: s.colorBg},
  card: {
    width: '100%',
    aspectRatio: 750 / 420,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: s.colorBg,
  },
});
