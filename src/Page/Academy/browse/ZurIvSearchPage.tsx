/*
 * Turns a typed or remembered word into a visit to the result page. The keyboard's submit, the
 * button in the bar and a tap on an earlier word all end in the same `search` method. One
 * `Keywords` object serves both sides: `search` adds to it and `KeywordHistory` draws from it.
 */
import {createRef} from 'react';
import {ScrollView, View} from 'react-native';
import {KeywordHistory} from '../../../Component/KeywordHistory';
import {Keywords} from '../../../Component/keywords';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {SearchField} from '../../../Component/SearchField';
import type {TextInput} from '../../../Component/TextInput';
import {Hy_Search_keyWord} from '../../../host/storageKeys';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

/** Looks for lessons, also by what was looked for before. */
export default class ZurIvSearchPage extends Page<object, {keyword: string}> {
  state = {keyword: ''};
  private searched = new Keywords(this, Hy_Search_keyWord);
  private field = createRef<TextInput>();

  componentDidMount() {
    // The field is looked up when the delay ends, and skipped if it is not mounted at that moment.
    this.after(0.5, () => this.field.current?.focus());
    this.searched.open();
  }
  /**
   * Takes the word as an argument instead of reading the state, so an earlier word can be searched
   * without being put in the field. " rose " is searched as "rose"; spaces alone end at the toast,
   * with nothing remembered and no page opened.
   */
  private search = (text: string) => {
    const keyword = text.trim();
    if (!keyword) return toast('请输入课程关键字');
    // Not awaited, so the result page opens without waiting for the word to be stored.
    void this.searched.add(keyword);
    PushToPage('ZurIvSearchResultPage', {keyword});
  };

  render() {
    const {keyword} = this.state;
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
          <KeywordHistory words={this.searched} onSearch={this.search} />
        </ScrollView>
      </View>
    );
  }
}
