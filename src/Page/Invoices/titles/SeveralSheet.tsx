/*
 * A bottom sheet loads a list of options and lets several be ticked. `_show` is called through a
 * ref with the loader and the options chosen so far; `read` then fills the list, `toggle` changes
 * the ticks and `done` hands the result to `callback`. Ticks are held as ids rather than records,
 * so they can be set before the options have arrived.
 */
import {createRef} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import type {Answer} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {Choice} from '../../../Component/Choice';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {SheetModal} from '../../../Component/SheetModal';
import * as s from '../../../style';
import {recordsIn} from '../../../util';

interface Props<Option> {
  title: string;
  emptyText: string;
  idOf: (option: Option) => string;
  nameOf: (option: Option) => string;
  callback: (chosen: Option[]) => void;
}
interface State<Option> {
  options: Option[];
  chosen: string[];
  failure: string | null;
  isLoading: boolean;
}

/** Any number of what a server offers, to be ticked. */
export class SeveralSheet<Option extends object> extends Living<Props<Option>, State<Option>> {
  state: State<Option> = {options: [], chosen: [], failure: null, isLoading: false};
  private sheet = createRef<SheetModal>();
  /**
   * Stands in until `_show` brings a real loader. It never settles, so it can yield neither
   * options nor a failure.
   */
  private load: () => Promise<Answer<{list?: Option[]}>> = () => new Promise(() => {});

  _show = (load: () => Promise<Answer<{list?: Option[]}>>, chosen: readonly Option[]): void => {
    this.load = load;
    // `read` runs once the old options are gone, so those of an earlier opening don't appear under
    // the new ticks.
    this.setState({options: [], chosen: chosen.map(this.props.idOf)}, this.read);
    this.sheet.current?.show();
  };
  private read = async () => {
    this.setState({isLoading: true, failure: null});
    const {ok, data, msg} = await this.latest('options', this.load());
    // The ids serve as React keys and as ticks, so each may occur only once. Ids A, B, A give two
    // options, with the later A's record in the first place.
    const options = new Map(recordsIn(data?.list).map(option => [this.props.idOf(option), option]));
    this.setState({isLoading: false, failure: ok ? null : msg, options: [...options.values()]});
  };

  private toggle = (id: string) =>
    this.setState(({chosen}) => ({
      chosen: chosen.includes(id) ? chosen.filter(each => each !== id) : [...chosen, id],
    }));
  /**
   * The result follows the order of the options, not that of the ticks: with options 1, 2, 3 and
   * ticks 3, 1 it is 1, 3. A ticked id that the list no longer offers drops out, and no ticks at
   * all give an empty array.
   */
  private done = () => {
    const {options, chosen} = this.state;
    this.sheet.current?.hide(() =>
      this.props.callback(options.filter(option => chosen.includes(this.props.idOf(option)))),
    );
  };

  render() {
    const {title, emptyText, idOf, nameOf} = this.props;
    const {options, chosen, isLoading, failure} = this.state;
    return (
      <SheetModal ref={this.sheet} title={title}>
        <ScrollView style={styles.options}>
          {options.length ? (
            options.map(option => (
              <Choice
                key={idOf(option)}
                text={nameOf(option)}
                on={chosen.includes(idOf(option))}
                onPress={() => this.toggle(idOf(option))}
                style={[s.border_b, styles.option]}
              />
            ))
          ) : (
            <LoadStateView
              isLoading={isLoading}
              promptText={failure === null ? emptyText : failure || '数据获取失败'}
              hideBtn={failure === null}
              callback={this.read}
            />
          )}
        </ScrollView>
        {options.length > 0 && <Button text="确定" onPress={this.done} style={[s.ph_16, s.mt_12]} />}
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  options: {maxHeight: s.SCREEN_HEIGHT * 0.5, flexGrow: 0, paddingHorizontal: 16},
  option: {minHeight: 50},
});
