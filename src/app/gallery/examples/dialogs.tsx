/*
 * Shows confirmation dialogs, the time zone choice and snackbars, already open, inside framed
 * areas of the page. Nothing here closes them, since their handlers are empty or absent.
 */
import { View } from 'react-native';
import { AdjustTimeZoneModal, ConfirmationModal, Snackbar } from '@/components';
import type { Examples } from '../example';

/**
 * The fixed height gives a dialog room, and hidden overflow cuts off what reaches past it. The
 * time zone entry puts 560 after this style, and the later height wins.
 */
const stage = { height: 420, overflow: 'hidden' } as const;

export const dialogs: Examples = {
  'Confirmation with title': ({ texts }) => (
    <View style={stage}>
      <ConfirmationModal
        headerText={texts.headline}
        bodyText={texts.paragraph}
        options={[{ label: texts.cancel }, { label: texts.action }]}
      />
    </View>
  ),
  'Confirmation without title': ({ texts }) => (
    <View style={stage}>
      <ConfirmationModal
        bodyText={texts.paragraph}
        options={[
          { label: texts.cancel, disabled: true },
          { label: texts.action, loading: true },
        ]}
      />
    </View>
  ),
  'Choice of the time zone': () => (
    <View style={[stage, { height: 560 }]}>
      <AdjustTimeZoneModal onAdjustPreference={() => undefined} dismissAlert={() => undefined} />
    </View>
  ),
  // An infinite duration keeps the snackbars from timing out while one looks at them. The offset
  // of 120 moves the second away from the first, as both are visible at once.
  Snackbars: ({ texts }) => (
    <View style={stage}>
      <Snackbar visible title={texts.sentence} icon="select_medium" duration="infinite" />
      <Snackbar
        visible
        title={texts.sentence}
        body={texts.paragraph}
        icon="blocked_medium"
        action={{ label: texts.cancel, onPress: () => undefined }}
        duration="infinite"
        verticalOffset={120}
      />
    </View>
  ),
};
