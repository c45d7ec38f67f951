import isEqual from 'fast-deep-equal';
import type {ReactNode} from 'react';
import {GoBack} from '../../navigation';
import {BottomActionBar} from '../BottomActionBar';
import Page from '../Page';
import {FormFrame} from './FormFrame';

/** A screen to fill in, with its button at the foot. */
export abstract class FormPage<P extends object = object, S = object> extends Page<P, S> {
  protected title = '';
  protected button = '提交';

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

  /** What stood in the fields before the member changed them. */
  private untouched: Partial<S> = {};
  /** Takes what a row reports into the state: `onChange={this.set('name')}`. */
  protected set =
    <K extends keyof S>(name: K) =>
    (value: S[K]): void => {
      if (!(name in this.untouched)) this.untouched[name] = this.state[name];
      this.setState({[name]: value} as unknown as Pick<S, K>);
    };
  /** Something was typed or added that is nowhere else. */
  private holdsWork(): boolean {
    const names = Object.keys(this.untouched) as (keyof S)[];
    return names.some(name => {
      const value = this.state[name];
      const isWork = typeof value === 'string' || Array.isArray(value);
      return isWork && value.length > 0 && !isEqual(value, this.untouched[name]);
    });
  }
  /** The way back, by the arrow or the phone's key. */
  private leaves = async () => {
    const asks = !this.closing && this.holdsWork();
    if (!asks || (await this.confirm({text: '返回后已填写的内容将不会保留。', ok: '确认返回', cancel: '继续填写'})))
      GoBack();
  };
  private leavesByKey = () => {
    if (!this.isInFront() || this.closing || !this.holdsWork()) return false;
    void this.leaves();
    return true;
  };

  render(): ReactNode {
    return (
      <FormFrame
        ref={this.form}
        title={this.title}
        head={this.head()}
        foot={this.foot()}
        back={this.leaves}
        backKey={this.leavesByKey}
      >
        {this.fields()}
      </FormFrame>
    );
  }
}
