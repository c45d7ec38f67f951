import {Component, createElement} from 'react';
import type {ModalProps} from 'react-native';

/** A dialog as an iPhone shows it: it takes its time to go, and the phone tells when it has gone. */
export default class Modal extends Component<ModalProps, {isUp: boolean}> {
  static defaultProps = {visible: true};
  static getDerivedStateFromProps = ({visible}: ModalProps) => (visible ? {isUp: true} : null);
  state = {isUp: false};
  private going?: ReturnType<typeof setTimeout>;

  componentDidUpdate({visible}: ModalProps) {
    if (visible === this.props.visible) return;
    clearTimeout(this.going);
    if (visible) this.going = setTimeout(() => this.setState({isUp: false}, () => this.props.onDismiss?.()), 300);
  }
  componentWillUnmount() {
    clearTimeout(this.going);
  }

  render() {
    return this.state.isUp && createElement('Modal', this.props);
  }
}
