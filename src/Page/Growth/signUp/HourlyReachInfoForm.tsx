/*
 * Collects the three papers of an application by reading each one and then uploading its picture.
 * A tap starts the reader; its answer is checked, the picture is uploaded, and only then does one
 * patch with picture and texts go to the parent through `edit`. The form keeps none of this itself
 * and draws what comes back in `data`. Both waits, for the reader and for the upload, can outlast
 * the form, so each is followed by a look at `gone`.
 */
import {View} from 'react-native';
import {APIHelper} from '../../../api/APIHelper';
import {whileAsking} from '../../../api/waiting';
import {Fact} from '../../../Component/Fact';
import {Living} from '../../../Component/Living';
import {PaperPhoto} from '../../../Component/PaperPhoto';
import {loadingToast, toast} from '../../../host/toast';
import {prepareReader, readDocument, UserAuthOCRType} from '../../../services/ocr';
import * as s from '../../../style';
import {getTodayDate} from '../../../util';
import type {SignUpJoinInfo} from './records';

export const SignUpItemType = {License: 'License', FrontCard: 'FrontCard', BehindCard: 'BehindCard'} as const;
export type SignUpItemType = (typeof SignUpItemType)[keyof typeof SignUpItemType];
const {License, FrontCard, BehindCard} = SignUpItemType;

const kinds = {
  [License]: UserAuthOCRType.seller,
  [FrontCard]: UserAuthOCRType.cardFront,
  [BehindCard]: UserAuthOCRType.cardBackground,
};
const UNREAD = '识别失败，请重新上传！';
/** A date as one number, 20260131. */
const today = () => Number(getTodayDate().replace(/\D/g, ''));

interface Props {
  data: SignUpJoinInfo;
  /**
   * Gets the fields of one paper only, so the receiver has to merge them into what it already
   * holds.
   */
  edit: (patch: SignUpJoinInfo) => void;
}
/** The papers of a sign-up: the licence and both sides of the identity card of the person it is for. */
export class HourlyReachInfoForm extends Living<Props> {
  componentDidMount() {
    prepareReader(this);
  }

  _uploadOCRImage = (item: SignUpItemType): void =>
    void readDocument(kinds[item], result => {
      if (this.gone) return;
      const {error = 0, filePath = '', name, num, expiryDate, principal, socialCreditCode} = result;
      // The front of the card needs both name and number, the back needs its expiry text, and a
      // licence passes even without texts, which are then stored as ''.
      const isRead = item === FrontCard ? name && num : item === License || expiryDate;
      if (Number(error) < 0 || !isRead) return toast(UNREAD);
      // '长期' gives NaN, for which both comparisons below are false, so a card without an end date
      // passes. With today at 20260520, 20260519 is refused and 20260520 still counts.
      const expires = Number.parseInt(String(expiryDate), 10);
      if (item === BehindCard && expires > 0 && expires < today()) return toast('身份证已过期，请重新选择上传');
      // The patch waits for the upload, so a failed one leaves the earlier picture and its texts
      // together as they were.
      void this.upload(filePath, (url, file) =>
        this.props.edit(
          {
            [License]: {
              business_img_url: url,
              business_img_big_url: url,
              business_img_name: file,
              business_name: principal ?? '',
              business_number: socialCreditCode ?? '',
            },
            [FrontCard]: {
              front_img_url: url,
              front_img_big_url: url,
              front_img_name: file,
              card_name: name ?? '',
              card_number: num ?? '',
            },
            [BehindCard]: {back_img_url: url, back_img_big_url: url, back_img_name: file},
          }[item],
        ),
      );
    });

  /**
   * Calls `arrived` only for status 1, as number or string, with both a url and a file name; any
   * other answer, null included, ends in the failure toast.
   */
  private upload = async (path: string, arrived: (url: string, name: string) => void) => {
    const sent = new Promise<{status?: unknown; data?: {url?: string; file_name?: string}} | null>(resolve =>
      APIHelper.uploadFile(path, resolve),
    );
    const answer = await whileAsking(() => sent, loadingToast('图片上传中'));
    if (this.gone) return;
    const {url, file_name} = answer?.data ?? {};
    if (String(answer?.status) === '1' && url && file_name) arrived(url, file_name);
    else toast('图片上传失败');
  };

  render() {
    const {business_img_url, business_name, business_number, front_img_url, card_name, card_number, back_img_url} =
      this.props.data;
    return (
      <View style={{gap: 16}}>
        <View style={s.flexRow}>
          <PaperPhoto
            title="营业执照"
            url={business_img_url}
            onPress={() => this._uploadOCRImage(License)}
            ratio={0.5}
          />
        </View>
        {!!business_img_url && (
          <View style={s.gap_4}>
            <Fact name="法人" value={business_name} />
            <Fact name="信用代码" value={business_number} />
          </View>
        )}
        <View style={[s.flexRow, s.gap_12]}>
          <PaperPhoto title="身份证人像面" url={front_img_url} onPress={() => this._uploadOCRImage(FrontCard)} />
          <PaperPhoto title="身份证国徽面" url={back_img_url} onPress={() => this._uploadOCRImage(BehindCard)} />
        </View>
        {!!front_img_url && (
          <View style={s.gap_4}>
            <Fact name="姓名" value={card_name} />
            <Fact name="身份证号" value={card_number} />
          </View>
        )}
      </View>
    );
  }
}
