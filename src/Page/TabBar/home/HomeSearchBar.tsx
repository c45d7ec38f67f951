/*
 * Draws a line of rotating search suggestions that moves on by itself and cannot be scrolled by
 * hand; a tap on an entry opens the keyword page with a search text.
 */
import {useEffect, useState} from 'react';
import {StyleSheet, Text} from 'react-native';
import {BannerSwiper} from '../../../Component/BannerSwiper';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {SEARCH_HINT, searchWords} from '../search/search';

/** What others search for, one after another; a tap searches for it. */
export const HomeSearchBar = ({isLight}: {isLight?: boolean}) => {
  const [words, setWords] = useState<string[]>([]);
  // void keeps the promise from being returned, since React would take it for a cleanup function.
  useEffect(() => void searchWords().then(setWords), []);
  // Until words arrive, or if none come, the hint is cut at its slashes: 'a/b' would give two
  // entries, yet a tap on either passes the whole hint on.
  const shown = words.length ? words : SEARCH_HINT.split('/');
  return (
    <BannerSwiper autoplay horizontal={false} showsPagination={false} scrollEnabled={false} containerStyle={styles.bar}>
      {shown.map((word, index) => (
        <Touch
          key={index}
          role="search"
          label={`搜索：${word}`}
          onPress={() => PushToPage('Selectkeywords', {toSearch: words.length ? word : SEARCH_HINT})}
          style={[s.flex1, s.jCenter]}
        >
          <Text numberOfLines={1} style={[s.fs_14, isLight ? s.c_w : s.c_9]}>
            {word}
          </Text>
        </Touch>
      ))}
    </BannerSwiper>
  );
};

const styles = StyleSheet.create({
  bar: {height: 34, flex: 1},
});
