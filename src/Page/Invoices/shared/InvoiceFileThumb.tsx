/*
 * Draws a square tile for one uploaded file and decides by its URL how it behaves. A PDF shows an
 * icon with a text and opens through `openPdf`; anything else is drawn as a picture and leaves the
 * tap to the owner. The tile changes no list itself: a tap on the cross just calls
 * `deleteCallback`.
 */
import {FileText, X} from 'lucide-react-native';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {openPdf} from '../../../services/files';
import * as s from '../../../style';
import {is_pdf} from '../../../util';

interface Props {
  url?: string;
  /** Runs when a picture is tapped. A PDF opens by itself. */
  clickCallBack?: () => void;
  /**
   * Shows the cross; the removal itself is up to `deleteCallback`.
   */
  canDelete?: boolean;
  deleteCallback?: () => void;
  /** What a PDF says. */
  pdfText?: string;
  /**
   * Applied after the tile's own style, so it can override the size.
   */
  style?: StyleProp<ViewStyle>;
}

/** One file of an invoice: a picture, or a PDF that the phone's own viewer opens. */
export const InvoiceFileThumb = ({
  url,
  clickCallBack,
  canDelete,
  deleteCallback,
  pdfText = '点击预览',
  style,
}: Props) => {
  // A file without a URL leaves no tile at all, and so no cross either.
  if (!url) return null;
  const isPdf = is_pdf(url);
  // The cross is a sibling of the preview, not its child, and comes after it, so it lies on top
  // and takes its own taps.
  return (
    <View style={[styles.tile, style]}>
      <Touch
        role="imagebutton"
        label={isPdf ? undefined : '查看图片'}
        onPress={isPdf ? () => void openPdf(url) : clickCallBack}
        style={[s.flex1, s.center, s.gap_4]}
      >
        {isPdf ? (
          <>
            <FileText size={30} color={s.colorTheme} strokeWidth={1.5} />
            <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_12, s.ta_c, s.c_6]}>
              {pdfText}
            </Text>
          </>
        ) : (
          <PlaceholderImage url={url} style={{width: '100%', height: '100%', borderRadius: 8}} />
        )}
      </Touch>
      {canDelete && (
        <Touch quick label="删除文件" hitSlop={6} onPress={deleteCallback} style={styles.remove}>
          <View style={[s.center, styles.cross]}>
            <X size={12} color={s.colorW} strokeWidth={3} />
          </View>
        </Touch>
      )}
    </View>
  );
};

/** Three of them stand in a row. */
export const THUMB = (s.SCREEN_WIDTH - 75) / 3;
/**
 * On a screen 375 wide `THUMB` is (375 - 75) / 3 = 100. The cross measures 18 but sits in a box of
 * 32, and the `hitSlop` of 6 widens the touch area to 44.
 */
const styles = StyleSheet.create({
  tile: {width: THUMB, height: THUMB, borderRadius: 8, backgroundColor: s.colorBg},
  remove: {...s.center, position: 'absolute', right: -2, top: -2, width: 32, height: 32},
  cross: {width: 18, height: 18, borderRadius: 9, backgroundColor: 'rgba(0,0,0,0.6)'},
});
