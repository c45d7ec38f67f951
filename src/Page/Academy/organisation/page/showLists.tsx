/*
 * Binds the three kinds of exhibits to the tabs of the organisation's page. Each component gives
 * ShowcaseList its exhibits, the organisation's id and a way to open the page where more can be
 * added, and passes on the list's callback so that the list hears of additions. Only the lesson
 * tab has state of its own, a keyword and a filter, which reach the server through query.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {SearchBar} from '../../../../Component/SearchBar';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {HyLessonFilterBar, type LessonChoice, LessonItemType} from '../../teaching/HyLessonFilterBar';
import {florists, lessons, OrganizationInfoType, recruits} from './exhibits';
import {ShowcaseList} from './ShowcaseList';

interface Props {
  org_id: number | string;
}

/** The classes on an organisation's page. */
export const OrgRecruitShowList = ({org_id}: Props) => (
  <ShowcaseList
    exhibits={recruits}
    org_id={org_id}
    add={callback =>
      PushToPage('ZurIvAddOrganizationShowPage', {org_id, type: OrganizationInfoType.StudentInfo, callback})
    }
  />
);

/** Its florists. */
export const OrgTeacherShowList = ({org_id}: Props) => (
  <ShowcaseList
    exhibits={florists}
    org_id={org_id}
    add={callback =>
      PushToPage('ZurIvAddOrganizationShowPage', {org_id, type: OrganizationInfoType.TeacherInfo, callback})
    }
  />
);

/** Its lessons, to find and to choose from. */
export const OrgLessonShowList = ({org_id}: Props) => {
  const [keyword, find] = useState('');
  // Holds codes by field name, and a change copies the others, so choosing an order keeps the
  // category. An empty filter_tab is turned into undefined for the query, which lets the default
  // in lessons.load apply.
  const [filter, setFilter] = useState<LessonChoice>({});
  return (
    <View style={s.flex1}>
      <SearchBar placeholder="请输入课程关键词" onFind={find} containerStyle={s.bgc_w} />
      <ShowcaseList
        exhibits={lessons}
        org_id={org_id}
        add={callback => PushToPage('ZurIvAddOrganizationLessonPage', {org_id, callback})}
        query={{keyword, cate_id: filter.cate_id, filter_tab: filter.filter_tab || undefined}}
        around={list => (
          <HyLessonFilterBar
            type={LessonItemType.SingleClass}
            fields={['cate_id', 'filter_tab']}
            value={filter}
            onChange={(field, code) => setFilter({...filter, [field]: code})}
          >
            {list}
          </HyLessonFilterBar>
        )}
      />
    </View>
  );
};
