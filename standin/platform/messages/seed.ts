/*
 * Builds the chats and settings that the world begins with, all timed backwards from `start`.
 */
import {HOUR} from '../world';
import type {Chats, MessageRecords} from './records';

function seedChats(start: number): Chats {
  // `start` is in seconds and chat times are in milliseconds, hence the factor at the end.
  const said = (from: string, to: string, hoursAgo: number, text: string) => ({
    from,
    to,
    text,
    time: (start - hoursAgo * HOUR) * 1000,
  });
  // Later than every message here, so both marked conversations count as read to their end.
  const readAt = start * 1000;
  return {
    messages: [
      said('10002', '10001', 26, '你好，明天上午西湖区有一束红玫瑰，能接吗？'),
      said('10001', '10002', 25.8, '可以的，花材都是今早到的。'),
      said('10002', '10001', 2, '客户说贺卡要手写，麻烦啦'),
      said('10003', '10001', 5, '新到一批洋桔梗，要不要留两扎？'),
      said('10001', '10010', 50, '北京的单子你们能送朝阳区吗？'),
      said('1', '10001', 74, '欢迎加入Zinquo，接单和配送有疑问，随时在这里问我们。'),
    ],
    marks: {'10001|10010': {readAt}, '10001|1': {readAt}},
    names: {1: 'Zinquo官方'},
  };
}

/**
 * The equal times of this member make the automatic answer hold all day.
 */
export const seedMessages = (start: number): MessageRecords => ({
  chats: seedChats(start),
  message_settings: [
    {
      member_id: '10003',
      is_disturb: false,
      start_time: '22:00',
      end_time: '07:00',
      is_weixin: true,
      is_auto_send_nk: false,
      auto_reply: {
        is_enabled: true,
        start_time: '00:00',
        end_time: '00:00',
        reply_message: '您好，花材每天早上六点到货，看到消息会尽快回复。',
      },
    },
  ],
});
