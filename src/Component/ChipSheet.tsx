import {createRef} from 'react';
import {ScrollView} from 'react-native';
import * as s from '../style';
import {Button} from './Button';
import {Chips} from './Chips';
import {Living} from './Living';
import {LoadStateView} from './LoadStateView';
import {SheetModal} from './SheetModal';

interface Props {
  title: string;
  /** Undefined while the options are loading. */
  options?: readonly {value: string; label: string}[];
  /** Given when the options could not be loaded: a tap loads them again. */
  retry?: () => void;
  value: readonly string[];
  onChange: (values: string[]) => void;
  /** The choice was confirmed, and the sheet has closed. */
  onDone: () => void;
}

/** A sheet in which any number of options can be chosen. */
export class ChipSheet extends Living<Props> {
  private sheet = createRef<SheetModal>();
  show = (): void => this.sheet.current?.show();
  hide = (): void => this.sheet.current?.hide();

  render() {
    const {title, options, retry, value, onChange, onDone} = this.props;
    return (
      <SheetModal ref={this.sheet} title={title}>
        {options ? (
          <>
            <ScrollView style={{maxHeight: 260}} contentContainerStyle={s.p_16}>
              <Chips columns={3} options={options} value={value} onChange={onChange} />
            </ScrollView>
            <Button text="确定" onPress={() => this.sheet.current?.hide(onDone)} style={[s.mh_12, s.mt_8]} />
          </>
        ) : (
          <LoadStateView isLoading={!retry} hideImage callback={retry} style={{height: 200}} />
        )}
      </SheetModal>
    );
  }
}
