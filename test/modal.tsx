import {Component, type ComponentType, createContext, createElement, type ReactNode} from 'react';
import {type ModalProps, Platform} from 'react-native';
import type {ScreenProps} from 'react-native-screens';

/** A place for one dialog: an iPhone has one above the screens, and one on each open dialog. */
interface Place {
  taken?: Above<object>;
}
export const phone: Place = {};
const isIPhone = () => Platform.OS === 'ios';
const Places = createContext(phone);

class Above<P, S = object> extends Component<P, S> {
  static contextType = Places;
  protected own: Place = {};
  protected get place() {
    return this.context as Place;
  }
  /**
   * Closes like an iPhone's dialog: it takes time and keeps its place until then. When another one lies on it, only
   * that closes, and this one stays, dead to taps.
   */
  protected leave(gone = () => {}) {
    const stays = isIPhone() && !!this.own.taken;
    setTimeout(() => {
      if (this.place.taken === this && !stays) this.place.taken = undefined;
      gone();
    }, 300);
  }
  componentWillUnmount() {
    this.leave();
  }
}

/** A dialog as phones show it: an iPhone reports when it has closed, and never shows one that is opened before that. */
export default class Modal extends Above<ModalProps, {isUp: boolean}> {
  static defaultProps = {visible: true};
  state = {isUp: false};

  componentDidMount() {
    if (this.props.visible) this.come();
  }
  componentDidUpdate({visible}: ModalProps) {
    if (visible === this.props.visible) return;
    if (this.props.visible) this.come();
    else if (this.state.isUp) this.leave(() => this.setState({isUp: false}, () => this.props.onDismiss?.()));
  }
  private come() {
    if (this.place.taken) return;
    this.place.taken = this;
    this.setState({isUp: true});
  }

  render() {
    const isUp = isIPhone() ? this.state.isUp : this.props.visible;
    return isUp && <Places.Provider value={this.own}>{createElement('Modal', this.props)}</Places.Provider>;
  }
}

/** An iPhone treats a screen that leaves the one below in sight as a dialog: it takes the place of the open one. */
class Over extends Above<{children: ReactNode}> {
  componentDidMount() {
    this.place.taken?.setState({isUp: false});
    this.place.taken = this;
  }
  render() {
    return <Places.Provider value={this.own}>{this.props.children}</Places.Provider>;
  }
}
export const withPlaces = (Screen: ComponentType<ScreenProps>) => (props: ScreenProps) => {
  const screen = <Screen {...props} />;
  return props.stackPresentation === 'transparentModal' ? <Over>{screen}</Over> : screen;
};
