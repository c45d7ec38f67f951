/*
 * Builds one table of plain style objects that screens pick from by name. Single styles are
 * written out, while families that differ in a number come from `steps`, which makes both the key
 * and the value from each size. The families are spread into the table, so a family's name plus
 * size must not equal another key, or the later one wins.
 */
import type {TextStyle, ViewStyle} from 'react-native';
import {color3, color9, colorBg, colorW} from './colors';

/**
 * Joins name and size in the type as `steps` does at run time: 'p' with 5 and 10 gives the keys p5
 * and p10. `Object.fromEntries` loses these names, hence the cast there.
 */
type Steps<Name extends string, Size extends number> = Record<`${Name}${Size}`, ViewStyle>;
/** The same property in several sizes: p5, p10 and so on. */
const steps = <Name extends string, Size extends number>(
  name: Name,
  sizes: readonly Size[],
  of: (size: Size) => ViewStyle,
) => Object.fromEntries(sizes.map(size => [name + size, of(size)])) as Steps<Name, Size>;
/**
 * `as const` keeps the four numbers as literal types; with plain `number` the type would accept p7
 * as well.
 */
const fives = [5, 10, 15, 20] as const;
/**
 * Shared by the red and the theme entries for text and background, and separate from `colorTheme`
 * in `./colors`, so a change there does not reach them.
 */
const red = '#EF2228';
/**
 * Serves `line` directly and the family line5 and line10 as its `of`: a size of 5 gives a lower
 * border 5 high in the page's grey.
 */
const line = (height: number): ViewStyle => ({borderBottomWidth: height, borderBottomColor: colorBg});

/** Styles by name, for screens that are put together from them. New screens take the atoms of `style`. */
export const CommonStyles = {
  flex1: {flex: 1} as ViewStyle,
  flexHorizontal: {flexDirection: 'row'} as ViewStyle,
  flexVertical: {flexDirection: 'column'} as ViewStyle,
  row: {flexDirection: 'row', alignItems: 'center'} as ViewStyle,
  itemCenter: {alignItems: 'center'} as ViewStyle,
  center: {alignItems: 'center', justifyContent: 'center'} as ViewStyle,
  spBetween: {justifyContent: 'space-between'} as ViewStyle,

  fontSmall: {fontSize: 12} as TextStyle,
  font: {fontSize: 14} as TextStyle,
  fontBig: {fontSize: 16} as TextStyle,
  fontBlack: {color: color3} as TextStyle,
  fontGray: {color: color9} as TextStyle,
  fontRed: {color: red} as TextStyle,
  fontWhite: {color: colorW} as TextStyle,
  themeColor: {color: red} as TextStyle,

  ...steps('p', fives, padding => ({padding})),
  ...steps('pl', fives, paddingLeft => ({paddingLeft})),
  ...steps('pr', fives, paddingRight => ({paddingRight})),
  ...steps('pt', fives, paddingTop => ({paddingTop})),
  ...steps('pb', fives, paddingBottom => ({paddingBottom})),
  ...steps('plr', fives, paddingHorizontal => ({paddingHorizontal})),
  ...steps('ptb', fives, paddingVertical => ({paddingVertical})),
  ...steps('m', fives, margin => ({margin})),
  ...steps('ml', fives, marginLeft => ({marginLeft})),
  ...steps('mr', fives, marginRight => ({marginRight})),
  ...steps('mt', fives, marginTop => ({marginTop})),
  ...steps('mb', fives, marginBottom => ({marginBottom})),
  ...steps('mlr', fives, marginHorizontal => ({marginHorizontal})),
  ...steps('mtb', fives, marginVertical => ({marginVertical})),

  line: line(1),
  ...steps('line', [5, 10], line),
  ...steps('borderRadius', [2, 4, 5, 8, 10, 15, 20], borderRadius => ({borderRadius, overflow: 'hidden'})),

  bgRed: {backgroundColor: red} as ViewStyle,
  themeBgColor: {backgroundColor: red} as ViewStyle,
  bgGry: {backgroundColor: '#EEEEEE'} as ViewStyle,
  bgWhite: {backgroundColor: colorW} as ViewStyle,
  bgf5f5f5: {backgroundColor: colorBg} as ViewStyle,
};
