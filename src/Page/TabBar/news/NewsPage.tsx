/*
 * Loads the kinds of news and draws a tab for each, whose rows NewsTypeList then loads by itself.
 * The tab comes from the route until the reader picks another.
 */
import {ask} from '../../../api/ask';
import {RecordPage} from '../../../Component/RecordPage';
import {TabPages} from '../../../Component/TabPages';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {TabBarRoutes} from '../routes';
import {NewsTypeList} from './NewsTypeList';

export interface NewsType {
  news_type?: string | number;
  news_type_title?: string;
}

/** The platform's news, a tab for each kind. */
export default class NewsPage extends RecordPage<TabBarRoutes['NewsPage'], NewsType[], {chosen: number | null}> {
  /**
   * Null means nothing picked yet; 0 is a real choice, hence ?? and not || in draw.
   */
  state: {chosen: number | null} = {chosen: null};
  protected title = 'Zinquo资讯';
  protected scrolls = false;

  protected async load() {
    const answer = await ask('index/news_list');
    return answer.ok ? {...answer, data: recordsIn(answer.data?.news_type)} : answer;
  }

  private drawPage = (index: number) => <NewsTypeList item={this.record.value?.[index] ?? {}} />;

  protected draw(tabs: NewsType[]) {
    // Compares as text, so '35' finds 35 too. An unknown kind gives -1, which Math.max turns into
    // the first tab.
    const wanted = tabs.findIndex(({news_type}) => String(news_type) === String(this.params.data ?? ''));
    return (
      <TabPages
        titles={tabs.map(({news_type_title}) => news_type_title ?? '')}
        index={this.state.chosen ?? Math.max(0, wanted)}
        onChange={chosen => this.setState({chosen})}
        textColor={s.color3}
        renderPage={this.drawPage}
      />
    );
  }
}
