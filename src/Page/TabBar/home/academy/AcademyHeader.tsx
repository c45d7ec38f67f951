/*
 * Shows one profile row made from its props: picture, name, figures, a line of text and a share
 * button. The login state from the store decides what is filled in; visitors get the login words,
 * dashes for the figures, and neither the text nor the share button. Taps on the picture, the name
 * and the figures reach the given callbacks in both states, so it is up to the caller where a
 * visitor is led.
 */
import {ChevronRight, Share2} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {Image, type ImageURISource, type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import {useStore} from '../../../../store';
import * as s from '../../../../style';
import {keyValueNotNull} from '../../../../util';

interface Props {
  picture: string;
  placeholder: ImageURISource;
  /** What a tap on the picture does, for screen readers. */
  label: string;
  /**
   * Shown to members only; visitors read the login words in its place.
   */
  name: string;
  /** Behind the name, in place of an arrow. */
  mark?: ReactNode;
  /**
   * Shared by the picture and the name row.
   */
  open: () => void;
  /** Where the figures stand. Until it has come nobody knows them; then one that it lacks is 0. */
  record: object;
  /**
   * The name is also the React key, so names in one list must differ. Once the record has come, a
   * count of null, undefined or '' reads as 0 for a member, while 12 reads as 12; a visitor sees a
   * dash for either.
   */
  figures: [name: string, count: unknown, open: () => void][];
  /**
   * Empty or missing text leaves the line out, so the row does not keep room for it.
   */
  about?: string;
  share: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Who the academy knows the member as, at the top of the home; visitors see the way to log in. */
export const AcademyHeader = ({
  picture,
  placeholder,
  label,
  name,
  mark,
  open,
  record,
  figures,
  about,
  share,
  style,
}: Props) => {
  // A member whose mark is null gets no arrow, since only undefined counts as not given; visitors
  // see the arrow whatever the mark is.
  const isLogin = useStore(({user}) => user.loginState);
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_12, styles.header, style]}>
      <Touch label={label} onPress={open}>
        <Image source={{uri: picture}} defaultSource={placeholder} style={styles.avatar} />
      </Touch>
      <View style={s.flex1}>
        <Touch onPress={open} style={[s.flexRow, s.aCenter, s.gap_4, {minHeight: 32}]}>
          <Text numberOfLines={1} style={[s.fs_18, s.fw_b, s.c_w, {flexShrink: 1}]}>
            {isLogin ? name : '登录/注册'}
          </Text>
          {isLogin && mark !== undefined ? mark : <ChevronRight size={18} color={s.colorW} />}
        </Touch>
        <View style={[s.flexRow, s.aCenter]}>
          {figures.map(([title, count, openFigure], index) => (
            <View key={title} style={[s.flexRow, s.aCenter]}>
              {index > 0 && <View style={styles.bar} />}
              <Touch hitSlop={6} onPress={openFigure} style={[s.flexRow, s.aCenter, s.gap_4, {minHeight: 28}]}>
                <Text maxFontSizeMultiplier={1} style={[s.fs_13, s.c_w]}>
                  {title}
                </Text>
                <Text maxFontSizeMultiplier={1} style={[s.fs_13, s.fw_b, s.c_w]}>
                  {isLogin && keyValueNotNull(record) ? String(count || 0) : '-'}
                </Text>
              </Touch>
            </View>
          ))}
        </View>
        {isLogin && !!about && (
          <Text numberOfLines={1} style={[s.fs_12, s.c_w]}>
            {about}
          </Text>
        )}
      </View>
      {isLogin && (
        <Touch onPress={share} style={[s.center, styles.share]}>
          <Share2 size={18} color={s.colorW} />
          <Text style={[s.fs_12, s.c_w]}>分享</Text>
        </Touch>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  header: {minHeight: 92, paddingHorizontal: 16},
  avatar: {width: 60, height: 60, borderRadius: 30, borderWidth: 2, borderColor: s.colorW, backgroundColor: '#F2F2F4'},
  bar: {width: 1, height: 10, marginHorizontal: 8, backgroundColor: '#D8D8D8'},
  share: {width: 44, minHeight: 44, gap: 3},
});
