/*
 * Styles a card with text on the left, a button below it and pictures pinned to the right edge
 * behind or beside the text.
 */
import { color, textStyle } from '../../styleReferences';
import { cardShadow } from '../sharedEntries';
import { styleTable } from '../styleTable';

/**
 * Text is held to 70% of the width because the image containers are absolutely positioned and
 * reserve no space. The background image's negative margins push it 24 units right and 16 down,
 * and its container's hidden overflow trims what sticks out.
 */
export const card1 = styleTable({
  container: {
    backgroundColor: color('platform.surface1'),
    borderRadius: 8,
    paddingVertical: 16,
    paddingLeft: 16,
    paddingRight: 32,
    alignItems: 'flex-start',
    marginVertical: 8,
    marginHorizontal: 1,
  },
  title: textStyle('h5', { color: color('platform.onLight') }),
  subtitle: textStyle('caption2', { color: color('platform.onLight', { opacity: 70 }), marginTop: 4 }),
  textContainer: { width: '70%' },
  backgroundImageContainer: { position: 'absolute', bottom: 0, right: 0, overflow: 'hidden' },
  imageContainer: { position: 'absolute', top: 10, right: 0, overflow: 'hidden' },
  backgroundImage: { marginRight: -24, marginBottom: -16 },
  button: { marginTop: 16 },
  buttonText: textStyle('h6', { color: color('action') }),
  shadow: cardShadow,
});
