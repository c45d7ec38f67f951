import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {TabPages} from '../../../Component/TabPages';
import {NativeApi} from '../../../host/NativeApi';
import {WaitToDo} from '../../../host/toast';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {TabBarRoutes} from '../routes';
import {NewsTypeList} from './NewsTypeList';

export interface NewsType {
  news_type?: string | number;
  news_type_title?: string;
}

/** The platform's news, a tab for each kind. */
export default class NewsPage extends Page<TabBarRoutes['NewsPage'], {tabs: NewsType[]; index: number}> {
  state = {tabs: [] as NewsType[], index: 0};

  componentDidMount() {
    void this.load();
  }

  private load = async () => {
    NativeApi.showHud();
    const letGo = this.atEnd(NativeApi.hiddenHud);
    const {ok, data, msg} = await this.latest(
      'types',
      ask<{news_type?: NewsType[]}>('index/news_list', {}, {method: 'GET'}),
    );
    letGo();
    NativeApi.hiddenHud();
    if (!ok) return WaitToDo(msg || '数据获取失败');
    const tabs = recordsIn(data?.news_type);
    const wanted = String(this.params.data ?? '');
    this.setState({
      tabs,
      index: Math.max(
        0,
        tabs.findIndex(({news_type}) => String(news_type) === wanted),
      ),
    });
  };
  private drawPage = (index: number) => <NewsTypeList item={this.state.tabs[index] ?? {}} />;

  render() {
    const {tabs, index} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="Zinquo资讯" />
        {tabs.length > 0 && (
          <TabPages
            titles={tabs.map(({news_type_title}) => news_type_title ?? '')}
            index={index}
            onChange={at => this.setState({index: at})}
            textColor={s.color3}
            renderPage={this.drawPage}
          />
        )}
      </View>
    );
  }
}
