import {Fragment, type ReactNode} from 'react';
import {EventName_LoginStatusListener} from '../host/events';
import {Living} from './Living';

/** Holds dialogs that speak to the member: with each login all begin anew, so that nobody answers what another was asked. */
export class PerLogin extends Living<{children: ReactNode}, {logins: number}> {
  state = {logins: 0};

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, () => this.setState(({logins}) => ({logins: logins + 1})));
  }
  render() {
    return <Fragment key={this.state.logins}>{this.props.children}</Fragment>;
  }
}
