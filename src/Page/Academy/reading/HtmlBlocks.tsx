import {createRef, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {toPage} from '../../../services/toPage';
import * as s from '../../../style';
import {readJson, recordsIn} from '../../../util';
import {HtmlBlockBridge} from './HtmlBlockBridge';
import type {HyHtmlBlock} from './htmlBlocks';

interface Props {
  /** As the servers send it; later versions leave what is read as it is. */
  html?: string;
  /** Pictures follow one another without space. */
  isDense?: boolean;
}
/** Seconds after the page has loaded in which its parts must have come; otherwise there are none. */
const AT_LAST = 1;
/** Seconds for which the text waits for its pictures. */
const PATIENCE = 5;
/** Of a picture that the page could not measure. */
const USUAL = 3 / 4;
const heightOf = (width = 0, height = 0) =>
  Math.round(s.SCREEN_WIDTH * (width > 0 && height > 0 ? height / width : USUAL));

/** The text in pieces: what leads to a page can be tapped. */
function linked(content: string, links: HyHtmlBlock['links']): ReactNode[] {
  const pieces: ReactNode[] = [];
  let rest = content;
  for (const {text = '', url = ''} of recordsIn(links)) {
    const at = rest.indexOf(text);
    if (at < 0 || !text || !/^(https?|zinquo):/i.test(url)) continue;
    pieces.push(
      rest.slice(0, at),
      <Text key={pieces.length} accessibilityRole="link" onPress={() => void toPage({url})} style={styles.link}>
        {text}
      </Text>,
    );
    rest = rest.slice(at + text.length);
  }
  return [...pieces, rest];
}

/** A paragraph; the cells of a table come with tabs between them. */
const Paragraph = ({content = '', links}: HyHtmlBlock) => {
  if (!content.includes('\t'))
    return (
      <Text selectable style={[styles.text, styles.paragraph]}>
        {linked(content, links)}
      </Text>
    );
  return (
    <View style={styles.table}>
      {content
        .split('\n')
        .filter(line => line.trim())
        .map((line, row) => (
          <View key={row} style={s.flexRow}>
            {line.split('\t').map((cell, at) => (
              <Text key={at} selectable style={[s.flex1, styles.text, styles.cell]}>
                {cell}
              </Text>
            ))}
          </View>
        ))}
    </View>
  );
};

/** The text and the pictures of an article, as high from the start as they stay. */
export class HtmlBlocks extends Living<Props, {blocks: HyHtmlBlock[]; isEmpty: boolean}> {
  state = {blocks: [] as HyHtmlBlock[], isEmpty: false};

  private bridge = createRef<HtmlBlockBridge>();

  componentDidMount() {
    this.after(PATIENCE, () => this.bridge.current?.cut());
  }
  private heard = (text: string) => {
    const blocks = recordsIn(readJson<HyHtmlBlock[]>(text, []));
    if (blocks.length) this.setState({blocks});
  };
  private loaded = () => this.after(AT_LAST, () => this.setState({isEmpty: true}));

  render() {
    const {html, isDense} = this.props;
    const {blocks, isEmpty} = this.state;
    if (!blocks.length)
      return html ? (
        <>
          {!isEmpty && <LoadStateView isLoading style={{height: s.SCREEN_HEIGHT}} />}
          <HtmlBlockBridge ref={this.bridge} html={html} onMessage={this.heard} onLoaded={this.loaded} />
        </>
      ) : null;
    return (
      <View style={[s.bgc_w, {paddingBottom: isDense ? 0 : 12}]}>
        {blocks.map(({type, imgs, ...text}, block) => {
          if (type === 'text')
            return (
              <View key={block} style={{paddingBottom: isDense ? 12 : 0}}>
                <Paragraph {...text} />
              </View>
            );
          if (type !== 'img') return null;
          return recordsIn(imgs).map(({src, width, height}, at) => (
            <PlaceholderImage
              key={`${block} ${at}`}
              url={src}
              style={{
                width: s.SCREEN_WIDTH,
                height: heightOf(width, height),
                marginTop: isDense || !(block || at) ? 0 : 12,
              }}
            />
          ));
        })}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  text: {...s.fs_15, ...s.c_6, lineHeight: 25},
  link: {color: s.hyStyleColor},
  paragraph: {paddingHorizontal: 12, paddingTop: 12},
  table: {margin: 12, marginBottom: 0, borderTopWidth: 1, borderLeftWidth: 1, borderColor: s.colorLine},
  cell: {padding: 6, borderRightWidth: 1, borderBottomWidth: 1, borderColor: s.colorLine},
});
