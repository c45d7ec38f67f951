/*
 * Lets several categories be ticked in a sheet, with a second sheet inside it to look through the
 * choice and remove from it. The state keeps only ids in `ticked`; `_getSelectCate` works out the
 * chosen records from `data` whenever they are needed, for the foot, the second sheet and the
 * final `callback`. Loading and creating replace `data` but leave the ticks alone. Nothing reaches
 * the owner before the main sheet is confirmed.
 */
import {ChevronDown, ChevronRight, ChevronUp, Trash2} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../api/ask';
import {toast} from '../host/toast';
import * as s from '../style';
import {recordsIn} from '../util';
import {Acting} from './Acting';
import {Button} from './Button';
import {RadioMark} from './Choice';
import {LoadStateView} from './LoadStateView';
import {SheetModal} from './SheetModal';
import {TextInput} from './TextInput';
import {Touch} from './Touch';

/**
 * Ticks and folds compare `cat_id` alone, so an id must be unique across both levels: an upper
 * category sharing one with a child would be ticked along with it.
 */
export interface NkCategory {
  cat_id: string;
  cat_name?: string;
  /**
   * Just one level below is read here; children of children are neither drawn nor chosen.
   */
  children?: NkCategory[];
}
interface State {
  data: NkCategory[];
  isLoading: boolean;
  cate_name: string;
  /** Ids of what is ticked; a category with others below it never is. */
  ticked: string[];
  /** Upper categories that are folded up, in the list and among the chosen. */
  folded: string[];
  /**
   * Kept apart from `folded`, so folding among the chosen leaves the main list as it was.
   */
  detailFolded: string[];
}

const below = ({children}: NkCategory) => recordsIn(children);
/**
 * Gives a new list either way and leaves the old one untouched, as state needs. With ['3', '5'],
 * flipping '5' gives ['3'], and flipping '7' gives ['3', '5', '7'].
 */
const flip = (list: string[], id: string) => (list.includes(id) ? list.filter(each => each !== id) : [...list, id]);
const namesOf = (categories: NkCategory[]) => categories.map(({cat_name}) => cat_name).join('、');

/** Categories of the shop's micro-store, several of them, with new ones made on the way. */
export class NkStoreCategoryPicker extends Acting<{callback: (chosen: NkCategory[]) => void}, State> {
  state: State = {data: [], isLoading: false, cate_name: '', ticked: [], folded: [], detailFolded: []};
  private sheet = createRef<SheetModal>();
  private detail = createRef<SheetModal>();

  _show = (): void => {
    this.sheet.current?.show();
    // Loads only while there is nothing to show. A later opening keeps the list already read, and
    // a first load that failed or came back empty is tried again.
    if (!this.state.data.length) void this._getData();
  };
  _hide = (): void => this.sheet.current?.hide();

  private _getData = async () => {
    this.setState({isLoading: true});
    const {ok, data} = await this.latest(
      'categories',
      ask('seller_new_get_nk_shop_goods_cate', {shop_id: 1, is_get_all_cate: '1'}),
    );
    // A failed load keeps the categories from before, so a reload that goes wrong does not empty
    // the list. A ticked id that is no longer in the new list simply drops out of
    // `_getSelectCate`, which starts from `data`.
    this.setState(({data: before}) => ({isLoading: false, data: ok ? recordsIn(data?.list) : before}));
    return ok;
  };

  private _createCate = () => {
    const {cate_name} = this.state;
    // An empty name ends here with a toast, before anything is sent.
    if (!cate_name) return toast('请填写分类名称');
    void this.write({
      path: 'seller_new_create_nk_category',
      params: {cat_name: cate_name},
      busy: '',
      fails: '创建分类失败',
      reload: this._getData,
      done: () => this.setState({cate_name: ''}),
    });
  };

