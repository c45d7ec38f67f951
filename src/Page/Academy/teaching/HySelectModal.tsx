/*
 * Shows a list of tags in a chip sheet and hands the ticked ones to the caller. The ticks are kept
 * as isSelect on the caller's own tag objects, so they outlive the sheet; callback runs on done
 * alone.
 */
import {createRef} from 'react';
import {ChipSheet} from '../../../Component/ChipSheet';
import {Living} from '../../../Component/Living';

interface Tag {
  label_id: string;
  label_name: string;
  isSelect?: boolean;
}
interface Props {
  title: string;
  data: readonly Tag[];
  callback: (tags: Tag[]) => void;
}

/** Any number of tags. What was ticked stays so when the sheet is only closed. */
export class HySelectModal extends Living<Props> {
  private tags = createRef<ChipSheet>();
  _show = (): void => this.tags.current?.show();

  render() {
    const {title, data, callback} = this.props;
    const chosen = () => data.filter(({isSelect}) => isSelect);
    return (
      <ChipSheet
        ref={this.tags}
        title={title}
        options={data.map(({label_id, label_name}) => ({value: label_id, label: label_name}))}
        value={chosen().map(({label_id}) => label_id)}
        onChange={ids => {
          // Writes into the objects of the data prop. React does not notice such a change, so
          // forceUpdate has to follow.
          for (const tag of data) tag.isSelect = ids.includes(tag.label_id);
          this.forceUpdate();
        }}
        onDone={() => callback(chosen())}
      />
    );
  }
}
