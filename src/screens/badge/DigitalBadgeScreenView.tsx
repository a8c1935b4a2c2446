import { useContext, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { OptionalText } from '@/components/OptionalText';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext, useStylesContext } from '@/theme';
import { badgeTestIds } from './testIds';

interface Props {
  qrContents: string;
  name?: string;
  company?: string | null;
  title?: string | null;
  hideInfoText: boolean;
}

/** The smallest size at which scanners can read the code, in points. */
const MIN_QR_CODE_SIZE = 200;

/** These texts don't grow with the system's font size. They are already large, and the code needs the space. */
const HEADING = { numberOfLines: 2, maxFontSizeMultiplier: 1 };

/** The QR code, as large as the texts around it allow. */
function Code({ contents }: { contents: string }) {
  const styles = useStylesContext().styles.screens.digitalBadgeScreen;
  const { translate } = useLocale();
  const window = useWindowDimensions();
  const [size, setSize] = useState<number>();
  const margins = styles.qrCode.marginTop + styles.qrCode.marginBottom;
  return (
    <View
      accessible
      role="img"
      aria-label={translate('Digital-Badge-QR-Image-Alt-Text')}
      style={[
        styles.qrContainer,
        { minHeight: MIN_QR_CODE_SIZE + margins, maxHeight: size ? size + margins : window.height },
      ]}
      onLayout={({ nativeEvent }) =>
        setSize(Math.min(nativeEvent.layout.height - margins, 0.9 * window.width))
      }
    >
      {size ? (
        <View {...injectTestId(badgeTestIds.QR_CODE)}>
          <QRCode value={contents} size={size} />
        </View>
      ) : null}
    </View>
  );
}

export function DigitalBadgeScreenView({ qrContents, name, company, title, hideInfoText }: Props) {
  const styles = useStylesContext().styles.screens.digitalBadgeScreen;
  const { background1 } = useContext(ThemeContext).theme.colors.platform;
  const { translate } = useLocale();
  const { width, height } = useWindowDimensions();
  return (
    <ScrollView style={{ backgroundColor: background1 }} contentContainerStyle={layout.content}>
      <View style={[layout.page, styles.container]}>
        <OptionalText {...HEADING} testID={badgeTestIds.NAME} style={styles.attendeeName}>
          {name}
        </OptionalText>
        <OptionalText {...HEADING} testID={badgeTestIds.COMPANY} style={styles.attendeeCompany}>
          {company}
        </OptionalText>
        <OptionalText {...HEADING} testID={badgeTestIds.TITLE} style={styles.attendeeTitle}>
          {title}
        </OptionalText>
        {/* A new `key` measures the available space again, since that changes with the texts and when the phone is
            rotated. */}
        <Code key={`${width} ${height} ${qrContents}`} contents={qrContents} />
        <OptionalText
          testID={badgeTestIds.INFO}
          maxFontSizeMultiplier={1.5}
          style={[styles.digitalBadgeInfo, layout.info]}
        >
          {hideInfoText ? null : translate('Digital-Badge-Info-String')}
        </OptionalText>
      </View>
    </ScrollView>
  );
}

const layout = StyleSheet.create({
  content: { flexGrow: 1 },
  page: { justifyContent: 'center', paddingVertical: 16 },
  info: { textAlign: 'center' },
});
