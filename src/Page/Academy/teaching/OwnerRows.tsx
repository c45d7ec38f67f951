import {Acting} from '../../../Component/Acting';
import {ChoiceRow} from '../../../Component/forms';
import {hy_join_org_id, isHyOrg, ZqUserType} from '../../../globals';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';

/** Whose a lesson or a collection is to be. */
export interface Owner {
  /** 0 a florist's, 1 the organisation's, -1 not chosen yet. */
  ownership: number;
  teacher?: {teacher_id?: string | number; teacher_name?: string};
}
const owners = ['花艺师', '培训机构'];

export const worksAsOrg = () => isHyOrg || ZqUserType === 'HYORG';
/** Only those who have joined an organisation can give it their lessons. */
export const hasJoined = () => Number(hy_join_org_id) > 0;
export const newOwner = (): Owner => ({ownership: worksAsOrg() ? 1 : -1});
/** An organisation that gives a lesson to a florist says to whom. */
const needsTeacher = ({ownership}: Owner) => isHyOrg && ownership === 0;

export const ownerChecks = (owner: Owner, isAsked: boolean, isKept = false) =>
  [
    [!isAsked || owner.ownership >= 0, '请选择课程归属', 'owner'],
    [!isAsked || !needsTeacher(owner) || owner.teacher || isKept, '请选择归属花艺师', 'teacher'],
  ] as const;
export const sentOwner = ({ownership, teacher}: Owner, isAsked: boolean) => ({
  is_org: isAsked ? Math.max(0, ownership) : 0,
  is_identity: worksAsOrg() ? 2 : 1,
  teacher_id: teacher?.teacher_id,
});

/** What an organisation gives to a florist stands in none of its own lists. */
export const isListed = ({ownership, teacher}: Owner) => ownership !== 0 || !teacher;

interface Props {
  owner: Owner;
  onChange: (owner: Owner) => void;
  /** Shows until an owner was chosen. */
  placeholder?: string;
  /** Nothing can be changed now; a tap hears why. */
  locked?: string;
}
/** Whose the lesson is to be: the florist's own or the organisation's, and which florist's. */
export class OwnerRows extends Acting<Props> {
  private tap = (open: () => void) => () => {
    if (this.props.locked) toast(this.props.locked);
    else open();
  };
  private chooseOwner = async () => {
    const {owner, onChange} = this.props;
    const options = owners.map((label, value) => ({label, value}));
    const ownership = await this.oneOfMany('选择归属', options, {present: owner.ownership});
    if (ownership !== undefined) onChange({...owner, ownership});
  };
  private help = () =>
    void this.tell({text: '课程如果归属于机构，付费课程可能参与分成，请提前先与机构核实确认', ok: '我知道了'});

  render() {
    const {owner, onChange, placeholder = '请选择(必选)'} = this.props;
    const {ownership, teacher} = owner;
    return (
      <>
        <ChoiceRow
          label="课程归属"
          required
          field="owner"
          onHelp={this.help}
          value={owners[ownership]}
          placeholder={placeholder}
          onPress={this.tap(() => void this.chooseOwner())}
        />
        {needsTeacher(owner) && (
          <ChoiceRow
            label="所属花艺师"
            required
            field="teacher"
            value={teacher?.teacher_name}
            placeholder="请选择"
            onPress={this.tap(() =>
              PushToPage('ZurIvSelectTeacherPage', {
                selectId: teacher?.teacher_id,
                callback: (chosen: Owner['teacher']) => onChange({...owner, teacher: chosen}),
              }),
            )}
          />
        )}
      </>
    );
  }
}
