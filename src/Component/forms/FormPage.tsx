import {createRef, type ReactNode} from 'react';
import {BottomActionBar} from '../BottomActionBar';
import type {FileUploadPicker} from '../FileUploadPicker';
import Page from '../Page';
import {FormFrame} from './FormFrame';

/** A screen to fill in, with its button at the foot. */
export abstract class FormPage<P extends object = object, S = object> extends Page<P, S> {
  protected title = '';
  protected button = '提交';
  /** Sound and films that belong to it: `<FileUploadPicker ref={this.attached} onChange={this.redraw} />`. */
  protected attached = createRef<FileUploadPicker>();
  protected redraw = () => this.forceUpdate();
  protected holdsWork(): boolean {
    return super.holdsWork() || !!this.attached.current?._getFileData().length;
  }

  protected abstract fields(): ReactNode;
  /** The button was tapped. */
  protected abstract send(): unknown;

  /** In place of the bar with the title. */
  protected head(): ReactNode {
    return undefined;
  }
  protected foot(): ReactNode {
    return <BottomActionBar data={[{name: this.button, callback: () => void this.send()}]} />;
  }

  render(): ReactNode {
    return (
      <FormFrame ref={this.form} title={this.title} head={this.head()} foot={this.foot()} {...this.waysBack}>
        {this.fields()}
      </FormFrame>
    );
  }
}
