/*
 * Draws help articles as a plain list of tappable titles and passes the id of the tapped one to
 * its owner.
 */
import {ChevronRight} from 'lucide-react-native';
import {StyleSheet, Text} from 'react-native';
import * as s from '../style';
import {Touch} from './Touch';

/**
 * Both fields may be missing; they fall back to an empty text, and rows are keyed by place, not by
 * id.
 */
export interface HelpArticle {
  article_id?: string;
  article_title?: string;
}

/** Questions, one a row. */
export const ArticleRows = ({articles, onOpen}: {articles: readonly HelpArticle[]; onOpen: (id: string) => void}) => (
  <>
    {articles.map(({article_id = '', article_title = ''}, at) => (
      <Touch key={at} onPress={() => onOpen(article_id)} style={[styles.row, at > 0 && s.br_t]}>
        <Text numberOfLines={1} style={[s.flex1, s.fs_14, s.c_3]}>
          {article_title}
        </Text>
        <ChevronRight size={16} color={s.color9} />
      </Touch>
    ))}
  </>
);

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, gap: 8, minHeight: 48, paddingVertical: 4},
});
