/** What an import of a picture gives: an address in the browser, a number in the phone's bundle, an object in Jest. */
type BuiltInPicture = string | number | {testUri: string};

declare module '*.png' {
  const picture: BuiltInPicture;
  export default picture;
}

declare module '*.jpg' {
  const picture: BuiltInPicture;
  export default picture;
}