  /** What is ticked, in the order of the list. */
  private _getSelectCate = (): NkCategory[] =>
    this.state.data
      .flatMap(category => (below(category).length ? below(category) : [category]))
      .filter(({cat_id}) => this.state.ticked.includes(cat_id));
  /**
   * Works on the ticks as they are when the update is applied, so two quick taps both count.
   */
  private tick = ({cat_id}: NkCategory) => this.setState(({ticked}) => ({ticked: flip(ticked, cat_id)}));
  /**
   * Takes the ids below along, so removing an upper category clears its whole group. With '4', '5'
   * and '9' ticked, removing a category whose children are '4' and '5' leaves '9'.
   */
  private untick = (category: NkCategory) => {
    const ids = [category, ...below(category)].map(({cat_id}) => cat_id);
    this.setState(({ticked}) => ({ticked: ticked.filter(id => !ids.includes(id))}));
  };
  /**
   * The choice is worked out when `hide` calls back, not at the tap, and may be an empty list. The
   * ticks stay in the state, so the next opening starts with them.
   */
  private ok = () => this.sheet.current?.hide(() => this.props.callback(this._getSelectCate()));

  render() {
    const {data, isLoading, cate_name} = this.state;
    // Worked out once per drawing and shared by the foot and the second sheet, so their counts
    // agree.
    const chosen = this._getSelectCate();
    return (
      <SheetModal ref={this.sheet} title="分类（可多选）" style={{height: s.SCREEN_HEIGHT * 0.75}}>
        <View style={[s.flexRow, s.aCenter, s.gap_8, s.ph_16, s.mb_8]}>
          <TextInput
            placeholder="填写分类名称可快速创建新的分类"
            placeholderTextColor={s.color9}
            maxLength={20}
            value={cate_name}
            onChangeText={text => this.setState({cate_name: text})}
            style={styles.field}
          />
          <Button small text="新建" onPress={this._createCate} />
        </View>
        <ScrollView style={s.flex1} keyboardShouldPersistTaps="handled">
          {data.length ? (
            data.map(this.renderCategory)
          ) : (
            <LoadStateView hideBtn isLoading={isLoading} promptText="暂无数据" style={{height: 260}} />
          )}
        </ScrollView>
        {data.length > 0 && this.renderFoot(chosen)}
        <SheetModal ref={this.detail} title={`已选择${chosen.length}个分类`} style={{height: s.SCREEN_HEIGHT * 0.6}}>
          <ScrollView style={s.flex1}>
            {chosen.length ? (
              data.map(this.renderChosen)
            ) : (
              <LoadStateView hideBtn promptText="暂无选择的分类" style={{height: 260}} />
            )}
          </ScrollView>
          <Button text="确定" onPress={() => this.detail.current?.hide()} style={s.mh_12} />
        </SheetModal>
      </SheetModal>
    );
  }

  /**
   * A category with children is only a button that folds them; one without is itself a checkbox.
   * This keeps upper categories out of `ticked`, in line with what `_getSelectCate` returns.
   */
  private renderCategory = (category: NkCategory) => {
    const {cat_id, cat_name} = category;
    const {folded, ticked} = this.state;
    const children = below(category);
    // The closed ones are listed, not the open ones, so categories that have just arrived start
    // unfolded.
    const isOpen = !folded.includes(cat_id);
    const Arrow = isOpen ? ChevronUp : ChevronDown;
    return (
      <View key={cat_id} style={s.border_b}>
        <Touch
          quick
          role={children.length ? 'button' : 'checkbox'}
          selected={children.length ? undefined : ticked.includes(cat_id)}
          onPress={() => (children.length ? this.setState({folded: flip(folded, cat_id)}) : this.tick(category))}
          style={styles.row}
        >
          {children.length ? <Arrow size={18} color={s.color6} /> : <RadioMark on={ticked.includes(cat_id)} />}
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>{cat_name}</Text>
        </Touch>
        {isOpen &&
          children.map(child => (
            <Touch
              key={child.cat_id}
              quick
              role="checkbox"
              selected={ticked.includes(child.cat_id)}
              onPress={() => this.tick(child)}
              style={[styles.row, styles.inner]}
            >
              <RadioMark on={ticked.includes(child.cat_id)} />
              <Text style={[s.fs_14, s.c_3]}>{child.cat_name}</Text>
            </Touch>
          ))}
      </View>
    );
  };

