/*
 * Form cards for publishing goods: category, name and search words, then pictures, then purchase
 * notes. The cards keep no copy of the goods: they draw what data holds and report a change as a
 * part with just the fields concerned, which comes back to them as new data. Only the keyword
 * dialog has state of its own, for the text until it is confirmed. Lists are never altered in
 * place; a new array is reported instead.
 */
import {Plus, X} from 'lucide-react-native';
import {createRef, type Ref} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {CommonAlertModal} from '../../../../Component/CommonAlertModal';
import {CountedText, FieldView, FormCard, FormRow, TextRow} from '../../../../Component/forms';
import {Living} from '../../../../Component/Living';
import {PictureGrid} from '../../../../Component/PictureGrid';
import {TextInput} from '../../../../Component/TextInput';
import {Touch} from '../../../../Component/Touch';
import {useTheme} from '../../../../Component/theme';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {recordsIn, textsIn} from '../../../../util';
import type {HcGoodsSpu} from '../records';
import {MOST_KEYWORDS, MOST_PICTURES} from './spu';

/**
 * What onChange receives has to be merged into the goods, since putting it in their place would
 * lose every other field.
 */
export interface BlockProps {
  data: HcGoodsSpu;
  onChange: (part: HcGoodsSpu) => void;
}

/** A word by which buyers find the goods. */
class HcSAddKeywordModal extends Living<object, {text: string}> {
  state = {text: ''};
  private modal = createRef<CommonAlertModal>();

  /**
   * done is called only on confirmation, with the text as it stands then, because the state is
   * read inside the callback. The text may still be blank; trimming is left to the caller.
   */
  _show = (text: string, done: (text: string) => void): void => {
    this.setState({text});
    this.modal.current?._show('', confirmed => confirmed && done(this.state.text));
  };
  _hide = (): void => this.modal.current?._hide();

  render() {
    return (
      <CommonAlertModal ref={this.modal} title="添加关键字" titleFontSize={18}>
        <TextInput
          autoFocus
          multiline
          maxLength={20}
          placeholder="请输入关键字"
          placeholderTextColor={s.color9}
          accessibilityLabel="请输入关键字"
          value={this.state.text}
          onChangeText={text => this.setState({text})}
          style={styles.keyword}
        />
      </CommonAlertModal>
    );
  }
}

/** Category, name and search words. */
export class HcSBaseInfoView extends Living<BlockProps> {
  private modal = createRef<HcSAddKeywordModal>();

  private add = () => {
    const words = textsIn(this.props.data.search_keyword);
    // Checked before the dialog opens, so nobody types a word that could not be added.
    if (words.length >= MOST_KEYWORDS) return toast(`最多添加${MOST_KEYWORDS}个关键词`);
    this.modal.current?._show('', text => {
      // " rose " is added as "rose", and a word of blanks alone is dropped without a message. A
      // word that is already there is added again.
      const word = text.trim();
      if (word) this.props.onChange({search_keyword: [...words, word]});
    });
  };

  render() {
    const {data, onChange} = this.props;
    // Words may repeat, so deleting goes by place: of a, b, a, pressing the last leaves a, b. The
    // key includes the place for the same reason, as two equal words would otherwise share one.
    const words = textsIn(data.search_keyword);
    return (
      <FormCard title="基本信息">
        <FormRow label="当前类目：">
          <Text numberOfLines={1} style={[s.fs_14, s.c_6]}>
            {data.cate_name}
          </Text>
        </FormRow>
        <TextRow
          label="商品名称："
          field="name"
          maxLength={20}
          placeholder="不可超过20个汉字"
          value={data.goods_name}
          onChange={goods_name => onChange({goods_name})}
        />
        <FormRow label="搜索关键词：" labelWidth={94} field="keywords" isLong>
          <View style={styles.words}>
            {words.map((word, at) => (
              <Touch
                key={`${at}${word}`}
                label={`删除关键词${word}`}
                onPress={() => onChange({search_keyword: words.filter((_, other) => other !== at)})}
                style={styles.word}
              >
                <Text style={[s.fs_13, s.c_3]}>{word}</Text>
                <X size={13} color={s.color9} />
              </Touch>
            ))}
            <AddChip onPress={this.add} />
          </View>
          <HcSAddKeywordModal ref={this.modal} />
        </FormRow>
      </FormCard>
    );
  }
}
/**
 * Borrows the shape of a keyword chip; the theme colours come later in the style array and so
 * replace the grey ones.
 */
