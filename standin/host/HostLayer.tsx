/*
 * Draws the phone's own surfaces over the app from one shared store, `surfaces`. Operations
 * elsewhere put sheets, a notice, a progress sign or a toast into that store; the layer subscribes
 * to it and draws again on each change. Answers travel the other way: a button, the backdrop or a
 * sheet's content calls the sheet's `done`, which hands the value back to whoever asked. The layer
 * keeps no state of its own.
 */
import {Volume2, X} from 'lucide-react-native';
import {useSyncExternalStore} from 'react';
import {ActivityIndicator, Pressable, ScrollView, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import * as s from '../../src/style';
import {inBrowser} from './settings';
import {Button} from './sheets/controls';
import {hideNotice, type Sheet, surfaces} from './surfaces';

// Browsers understand keyframes and 'box-none' only in a style sheet.
const {above, rise} = StyleSheet.create({
  above: {zIndex: 20000, pointerEvents: 'box-none'} as ViewStyle,
  /** Slides in where the browser draws it; tests see it at once. */
  rise: (inBrowser
    ? {
        animationKeyframes: {from: {transform: 'translateY(24px)', opacity: 0}, to: {transform: 'none', opacity: 1}},
        animationDuration: '180ms',
      }
    : {}) as ViewStyle,
});

/**
 * The content receives `done` and can answer by itself, while the buttons under it answer with
 * their `value`. A full sheet draws its content without a scroll view, so such content has to
 * scroll by itself; other content is wrapped in one.
 */
function SheetView({sheet}: {sheet: Sheet}) {
  const {title, text, choices = [], content, colour = s.colorTheme, full, done} = sheet;
  // The test is for the key, not its value: a sheet with `closed: undefined` can still be
  // dismissed and answers undefined. Without the key there is no cross and the backdrop does
  // nothing, so the member has to choose.
  const close = 'closed' in sheet ? () => done(sheet.closed) : undefined;
  // The backdrop is a sibling drawn before the panel, not its parent, so a press on the panel does
  // not close the sheet. For a full sheet the later style wins, and 92% replaces the limit of 88%.
  return (
    <View style={[s.fill, {justifyContent: 'flex-end'}]}>
      <Pressable accessible={false} onPress={close} style={[s.fill, {backgroundColor: '#00000066'}]} />
      <View
        style={[
          rise,
          {
            backgroundColor: full ? s.colorBg : s.colorW,
            borderTopLeftRadius: 16,
            borderTopRightRadius: 16,
            maxHeight: '88%',
          },
          full && {height: '92%', maxHeight: '92%'},
          s.p_16,
          s.gap_12,
          {paddingBottom: 16 + s.BottomInset},
        ]}
      >
        <View style={[s.flexRow, s.gap_12]}>
          <View style={[s.flex1, s.gap_4]}>
            <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_3]}>
              {title}
            </Text>
            {!!text && <Text style={[s.fs_13, s.c_6, {lineHeight: 19}]}>{text}</Text>}
          </View>
          {close && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="关闭"
              hitSlop={12}
              onPress={close}
              style={{height: 28}}
            >
              <X size={22} color={s.color9} />
            </Pressable>
          )}
        </View>
        {full ? content?.(done) : content && <ScrollView style={{flexGrow: 0}}>{content(done)}</ScrollView>}
        {choices.map(({label, value, main}) => (
          <Button key={label} label={label} colour={main ? colour : ''} onPress={() => done(value)} />
        ))}
      </View>
    </View>
  );
}

const dark: ViewStyle = {
  backgroundColor: '#000000CC',
  borderRadius: 10,
  paddingHorizontal: 18,
  paddingVertical: 12,
  maxWidth: '80%',
};

/** What the phone itself shows over the app: its toasts, its progress sign and the sheets of its other apps. */
export function HostLayer() {
  // `surfaces.get` must return the same object until something changes, or React would keep
  // rendering. `hud` stays inside `shown` because the name is used below for the value that sheets
  // can suppress.
  const {toast, notice, sheets, ...shown} = useSyncExternalStore(surfaces.subscribe, surfaces.get, surfaces.get);
  // A sheet waits for the member: nothing may lie over it.
  const hud = sheets.length ? undefined : shown.hud;
  // Later siblings lie on top: sheets, then the notice, the progress sign and the toast. An empty
  // `hud` text still shows the spinner, since just undefined means none. The toast lets touches
  // through, and moves down while the spinner is visible so that the two do not overlap.
  return (
    <View style={[s.fill, above]}>
      {sheets.map(sheet => (
        <SheetView key={sheet.id} sheet={sheet} />
      ))}
      {notice && (
        <View style={{position: 'absolute', left: 8, right: 8, top: 8 + s.StatusBarHeight}}>
          <Pressable
            accessibilityRole="alert"
            onPress={notice.onPress ?? hideNotice}
            style={[s.shadow, rise, s.gap_4, {backgroundColor: s.colorW, borderRadius: 14, padding: 12}]}
          >
            <View style={[s.flexRow, s.aCenter, s.gap_4]}>
              <Text style={[s.fs_13, s.fw_b, s.c_3]}>{notice.title}</Text>
              {notice.isSpoken && <Volume2 size={14} color={s.color6} accessibilityLabel="语音播报" />}
            </View>
            <Text numberOfLines={3} style={[s.fs_13, s.c_6, {lineHeight: 19}]}>
              {notice.text}
            </Text>
          </Pressable>
        </View>
      )}
      {hud !== undefined && (
        <View style={[s.fill, s.center]}>
          <View accessibilityRole="progressbar" style={[dark, s.aCenter, s.gap_8, {minWidth: 96}]}>
            <ActivityIndicator color={s.colorW} size="large" />
            {!!hud && <Text style={[s.fs_13, s.c_w, s.ta_c]}>{hud}</Text>}
          </View>
        </View>
      )}
      {toast && (
        <View style={[s.fill, s.center, {pointerEvents: 'none'}, hud !== undefined && {paddingTop: 180}]}>
          <View key={toast.id} accessibilityRole="alert" style={[dark, rise]}>
            <Text style={[s.fs_14, s.c_w, s.ta_c, {lineHeight: 20}]}>{toast.text}</Text>
          </View>
        </View>
      )}
    </View>
  );
}
