/*
 * Shows a themed, pressable link whose text comes from the event's data, and hands presses to the
 * caller.
 */
import { useContext } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { ThemeContext } from '@/theme';

export interface CCPALinkProps {
  ccpaData?: { ccpaLinkText: string | null; showCcpaExternalSectionFlag: boolean | null } | null;
  onClickPrivacy?: () => void;
}

export function CCPALink({ ccpaData, onClickPrivacy, testID }: CCPALinkProps & { testID: string }) {
  const { text, colors } = useContext(ThemeContext).theme;
  // Missing data, null and an unset flag all hide the link, so callers can render it before the
  // data has arrived.
  if (!ccpaData?.showCcpaExternalSectionFlag) return null;
  return (
    <Pressable
      role="link"
      style={[styles.box, { backgroundColor: colors.base }]}
      onPress={() => onClickPrivacy?.()}
      testID={testID}
    >
      <Text style={[text.body2, styles.link, { color: colors.action }]}>{ccpaData.ccpaLinkText}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({ box: { borderRadius: 12 }, link: { padding: 12, textAlign: 'center' } });
