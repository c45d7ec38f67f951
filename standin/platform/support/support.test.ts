/*
 * Follows a complaint from the request through the clock to the notice for the complainant and the
 * points charged to the shop, for an upheld and a rejected text.
 */
import {platform} from '..';

jest.useFakeTimers();
beforeEach(() => platform.reset());

test.each([
  ['接单后私下加价', '情况属实', 1],
  ['请驳回', '未发现违规', 0],
])(
  'who complains about a shop ("%s") hears what came of it, and so does the shop',
  (suggest_content, result, charged) => {
    const {world} = platform;
    // Violations may exist from the start, so only those added after this count are compared.
    const before = world.violations.length;
    const params = {store_member_id: '10001', type_id: '112', suggest_content, attachment: ''};
    platform.answer({kind: '0', path: 'suggest_new_complain', params, token: platform.loginRecord('10002').token});
    const heard = () =>
      world.notices.filter(({member_id, message_title}) => member_id === '10002' && /投诉/.test(message_title));
    platform.tick();
    expect(heard()).toEqual([]);
    // Just past the two minutes after which complaints are decided.
    jest.advanceTimersByTime(121_000);
    platform.tick();
    // The second tick shows that a decided complaint is neither announced nor charged again.
    platform.tick();
    expect(heard()).toMatchObject([{message_title: '您的投诉已处理', content: expect.stringContaining(result)}]);
    expect(world.violations.slice(before).map(({member_id, title}) => [member_id, title])).toEqual(
      charged ? [['10001', '私下加价']] : [],
    );
  },
);
