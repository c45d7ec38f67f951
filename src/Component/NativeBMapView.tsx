import {type ComponentProps, type ComponentRef, createRef} from 'react';
import {codegenNativeCommands, requireNativeComponent} from 'react-native';
import * as s from '../style';
import {Living} from './Living';
import type {MapPlace, MapRecord, NativeBMapViewActions, NativeBMapViewProps} from './NativeBMapViewTypes';

export type * from './NativeBMapViewTypes';

const HostMap = requireNativeComponent<NativeBMapViewProps & {accessibilityLabel?: string}>('NativeBMapView');
type HostMapRef = ComponentRef<typeof HostMap>;
type Command<A extends unknown[]> = (map: HostMapRef, ...values: A) => void;
const commands = codegenNativeCommands<{
  addPoints: Command<[MapRecord[]]>;
  addStorePoint: Command<[MapPlace]>;
  centerPoint: Command<[MapPlace, number]>;
  clearMap: Command<[]>;
}>({supportedCommands: ['addPoints', 'addStorePoint', 'centerPoint', 'clearMap']});

/** The host's own map. */
export class NativeBMapView extends Living<NativeBMapViewProps, {count: number}> implements NativeBMapViewActions {
  state = {count: 0};
  private map = createRef<HostMapRef>();

  addPoints = (records: MapRecord[]) => {
    this.setState({count: records.length});
    if (this.map.current) commands.addPoints(this.map.current, records);
  };
  addStorePoint = (place: MapPlace) => this.map.current && commands.addStorePoint(this.map.current, place);
  centerPoint = (place: MapPlace, seconds = 0) =>
    this.map.current && commands.centerPoint(this.map.current, place, seconds);
  clearMap = () => this.map.current && commands.clearMap(this.map.current);

  render() {
    const {style, ...rest} = this.props;
    const {count} = this.state;
    return (
      <HostMap
        {...(rest as ComponentProps<typeof HostMap>)}
        ref={this.map}
        accessibilityLabel={count ? `地图，${count}个地点` : '地图'}
        style={[s.flex1, style]}
      />
    );
  }
}
