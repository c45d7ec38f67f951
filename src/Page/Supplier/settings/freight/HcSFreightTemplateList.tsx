/*
 * Lists the freight templates of one logistics type and lets the supplier create, change,
 * recommend, switch or delete them. Cards report an action type with their template, and a table
 * of handlers either opens the edit page or sends a write with a question to confirm. Both ways
 * are given the same reload, so the list is asked for again rather than patched in place. Each
 * answer also updates isEmpty, which decides whether consumables get the create button.
 */
import {TriangleAlert} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Acting} from '../../../../Component/Acting';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {PagedList} from '../../../../Component/PagedList';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {type ListedFreightTemplate, LogisticsType} from '../records';
import {HcSFreightTemplateCard, type LogisticsActionType} from './FreightCard';

/** Freight templates of one kind. */
export class HcSFreightTemplateList extends Acting<{type: LogisticsType}, {isEmpty: boolean}> {
  /**
   * Starts false so that the consumable tab shows no create button before an answer has come. It
   * turns true only for a loaded answer without rows; a consumable list that has a template hides
   * the button, while the flower list shows it regardless.
   */
  state = {isEmpty: false};
  private list = createRef<PagedList<ListedFreightTemplate>>();

  /**
   * Sends no page number, so one answer is the whole list; endsWith therefore returns true for
   * whatever comes back.
   */
  private load = () => ask('hcs_basics_getFreightList', {type: this.props.type});
  private reload = () => this.list.current?.reload();

  /**
   * Opens the form for an existing carrier, or a blank one when called without an argument; then
   * the logistics_company key is left out altogether rather than sent as undefined.
   */
  private open = (logistics_company?: string) =>
    PushToPage('HcSAddLogisticsPage', {
      ...(logistics_company && {logistics_company}),
      type: this.props.type,
      callback: () => void this.reload(),
    });

  /**
   * Typed as a Record over LogisticsActionType, so a new action on the card won't compile until it
   * has a handler here.
   */
  private actions: Record<LogisticsActionType, (template: ListedFreightTemplate) => void> = {
    Modify: ({logistics_company}) => this.open(logistics_company),
    Recommend: ({logistics_company, is_recommend}) => {
      // Number comes first because the text '0' is truthy by itself. '1' gives 0 and asks to
      // cancel; '0' or a missing value gives 1 and asks to set.
      const next = Number(is_recommend) ? 0 : 1;
      void this.write({
        path: 'hcs_basics_setRecommend',
        params: {logistics_company, recommend_type: next},
        question: `是否${next ? '设置' : '取消'}推荐该运费配置？`,
        fails: '设置失败',
        reload: this.reload,
      });
    },
    ActiveStatus: ({logistics_company, status: before}) => {
      // The opposite of the status on the card, and also what picks the wording: before '1' gives
      // 0 and asks about 禁用, before '0' gives 1 and asks about 开启.
      const status = Number(before) ? 0 : 1;
      void this.write({
        path: 'hcs_basics_setStatus',
        params: {logistics_company, status},
        question: `是否${status ? '开启' : '禁用'}该运费配置？`,
        fails: '设置失败',
        reload: this.reload,
      });
    },
    Delete: ({logistics_company}) =>
      void this.write({
        path: 'hcs_basics_setDelete',
        params: {logistics_company},
        question: '是否删除该运费配置？',
        fails: '删除失败',
        reload: this.reload,
      }),
  };
  private act = (type: LogisticsActionType, template: ListedFreightTemplate) => this.actions[type](template);
  private drawRow = (row: ListedFreightTemplate) => (
    <HcSFreightTemplateCard data={row} type={this.props.type} onAction={this.act} />
  );

  render() {
    const isConsumable = this.props.type === LogisticsType.Consumable;
    return (
      <View style={s.flex1}>
        <PagedList
          ref={this.list}
          load={this.load}
          endsWith={() => true}
          keyOf={({logistics_company}) => logistics_company}
          renderRow={this.drawRow}
          onAnswer={({rows, loaded}) => this.setState({isEmpty: loaded && !rows.length})}
          header={
            isConsumable ? (
              <View style={styles.head}>
                <TriangleAlert size={14} color={s.colorWarn} />
                <Text style={[s.flex1, s.fs_12, {color: s.colorWarn, lineHeight: 18}]}>
                  耗材运费创建成功后，客户购买耗材均会默认为该种物流方式。
                </Text>
              </View>
            ) : null
          }
          emptyText="暂无运费配置信息"
          noMoreTitle="我是有底线的~"
        />
        {(!isConsumable || this.state.isEmpty) && (
          <BottomActionBar data={[{name: '创建', callback: () => this.open()}]} />
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  head: {...s.flexRow, gap: 6, paddingHorizontal: 12, paddingVertical: 8, backgroundColor: '#FFF7EC'},
});
