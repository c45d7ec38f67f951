import type {MessageRecords} from './records';

export const seedMessages = (_start: number): MessageRecords => ({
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
