import {Component, type ReactNode} from 'react';
import {LoadStateView} from '../Component/LoadStateView';
import {NavBar} from '../Component/NavBar';

/** A screen that breaks takes neither the app nor the other screens with it. */
export class ScreenGuard extends Component<{children: ReactNode}, {broken: boolean}> {
  state = {broken: false};
  static getDerivedStateFromError = () => ({broken: true});

  render() {
    if (!this.state.broken) return this.props.children;
    return (
      <>
        <NavBar title="" />
        <LoadStateView promptText="页面出了点问题" callback={() => this.setState({broken: false})} />
      </>
    );
  }
}
