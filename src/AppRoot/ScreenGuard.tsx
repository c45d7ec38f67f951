import {Component, createRef, type ReactNode} from 'react';
import {LoadStateView} from '../Component/LoadStateView';
import {NavBar} from '../Component/NavBar';
import {ScreenContext} from '../Component/screen/ScreenContext';
import {ScreenDialogs} from '../Component/screen/ScreenDialogs';

/** Around every screen: one that breaks takes neither the app nor the other screens with it, and each has its dialogs. */
export class ScreenGuard extends Component<{children: ReactNode}, {broken: boolean}> {
  state = {broken: false};
  private dialogs = createRef<ScreenDialogs>();
  static getDerivedStateFromError = () => ({broken: true});

  render() {
    if (!this.state.broken)
      return (
        <ScreenContext.Provider value={this.dialogs}>
          {this.props.children}
          <ScreenDialogs ref={this.dialogs} />
        </ScreenContext.Provider>
      );
    return (
      <>
        <NavBar title="" />
        <LoadStateView promptText="页面出了点问题" callback={() => this.setState({broken: false})} />
      </>
    );
  }
}
