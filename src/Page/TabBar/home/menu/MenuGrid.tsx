/*
 * Lays out menu entries in rows of five, either all at once or as swiped pages with dots below.
 * Rendering first drops what the account is not offered, then cuts the rest into pages, and draws
 * each page entry by entry. The row height is computed in one place, because both the entries and
 * the carousel around them depend on it.
 */
import {Component, createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Carousel} from '../../../../Component/Carousel';
import {Touch} from '../../../../Component/Touch';
import {placeHolderImage, zq_image_default_url} from '../../../../host/images';
import type {MenuEntry} from '../../../../model/home';
import type {UserType} from '../../../../model/userType';
import type {AdvType} from '../../../../services/adverts';
import {isOffered} from '../../../../services/toPage';
import * as s from '../../../../style';
import {chunkArray} from '../../../../util';
import {MenuPageDots} from './MenuPageDots';
import {openMenuEntry} from './openMenuEntry';

const MENU_COLUMNS = 5;
const ICON = s.px2dp(40);
/** Its line at the largest that it grows to. */
const LABEL_HEIGHT = 19;

interface Props {
  entries: MenuEntry[];
  /** Where the menu stands; its links carry this along. */
  slot: AdvType;
  userType?: UserType;
  /** Rows of a page; without it all entries stand below each other. */
  rowNum?: number;
  width?: number;
  /** Icons that bring their own text have no label. */
  isHideLabel?: boolean;
  iconWidth?: number;
  iconHeight?: number;
  iconRadius?: number;
}

/** The icons that lead on from a home, five to a row. What the account may not use is left out. */
export class MenuGrid extends Component<Props> {
  /**
   * The carousel tells the dots their page directly through this ref, so a swipe doesn't redraw
   * the grid.
   */
  private dots = createRef<MenuPageDots>();

  /**
   * Top padding, icon and, if shown, the label with its margin: an icon 40 high gives 73, or 50
   * without a label. These parts must agree with the padding in drawEntry and with styles.label,
   * or rows get cut off in the carousel.
   */
  private get rowHeight() {
    const {iconHeight = ICON, isHideLabel} = this.props;
    return 10 + iconHeight + (isHideLabel ? 0 : 4 + LABEL_HEIGHT);
  }

  private drawEntry = (entry: MenuEntry, index: number) => {
    const {slot, userType, isHideLabel, iconWidth = ICON, iconHeight = ICON, iconRadius = 0} = this.props;
    return (
      <Touch
        key={index}
        label={isHideLabel ? entry.iname : undefined}
        onPress={() => openMenuEntry(entry, slot, userType)}
        style={[s.aCenter, {width: `${100 / MENU_COLUMNS}%`, height: this.rowHeight, paddingTop: 10}]}
      >
        <Image
          source={{uri: entry.icon || zq_image_default_url}}
          defaultSource={placeHolderImage}
          resizeMode="contain"
          style={{width: iconWidth, height: iconHeight, borderRadius: iconRadius}}
        />
        {!!entry.gif_url && <Image source={{uri: entry.gif_url}} resizeMode="contain" style={styles.badge} />}
        {!isHideLabel && (
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            maxFontSizeMultiplier={s.BAR_GROWTH}
            style={[s.fs_12, s.c_3, s.ta_c, styles.label]}
          >
            {entry.iname ?? ''}
          </Text>
        )}
      </Touch>
    );
  };
  /**
   * Also serves as the callback of map, which passes the index; the single page is drawn without
   * one and takes 0.
   */
  private drawPage = (entries: MenuEntry[], index = 0) => (
    <View key={index} style={[s.flexRow, s.flexWrap]}>
      {entries.map(this.drawEntry)}
    </View>
  );

  render() {
    const {rowNum, width = s.SCREEN_WIDTH - 20} = this.props;
    // Filtering comes before paging, so entries left out make no gaps and no needless page.
    const entries = this.props.entries.filter(isOffered);
    // With two rows a page holds 10, so 12 entries make pages of 10 and 2. Without rowNum the
    // limit is five times the number of entries, which they can't exceed, so there is one page.
    const onPage = (rowNum ?? entries.length) * MENU_COLUMNS;
    const pages = entries.length > onPage ? chunkArray(entries, onPage) : [entries];
    // Past this line rowNum is set, since only a given rowNum can lead to several pages; the
    // height below relies on that.
    if (pages.length < 2) return <View style={{width}}>{this.drawPage(entries)}</View>;
    return (
      <View style={{width}}>
        <Carousel
          endless={false}
          style={{height: this.rowHeight * rowNum!}}
          onPage={index => this.dots.current?._atIndex(index)}
        >
          {pages.map(this.drawPage)}
        </Carousel>
        <MenuPageDots ref={this.dots} total={pages} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  badge: {position: 'absolute', top: 0, left: '50%', width: s.px2dp(45), height: s.px2dp(15)},
  label: {marginTop: 4, height: LABEL_HEIGHT, lineHeight: 16, maxWidth: '96%'},
});
