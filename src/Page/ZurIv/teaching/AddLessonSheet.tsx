/*
 * Offers the ways to add to one's lessons in an action sheet and pushes the page that is picked.
 * The caller's callback is kept from `_show` on and reaches that page as a parameter.
 */
import {createRef} from 'react';
import {ActionSheetModal} from '../../../Component/ActionSheetModal';
import {Living} from '../../../Component/Living';
import {PushToPage} from '../../../navigation';
import type {RouteName} from '../../../routes';

/**
 * Each key is both the label shown and what the sheet hands back, so the lookup follows when a
 * label is changed here.
 */
const ways: Record<string, RouteName> = {上传课程: 'ZurIvLessonUpLoadPage', 创建合集: 'ZurIvCreatCollectPage'};

/** What can be added to one's lessons. */
export class AddLessonSheet extends Living {
  private sheet = createRef<ActionSheetModal>();
  private callback = () => {};

  /** `callback` hears when something was added. */
  _show = (callback: () => void): void => {
    this.callback = callback;
    this.sheet.current?._show();
  };
  _hide = (): void => this.sheet.current?._close();

  /**
   * The push waits in the callback of `_close`. The page gets a function that reads
   * `this.callback` when called, so it reaches the one set by the latest `_show`.
   */
  render = () => (
    <ActionSheetModal
      ref={this.sheet}
      items={Object.keys(ways)}
      callback={way =>
        this.sheet.current?._close(() => PushToPage(ways[way]!, {callback: () => this.callback()} as object))
      }
    />
  );
}
