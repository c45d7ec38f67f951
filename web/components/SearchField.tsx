/*
 * Shows a search field together with the history of earlier words. Both write the same text state,
 * so picking a word from the history fills the field.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {KeywordHistory} from '../../src/Component/KeywordHistory';
import {SearchField} from '../../src/Component/SearchField';
import * as s from '../../src/style';

const Search = () => {
  const [text, setText] = useState('');
  // Kept in memory, so the history is back to these four words after a remount. keep is async but
  // has nothing to wait for here.
  const [history, setHistory] = useState(['红玫瑰', '生日花束', '西湖区', '开业花篮'].map(key => ({key, atLine: 1})));
  return (
    <View style={[s.gap_12, s.ph_16]}>
      <View style={s.flexRow}>
        <SearchField value={text} onChange={setText} placeholder="订单编号、收货人或商品" />
      </View>
      <KeywordHistory words={{list: history, keep: async list => setHistory(list)}} onSearch={setText} />
    </View>
  );
};

export default [{title: '搜索框和搜索历史', element: <Search />}];
