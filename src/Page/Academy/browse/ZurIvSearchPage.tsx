import {createRef} from 'react';
import {ScrollView, type TextInput, View} from 'react-native';
import {KeywordHistory} from '../../../Component/KeywordHistory';
import {readHistory, type SearchHistoryKeyword, saveHistory, withKeyword} from '../../../Component/keywords';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {SearchField} from '../../../Component/SearchField';
import {Hy_Search_keyWord} from '../../../host/storageKeys';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

interface State {
  keyword: string;
  history: SearchHistoryKeyword[];
}

/** Looks for lessons, also by what was looked for before. */
export default class ZurIvSearchPage extends Page<object, State> {
  state: State = {keyword: '', history: []};
  private field = createRef<TextInput>();

  async componentDidMount() {
    this.after(0.5, () => this.field.current?.focus());
    this.setState({history: await this.latest('history', readHistory(Hy_Search_keyWord))});
  }
  private keep = (history: SearchHistoryKeyword[]) => {
    this.setState({history});
    void saveHistory(Hy_Search_keyWord, history).catch(() => {});
  };
  private search = (text: string) => {
    const keyword = text.trim();
    if (!keyword) return toast('请输入课程关键字');
    this.keep(withKeyword(this.state.history, keyword));
    PushToPage('ZurIvSearchResultPage', {keyword});
  };

  render() {
    const {keyword, history} = this.state;
    const search = () => this.search(keyword);
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          centerContent={() => (
            <SearchField
              ref={this.field}
              value={keyword}
              onChange={text => this.setState({keyword: text})}
              onSubmit={search}
              placeholder="请输入课程关键字"
            />
          )}
          showRightTouch
          rightText="搜索"
          rightAction={search}
        />
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={s.p_12}>
          <KeywordHistory history={history} onSearch={this.search} onChange={this.keep} />
        </ScrollView>
      </View>
    );
  }
}
