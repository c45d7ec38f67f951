/*
 * Draws the identity card's photos and fields from the papers it is given and keeps nothing
 * itself. A tap on a photo goes up through onPhoto and an edit through onChange, and the new
 * values come back down as papers. The expiry date is only shown, while name and number can be
 * corrected by hand.
 */
import {Text, View} from 'react-native';
import {FormCard, FormRow, TextRow} from '../../../Component/forms';
import {PaperPhoto} from '../../../Component/PaperPhoto';
import * as s from '../../../style';
import {isIdCard} from '../../../util';
import {PaperHead} from './CertificationView';
import {type CertificationItem, type Paper, Slot, statusOf} from './papers';

/**
 * Without an item the head shows the status of a member who has sent nothing.
 */
interface Props {
  /** What has become of the papers that were sent before. */
  item: CertificationItem | undefined;
  /**
   * Found by position: the licence, the card's front, its back, and the photo in hand.
   */
  papers: Paper[];
  /**
   * The slot tells the parent which paper of the list the new photo belongs to.
   */
  onPhoto: (slot: Slot) => void;
  /**
   * Carries only the fields that changed, to be merged into the paper. The number is cleaned
   * before it is sent up: '1234-5678 x' arrives as '12345678x', and anything after 18 characters
   * is dropped.
   */
  onChange: (slot: Slot, fields: Paper) => void;
}

/** A number that looks like a card's and cannot be one was mistyped. Other papers have numbers of their own. */
const isMistyped = (number = '') => [15, 18].includes(number.length) && !isIdCard(number);
/**
 * Turns '20300131' into '2030.01.31'. Text of any other form stays as it is, and a missing date
 * becomes an empty string.
 */
const day = (text = '') => text.replace(/^(\d{4})(\d\d)(\d\d)$/, '$1.$2.$3');

/** The member's identity card: two photos, what stands on them, and one with the member if wanted. */
export const RealNameForm = ({item, papers, onPhoto, onChange}: Props) => {
  // The licence in the first place is skipped. The empty defaults let a paper that is not there
  // read as one without photo or text.
  const [, front = {}, back = {}, inHand = {}] = papers;
  // Empty until the back has been read, and then the row for it is left out.
  const until = day(back.idcard_end_date);
  return (
    <>
      <FormCard>
        <PaperHead
          title="上传身份证照片"
          status={statusOf(item)}
          remark={item?.remark}
          isReady={!!(front.url && back.url)}
        />
        <View style={[s.gap_12, s.pv_12]}>
          <View style={[s.flexRow, s.gap_12]}>
            <PaperPhoto title="人像面" url={front.url} onPress={() => onPhoto(Slot.front)} />
            <PaperPhoto title="国徽面" url={back.url} onPress={() => onPhoto(Slot.back)} />
          </View>
          <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
            请拍摄本人有效期内的身份证原件，四角完整、文字清晰。信息仅用于实名认证。
          </Text>
        </View>
      </FormCard>
      <FormCard>
        <TextRow
          label="姓名"
          field="text1"
          placeholder="拍照后自动填写，请核对"
          maxLength={30}
          value={front.text1}
          onChange={text1 => onChange(Slot.front, {text1})}
        />
        <TextRow
          label="身份证号"
          field="text2"
          placeholder="拍照后自动填写，请核对"
          autoCapitalize="characters"
          value={front.text2}
          onChange={text => onChange(Slot.front, {text2: text.replace(/[^0-9A-Za-z]/g, '').slice(0, 18)})}
          below={
            isMistyped(front.text2) && (
              <Text style={[s.fs_12, {color: s.colorWarn, paddingBottom: 10}]}>身份证号码可能有误，请核对</Text>
            )
          }
        />
        {!!until && (
          <FormRow label="有效期至">
            <Text style={[s.fs_15, s.c_3]}>{until}</Text>
          </FormRow>
        )}
      </FormCard>
      <FormCard title="手持身份证照（选填）">
        <View style={[s.flexRow, s.gap_12, s.pv_12]}>
          <PaperPhoto title="手持照" url={inHand.url} onPress={() => onPhoto(Slot.inHand)} />
          <Text style={[s.flex1, s.fs_12, s.c_9, {lineHeight: 18}]}>
            照片不清晰或信息无法识别时，上传手持身份证照可加快审核。
          </Text>
        </View>
      </FormCard>
    </>
  );
};
