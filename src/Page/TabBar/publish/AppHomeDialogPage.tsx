/*
 * Fills the publishing dialog with tiles for what the shop may do at present. The entries come
 * from publishEntries, are filtered by review state and rights, and then each opens itself through
 * its own function. An entry can answer with words instead, which are shown in the StoreModePrompt
 * mounted beside the tiles.
 */
import {ChevronRight} from 'lucide-react-native';
import {useRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {haveLimit, needLogin} from '../../../navigation';
import {useStore} from '../../../store';
import * as s from '../../../style';
import {type DialogProps, PublishDialog} from './PublishDialog';
import {type PublishEntry, publishEntries} from './publishEntries';
import {StoreModePrompt} from './StoreModePrompt';

/**
 * Counts in the tile width below as well as between the tiles.
 */
const GAP = 8;

const Tile = ({entry: {title, text, large}, onPress}: {entry: PublishEntry; onPress: () => void}) => {
  // Only large entries bring colours. For small ones the list is empty, so text, ground and border
  // take the defaults and no picture is drawn. The border falls back to the ground colour, which
  // therefore has to stand before it.
  const [colour = s.color3, ground = '#F7F7F7', border = ground, picture] = large ?? [];
  return (
    <Touch
      onPress={onPress}
      style={[styles.tile, large ? styles.large : styles.small, {backgroundColor: ground, borderColor: border}]}
    >
      <View style={{flexShrink: 1}}>
        <View style={[s.flexRow, s.aCenter, {gap: 2}]}>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            maxFontSizeMultiplier={large ? undefined : 1}
            style={[s.fw_m, {color: colour, fontSize: large ? 20 : 15, flexShrink: 1}]}
          >
            {title}
          </Text>
          <ChevronRight size={large ? 18 : 14} color={colour} />
        </View>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          maxFontSizeMultiplier={large ? s.BAR_GROWTH : 1}
          style={[s.c_6, styles.text]}
        >
          {text}
        </Text>
      </View>
      {picture && <Image source={{uri: imageUrl(picture)}} style={styles.picture} />}
    </Touch>
  );
};

/**
 * PublishDialog mounts its children only while it shows, so the rights are looked up afresh at
 * each opening, and the prompt goes away with the dialog.
 */
const Tiles = () => {
  const isReview = useStore(({zqData}) => zqData.isReview);
  const storeMode = useRef<StoreModePrompt>(null);
  // The inner open is the entry's own function, not this one. An entry that needs no login never
  // calls needLogin.
  const open = ({needsLogin, open}: PublishEntry) => {
    if (!needsLogin || needLogin()) open(words => storeMode.current?._show(words));
  };
  // Two separate conditions: an entry marked isReviewed drops out only while the store's isReview
  // is set, and one with a limit only when haveLimit refuses it. Entries with neither mark always
  // stay.
  const offered = publishEntries.filter(
    ({isReviewed, limit}) => !(isReviewed && isReview) && (!limit || haveLimit(limit)),
  );
  return (
    <View style={[s.flexRow, s.flexWrap, styles.tiles]}>
      {offered.map(entry => (
        <Tile key={entry.type} entry={entry} onPress={() => open(entry)} />
      ))}
      <StoreModePrompt ref={storeMode} />
    </View>
  );
};

/** What a shop can do on the platform, behind the middle button of the tabs. */
export const AppHomeDialogPage = ({ref}: DialogProps) => (
  <PublishDialog ref={ref}>
    <Tiles />
  </PublishDialog>
);

/**
 * Rounding down keeps three small tiles in a row: at a width of 375 each gets 111 of 111.67, and
 * with two gaps of 8 they take 349 of the 351 between the paddings. Rounded up to 112 they would
 * need 352, and the third would wrap.
 */
const styles = StyleSheet.create({
  tiles: {paddingHorizontal: 12, columnGap: GAP, rowGap: 5},
  tile: {...s.flexRow, ...s.aCenter, ...s.between, height: 68, borderRadius: 10, borderWidth: 1, paddingLeft: 8},
  small: {width: Math.floor((s.SCREEN_WIDTH - 24 - 2 * GAP) / 3), paddingRight: 2},
  large: {width: s.SCREEN_WIDTH - 24, marginTop: 25, paddingRight: 10},
  text: {fontSize: s.SCREEN_WIDTH < 375 ? 11 : 12, marginTop: 4},
  picture: {width: 46, height: 46, marginLeft: 8},
});
