/*
 * Lets the shop keep its list of validity times for quotes: add, edit and delete. The list is read
 * through `load`, and both the editor and a deletion end in `reload`, so what is shown comes from
 * the server and is not patched by hand. Whoever opened the page can pass a `callback`, which is
 * registered on mounting.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {Button} from '../../Component/Button';
import {NavBar} from '../../Component/NavBar';
import {RecordPage} from '../../Component/RecordPage';
import {toast} from '../../host/toast';
import * as s from '../../style';
import {isOn, recordsIn} from '../../util';
import {DefaultTag} from './marks';
import {AddPriceTimeoutModal} from './modals/AddPriceTimeoutModal';
import type {OrderPoolRoutes} from './routes';
import {defaultPreset, type QuoteValidityPreset, validityText} from './validity';

/**
 * Checked before the editor opens: with 9 entries it still does, with 10 the toast comes. The
 * toast's text names the number too, so both must change together.
 */
const MOST = 10;

/** How long the shop's quotes stay valid, for the quote sheet to choose from. */
export default class RiseInPriceSetPage extends RecordPage<
  OrderPoolRoutes['RiseInPriceSetPage'],
  QuoteValidityPreset[]
> {
  private editor = createRef<AddPriceTimeoutModal>();

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
  }

  protected async load() {
    const answer = await ask('my_price_addprice_timeout_list');
    const list = recordsIn(answer.data);
    // An empty answer becomes a list with the default preset, so there is always a row to edit. A
    // failed answer passes through unchanged.
    return answer.ok ? {...answer, data: list.length ? list : [defaultPreset]} : answer;
  }

  private add = () => {
    // A list that is not loaded counts as 0 entries.
    if ((this.record.value?.length ?? 0) >= MOST) toast('最多只能添加10个报价时效哦~');
    else this.editor.current?._show();
  };

  private delete = ({id}: QuoteValidityPreset) =>
    this.write({
      path: 'my_price_del_addprice_timeout',
      params: {id},
      says: () => '删除成功',
      fails: '删除失败',
      reload: this.reload,
    });

  protected head(list: QuoteValidityPreset[] | null) {
    return (
      <NavBar
        title="设置报价时效"
        lineColor={s.colorClear}
        showRightTouch={!!list}
        rightText="+添加"
        rightColor={s.colorLink}
        rightAction={this.add}
      />
    );
  }

  /**
   * The last entry has no delete button, which keeps the list from running empty. The row's place
   * serves as key where a preset has no `id`, and the editor gets a copy, so setting its fields
   * does not alter the row.
   */
  protected draw(list: QuoteValidityPreset[]) {
    return (
      <View style={s.card}>
        <Text style={[s.fs_14, s.c_6]}>报价时效：</Text>
        <View>
          {list.map((preset, at) => (
            <View key={preset.id ?? at} style={[s.flexRow, s.flexWrap, s.aCenter, s.gap_8, {minHeight: 44}]}>
              <Text style={[s.fs_15, s.fw_m, s.c_3]}>{validityText(preset)}</Text>
              {isOn(preset.is_default) && <DefaultTag />}
              <View style={s.flex1} />
              {list.length > 1 && <Button small look="grey" text="删除" onPress={() => void this.delete(preset)} />}
              <Button small look="line" text="编辑" onPress={() => this.editor.current?._show({...preset})} />
            </View>
          ))}
        </View>
        <AddPriceTimeoutModal ref={this.editor} hadData={list} callback={this.reload} />
      </View>
    );
  }
}
