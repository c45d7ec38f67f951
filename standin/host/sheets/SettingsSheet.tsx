import {useState} from 'react';
import {Pressable, Switch, Text, View} from 'react-native';
import type {HostPosition} from '../../../src/host/HostApi';
import * as s from '../../../src/style';
import {placeLabel, samplePlaces} from '../position';
import type {Question} from '../surfaces';

interface Setting {
  key: string;
  label: string;
  on: boolean;
}
type Settings = Record<string, boolean>;
interface Position {
  get(): HostPosition;
  set(place: HostPosition): void;
}

/** A chip of which one of several is chosen. */
export function Chip({label, chosen, onPress}: {label: string; chosen: boolean; onPress(): void}) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{selected: chosen}}
      onPress={onPress}
      style={[
        s.center,
        s.ph_12,
        {height: 40, borderRadius: 20, backgroundColor: chosen ? `${s.colorTheme}18` : s.colorBg},
      ]}
    >
      <Text style={[s.fs_14, {color: chosen ? s.colorTheme : s.color3}]}>{label}</Text>
    </Pressable>
  );
}

function SettingsSheet({
  settings,
  position,
  done,
}: {
  settings: Setting[];
  position: Position;
  done(chosen: Settings): void;
}) {
  const [chosen, setChosen] = useState<Settings>(() => Object.fromEntries(settings.map(({key, on}) => [key, on])));
  const [place, setPlace] = useState(() => placeLabel(position.get()));
  return (
    <View style={s.gap_4}>
      {settings.map(({key, label}) => (
        <View key={key} style={[s.flexRow, s.aCenter, s.between, s.border_b, {minHeight: 48}]}>
          <Text style={[s.fs_15, s.c_3]}>{label}</Text>
          <Switch
            accessibilityLabel={label}
            value={chosen[key]}
            onValueChange={on => setChosen({...chosen, [key]: on})}
            thumbColor={s.colorW}
            // The browser's switch has a name of its own for the colour while on.
            {...{activeThumbColor: s.colorW}}
            trackColor={{true: s.colorTheme, false: '#DDDDDD'}}
          />
        </View>
      ))}
      <Text style={[s.fs_13, s.c_6, s.mt_12]}>现在的位置</Text>
      <View style={[s.flexRow, s.flexWrap, s.gap_8, s.pv_8]}>
        {samplePlaces.map(value => (
          <Chip
            key={placeLabel(value)}
            label={placeLabel(value)}
            chosen={place === placeLabel(value)}
            onPress={() => {
              position.set(value);
              setPlace(placeLabel(value));
            }}
          />
        ))}
      </View>
      <Pressable
        accessibilityRole="button"
        onPress={() => done(chosen)}
        style={[s.center, {height: 48, borderRadius: 24, backgroundColor: s.colorTheme}]}
      >
        <Text style={[s.fs_16, s.fw_m, s.c_w]}>完成</Text>
      </Pressable>
    </View>
  );
}

export const settingsSheet = (settings: Setting[], position: Position): Question<Settings> => ({
  title: '系统设置 · Zinquo',
  text: '手机上的应用设置页面。',
  closed: Object.fromEntries(settings.map(({key, on}) => [key, on])),
  content: done => <SettingsSheet settings={settings} position={position} done={done} />,
});
