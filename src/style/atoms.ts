/*
 * Defines small styles of one purpose each, which screens combine in a style list, and a few ready
 * surfaces made from them. Every style passes through `view` or `text`, which register it and hand
 * it back under its own type. `foot` spreads earlier atoms into a new object, so these must stay
 * above it and `StyleSheet.create` must give back objects that can be spread. Its lower padding is
 * fixed when the module loads: an inset of 34 makes it 42.
 */
import {StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {color3, color6, color9, colorBg, colorLine, colorTheme, colorW} from './colors';
import {BottomInset} from './sizes';

// Registered: in the browser `padding` of a plain object would win over a screen's own `paddingVertical`, unlike on a phone.
const view = <T extends ViewStyle>(atom: T): T => StyleSheet.create({atom}).atom as T;
/**
 * The same as `view`, but for properties that belong to text alone, such as `fontSize`.
 */
const text = <T extends TextStyle>(atom: T): T => StyleSheet.create({atom}).atom as T;

// Layout
export const flex1 = view({flex: 1});
/**
 * Sets the direction alone; children still stretch to the row's height unless `aCenter` or `aEnd`
 * is added.
 */
export const flexRow = view({flexDirection: 'row'});
export const flexWrap = view({flexWrap: 'wrap'});
/**
 * Centres on both axes, so it works the same in a row and in a column.
 */
export const center = view({alignItems: 'center', justifyContent: 'center'});
/**
 * Works across the direction of the parent: in a row it centres vertically, in a column
 * horizontally. The `j` atoms work along it.
 */
export const aCenter = view({alignItems: 'center'});
export const aEnd = view({alignItems: 'flex-end'});
export const jCenter = view({justifyContent: 'center'});
export const jEnd = view({justifyContent: 'flex-end'});
/**
 * The first and last child touch the edges; with `around` each child has equal room on both sides,
 * so the edges get half a gap.
 */
export const between = view({justifyContent: 'space-between'});
export const around = view({justifyContent: 'space-around'});
/**
 * Gives no edges; the screen adds its own `top`, `left` and so on.
 */
export const absolute = view({position: 'absolute'});
/**
 * Pinned to all four edges, it covers its parent without needing a width or height.
 */
export const fill = view({position: 'absolute', left: 0, right: 0, top: 0, bottom: 0});

// Text
export const fs_10 = text({fontSize: 10});
export const fs_11 = text({fontSize: 11});
export const fs_12 = text({fontSize: 12});
export const fs_13 = text({fontSize: 13});
export const fs_14 = text({fontSize: 14});
export const fs_15 = text({fontSize: 15});
export const fs_16 = text({fontSize: 16});
export const fs_17 = text({fontSize: 17});
export const fs_18 = text({fontSize: 18});
export const fw_n = text({fontWeight: '400'});
export const fw_m = text({fontWeight: '500'});
export const fw_b = text({fontWeight: '700'});
export const ta_c = text({textAlign: 'center'});
export const ta_r = text({textAlign: 'right'});
export const c_3 = text({color: color3});
export const c_6 = text({color: color6});
export const c_9 = text({color: color9});
export const c_w = text({color: colorW});
export const c_t = text({color: colorTheme});

// Space: padding and margin of 4, 8, 12, 16 and 24
export const p_8 = view({padding: 8});
export const p_12 = view({padding: 12});
export const p_16 = view({padding: 16});
export const p_24 = view({padding: 24});
export const ph_4 = view({paddingHorizontal: 4});
export const ph_8 = view({paddingHorizontal: 8});
export const ph_12 = view({paddingHorizontal: 12});
export const ph_16 = view({paddingHorizontal: 16});
export const ph_24 = view({paddingHorizontal: 24});
/**
 * Can be joined with a `p_` atom: `p_16` with `pv_8` leaves 16 at the sides and 8 above and below.
 */
export const pv_4 = view({paddingVertical: 4});
export const pv_8 = view({paddingVertical: 8});
export const pv_12 = view({paddingVertical: 12});
export const pv_16 = view({paddingVertical: 16});
export const pv_24 = view({paddingVertical: 24});
export const mt_4 = view({marginTop: 4});
export const mt_8 = view({marginTop: 8});
export const mt_12 = view({marginTop: 12});
export const mt_16 = view({marginTop: 16});
export const mt_24 = view({marginTop: 24});
export const mb_4 = view({marginBottom: 4});
export const mb_8 = view({marginBottom: 8});
export const mb_12 = view({marginBottom: 12});
export const mb_16 = view({marginBottom: 16});
export const ml_8 = view({marginLeft: 8});
export const ml_12 = view({marginLeft: 12});
export const mr_8 = view({marginRight: 8});
export const mh_12 = view({marginHorizontal: 12});
/**
 * Space between children only, none before the first or after the last, unlike a margin on each
 * child.
 */
export const gap_4 = view({gap: 4});
export const gap_8 = view({gap: 8});
export const gap_12 = view({gap: 12});

// Surfaces
export const bgc_w = view({backgroundColor: colorW});
export const bgc_bg = view({backgroundColor: colorBg});
/**
 * Half a unit is one physical pixel on a screen of density 2.
 */
export const br_t = view({borderTopWidth: 0.5, borderTopColor: colorLine});
export const border_b = view({borderBottomWidth: 0.5, borderBottomColor: colorLine});
export const border = view({borderWidth: 0.5, borderColor: colorLine});
/**
 * Rounds the box without clipping its children, unlike the `borderRadius` family of
 * `CommonStyles`, which also hides the overflow.
 */
export const radius = view({borderRadius: 10});
/** A white card on the grey page. */
export const card = view({backgroundColor: colorW, borderRadius: 10, padding: 12});
/**
 * iOS draws the shadow from the `shadow…` properties, Android from `elevation`; both are needed
 * for a shadow on either phone.
 */
export const shadow = view({
  shadowColor: '#000000',
  shadowOpacity: 0.06,
  shadowRadius: 8,
  shadowOffset: {width: 0, height: 2},
  elevation: 2,
});
/** What stays at the lower edge of a screen, clear of the phone's own bar. */
export const foot = view({
  ...flexRow,
  ...aCenter,
  ...bgc_w,
  ...shadow,
  gap: 8,
  paddingHorizontal: 12,
  paddingTop: 8,
  paddingBottom: 8 + BottomInset,
});
/** The smallest height of anything that is tapped. */
export const minH = view({minHeight: 40});
export const maxW = view({maxWidth: '100%'});
