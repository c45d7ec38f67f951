import {createRef, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Acting} from '../../../../Component/Acting';
import {PagedList} from '../../../../Component/PagedList';
import {PageStateView} from '../../../../Component/PageStateView';
import {Touch} from '../../../../Component/Touch';
import {useTheme} from '../../../../Component/theme';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {GoodsManageScreenType} from '../../goods/manage/listQuery';
import type {HcGoodsSku} from '../../goods/records';
import {SpecLine} from '../../goods/spec/SpecLine';
import type {HcSRowButton} from './buttons';

interface Props {
  /** Of the tab. */
  status: string;
  /** Runs when goods may have moved to the other tab. */
  moved?: () => void;
}

/** Goods in one state, whose rows have the buttons of a table. */
export abstract class GoodsRows<Operation extends string> extends Acting<Props, {keyword: string}> {
  state = {keyword: ''};
  protected list = createRef<PagedList<HcGoodsSku>>();

  /** The state that the tab stands for. */
  protected abstract stateOf(status: string): number;
  protected abstract buttons(status: string): readonly HcSRowButton<Operation>[];
  protected abstract operations: Record<Operation, (sku: HcGoodsSku) => void>;
  /** Dialogs of the list. */
  protected modals(): ReactNode {
    return null;
  }

  /** The first page again, or the next one. */
  _getData = (more = false): Promise<unknown> | undefined =>
    more ? this.list.current?.loader.more() : this.list.current?.reload();
  _doSearch = (keyword = ''): void => this.setState({keyword: keyword.trim()}, () => this.list.current?.refresh());
  protected reload = () => this.list.current?.readAgain();

  private load = (page: number, limit: number, goods_name: string) =>
    ask('hc_supplier_api_GoodsNew_getGoodsList', {
      ...{type: GoodsManageScreenType.Spec, goods_type: 0, cate_id: 0},
      ...{status: this.stateOf(this.props.status), goods_name, page, limit},
    });
  private drawRow = (sku: HcGoodsSku) => (
    <View style={styles.card}>
      <SpecLine sku={sku} />
      <View style={styles.buttons}>
        {this.buttons(this.props.status).map(({name, funName, isRed}) => (
          <Pill key={name} text={name} isRed={isRed} onPress={() => this.operations[funName](sku)} />
        ))}
      </View>
    </View>
  );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <PagedList
          ref={this.list}
          load={this.load}
          query={this.state.keyword}
          keyOf={({goods_id}) => goods_id}
          renderRow={this.drawRow}
          empty={
            <PageStateView
              emptySourceStyle={{width: 270, height: 189}}
              promptText="暂无相关商品"
              btnText="发布商品"
              callback={publish}
            />
          }
          noMoreTitle="我是有底线的~"
        />
        {this.modals()}
      </View>
    );
  }
}
export const publish = () => PushToPage('HcSSelectGoodsPage');

const Pill = ({text, isRed, onPress}: {text: string; isRed?: boolean; onPress: () => void}) => {
  const theme = useTheme();
  const color = isRed ? '#E0393C' : theme.color;
  return (
    <Touch onPress={onPress} hitSlop={6} style={[s.center, styles.pill, {borderColor: color}]}>
      <Text style={[s.fs_12, s.fw_b, {color}]}>{text}</Text>
    </Touch>
  );
};

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, marginHorizontal: 12, marginTop: 12, padding: 12, gap: 10},
  buttons: {...s.flexRow, ...s.flexWrap, ...s.jEnd, gap: 8},
  pill: {height: 28, borderRadius: 14, borderWidth: 1, paddingHorizontal: 12},
});
