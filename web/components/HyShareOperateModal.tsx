/*
 * Opens the lesson sheet as the lesson's author and as someone else.
 */
import {createRef} from 'react';
import {HyShareOperateModal} from '../../src/Component/HyShareOperateModal';
import {toast} from '../../src/host/toast';
import type {LoginInfo} from '../../src/model/login';
import {store} from '../../src/store';
import {changeLoginState, updateUserInfo} from '../../src/store/member';
import {opens} from '../opens';

const sheet = createRef<HyShareOperateModal>();
const lesson = {title: '母亲节花束教程', is_top: 1, member_id: '10005'};
/**
 * The stored member_id equals the lesson's, which makes this user the author. The store is updated
 * before the sheet opens so that it finds the login in place. The login remains afterwards, so the
 * other trigger changes the lesson's member_id instead.
 */
const author = () => {
  store.dispatch(updateUserInfo({member_id: '10005'} as LoginInfo));
  store.dispatch(changeLoginState(true));
  sheet.current?._show(lesson, 'showAll', {org: {org_id: 5}});
};

export default [
  {
    title: '课程的分享和操作',
    element: (
      <>
        {opens({作者: author, 其他人: () => sheet.current?._show({...lesson, member_id: '1'})})}
        <HyShareOperateModal ref={sheet} isClickBack callback={type => toast(String(type))} />
      </>
    ),
  },
];
