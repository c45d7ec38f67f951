/*
 * Draws the part of the profile form that is about the shop: pictures, name, address, hours and
 * introduction. It keeps no state of its own. Values come in with profile, and each change goes
 * out through edit as a patch with just the changed field. Name and introduction are sent to
 * checkWords when typing ends, and a word that was found comes back through nameWord or descWord
 * to be shown under its field.
 */
import {MapPin} from 'lucide-react-native';
import type {RefObject} from 'react';
import {Image, ScrollView, StyleSheet, Text} from 'react-native';
import {ChoiceRow, FormCard, FormRow, TextRow} from '../../../Component/forms';
import {showPictures} from '../../../Component/ImagePagerModal';
import {PictureGrid} from '../../../Component/PictureGrid';
import {Touch} from '../../../Component/Touch';
import {ossImageUrl} from '../../../host/images';
import * as s from '../../../style';
import {isOff} from '../../../util';
import {type Audit, addressOpens, type Profile} from './profile';

/**
 * The order matters: the index of a thumbnail is also the picture at which showPictures opens.
 * Titles serve as keys too, so they must differ. Each entry needs both parts, since the assertions
 * hide a missing one from the type check.
 */
const examples = [
  ['室外门店全景', 'store_mentou_front.jpg'],
  ['室内正面全景', 'store_mentou_inside.jpg'],
  ['室内侧面全景', 'store_mentou_inside_side.jpg'],
  ['恒温柜展示照', 'store_mentou_inside_fridge.jpg'],
].map(([title, name]) => ({title: title!, url: ossImageUrl(name!)}));
const doorExample = [{url: ossImageUrl('store_mentou.jpg')}];

interface Props {
  profile: Profile;
  edit: (patch: Partial<Profile>) => void;
  /** Words that must not stand in the shop's name and in its introduction. */
  nameWord: string;
  /**
   * An empty string, here and in nameWord, means that there is nothing to complain about.
   */
  descWord: string;
  /**
   * The field carries the name of the prop in which the word found is expected back.
   */
  checkWords: (field: 'nameWord' | 'descWord', text: string) => void;
  toAddress: () => void;
  chooseHours: () => void;
  /**
   * This ref and the next go straight to the two grids, so that the owner of the form can reach
   * them.
   */
  doorGrid: RefObject<PictureGrid | null>;
  roomsGrid: RefObject<PictureGrid | null>;
}
/**
 * '代开发票' gives 存在敏感词“代开发票”, 请修改！, while '' gives undefined, for which Wrong draws nothing.
 */
const wordTip = (word: string) => (word ? `存在敏感词“${word}”, 请修改！` : undefined);

