/*
 * Shows a conversation with one other person and lets the user write in it. Messages are not held
 * here: sending goes through `say`, the store `chats` reports the change, and the sheet draws
 * again from `messagesWith`. An order may be passed along; it waits above the input until the user
 * sends it. Sending leaves the sheet open, and the one answer that its content gives is 'orders',
 * from the button beside the input.
 */
import {ClipboardList} from 'lucide-react-native';
import {useRef, useState, useSyncExternalStore} from 'react';
import {Image, Pressable, ScrollView, Text, TextInput, View} from 'react-native';
import * as s from '../../../src/style';
import type {ChatMessage, OrderCard} from '../../platform/messages/records';
import {chats, messagesWith, say} from '../messages';
import type {Question} from '../surfaces';

/**
 * Takes milliseconds and shows local time. A message of today gets the hour alone, such as
 * '14:07'; an older one gets its date too, such as '3月5日 14:07'. The year is not shown.
 */
function clock(time: number): string {
  const sent = new Date(time);
  const hour = sent.toTimeString().slice(0, 5);
  return sent.toDateString() === new Date().toDateString()
    ? hour
    : `${sent.getMonth() + 1}月${sent.getDate()}日 ${hour}`;
}

/**
 * Used both inside a bubble and for the order still waiting to be sent. Empty parts are filtered
 * out before joining, so no stray dots appear between the others.
 */
function Order({order}: {order: OrderCard}) {
  return (
    <View style={[s.flexRow, s.gap_8, {maxWidth: 240}]}>
      {!!order.image && <Image source={{uri: order.image}} style={{width: 52, height: 52, borderRadius: 6}} />}
      <View style={[s.flex1, s.gap_4]}>
        <Text style={[s.fs_13, s.fw_m, s.c_3]}>订单 {order.number}</Text>
        <Text numberOfLines={2} style={[s.fs_12, s.c_6]}>
          {[order.desc, order.time, order.address].filter(Boolean).join(' · ')}
        </Text>
      </View>
    </View>
  );
}

/**
 * A message with an order shows the card in place of its text. The card keeps the white background
 * on both sides, and the tint marks one's own text messages.
 */
function Bubble({message, mine}: {message: ChatMessage; mine: boolean}) {
  return (
    <View style={{alignItems: mine ? 'flex-end' : 'flex-start', gap: 3}}>
      <View
        style={{
          maxWidth: '80%',
          borderRadius: 12,
          paddingHorizontal: 12,
          paddingVertical: 9,
          backgroundColor: mine && !message.order ? '#FFE1DF' : s.colorW,
        }}
      >
        {message.order ? (
          <Order order={message.order} />
        ) : (
          <Text style={[s.fs_15, s.c_3, {lineHeight: 21}]}>{message.text}</Text>
        )}
      </View>
      <Text style={[s.fs_10, s.c_9]}>
        {clock(message.time)}
        {message.isRefused && ' · 对方拒收了您的消息'}
      </Text>
    </View>
  );
}

function ChatSheet({other, about, done}: {other: string; about?: OrderCard; done(next: 'orders'): void}) {
  // The value is not used; the subscription is there to draw the sheet again when a message
  // arrives. Without it a sent message would not show until something else changed. `chats.get`
  // must return the same object while nothing has changed, or React would keep drawing.
  useSyncExternalStore(chats.subscribe, chats.get, chats.get);
  const list = useRef<ScrollView>(null);
  const [text, setText] = useState('');
  // Held in state because the offer has to vanish once it is sent. `about` gives just the starting
  // value, so a different order passed later would not appear.
  const [offered, setOffered] = useState(about);
  const send = () => {
    // Blank input is not sent, but the field is emptied all the same.
    if (text.trim()) say(other, text.trim());
    setText('');
  };
  const sendOrder = () => {
    // The text is empty because the bubble draws the order instead.
    say(other, '', offered);
    // Takes the strip away, so the same order is not sent twice from one opening of the sheet.
    setOffered(undefined);
  };
  return (
    <>
      <ScrollView
        ref={list}
        // The newest message stays in sight.
        onContentSizeChange={() => list.current?.scrollToEnd({animated: false})}
        style={s.flex1}
        contentContainerStyle={[s.gap_12, {flexGrow: 1, justifyContent: 'flex-end'}]}
      >
        {messagesWith(other).map(message => (
          <Bubble key={`${message.time}${message.from}`} message={message} mine={message.from !== other} />
        ))}
      </ScrollView>
      {offered && (
        <View style={[s.card, s.flexRow, s.aCenter, s.gap_8]}>
          <View style={s.flex1}>
            <Order order={offered} />
          </View>
          <Pressable accessibilityRole="button" onPress={sendOrder} style={[s.center, s.ph_8, s.minH]}>
            <Text style={[s.fs_13, s.c_t]}>发送订单</Text>
          </Pressable>
        </View>
      )}
      <View style={[s.flexRow, s.aCenter, s.gap_8]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="订单助手"
          onPress={() => done('orders')}
          style={[s.center, {width: 40, height: 44}]}
        >
          <ClipboardList size={22} color={s.color6} />
        </Pressable>
        <TextInput
          accessibilityLabel="消息"
          placeholder="输入消息"
          placeholderTextColor={s.color9}
          value={text}
          onChangeText={setText}
          onSubmitEditing={send}
          submitBehavior="submit"
          style={[s.flex1, s.fs_15, s.c_3, s.ph_12, s.bgc_w, {minWidth: 0, height: 44, borderRadius: 22}]}
        />
        <Pressable
          accessibilityRole="button"
          onPress={send}
          style={[s.center, s.ph_16, {height: 44, borderRadius: 22, backgroundColor: s.colorTheme}]}
        >
          <Text style={[s.fs_15, s.c_w]}>发送</Text>
        </Pressable>
      </View>
    </>
  );
}

/**
 * Closing answers undefined, which tells the caller apart from a wish to see the orders.
 */
export const chatSheet = (other: string, name: string, about?: OrderCard): Question<'orders' | undefined> => ({
  title: name,
  full: true,
  closed: undefined,
  content: done => <ChatSheet other={other} about={about} done={done} />,
});
