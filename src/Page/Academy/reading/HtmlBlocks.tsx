import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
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
/** So long after its page the article has come, in seconds, or there is none. */
const AT_LAST = 1;
/** So long the text waits for its pictures, in seconds. */
const PATIENCE = 5;
/** Of a picture that the page could not measure. */
const USUAL = 3 / 4;
const heightOf = (width = 0, height = 0) =>
  Math.round(s.SCREEN_WIDTH * (width > 0 && height > 0 ? height / width : USUAL));

/** A paragraph; the cells of a table come with tabs between them. */
const Paragraph = ({content = ''}: {content?: string}) => {
  if (!content.includes('\t'))
    return (
      <Text selectable style={[styles.text, styles.paragraph]}>
        {content}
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
      <View style={{paddingBottom: isDense ? 0 : 12}}>
        {blocks.map(({type, content, imgs}, block) => {
          if (type === 'text') return <Paragraph key={block} content={content} />;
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
  paragraph: {paddingHorizontal: 12, paddingTop: 12},
  table: {margin: 12, marginBottom: 0, borderTopWidth: 1, borderLeftWidth: 1, borderColor: s.colorLine},
  cell: {padding: 6, borderRightWidth: 1, borderBottomWidth: 1, borderColor: s.colorLine},
});
