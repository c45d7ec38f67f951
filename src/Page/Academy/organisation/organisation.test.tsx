import {openApp} from '../../../../test/openApp';

test('an organisation is refused, certified at the second try, and hears of it once', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvRegisterOrgPage'});
  await app.tap('确定使用');
  await app.type('机构名称', '苔与云雀花艺学校');
  await app.tap('所在省市区');
  for (const place of ['浙江省', '杭州市', '西湖区']) await app.tap(place);
  await app.type('联系地址', '文二西路218号');
  await app.type('法定代表人', '陆云雀');
  await app.tap('提交申请');
  await app.sees('法定代表人必须和当前账户的实名认证姓名保持一致');
  await app.tap('我知道了');
  const {truename} = app.world.members.find(({member_id}) => member_id === '10001')!;
  await app.type('法定代表人', truename);
  await app.tap('提交申请');
  await app.sees(/^提交成功/);

  app.platform.decide('organisation:10001', 'refuse', '营业执照不清晰');
  await app.open('ZurIvRegisterOrgPage');
  await app.sees('营业执照不清晰');
  await app.tap('重新提交');
  await app.sees(/^提交成功/);
  await app.open('HyMineView');
  await app.wait(2);
  await app.seesNot('恭喜你已认证成为培训机构！');

  app.platform.decide('organisation:10001', 'pass');
  await app.open('HyMineView');
  await app.sees('恭喜你已认证成为培训机构！');
  await app.tap('取消');
  await app.open('HyMineView');
  await app.wait(2);
  await app.seesNot('恭喜你已认证成为培训机构！');
});

test('an organisation chooses what its page shows; its employees and visitors only look', async () => {
  let app = await openApp({as: 'school', route: 'ZurIvOrganizationMainPage', params: {org_id: '501'}});
  await app.sees('花店开业全能班（14天）');
  await app.tap('添加招生展示');
  await app.tap('添加');
  await app.sees('请选择要展示的招生信息');
  await app.press('选择新娘手捧花一日班');
  await app.tap('添加');
  await app.sees('添加成功');
  await app.seesNot('新娘手捧花一日班');
  await app.tap('返回');
  await app.sees('新娘手捧花一日班');
  await app.tap('展示管理');
  await app.press('选择花店开业全能班（14天）');
  await app.tap('移除展示');
  await app.sees('移除成功');
  await app.seesNot('花店开业全能班（14天）');

  for (const as of ['buyer', 'classKeeper'] as const) {
    app = await openApp({as, again: true, route: 'ZurIvOrganizationOtherPage', params: {org_id: '501'}});
    await app.sees('新娘手捧花一日班');
    for (const control of ['展示管理', '添加招生展示', '编辑资料']) await app.seesNot(control);
  }
});

test('a florist joins by name and number, and stays as long as the organisation has lessons of hers', async () => {
  const app = await openApp({as: 'school', route: 'ZurIvTeacherManagerPage'});
  await app.tap('编辑');
  await app.press('季南星');
  await app.tap('移出机构');
  await app.tap('确认');
  await app.sees('季南星还有归属机构的课程，请先转出课程后再移出机构');
  await app.tap('我知道了');
  await app.press('季南星');
  await app.press('林栀遥');
  await app.tap('移出机构');
  await app.tap('确认');
  await app.sees('移出成功');
  await app.seesNot('林栀遥');
  const florist = app.world.members.find(({member_id}) => member_id === '10005')!;
  expect(florist.joined_org_id).toBe('');

  await app.tap('邀请花艺师');
  await app.type('请输入手机号', florist.mobile);
  for (const [name, answer] of [
    ['林小遥', '花艺师姓名与TAZinquo实名不一致，请先核实'],
    [florist.truename, '邀请成功'],
  ]) {
    await app.type('请输入真实姓名', name!);
    await app.tap('确认邀请');
    await app.sees(answer!);
    await app.press(/知道了|确认邀请/);
  }
  expect(florist.joined_org_id).toBe('501');
});

test('nobody changes an organisation without the right to, whatever is sent', async () => {
  const app = await openApp({as: 'classKeeper'});
  const before = JSON.stringify([app.world.showcase, app.world.enrolments, app.world.registrations, app.world.members]);
  const profile = {org_id: '501', org_desc: 'x'};
  const show = {org_id: '501', is_show: 0, recruit_ids: '5301', teacher_ids: '401'};
  // An employee who runs the classes alone, and a learner.
  for (const [token, paths] of [
    [
      app.platform.loginRecord('10006', '64').hy_token,
      {
        hy_org_recruit_edit_org_info: profile,
        hy_org_recruit_edit_org_recruit_show: show,
        hy_org_recruit_del_teacher: {teacher_ids: '401'},
        hy_org_recruit_set_divide_rate: {teacher_id: '401', divide_rate: '1'},
      },
    ],
    [
      app.platform.loginRecord('10007').hy_token,
      {
        hy_org_recruit_edit_org_info: profile,
        hy_org_recruit_edit_org_teacher_show: show,
        hy_org_recruit_submit_recruit: {recruit_id: '5301', recruit_title: 'x'},
        hy_org_create_recruit_cert: {recruit_id: '5306', title: 'x'},
        hy_org_student_sign: {apply_id: '5404'},
      },
    ],
  ] as const)
    for (const [path, params] of Object.entries(paths))
      expect([path, app.platform.answer({kind: 'academy', path, params, token}).ok]).toEqual([path, false]);
  const after = JSON.stringify([app.world.showcase, app.world.enrolments, app.world.registrations, app.world.members]);
  expect(after).toBe(before);
});
