import {createRef} from 'react';
import {Living} from '../../../Component/Living';
import {PoolAreaChooser} from '../filter/PoolAreaChooser';
import type {PoolArea} from '../records';

/** The place that the map shall show; the whole country is none. */
export interface MapCity {
  province: PoolArea;
  city?: PoolArea;
  area?: PoolArea;
}

/** Chooses the town around which the order map looks. */
export class MapAreaChooseModal extends Living<{callback: (city: MapCity) => void}> {
  private chooser = createRef<PoolAreaChooser>();
  _show = () => this.chooser.current?._show();
  _hide = () => this.chooser.current?._hide();

  render() {
    return (
      <PoolAreaChooser
        ref={this.chooser}
        one
        callback={(province, city, districts) =>
          province && this.props.callback({province, city, area: districts?.[0]})
        }
      />
    );
  }
}
