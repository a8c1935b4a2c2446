import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';

export function ContactDetailSection({ title, children }: { title: string; children: ReactNode }) {
  const look = useStylesContext().styles.screens.contactDetail;
  return (
    <View style={look.sectionContainer}>
      <View style={look.sectionTitleContainer}>
        <Text {...injectTestId('section-title')} role="heading" style={look.sectionTitle}>
          {title}
        </Text>
      </View>
      {children}
    </View>
  );
}
