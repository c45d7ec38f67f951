/*
 * Turns a server's HTML into native views: the text goes through `withoutPrograms`, then to the
 * renderer with styles per tag. Styles and source keep their identity between draws, so the
 * renderer need not process an unchanged article again.
 */
import RenderHtml, {type MixedStyleDeclaration} from '@native-html/render';
import {memo, useMemo} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import * as s from '../style';
import {withoutPrograms} from '../util';
import {PushToWebPage} from '../webProjects';

interface Props {
  /** As the server sends it. */
  html: string | null | undefined;
  /** What the pictures may take. */
  width?: number;
  fontSize?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

const tags: Record<string, MixedStyleDeclaration> = {
  p: {marginTop: 0, marginBottom: 12},
  a: {color: s.colorLink, textDecorationLine: 'none'},
  img: {borderRadius: 8},
  h1: {fontSize: 20, marginVertical: 12},
  h2: {fontSize: 18, marginVertical: 12},
  h3: {fontSize: 16, marginVertical: 10},
};
/**
 * Only addresses that begin with http: or https:, in any case, open the web page; a tap on a
 * mailto: link does nothing.
 */
const renderersProps = {
  a: {onPress: (_: unknown, url: string) => void (/^https?:/i.test(url) && PushToWebPage({url}))},
  img: {enableExperimentalPercentWidth: true},
};
/** An article that comes as HTML, drawn with the phone's own texts and pictures. */
export const HtmlArticle = memo(
  ({html, width = s.SCREEN_WIDTH - 24, fontSize = 15, color = s.color3, style}: Props) => {
    // The line height follows the font size: 15 gives 24.
    const base = useMemo(() => ({fontSize, color, lineHeight: Math.round(fontSize * 1.6)}), [fontSize, color]);
    // A missing article becomes an empty text, where `String(null)` alone would draw the word
    // "null".
    const source = useMemo(() => ({html: withoutPrograms(String(html ?? ''))}), [html]);
    return (
      <View style={style}>
        <RenderHtml
          source={source}
          contentWidth={width}
          baseStyle={base}
          tagsStyles={tags}
          renderersProps={renderersProps}
          enableExperimentalMarginCollapsing
        />
      </View>
    );
  },
);
