/*
 * Draws what the member sees until a web page has loaded. Article addresses get a white cover with
 * grey bars and a way out through `onClose`; the others get a spinner, which offers `onBack` only
 * after a failure.
 */
import {ChevronLeft} from 'lucide-react-native';
import {ActivityIndicator, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../Component/Touch';
import * as s from '../../style';
import {getArticleUrlById} from '../../webProjects';

const Back = ({onPress}: {onPress: () => void}) => (
  <Touch label="返回" onPress={onPress} style={styles.back}>
    <ChevronLeft size={26} color={s.color3} />
  </Touch>
);

/**
 * Shares of 90% of the width: 0.7 gives 63%. The position also picks the style: 0 is the title, 1
 * and 2 stay thin, and from 3 on the bars are taller.
 */
const lines = [0.7, 0.35, 0.25, 1, 1, 0.9, 1, 0.95, 1, 0.8, 0.5];

interface Props {
  url: string;
  /** The page did not load before: it must not show behind. */
  afterFailure: boolean;
  onBack: () => void;
  onClose: () => void;
}

/** Covers a web page while it loads: the outline of an article, or a spinner. */
export const WebLoadingView = ({url, afterFailure, onBack, onClose}: Props) => {
  // With an empty id and without `.html`, the beginning that article addresses have in common
  // remains.
  if (url.startsWith(getArticleUrlById('').replace('.html', '')))
    return (
      <View style={[s.fill, s.bgc_w]}>
        <Back onPress={onClose} />
        {lines.map((width, at) => (
          <View
            key={at}
            style={[styles.line, {width: `${width * 90}%`}, at === 0 && styles.title, at > 2 && styles.text]}
          />
        ))}
      </View>
    );
  // On a first load touches pass through to the page behind; after a failure this view is white
  // and takes them itself.
  return (
    <View style={[s.fill, s.center, afterFailure && s.bgc_w]} pointerEvents={afterFailure ? 'auto' : 'none'}>
      {afterFailure && (
        <View style={styles.corner}>
          <Back onPress={onBack} />
        </View>
      )}
      <ActivityIndicator size="large" color={s.color9} />
      <Text style={[s.fs_13, s.c_9, s.mt_12]}>加载中...</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  back: {...s.center, width: 50, height: 44, marginTop: s.StatusBarHeight},
  corner: {position: 'absolute', left: 0, top: 0},
  line: {height: 12, marginTop: 12, marginLeft: '5%', borderRadius: 4, backgroundColor: '#EEEEEE'},
  title: {height: 24, marginTop: 16},
  text: {height: 16, marginTop: 18},
});
