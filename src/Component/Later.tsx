import type {ReactNode} from 'react';
import {Living} from './Living';

/** What stands below the first screen of a long page: it is drawn once the page has been seen, which then stands sooner. */
export class Later extends Living<{children?: ReactNode}, {isDue: boolean}> {
  state = {isDue: false};

  componentDidMount() {
    this.after(0.1, () => this.setState({isDue: true}));
  }

  render() {
    return this.state.isDue && this.props.children;
  }
}