/** What others see of the shop. */
export const StoreCard = ({
  profile,
  edit,
  nameWord,
  descWord,
  checkWords,
  toAddress,
  chooseHours,
  doorGrid,
  roomsGrid,
}: Props) => {
  // The two address parts are joined by a blank for display: 西湖区政府 and 1楼 show as 西湖区政府 1楼. A
  // profile that was just loaded has '' as its detail, and filtering it out avoids a trailing
  // blank.
  const {store_address, store_address_detail, working_start_time, working_end_time} = profile;
  // Is '' while the address may change, but also when it is locked and the time of the last change
  // is unknown. The tip then names the 90 days and leaves out the date.
  const opens = addressOpens(profile);
  // Only the pin icon and the tip depend on this. The row can still be pressed when locked, so
  // toAddress has to open the page in a form that does not allow editing.
  const isLocked = isOff(profile.address_type);
  return (
    <FormCard hasBar title="店铺信息">
      <FormRow
        field="door"
        label="店铺门头照"
        required
        below={
          <>
            <AuditLine {...profile.doorAudit} />
            <PictureGrid
              ref={doorGrid}
              pictures={profile.door}
              onChange={door => edit({door})}
              max={1}
              columns={4}
              style={styles.photos}
            />
          </>
        }
      >
        <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
          门头照需包含店铺门面全景{'  '}
          <Text accessibilityRole="link" onPress={() => showPictures(doorExample)} style={{color: s.colorLink}}>
            查看示例
          </Text>
        </Text>
      </FormRow>
      <TextRow
        label="店铺名称"
        required
        field="name"
        value={profile.store_name}
        onChange={store_name => edit({store_name})}
        onEndEditing={() => checkWords('nameWord', profile.store_name)}
        maxLength={20}
        placeholder="请输入实际店铺名称"
        below={<Wrong text={wordTip(nameWord)} />}
      />
      <ChoiceRow
        label="店铺地址"
        required
        field="address"
        value={[store_address, store_address_detail].filter(Boolean).join(' ')}
        placeholder="请选择店铺地址"
        right={!isLocked && <MapPin size={16} color={s.color6} />}
        onPress={toAddress}
        lines={3}
        tip={isLocked ? `地址每90天只能修改一次${opens && `，${opens}起可修改`}` : undefined}
      />
      <ChoiceRow
        label="营业时间"
        value={working_start_time && working_end_time ? `${working_start_time} - ${working_end_time}` : ''}
        placeholder="请选择营业时间"
        onPress={chooseHours}
        tip="仅作展示，不影响店铺接单"
      />
      <TextRow
        label="店铺简介"
        required
        field="desc"
        multiline
        numberOfLines={4}
        value={profile.store_description}
        onChange={store_description => edit({store_description})}
        onEndEditing={() => checkWords('descWord', profile.store_description)}
        placeholder="输入您的店铺简介，示例：本花店从业15年，拥有丰富包花经验，能承接各种款式花束花篮礼盒，以及婚庆办公用户。"
        below={<Wrong text={wordTip(descWord)} />}
      />
      <FormRow
        field="rooms"
        label="店铺环境照"
        required
        below={
          <>
            <AuditLine {...profile.roomsAudit} />
            <PictureGrid
              ref={roomsGrid}
              pictures={profile.rooms}
              onChange={rooms => edit({rooms})}
              max={4}
              columns={4}
              style={styles.photos}
            />
            <Text style={[s.fs_13, s.c_3, styles.examplesHead]}>示例图</Text>
            <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.gap_8}>
              {examples.map(({title, url}, at) => (
                <Touch key={title} label={`示例：${title}`} onPress={() => showPictures(examples, at)}>
                  <Image source={{uri: url}} style={styles.example} />
                  <Text style={styles.band}>{title}</Text>
                </Touch>
              ))}
            </ScrollView>
            <Text style={[s.fs_12, s.c_9, styles.note]}>
              请务必按示例图要求上传：室外门店全景、室内正面全景、室内侧面全景及恒温柜展示照，未按规范提交将影响接单功能。
            </Text>
          </>
        }
      />
    </FormCard>
  );
};

/**
 * Draws nothing for undefined as well as for '', so callers can pass their text without a check.
 * It stands below StoreCard, which works because StoreCard reads it only when it is drawn, after
 * the module has loaded.
 */
const Wrong = ({text}: {text?: string}) =>
  text ? <Text style={[s.fs_12, s.c_t, {lineHeight: 18, paddingBottom: 8}]}>{text}</Text> : null;

/** What became of photos that were sent in; nothing once they were accepted. */
const AuditLine = ({audit_status, audit_reason}: Audit) => {
  // Made a string first, so that 1 and '1' count alike and a missing status becomes ''.
  const status = String(audit_status ?? '');
  if (status === '1') return <Text style={[s.fs_12, {color: s.colorWarn, paddingBottom: 8}]}>审核中</Text>;
  // Only '3' yields a text: with the reason 模糊 it reads 审核不通过（原因：模糊）, without one the brackets are
  // left out. Other values end in '' and show nothing.
  return <Wrong text={status === '3' ? `审核不通过${audit_reason ? `（原因：${audit_reason}）` : ''}` : ''} />;
};

/**
 * The band lies over the lower edge of the example picture, and its lower corners repeat the
 * picture's radius of 6. A change of one radius needs the other changed too.
 */
const styles = StyleSheet.create({
  photos: {paddingBottom: 12},
  examplesHead: {...s.br_t, paddingTop: 12, paddingBottom: 8},
  example: {width: 104, height: 78, borderRadius: 6, backgroundColor: s.colorBg},
  band: {
    ...s.fs_11,
    ...s.c_w,
    ...s.ta_c,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    lineHeight: 18,
    backgroundColor: '#00000080',
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
    overflow: 'hidden',
  },
  note: {lineHeight: 18, paddingTop: 8, paddingBottom: 14},
});
