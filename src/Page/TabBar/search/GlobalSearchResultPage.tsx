/*
 * Shows the answer to one search in three tabs and lets the member search again from the field on
 * top. The first answer comes with the page's params; a later one runs from `submitField` through
 * `findAll` into the state, and replaces the lists of all tabs together. `drawPage` picks the list
 * that belongs to a tab. A failed search shows a toast and leaves the earlier lists standing.
 */
import {View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {SearchField} from '../../../Component/SearchField';
import {TabPages} from '../../../Component/TabPages';
import {toast} from '../../../host/toast';
import {GoBack} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn, withoutBlanks} from '../../../util';
import type {TabBarRoutes} from '../routes';
import {SearchAcademyResultList} from './SearchAcademyResultList';
import {SearchMallResultList} from './SearchMallResultList';
import {SearchShopResultList} from './SearchShopResultList';
import {findAll, type SearchPrepareResult} from './search';

/**
 * The order is a contract: `drawPage` and the param `search_type` address the tabs by these
 * places, 0 to 2.
 */
const tabs = ['找店铺', 'Zinquo商城', 'Zinquo学院'];

interface State {
  data: SearchPrepareResult;
  keywords: string;
  index: number;
}

/** What one keyword finds among shops, flower material and lessons. */
export default class GlobalSearchResultPage extends Page<TabBarRoutes['GlobalSearchResultPage'], State> {
  /**
   * The first tab is forced into the range of `tabs`: a `search_type` of 5 becomes 2, -1 becomes
   * 0, and a missing one turns from NaN into 0.
   */
  state: State = {
    data: this.params.data ?? {},
    keywords: this.params.keywords ?? '',
    index: Math.max(0, Math.min(tabs.length - 1, Number(this.params.search_type) || 0)),
  };
  /**
   * A plain field and not state, since nothing draws it and a second submit has to see the change
   * at once.
   */
  private isSearching = false;
  /** Each answer gets lists of its own, which begin at their top. */
  private answers = 0;

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
  }

  private submitField = async () => {
    const keywords = withoutBlanks(this.state.keywords);
    if (!keywords) return toast('请输入关键词', 1);
    // A submit during a running search is dropped, not queued.
    if (this.isSearching) return;
    this.isSearching = true;
    const {ok, data} = await this.latest(
      'search',
      findAll(keywords).finally(() => {
        // Released in `finally`, so a failed request frees the field as well; otherwise one
        // failure would block every later search.
        this.isSearching = false;
      }),
    );
    if (!ok) return toast('数据请求失败', 1);
    // Raised before `setState`, because the render that follows reads it as the key of the lists.
    // Changing this field alone draws nothing.
    this.answers++;
    this.setState({data: data ?? {}, keywords});
  };

  private drawPage = (index: number) => {
    const {answers: key} = this;
    const {data, keywords} = this.state;
    if (index === 1) return <SearchMallResultList key={key} data={recordsIn(data.hcsc_list)} />;
    if (index === 2) return <SearchAcademyResultList key={key} data={recordsIn(data.zuriv_list)} />;
    return <SearchShopResultList key={key} data={recordsIn(data.store_list)} keywords={keywords} />;
  };

  render() {
    const {index, keywords} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          hideLeftTouch
          lineColor={s.colorClear}
          centerContent={() => (
            <SearchField
              value={keywords}
              onChange={text => this.setState({keywords: text})}
              onSubmit={this.submitField}
              placeholder="请输入店铺名/花材名/课程名等"
            />
          )}
          showRightTouch
          rightText="取消"
          rightAction={() => GoBack()}
        />
        <TabPages
          titles={tabs}
          index={index}
          onChange={at => this.setState({index: at})}
          renderPage={this.drawPage}
          turn={this.state}
        />
      </View>
    );
  }
}
