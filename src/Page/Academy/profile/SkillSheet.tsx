/*
 * Lets a florist choose skills from a list that is loaded when the sheet is first shown. The
 * choice lives here as ids until it is confirmed; only then does onDone hand whole skill records
 * to the owner.
 */
import {createRef} from 'react';
import {ask} from '../../../api/ask';
import {ChipSheet} from '../../../Component/ChipSheet';
import {Living} from '../../../Component/Living';
import {recordsIn} from '../../../util';
import type {Skill} from './api';

interface State {
  /** Undefined until they have come. */
  all?: Skill[];
  /**
   * Offers a retry in the sheet; each new attempt clears it.
   */
  isFailed?: boolean;
  chosen: string[];
}

/** What a florist is good at: any number of the academy's subjects. */
export class SkillSheet extends Living<{onDone: (skills: Skill[]) => void}, State> {
  state: State = {chosen: []};
  private sheet = createRef<ChipSheet>();

  /**
   * Starts from the owner's skills each time, so a choice that was left unconfirmed is forgotten.
   * The list is fetched only while there is none, which also tries again after a failure.
   */
  show = (skills: readonly Skill[]): void => {
    this.setState({chosen: skills.map(({category_id}) => String(category_id))});
    this.sheet.current?.show();
    if (!this.state.all) void this.load();
  };
  /**
   * A failure leaves the list undefined, so the next show loads again.
   */
  private load = async () => {
    this.setState({isFailed: false});
    const {ok, data} = await this.latest('skills', ask('hy_lession_category_get_teacher_cate_list'));
    this.setState(ok ? {all: recordsIn(data, 'category_id')} : {isFailed: true});
  };

  render() {
    const {all, isFailed, chosen} = this.state;
    return (
      <ChipSheet
        ref={this.sheet}
        title="擅长技能"
        options={all?.map(({category_id, name}) => ({value: String(category_id), label: name}))}
        retry={isFailed ? () => void this.load() : undefined}
        value={chosen}
        onChange={values => this.setState({chosen: values})}
        onDone={() => this.props.onDone((all ?? []).filter(({category_id}) => chosen.includes(String(category_id))))}
      />
    );
  }
}

/** The skills in one line. */
export const skillNames = (skills: readonly Skill[] = []) => skills.map(({name}) => name).join('、');
/**
 * The ids joined by commas, as the application sends them: skills 3 and 7 give "3,7".
 */
export const skillIds = (skills: readonly Skill[] = []) => skills.map(({category_id}) => category_id).join(',');
