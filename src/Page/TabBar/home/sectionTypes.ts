import type {HomeRecord} from '../../../model/home';
import type {UserType} from '../../../model/userType';

/** What every section of a home is given. */
export interface SectionProps {
  home: HomeRecord;
  userType: UserType;
  /** The record is on its way: adverts keep their room. */
  isLoading?: boolean;
}
/** What a section with records of its own is asked by its home. */
export interface LoadingSection {
  _getData?: () => void;
  /** Forgets what belonged to the member. */
  _clearData?: () => void;
}
