/*
 * Lets a florist tick subjects as chips in a sheet. `show` ticks the skills it is given, opens the
 * sheet and fetches the subjects if none are held yet; `done` closes it and hands the ticked ones
 * to `onDone` as full records. The state keeps just ids for the ticks, and the fetched list stays
 * as long as the component does, so later openings don't ask again.
 */
import {createRef} from 'react';
import {ScrollView} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {Chips} from '../../../Component/Chips';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {SheetModal} from '../../../Component/SheetModal';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {Skill} from './api';

interface State {
  /** Undefined until they have come. */
  all?: Skill[];
  /**
   * Set by a failed load and cleared when the next one begins, which turns the view from failure
   * back to loading.
   */
  isFailed?: boolean;
  /**
   * Ids as texts, so that a 5 from one answer and a '5' from another count as the same.
   */
  chosen: string[];
}

/** What a florist is good at: any number of the academy's subjects. */
export class SkillSheet extends Living<{onDone: (skills: Skill[]) => void}, State> {
  state: State = {chosen: []};
  private sheet = createRef<SheetModal>();

  /**
   * The ticks are set anew at each opening, so those left by closing without the button are
   * forgotten. After a failed load, opening again also tries again.
   */
  show = (skills: readonly Skill[]): void => {
    this.setState({chosen: skills.map(({category_id}) => String(category_id))});
    this.sheet.current?.show();
    if (!this.state.all) void this.load();
  };
  /**
   * An arrow property, since it is also handed to `LoadStateView` as a bare callback and needs its
   * `this`.
   */
  private load = async () => {
    this.setState({isFailed: false});
    const {ok, data} = await this.latest('skills', ask('hy_lession_category_get_teacher_cate_list', {}));
    this.setState(ok ? {all: recordsIn(data)} : {isFailed: true});
  };
  /**
   * `onDone` is called from the callback given to `hide`. The result follows the order of the
   * list, not of the taps: 7 then 3 ticked in a list of 3, 5, 7 gives 3, 7. A chosen id that the
   * list doesn't hold drops out.
   */
  private done = () => {
    const {all = [], chosen} = this.state;
    this.sheet.current?.hide(() =>
      this.props.onDone(all.filter(({category_id}) => chosen.includes(String(category_id)))),
    );
  };

  /**
   * The button is drawn only with the list, so a failed load can't be confirmed as an empty
   * choice.
   */
  render() {
    const {all, isFailed, chosen} = this.state;
    return (
      <SheetModal ref={this.sheet} title="擅长技能">
        {all ? (
          <>
            <ScrollView style={{maxHeight: 260}} contentContainerStyle={s.p_16}>
              <Chips
                columns={3}
                options={all.map(({category_id, name}) => ({value: String(category_id), label: name}))}
                value={chosen}
                onChange={values => this.setState({chosen: values})}
              />
            </ScrollView>
            <Button text="确定" onPress={this.done} style={[s.mh_12, s.mt_8]} />
          </>
        ) : (
          <LoadStateView isLoading={!isFailed} hideImage callback={this.load} style={{height: 200}} />
        )}
      </SheetModal>
    );
  }
}

/** The skills in one line. */
export const skillNames = (skills: readonly Skill[] = []) => skills.map(({name}) => name).join('、');
/**
 * The ids in one text: 3 and 7 give '3,7', and no skills give an empty text.
 */
export const skillIds = (skills: readonly Skill[] = []) => skills.map(({category_id}) => category_id).join(',');