  private renderFoot(chosen: NkCategory[]) {
    // Each opening begins with every group unfolded, whatever was folded the last time.
    const open = () => {
      this.setState({detailFolded: []});
      this.detail.current?.show();
    };
    return (
      <View style={[s.flexRow, s.aCenter, s.gap_12, s.ph_16, s.br_t, {paddingTop: 10}]}>
        <View style={s.flex1}>
          <View style={[s.flexRow, s.aCenter, s.gap_8]}>
            <Text style={[s.fs_14, s.c_3]}>
              已选择<Text style={this.theme.c_t}>{chosen.length}</Text>个分类
            </Text>
            {chosen.length > 0 && (
              <Touch onPress={open} hitSlop={10} style={[s.flexRow, s.aCenter]}>
                <Text style={[s.fs_13, {color: s.colorLink}]}>查看</Text>
                <ChevronRight size={13} color={s.colorLink} />
              </Touch>
            )}
          </View>
          <Text numberOfLines={1} style={[s.fs_12, s.c_9]}>
            {namesOf(chosen) || '尚未选择分类'}
          </Text>
        </View>
        <Button text="确定" onPress={this.ok} style={{width: 120}} />
      </View>
    );
  }

  /**
   * Runs over all of `data` rather than the chosen records, because those are flat and no longer
   * tell which upper category they came from.
   */
  private renderChosen = (category: NkCategory) => {
    const {ticked, detailFolded} = this.state;
    const {cat_id} = category;
    const children = below(category);
    const inside = children.filter(child => ticked.includes(child.cat_id));
    // Leaves out groups with nothing ticked inside and single categories that are not ticked. An
    // id ticked before a reload gave its category children does not bring the row back, since
    // `_getSelectCate` then looks at the children instead.
    if (!inside.length && (children.length || !ticked.includes(cat_id))) return null;
    const isOpen = !detailFolded.includes(cat_id);
    const Arrow = isOpen ? ChevronUp : ChevronDown;
    const fold = () => this.setState({detailFolded: flip(detailFolded, cat_id)});
    return (
      <View key={cat_id} style={s.border_b}>
        <View style={styles.row}>
          <Touch quick onPress={inside.length ? fold : undefined} style={[s.flexRow, s.aCenter, s.gap_8, s.flex1]}>
            {inside.length > 0 && <Arrow size={18} color={s.color6} />}
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>{category.cat_name}</Text>
          </Touch>
          {this.renderRemove(category)}
        </View>
        {isOpen &&
          inside.map(child => (
            <View key={child.cat_id} style={[styles.row, styles.inner]}>
              <Text style={[s.flex1, s.fs_14, s.c_3]}>{child.cat_name}</Text>
              {this.renderRemove(child)}
            </View>
          ))}
      </View>
    );
  };
  /**
   * Serves both levels: on a child it removes that one, on an upper row all of its children. Once
   * the last is gone, the second sheet shows its empty text.
   */
  private renderRemove = (category: NkCategory) => (
    <Touch
      quick
      label={`移除${category.cat_name}`}
      onPress={() => this.untick(category)}
      hitSlop={8}
      style={[s.flexRow, s.aCenter, s.gap_4]}
    >
      <Trash2 size={14} color={s.colorTheme} />
      <Text style={[s.fs_13, s.c_t]}>移除</Text>
    </Touch>
  );
}

/**
 * `inner` is laid over `row`: its left padding of 41 wins over the 16 there, while the right side
 * keeps 16, so children stand 25 further in.
 */
const styles = StyleSheet.create({
  field: {
    ...s.flex1,
    ...s.fs_14,
    ...s.c_3,
    ...s.bgc_bg,
    minWidth: 0,
    height: 40,
    borderRadius: 8,
    paddingHorizontal: 12,
  },
  row: {...s.flexRow, ...s.aCenter, gap: 10, minHeight: 50, paddingHorizontal: 16},
  inner: {paddingLeft: 41},
});
