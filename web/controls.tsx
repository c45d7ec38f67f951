import {type ComponentType, createContext, useContext, useEffect, useLayoutEffect, useReducer, useRef} from 'react';
import type {
  ActivityIndicatorProps,
  ImageProps,
  ImageURISource,
  ModalProps,
  Image as PhoneImage,
  StyleSheet as Sheets,
  TextInputProps,
  TextProps,
  TextStyle,
  ViewProps,
  ViewStyle,
} from 'react-native';
import * as controls from 'react-native-web';

const {
  StyleSheet,
  View,
  Text: PlainText,
  TextInput: PlainInput,
  Image: PlainImage,
  Modal: PlainModal,
  ActivityIndicator: PlainIndicator,
  useWindowDimensions: windowDimensions,
} = controls as unknown as {
  StyleSheet: typeof Sheets;
  View: ComponentType<ViewProps & {ref?: object}>;
  Text: ComponentType<TextProps & {ref?: object}>;
  TextInput: ComponentType<TextInputProps>;
  Image: ComponentType<ImageProps> & Pick<typeof PhoneImage, 'getSize' | 'prefetch' | 'queryCache'>;
  Modal: ComponentType<ModalProps>;
  ActivityIndicator: ComponentType<ActivityIndicatorProps>;
  useWindowDimensions: () => object;
};

/** How much larger the phone's owner wants all text: `?text=1.3`. Browsers have no such setting of their own. */
const wanted = Number(new URLSearchParams(globalThis.location?.search).get('text')) || 1;
const USUAL = 14;
const IsInText = createContext(false);

function grown(props: TextProps | TextInputProps, isInText: boolean): TextStyle {
  const scale = props.allowFontScaling === false ? 1 : Math.min(wanted, props.maxFontSizeMultiplier || wanted);
  const {fontSize = isInText ? undefined : USUAL, lineHeight} = StyleSheet.flatten(props.style as TextStyle) ?? {};
  return {...(fontSize && {fontSize: fontSize * scale}), ...(lineHeight && {lineHeight: lineHeight * scale})};
}
const GrowingText = (props: TextProps) => {
  const isInText = useContext(IsInText);
  const text = <PlainText {...props} style={[props.style, grown(props, isInText)]} />;
  return isInText ? text : <IsInText.Provider value={true}>{text}</IsInText.Provider>;
};
const GrowingInput = (props: TextInputProps) => <PlainInput {...props} style={[props.style, grown(props, false)]} />;
const SizedText = wanted === 1 ? PlainText : GrowingText;
export const useWindowDimensions = () => ({...windowDimensions(), fontScale: wanted});
export const TextInput = wanted === 1 ? PlainInput : GrowingInput;

/** One line that becomes smaller until it fits. */
const FittingText = ({minimumFontScale = 0.5, ...props}: TextProps) => {
  const line = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const text = line.current;
    if (!text) return;
    // It looks first when the page is laid out; to ask for that here would take as long once more.
    const watch = new ResizeObserver(() => {
      text.style.zoom = '';
      const part = text.clientWidth / text.scrollWidth;
      if (part < 1) text.style.zoom = String(Math.max(minimumFontScale, part * 0.95));
    });
    watch.observe(text.parentElement!);
    return () => watch.disconnect();
  });
  return <SizedText ref={line} {...props} />;
};
export const Text = ({adjustsFontSizeToFit, ...props}: TextProps) =>
  adjustsFontSizeToFit && props.numberOfLines === 1 ? <FittingText {...props} /> : <SizedText {...props} />;

// Phones say by themselves what follows; browsers have to be told.

/** Pictures that have come once: they show at once from then on. */
const seen = new Set<string>();
const uriOf = (source: ImageProps['source']) => (source as ImageURISource | undefined)?.uri ?? '';
const fits = StyleSheet.create({
  root: {overflow: 'hidden', backgroundPosition: 'center', backgroundRepeat: 'no-repeat'} as object,
  cover: {backgroundSize: 'cover'} as object,
  contain: {backgroundSize: 'contain'} as object,
  stretch: {backgroundSize: '100% 100%'} as object,
});
/** A usual picture: one element, drawn once. The library's has three and is drawn three times, which lists of them can't afford. */
const Picture = ({source, defaultSource, resizeMode, style, ...props}: ImageProps) => {
  const [, drawAgain] = useReducer((turn: number) => turn + 1, 0);
  const uri = uriOf(source);
  const waits = !!defaultSource && !!uri && !seen.has(uri);
  useEffect(() => {
    if (!waits) return;
    const picture = new window.Image();
    picture.onload = () => {
      seen.add(uri);
      drawAgain();
    };
    picture.src = uri;
    return () => {
      picture.onload = null;
    };
  }, [waits, uri]);
  const shown = (!waits && uri) || uriOf(defaultSource);
  return (
    <View
      {...(props as ViewProps)}
      style={[
        fits.root,
        fits[resizeMode as 'cover'],
        style as ViewStyle,
        {backgroundImage: `url(${JSON.stringify(shown)})`} as object,
      ]}
    />
  );
};

/** A picture with a text in its place is one. */
export const Image = Object.assign(
  ({alt, ...props}: ImageProps) => {
    const label = props.accessibilityLabel ?? alt;
    const {tintColor, resizeMode = 'cover'} = {...StyleSheet.flatten(props.style), ...props};
    const Kind = props.onLoad || props.onError || props.blurRadius || tintColor ? PlainImage : Picture;
    return <Kind role={label ? 'img' : undefined} {...props} resizeMode={resizeMode} accessibilityLabel={label} />;
  },
  {getSize: PlainImage.getSize, prefetch: PlainImage.prefetch, queryCache: PlainImage.queryCache},
);

export const ActivityIndicator = (props: ActivityIndicatorProps) => (
  <PlainIndicator accessibilityLabel="加载中" {...props} />
);

/** A dialog is called by its heading, or by its first words. */
export const Modal = ({children, ...props}: ModalProps) => {
  const inside = useRef<HTMLElement>(null);
  // In `StrictMode` React removes and mounts the dialog once, by which the library loses its element; drawing again
  // makes a new one.
  const [, drawAgain] = useReducer((turn: number) => turn + 1, 0);
  useEffect(drawAgain, []);
  useEffect(() => {
    const content = inside.current;
    if (!content) return;
    const name = () => {
      const words = content.querySelector('[role=heading],h1,h2') ?? content.querySelector('[dir=auto]');
      content.closest('[aria-modal]')?.setAttribute('aria-label', words?.textContent || '弹窗');
    };
    name();
    // The heading may come only after something was loaded.
    const watch = new MutationObserver(name);
    watch.observe(content, {childList: true, characterData: true, subtree: true});
    return () => watch.disconnect();
  });
  return (
    <PlainModal {...props}>
      <View ref={inside} style={{flex: 1}}>
        {children}
      </View>
    </PlainModal>
  );
};
