import {createRef} from 'react';
import {Living} from '../../../Component/Living';
import {SheetModal} from '../../../Component/SheetModal';
import {RatingForm} from './RatingForm';

interface Props {
  /** Sends the rating; whoever does closes the sheet by `_hide` once it has arrived. */
  comment: (text: string, stars: number) => void;
}

/** The form for a rating in a sheet. What was written stays until it is sent. */
export class HyCommentEditModal extends Living<Props, {stars: number; text: string}> {
  state = {stars: 0, text: ''};
  private sheet = createRef<SheetModal>();

  _show = (stars = 0): void => {
    this.setState({stars});
    this.sheet.current?.show();
  };
  /** Closes it and forgets the words. */
  _hide = (then?: () => void): void => {
    this.setState({text: ''});
    this.sheet.current?.hide(then);
  };

  render() {
    return (
      <SheetModal ref={this.sheet} dim={0.8}>
        <RatingForm
          {...this.state}
          onChange={change => this.setState(change as {stars: number; text: string})}
          onCancel={() => this.sheet.current?.hide()}
          onSend={this.props.comment}
        />
      </SheetModal>
    );
  }
}