const AddChip = ({onPress}: {onPress: () => void}) => {
  const {color, c_t} = useTheme();
  return (
    <Touch onPress={onPress} label="+添加" style={[styles.word, {borderColor: color, backgroundColor: s.colorW}]}>
      <Plus size={13} color={color} />
      <Text style={[s.fs_13, c_t]}>添加</Text>
    </Touch>
  );
};

/** What buyers see first; the first picture stands for the goods. */
export const HcSGoodsPictureView = ({data, onChange, ref}: BlockProps & {ref?: Ref<PictureGrid>}) => {
  // Turns banner_id and thumbnail into the name and url that the grid works with, and onChange
  // below turns them back. The two mappings must mirror each other, or a picture that was not
  // touched would lose its id when the list is reported. These two fields are all that makes the
  // round trip.
  const pictures = recordsIn(data.goods_media_info).map(({banner_id, thumbnail}) => ({
    name: banner_id,
    url: thumbnail,
  }));
  // The order of the pictures carries meaning: the one at place 0 gets the main caption. While
  // there are none, the add tile bears that mark instead.
  return (
    <FormCard title={`上传商品图片（${pictures.length}/${MOST_PICTURES}）`}>
      <FieldView field="pictures" style={{paddingBottom: 12}}>
        <Text style={[s.fs_12, s.c_9, s.mb_8, s.mt_8]}>至少上传3张，主图作为商品封面图</Text>
        <PictureGrid
          ref={ref}
          byHost="mall"
          max={MOST_PICTURES}
          pictures={pictures}
          caption={at => (at ? '' : '主图')}
          addMark={pictures.length ? undefined : '主图'}
          onChange={chosen =>
            onChange({goods_media_info: chosen.map(({name, url}) => ({banner_id: name, thumbnail: url}))})
          }
        />
      </FieldView>
    </FormCard>
  );
};

/**
 * One string with line breaks, used both as the preview and as the value taken over. It is set
 * without being typed, so keep it within the 300 characters of the notes field.
 */
const suggestedNotes = [
  '1、当日16点之前下单，当日发货，16点之后下单，次日发货；',
  '2、发货后72小时内送货上门，节假日等特殊时期稍有24小时左右延迟；',
  '3、花材到店4小时内如有破损情况及时拍照联系客服；',
  '4、鲜切花下单即采，不接受退款退货。',
].join('\n');

/** What buyers should know, with a text to begin from. */
export const HcSPurchaseNotesView = ({data, onChange}: BlockProps) => (
  <FormCard title="购买须知">
    <View>
      <Text style={[s.fs_12, s.c_9, s.mt_8]}>（以下内容仅供参考，请根据您的实际情况进行修改）</Text>
      <CountedText
        field="notes"
        max={300}
        height={110}
        placeholder="请至少输入10个字的描述"
        value={data.purchase_notes}
        onChange={purchase_notes => onChange({purchase_notes})}
      />
      <SuggestedNotes text={suggestedNotes} onTake={() => onChange({purchase_notes: suggestedNotes})} />
    </View>
  </FormCard>
);
/**
 * The whole box is one button, and the caller decides what taking the text means. For the purchase
 * notes it replaces whatever was written there rather than adding to it.
 */
export const SuggestedNotes = ({text, onTake}: {text: string; onTake: () => void}) => {
  const {color, c_t} = useTheme();
  return (
    <Touch onPress={onTake} style={[styles.suggested, {borderColor: color}]}>
      <Text style={[s.fs_12, s.c_6, {lineHeight: 19}]}>{text}</Text>
      <Text style={[s.fs_13, s.fw_m, s.ta_r, s.mt_4, c_t]}>快捷添加</Text>
    </Touch>
  );
};

/**
 * word has a border in the colour of its own ground, so it goes unseen on a keyword, and the add
 * chip can colour it without growing by a pixel.
 */
const styles = StyleSheet.create({
  keyword: {
    ...s.fs_15,
    ...s.c_3,
    minHeight: 72,
    padding: 10,
    borderRadius: 8,
    backgroundColor: '#F7F7F7',
    textAlignVertical: 'top',
  },
  words: {...s.flexRow, ...s.flexWrap, gap: 8, paddingVertical: 8},
  word: {
    ...s.flexRow,
    ...s.aCenter,
    gap: 4,
    height: 32,
    paddingHorizontal: 12,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: '#F3F3F5',
    backgroundColor: '#F3F3F5',
  },
  suggested: {borderWidth: 1, borderRadius: 8, padding: 10, marginBottom: 12},
});
