// Always six digits: callers append two for the alpha.
export const colorTheme = '#FB3C3F';
const colorThemeEnd = '#FD5C52';
export const colorHcTheme = '#048F40';
export const hyColor = '#00B28B';
export const hyStyleColor = '#29A770';
export const color3 = '#333333';
export const color6 = '#666666';
export const color9 = '#999999';
export const colorLink = '#3E7BFA';
export const colorBg = '#F5F5F5';
export const colorW = '#FFFFFF';
export const colorLine = '#EEEEEE';
/** What waits or needs attention; dark enough for small text on white and on a pale orange. */
export const colorWarn = '#CC4A14';
export const colorClear = '#00000000';
/** From left to right, the fill of the main buttons. */
export const themeColors: [string, string] = [colorTheme, colorThemeEnd];
