/*
 * Shows a switch for each setting and chips for the phone's position. The two take effect
 * differently: switches gather in local state and reach the caller through `done`, while a tapped
 * place is stored at once and stays even if the sheet is then closed. Closing without the button
 * answers with the values the sheet was opened with.
 */
import {useState} from 'react';
import {Switch, Text, View} from 'react-native';
import type {HostPosition} from '../../../src/host/HostApi';
import * as s from '../../../src/style';
import {placeLabel, samplePlaces} from '../position';
import type {Question} from '../surfaces';
import {Button, Chip} from './controls';

interface Setting {
  key: string;
  label: string;
  on: boolean;
}
/**
 * Holds a value for each setting passed in, not just for those that were flipped, so a caller can
 * store the answer whole.
 */
type Settings = Record<string, boolean>;
interface Position {
  get(): HostPosition;
  set(place: HostPosition): void;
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
  // Filled once, when the sheet mounts; a later change of `settings` does not reach the switches.
  const [chosen, setChosen] = useState<Settings>(() => Object.fromEntries(settings.map(({key, on}) => [key, on])));
  // Keeps the label and not the position, since labels are what the chips are compared by.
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
              // This stores the place; the state set after it only moves the highlight.
              position.set(value);
              setPlace(placeLabel(value));
            }}
          />
        ))}
      </View>
      <Button label="完成" onPress={() => done(chosen)} />
    </View>
  );
}

export const settingsSheet = (settings: Setting[], position: Position): Question<Settings> => ({
  title: '系统设置 · Zinquo',
  text: '手机上的应用设置页面。',
  closed: Object.fromEntries(settings.map(({key, on}) => [key, on])),
  content: done => <SettingsSheet settings={settings} position={position} done={done} />,
});
