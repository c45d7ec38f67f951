/*
 * Shows the evidence of a case under a label: pictures as a row of images, files as square tiles
 * that open the video page when tapped. One call draws one of the two, so a caller with both calls
 * it twice.
 */
import {Play} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {textsIn} from '../../../util';
import {PictureRow, sideOf} from '../blocks/PictureRow';

/** Recordings and videos; a tap plays one. */
const FileTiles = ({urls}: {urls: string[]}) => (
  <View style={[s.flexRow, s.flexWrap, {gap: 10}]}>
    {urls.map((url, at) => (
      <Touch
        key={`${at}${url}`}
        label={`播放第${at + 1}个文件`}
        onPress={() => PushToPage('ZurIvPlayVideoPage', {url, isAlwaysShowNavi: '1'})}
        style={styles.file}
      >
        <Play size={20} color={s.color6} fill={s.color6} />
      </Touch>
    ))}
  </View>
);

interface EvidenceProps {
  label: string;
  pictures?: string[];
  files?: string[];
}
/** Pictures or files under their label; nothing without them. */
export const Evidence = ({label, pictures, files}: EvidenceProps) => {
  // Pictures win whenever they are given, even as an empty list; `files` is read only when
  // `pictures` is null or undefined.
  const urls = textsIn(pictures ?? files);
  if (!urls.length) return null;
  return (
    <View style={[s.gap_8, {paddingVertical: 5}]}>
      <Text style={[s.fs_14, s.c_6]}>{label}</Text>
      {pictures ? <PictureRow urls={urls} columns={5} /> : <FileTiles urls={urls} />}
    </View>
  );
};

/**
 * Worked out from the same 5 columns as the picture row, so that file tiles and pictures have the
 * same size.
 */
const side = sideOf(5);
const styles = StyleSheet.create({
  file: {...s.center, width: side, height: side, borderRadius: 6, borderWidth: 1, borderColor: s.colorLine},
});
