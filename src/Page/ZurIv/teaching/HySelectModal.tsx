/*
 * Puts two kinds of choice behind one `_show` and `_hide`: a wheel that yields an index, or chips
 * that yield the ticked tags. `type` decides which sheet is drawn, and so which of the two refs is
 * filled. The wheel's choice goes straight to the callback, while ticks are kept on the tag
 * objects themselves.
 */
import {createRef} from 'react';
import {ChipSheet} from '../../../Component/ChipSheet';
import {Living} from '../../../Component/Living';
import {WheelSheet} from '../../../Component/WheelSheet';

interface Tag {
  label_id: string;
  label_name: string;
  isSelect?: boolean;
}
/**
 * `type` tells the two forms apart, so testing it also tells the compiler which `data` and
 * `callback` belong together.
 */
type Props = {title?: string} & (
  | {
      type?: undefined;
      data: readonly string[] /** Where the wheel stands at first. */;
      id?: number;
      callback: (index: number) => void;
    }
  | {/** Any number of tags. */ type: 1; data: readonly Tag[]; callback: (tags: Tag[]) => void}
);

/** One entry of a wheel, or with `type` 1 any number of tags. What was ticked stays so when the sheet is only closed. */
export class HySelectModal extends Living<Props> {
  private wheel = createRef<WheelSheet>();
  private tags = createRef<ChipSheet>();

  /**
   * The wheel begins at `index`, else at `id`, else at 0, and never below 0: with `id` 3,
   * `_show()` begins at 3, `_show(0)` at 0 and `_show(-1)` at 0. Tags take no notice of `index`.
   */
  _show = (index?: number): void => {
    const {props} = this;
    if (props.type) this.tags.current?.show();
    else this.wheel.current?.show([Math.max(0, index ?? props.id ?? 0)]);
  };
  /**
   * Only one of the sheets is drawn, so the other ref is null and its call does nothing.
   */
  _hide = (): void => {
    this.wheel.current?.hide();
    this.tags.current?.hide();
  };

  render() {
    const {props} = this;
    const {title = ''} = props;
    if (!props.type)
      return (
        <WheelSheet
          ref={this.wheel}
          title={title}
          lists={[props.data]}
          onDone={(_, [index = 0]) => props.callback(index)}
        />
      );
    // A function, not a value, so that `onDone` reads the ticks as they are at that moment.
    const chosen = () => props.data.filter(({isSelect}) => isSelect);
    return (
      <ChipSheet
        ref={this.tags}
        title={title}
        options={props.data.map(({label_id, label_name}) => ({value: label_id, label: label_name}))}
        value={chosen().map(({label_id}) => label_id)}
        onChange={ids => {
          // Writes into the caller's own tag objects, which is why ticks outlast closing the
          // sheet. Neither props nor state change by this, so the redraw has to be forced.
          for (const tag of props.data) tag.isSelect = ids.includes(tag.label_id);
          this.forceUpdate();
        }}
        onDone={() => props.callback(chosen())}
      />
    );
  }
}
