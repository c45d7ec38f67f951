import type {MessageSettings} from './records/messages';
import {dateText, now, world} from './world';

/** The settings of a member, made at the first question. */
export function settingsOf(member_id: string): MessageSettings {
  const known = world.message_settings.find(settings => settings.member_id === member_id);
  if (known) return known;
  const settings: MessageSettings = {
    member_id,
    is_disturb: false,
    start_time: '22:00',
    end_time: '07:00',
    is_weixin: false,
    is_auto_send_nk: false,
    auto_reply: {is_enabled: false, start_time: '', end_time: '', reply_message: ''},
  };
  world.message_settings.push(settings);
  return settings;
}

/** Whether it is now between two times of the day. Over midnight if the second comes first; equal ones mean all day. */
function isBetween(start: string, end: string): boolean {
  const time = dateText(now(), 16).slice(11);
  return start < end ? time >= start && time < end : time >= start || time < end;
}
/** The member wants to hear nothing now. */
export function isQuiet(member_id: string): boolean {
  const {is_disturb, start_time, end_time} = settingsOf(member_id);
  return is_disturb && isBetween(start_time, end_time);
}
/** What the member's chats answer by themselves now; '' for nothing. */
export function autoReplyOf(member_id: string): string {
  const {is_enabled, start_time, end_time, reply_message} = settingsOf(member_id).auto_reply;
  return is_enabled && isBetween(start_time, end_time) ? reply_message : '';
}
