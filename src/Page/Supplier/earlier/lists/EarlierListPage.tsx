import {createRef, type ReactElement, type RefObject} from 'react';
import {StyleSheet, View} from 'react-native';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {SearchField} from '../../../../Component/SearchField';
import {TabPages} from '../../../../Component/TabPages';
import {Tabs} from '../../../../Component/Tabs';
import * as s from '../../../../style';
import {publish} from './GoodsRows';
import {HcSSetupBanner} from './HcSSetupBanner';

interface GoodsList {
  _doSearch: (keyword?: string) => void;
  _getData: (more?: boolean) => unknown;
}
interface State {
  index: number;
  typed: string;
}

/** Two lists of goods beside each other, with one search for both. */
export abstract class EarlierListPage extends Page<{isCitySupplier?: unknown}, State> {
  state: State = {index: 0, typed: ''};
  protected abstract title: string;
  protected abstract tabs: readonly {title: string; status: string}[];
  /** A search ends as soon as its words are deleted, not only at a tap on the clearing mark. */
  protected endsByHand = false;
  /** A tab reads again each time it is shown. */
  protected readsAgain = false;
  protected lists = [createRef<GoodsList>(), createRef<GoodsList>()];
  protected abstract drawList(status: string, ref: RefObject<GoodsList | null>): ReactElement;

  private search = (keyword = '') => {
    for (const list of this.lists) list.current?._doSearch(keyword);
  };
  private type = (typed: string) => {
    this.setState({typed});
    if (!typed && this.endsByHand) this.search();
  };
  private turn = (index: number) => {
    this.setState({index});
    if (this.readsAgain) void this.lists[index]?.current?._getData();
  };
  /** Reads the other tab again, for goods that have left one tab are in the other. */
  protected readOther = (status: string) =>
    void this.lists[this.tabs.findIndex(tab => tab.status !== status)]?.current?._getData();
  private renderPage = (index: number) => this.drawList(this.tabs[index]?.status ?? '', this.lists[index]!);

  render() {
    const {index, typed} = this.state;
    const titles = this.tabs.map(({title}) => title);
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={this.title} showRightTouch rightText="发布" rightAction={publish} />
        <View style={styles.search}>
          <SearchField
            value={typed}
            onChange={this.type}
            onSubmit={() => this.search(typed)}
            onClear={() => {
              this.setState({typed: ''});
              this.search();
            }}
            placeholder="搜索商品名称"
          />
        </View>
        <HcSSetupBanner isSameCitySup={!!this.params.isCitySupplier} />
        <TabPages
          titles={titles}
          index={index}
          onChange={this.turn}
          bar={<Tabs tabs={titles} index={index} onChange={this.turn} isEven style={s.bgc_w} />}
          renderPage={this.renderPage}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({search: {...s.flexRow, ...s.bgc_w, paddingHorizontal: 12, paddingVertical: 6}});
