import {createContext, createRef, type ReactNode, type RefObject, useContext, useEffect, useId, useRef} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {clipped} from '../../../Component/dragging';
import {FloatingBar} from '../../../Component/FadingBar';
import {Living} from '../../../Component/Living';
import {type MapPlace, NativeBMapView} from '../../../Component/NativeBMapView';
import {handlerOnceTap} from '../../../navigation';
import * as s from '../../../style';
import {ParallaxTitleScrollView} from './ParallaxTitleScrollView';

interface Control {
  view: RefObject<View | null>;
  press: RefObject<() => void>;
}
interface Spot extends Control {
  left: number;
  top: number;
}
const Controls = createContext<(id: string, control?: Control) => void>(() => {});

interface ReachableProps {
  onPress: () => void;
  /** The control itself, which takes the taps once the sheet is open. */
  children: ReactNode;
}
/** A control of the sheet that can be tapped while the sheet is closed, too. */
export const Reachable = ({onPress, children}: ReachableProps) => {
  const id = useId();
  const tell = useContext(Controls);
  const view = useRef<View>(null);
  const press = useRef(onPress);
  press.current = onPress;
  useEffect(() => () => tell(id), [tell, id]);
  return (
    <View ref={view} collapsable={false} onLayout={() => tell(id, {view, press})}>
      {children}
    </View>
  );
};

interface Props {
  points: MapPlace[];
  /** At the right of the title. */
  right?: ReactNode;
  onBack: () => void;
  /** What the sheet over the map shows. */
  children: ReactNode;
}
const TEASER = 300;
const SIDE = 40;

/** Where the flowers are, under a sheet with all that is known of their delivery. */
export class DeliveryMap extends Living<Props, {spots: Record<string, Spot>}> {
  state = {spots: {} as Record<string, Spot>};
  private sheet = createRef<ParallaxTitleScrollView>();
  private content = createRef<View>();
  private controls = new Map<string, Control>();

  private tell = (id: string, control?: Control) => {
    if (control) this.controls.set(id, control);
    else this.controls.delete(id);
    this.measure();
  };
  /** Measures where the controls are: they move when the content above them changes. */
  private measure = () => {
    const content = this.content.current;
    if (!content) return;
    this.setState({spots: {}});
    for (const [id, control] of this.controls)
      control.view.current?.measureLayout(content, (x, y, width, height) => {
        if (this.gone) return;
        const [left, top] = [x + (width - SIDE) / 2, s.SCREEN_HEIGHT - TEASER + y + (height - SIDE) / 2];
        this.setState(({spots}) => ({spots: {...spots, [id]: {...control, left, top}}}));
      });
  };

  render() {
    const {points, right, onBack, children} = this.props;
    return (
      <View style={[s.flex1, clipped]}>
        <View style={styles.map}>
          <NativeBMapView
            mapShowType={3}
            startLocation={false}
            annotations={points}
            mapShowCenterMarker={false}
            scrollGesturesEnabled={false}
          />
        </View>
        <ParallaxTitleScrollView ref={this.sheet} headerHeight={88} teaserHeight={TEASER} isLinear backAction={onBack}>
          <Controls value={this.tell}>
            <View ref={this.content} collapsable={false} onLayout={this.measure} style={styles.content}>
              {children}
            </View>
          </Controls>
        </ParallaxTitleScrollView>
        <FloatingBar opacity={0} isDark>
          <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3, {pointerEvents: 'none'}]}>
            配送详情
          </Text>
          <View style={styles.right}>{right}</View>
        </FloatingBar>
        {Object.entries(this.state.spots).map(([id, {left, top, press}]) => (
          <Pressable
            key={id}
            accessible={false}
            onPress={() => this.sheet.current?._isOpen() || handlerOnceTap(press.current)}
            style={[styles.spot, {left, top}]}
          />
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // The map reaches above the screen, so that its middle is seen above the closed sheet.
  map: {
    position: 'absolute',
    left: 0,
    top: -0.3 * s.SCREEN_HEIGHT,
    width: s.SCREEN_WIDTH,
    height: 1.3 * s.SCREEN_HEIGHT,
    zIndex: -2,
  },
  content: {paddingHorizontal: 12, gap: 10},
  right: {position: 'absolute', right: 0, bottom: 0},
  spot: {position: 'absolute', width: SIDE, height: SIDE},
});
