import type {ReactNode} from 'react';
import {View} from 'react-native';
import {icon_empty_network} from '../host/images';
import {type EmptyDataProps, EmptyDataView} from './EmptyDataView';
import {LOAD_FAILED, LoadingArea, type LoadState, OfflineArea, stateArea} from './LoadStateView';
import {NetworkWatcher} from './NetworkWatcher';

interface Props extends LoadState, Omit<EmptyDataProps, 'type'> {
  /** The children stand alone instead of picture, text and button. */
  isCustomContent?: boolean;
  children?: ReactNode;
}

/** `LoadStateView` with the picture and the plain button of mall and academy, for whole pages. */
export class PageStateView extends NetworkWatcher<Props> {
  cameBack() {
    this.props.refresh?.();
  }

  render() {
    const {isLoading, isShowNONetWork, refresh, imgSourceStyle, isCustomContent, children, style, ...empty} =
      this.props;
    const {promptText, emptySource = icon_empty_network} = empty;
    if (isLoading) return <LoadingArea style={style} />;
    if (!this.state.netStatus && isShowNONetWork === '1')
      return <OfflineArea imgSourceStyle={imgSourceStyle} refresh={refresh} />;
    if (isCustomContent && children) return <View style={[stateArea, style]}>{children}</View>;
    return <EmptyDataView {...empty} promptText={promptText || LOAD_FAILED} emptySource={emptySource} style={style} />;
  }
}
