/*
 * Shows the photo of a licence and its registered data as an editable form. It keeps nothing
 * itself: the values come in through paper, and an edit goes out through onChange for the owner to
 * store and hand back. Text goes out while it is typed, choices and dates once their dialog is
 * answered. Taking the photo, looking up the code and showing the rules are left to the owner.
 */
import {Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {DateTimePickerModal} from '../../../Component/DateTimePickerModal';
import {ChoiceRow, FormCard, TextRow} from '../../../Component/forms';
import {PaperPhoto} from '../../../Component/PaperPhoto';
import * as s from '../../../style';
import {dateWithString, dateYMD} from '../../../util';
import {PaperHead} from './CertificationView';
import {type CertificationItem, hasTerm, type Paper, registerStatus_TitleArr, statusOf, type_TitleArr} from './papers';

interface Props {
  /** What has become of the papers that were sent before. */
  item: CertificationItem | undefined;
  paper: Paper;
  onPhoto: () => void;
  /**
   * Gets just the field that changed, such as {abode: '...'}. The owner has to merge it into the
   * paper; replacing the paper would lose the other entries.
   */
  onChange: (fields: Paper) => void;
  /** Asks the public register for the typed code. */
  onLookUp: (code: string) => void;
  onRules: () => void;
}
type Day = 'approved_date' | 'found_date' | 'operat_date_from' | 'up_to_date';

/**
 * Months count from 0, so these are 1 January 1980 and 31 December 2099. All four dates share
 * them, and the end of a term needs room in the future.
 */
const FIRST = new Date(1980, 0, 1);
const LAST = new Date(2099, 11, 31);
const WIDTH = 92;

/** The shop's licence: its photo and its registered data, to be checked and corrected. */
export class LicenceForm extends Acting<Props> {
  /**
   * What is in more is spread last and so wins over the defaults. The row of the credit code
   * relies on this: its value is kept under text, but its field is called code.
   */
  private text = (label: string, name: keyof Paper, more: object = {}) => (
    <TextRow
      label={label}
      labelWidth={WIDTH}
      field={name}
      value={this.props.paper[name]}
      onChange={text => this.props.onChange({[name]: text})}
      {...more}
    />
  );
  private async choose(title: string, name: 'main_types' | 'register_status', options: readonly string[]) {
    const chosen = await this.oneOfMany(title, options, {present: this.props.paper[name], ok: '完成'});
    // Leaving the dialog without a choice gives nothing, and the old entry stays.
    if (chosen) this.props.onChange({[name]: chosen});
  }
  private day = (label: string, name: Day) => {
    const value = this.props.paper[name];
    return (
      <ChoiceRow
        label={label}
        labelWidth={WIDTH}
        field={name}
        value={value}
        onPress={async () => {
          // Without a date so far the picker gets no default, rather than a date made from
          // nothing.
          const defaultDate = value ? dateWithString(value) : undefined;
          const day = await this.dialog(DateTimePickerModal, {
            mode: 'date',
            defaultDate,
            minDate: FIRST,
            maxDate: LAST,
          });
          // The day goes back to text before it is handed on, since the paper keeps its dates as
          // strings. A dismissed picker changes nothing.
          if (day) this.props.onChange({[name]: dateYMD(day)});
        }}
      />
    );
  };

  /**
   * The two rows for the term are drawn only while hasTerm(paper) holds. It is asked at each
   * render, so they can come and go as the paper changes; hiding them does not clear their dates.
   */
  render() {
    const {item, paper, onPhoto, onLookUp, onRules} = this.props;
    // The credit code is kept under text. While it is empty the lookup button is disabled, so
    // onLookUp never gets an empty code from here.
    const code = paper.text ?? '';
    // The url goes first, and yyzz_image_url_jpg fills in when there is none. The same value
    // decides whether the head counts the photo as ready, so picture and status cannot disagree.
    const photo = paper.url || paper.yyzz_image_url_jpg;
    return (
      <>
        <FormCard>
          <PaperHead title="上传营业执照" status={statusOf(item)} remark={item?.remark} isReady={!!photo} />
          <View style={[s.aCenter, s.gap_12, s.pv_12]}>
            <View style={[s.flexRow, {width: 220}]}>
              <PaperPhoto title="营业执照正本或副本" url={photo} onPress={onPhoto} />
            </View>
            <Text style={[s.fs_12, s.c_9]}>拍照后自动填写以下信息，请核对</Text>
            <Text accessibilityRole="link" onPress={onRules} style={[s.fs_13, {color: s.colorLink, lineHeight: 24}]}>
              查看上传规范
            </Text>
          </View>
        </FormCard>
        <FormCard>
          {this.text('社会信用代码', 'text', {
            field: 'code',
            maxLength: 18,
            placeholder: '15或18位编码',
            autoCapitalize: 'characters',
            right: <Button small look="line" text="查询" disabled={!code} onPress={() => onLookUp(code)} />,
          })}
          {this.text('市场主体名称', 'market_main_name', {maxLength: 60})}
          <ChoiceRow
            label="登记类型"
            labelWidth={WIDTH}
            field="main_types"
            value={paper.main_types}
            onPress={() => void this.choose('选择登记类型', 'main_types', type_TitleArr)}
          />
          {this.text('法人/负责人', 'name', {placeholder: '请输入姓名', maxLength: 30})}
          {this.text('注册资本', 'capital_social', {maxLength: 20, placeholder: '选填'})}
          {this.day('成立日期', 'found_date')}
          {this.text('登记机关', 'register_office', {maxLength: 60})}
          <ChoiceRow
            label="登记状态"
            labelWidth={WIDTH}
            field="register_status"
            value={paper.register_status}
            onPress={() => void this.choose('选择登记状态', 'register_status', registerStatus_TitleArr)}
          />
          {this.day('核准日期', 'approved_date')}
          {this.text('所属省份', 'provice_subjiect', {maxLength: 20})}
          {this.text('住所', 'abode', {maxLength: 100, multiline: true})}
          {this.text('经营范围', 'business_scope', {maxLength: 500, multiline: true})}
          {hasTerm(paper) && this.day('营业期限自', 'operat_date_from')}
          {hasTerm(paper) && this.day('营业期限至', 'up_to_date')}
        </FormCard>
      </>
    );
  }
}
