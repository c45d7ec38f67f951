/*
 * Fills the academy header with the florist's own record from the store and opens the pages behind
 * its parts. Taps pass through a login check first, and editing needs a permission as well. The
 * pages for editing, follows and fans get reload as their callback, which fetches the record
 * again.
 */
import {SquarePen} from 'lucide-react-native';
import {useEffect, useRef} from 'react';
import {AcademyShare, ownFloristPage} from '../../../../Component/academy/AcademyShare';
import {AppIsLogin} from '../../../../globals';
import {hy_image_default_avatar_url, placeHolderImage} from '../../../../host/images';
import {haveLimit, needLogin, PushToPage} from '../../../../navigation';
import {store, useStore} from '../../../../store';
import {getHyUserInfo} from '../../../../store/hyUser';
import * as s from '../../../../style';
import {keyValueNotNull} from '../../../../util';
import {AcademyHeader} from './AcademyHeader';

const FOLLOWS = 0;
const FANS = 1;
/**
 * Sent as pageType to the message page, while the two above are sent as type to the follow page.
 */
const LIKES = 2;

const reload = () => void store.dispatch(getHyUserInfo());
/**
 * The permission is checked again on the tap, since the header stays tappable when the pen mark is
 * hidden.
 */
const edit = () => {
  if (haveLimit('zuriv_edit_teacher_info')) PushToPage('ZurIvEditUserPage', {callback: reload});
};
/**
 * Returns an opener instead of opening at once, so that tap can hold it back until the login check
 * has passed.
 */
const openFollows = (type: number) => () => PushToPage('ZurIvMyFollowPage', {type, callback: reload});
const openLikes = () => PushToPage('ZurIvMessagePage', {pageType: LIKES});

/** Visitors are asked for their login first. */
const tap = (open: () => void) => () => {
  // A true result lets the action go ahead, whatever the name suggests.
  if (needLogin()) open();
};

/** The florist at the top of the florist's home. */
export const HyTeacherHomeHeader = () => {
  const own = useStore(({hyUser}) => hyUser.memberInfo);
  const {member, teacher_info, follow_count, fans_count, praised_count} = own;
  const sheet = useRef<AcademyShare>(null);
  // Runs once per mount and fetches just when a member is logged in and the store has no usable
  // record yet. Later changes reach the header through useStore.
  useEffect(() => {
    if (AppIsLogin && !keyValueNotNull(store.getState().hyUser.memberInfo)) reload();
  }, []);
  return (
    <>
      <AcademyHeader
        picture={member?.member_avatar || teacher_info?.teacher_img || hy_image_default_avatar_url}
        placeholder={placeHolderImage}
        label="编辑资料"
        name={teacher_info?.teacher_name || '-'}
        mark={haveLimit('zuriv_edit_teacher_info') && <SquarePen size={15} color={s.colorW} />}
        open={tap(edit)}
        record={own}
        figures={[
          ['关注', follow_count, tap(openFollows(FOLLOWS))],
          ['粉丝', fans_count, tap(openFollows(FANS))],
          ['获赞', praised_count, tap(openLikes)],
        ]}
        about={member?.desc_txt}
        share={tap(() => sheet.current?.show(ownFloristPage()))}
        style={{minHeight: 96, paddingBottom: 14}}
      />
      <AcademyShare ref={sheet} />
    </>
  );
};
