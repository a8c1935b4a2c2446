import { memo, type ReactNode, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { ATTENDEE_CONNECTION_STATUS } from '@/services/connectionStatus';
import { useStylesContext } from '@/theme';
import { Avatar } from '../avatar/Avatar';
import { Badge1 } from '../badges/badgePresets';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { Icon, type IconName } from '../icons/Icon';
import { resolveTestId } from '../testIds';
import { calcLines } from './contactRows';

export interface ContactListItemProps {
  id: string;
  firstName?: string;
  lastName?: string;
  /** The main line. */
  listItemText: string;
  listItemNumberOfLines?: number;
  listItemTextOptional1?: string;
  listItemTextOptional2?: string;
  listItemBadgeOptional?: string;
  profileImage?: string;
  showSquareImage?: boolean;
  /** An icon in place of the avatar. */
  iconName?: IconName;
  connectionStatus?: string;
  startElement?: ReactNode;
  endElement?: ReactNode;
  startElementStyle?: StyleProp<ViewStyle>;
  endElementStyle?: StyleProp<ViewStyle>;
  /** Whether the row is highlighted. By default, it is highlighted while the user presses it. */
  active?: boolean;
  onPress?: (id: string, row: ContactListItemProps) => void;
  styleOverrides?: { container?: StyleProp<ViewStyle>; text?: ContactTextStyles };
  testID?: string;
}

/** Styles that replace those of the list for the texts and the badge. */
interface ContactTextStyles {
  primaryText?: StyleProp<TextStyle>;
  secondaryText?: StyleProp<TextStyle>;
  badgeStyles?: StyleProp<ViewStyle>;
}

function ContactInfo(props: ContactListItemProps) {
  const { listItemText, listItemNumberOfLines = 1, listItemBadgeOptional, styleOverrides, testID } = props;
  const { listItemTextOptional1, listItemTextOptional2 } = props;
  const { contact, default: defaultList } = useStylesContext().styles.lists;
  const texts: ContactTextStyles = styleOverrides?.text ?? defaultList.item;
  const isTall = calcLines(listItemTextOptional1, listItemTextOptional2) > 2;

  const optionalLine = (text: string | undefined, position: number) =>
    text ? (
      <Text
        {...resolveTestId({ testID }, `-info-text-optional-${position}`)}
        numberOfLines={1}
        style={texts.secondaryText}
      >
        {text}
      </Text>
    ) : null;

  return (
    <View
      {...resolveTestId({ testID }, '-info')}
      style={isTall ? contact.item.contentTall : contact.item.content}
    >
      <Text
        {...resolveTestId({ testID }, '-info-text')}
        numberOfLines={listItemNumberOfLines}
        // In a large font, a long last name would be cut off on its own line.
        adjustsFontSizeToFit={listItemNumberOfLines > 1}
        style={texts.primaryText}
      >
        {listItemText}
      </Text>
      {optionalLine(listItemTextOptional1, 1)}
      {optionalLine(listItemTextOptional2, 2)}
      {listItemBadgeOptional ? (
        <View style={texts.badgeStyles}>
          <LightSurfaceThemeProvider>
            <Badge1>{listItemBadgeOptional}</Badge1>
          </LightSurfaceThemeProvider>
        </View>
      ) : null}
    </View>
  );
}

function ContactPicture(props: ContactListItemProps) {
  const { iconName, firstName, lastName, profileImage, showSquareImage, connectionStatus, testID } = props;
  const { item } = useStylesContext().styles.lists.contact;
  if (iconName) {
    return (
      <View style={item.avatar}>
        <Icon name={iconName} useOriginalColor style={item.photo} />
      </View>
    );
  }
  return (
    <Avatar
      firstName={firstName}
      lastName={lastName}
      profileImage={profileImage}
      showSquareImage={showSquareImage}
      contactItemStyle={item}
      showBorder={connectionStatus === ATTENDEE_CONNECTION_STATUS.CONNECTED}
      testID={testID && `${testID}-avatar`}
    />
  );
}

/** The row of an attendee, an exhibitor or another contact. */
export const ContactListItem = memo(function ContactListItem(props: ContactListItemProps) {
  const { id, active, onPress, startElement, startElementStyle, endElement, styleOverrides, testID } = props;
  const { contact, default: defaultList } = useStylesContext().styles.lists;
  const [isPressed, setIsPressed] = useState(false);
  const isShort = calcLines(props.listItemTextOptional1, props.listItemTextOptional2) === 1;

  return (
    <View {...resolveTestId({ testID })}>
      <Pressable
        {...resolveTestId({ testID }, '-view')}
        role={onPress && 'button'}
        onPress={onPress && (() => onPress(id, props))}
        onPressIn={() => setIsPressed(true)}
        onPressOut={() => setIsPressed(false)}
        style={[
          defaultList.item.container,
          (active ?? isPressed) && defaultList.item.containerActive,
          isShort && contact.item.containerShort,
          styleOverrides?.container,
        ]}
      >
        <View style={[styles.besideAvatar, contact.item.startElement, startElementStyle]}>
          {startElement}
        </View>
        <ContactPicture {...props} />
        <ContactInfo {...props} />
        {endElement && <View style={[contact.item.endElement, props.endElementStyle]}>{endElement}</View>}
      </Pressable>
    </View>
  );
});

const styles = StyleSheet.create({ besideAvatar: { alignSelf: 'flex-start', minHeight: 48 } });
