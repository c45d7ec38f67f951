import {Children, Component, type ReactNode} from 'react';

interface Props {
  children?: ReactNode;
  /** What shows in place of children that broke; nothing when absent. */
  otherwise?: (again: () => void) => ReactNode;
}

/** Catches the errors of its children while they are drawn, so that the rest of the screen stays. */
export class Guard extends Component<Props, {broken: boolean}> {
  state = {broken: false};
  static getDerivedStateFromError = () => ({broken: true});
  private again = () => this.setState({broken: false});

  render() {
    const {children, otherwise} = this.props;
    return this.state.broken ? otherwise?.(this.again) : children;
  }
}

/** Each child with a guard of its own. */
export const Apart = ({children}: {children: ReactNode}) => Children.map(children, child => <Guard>{child}</Guard>);
