/*
 * Draws a draggable button that opens a sheet of facts about the route on top. The button reaches
 * the sheet through a ref and calls `_show`, which takes a snapshot of the navigation state, puts
 * it into state as title and value pairs and opens the sheet. The log of failed requests comes
 * through a callback and adds a last pair.
 */
import {createRef, useRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {NativeApi} from '../host/NativeApi';
import {navigationRef, topRoute} from '../navigation';
import {useStore} from '../store';
import * as s from '../style';
import {maskSecrets} from '../util';
import {EdgeDragButton} from './EdgeDragButton';
import {Living} from './Living';
import {SheetModal} from './SheetModal';

/** What is known about the screen on show: its route, its parameters and the requests that failed. */
class PageInfoSheet extends Living<object, {facts: [title: string, value: unknown][]}> {
  state = {facts: [] as [string, unknown][]};
  private sheet = createRef<SheetModal>();

  /**
   * The facts are read at the press, so an open sheet does not follow later navigation. Titles
   * serve as React keys and must differ.
   */
  _show = (): void => {
    const {name, params} = topRoute() ?? {};
    // Root routes from the bottom up: A with B above it reads "A > B". Without a navigation state
    // the list is empty.
    const stack = navigationRef.getRootState()?.routes.map(route => route.name) ?? [];
    const facts: [string, unknown][] = [
      ['页面', name],
      ['参数', params ?? {}],
      ['页面栈', stack.join(' > ')],
    ];
    this.setState({facts});
    // Builds on the local `facts`, not on the state, so opening again does not pile up rows. An
    // answer after unmounting is dropped.
    NativeApi.getAppAPIRequestErrorLog(
      log => !this.gone && this.setState({facts: [...facts, ['失败的请求', log ?? '无']]}),
    );
    this.sheet.current?.show();
  };

  /**
   * Strings appear as they are; other values pass `maskSecrets` before they become indented JSON.
   */
  render() {
    return (
      <SheetModal ref={this.sheet} title="页面数据">
        <ScrollView contentContainerStyle={s.p_16} style={{maxHeight: s.SCREEN_HEIGHT * 0.6}}>
          {this.state.facts.map(([title, value]) => (
            <View key={title} style={{marginBottom: 12}}>
              <Text style={[s.fs_14, s.fw_m, s.c_3]}>{title}</Text>
              <Text selectable style={[s.fs_12, s.c_6, {lineHeight: 18}]}>
                {typeof value === 'string' ? value : JSON.stringify(maskSecrets(value), null, 2)}
              </Text>
            </View>
          ))}
        </ScrollView>
      </SheetModal>
    );
  }
}

/** A developers' aid over the screens: tells what the page at hand was opened with. */
export function PageInfoButton({marginHorizontal = 8}: {marginHorizontal?: number; callback?: () => void}) {
  // The flag only sets `hidden`; the sheet stays mounted either way.
  const isOn = useStore(state => state.zqData.showPageInfo);
  const sheet = useRef<PageInfoSheet>(null);
  return (
    <>
      <EdgeDragButton
        stays
        label="页面数据"
        onPress={() => sheet.current?._show()}
        width={80}
        height={40}
        margin={marginHorizontal}
        left={10}
        bottom={s.TabBarHeight + 20}
        lowest={60}
        highest={s.SCREEN_HEIGHT - 200}
        hidden={!isOn}
        style={styles.button}
      >
        <Text style={[s.fs_12, s.c_w]}>页面数据</Text>
      </EdgeDragButton>
      <PageInfoSheet ref={sheet} />
    </>
  );
}

const styles = StyleSheet.create({button: {...s.shadow, backgroundColor: s.colorHcTheme, borderRadius: 10}});
