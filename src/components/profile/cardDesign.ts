import type { Size } from '../overlays/photoGeometry';

export const EVENT_BORDER_OPTIONS = { Straight: 'STRAIGHT', Slanted: 'SLANTED' } as const;
const EVENT_ALIGNMENT_OPTIONS = { Center: 'CENTER', Left: 'LEFT' } as const;
export const EVENT_BRANDING_OPTIONS = { Logo: 'LOGO', EventIcon: 'EVENT_ICON', None: 'NONE' } as const;

const PROFILE_CARD_DESIGN = {
  border: { validOptions: Object.values(EVENT_BORDER_OPTIONS), default: EVENT_BORDER_OPTIONS.Slanted },
  alignment: {
    validOptions: Object.values(EVENT_ALIGNMENT_OPTIONS),
    default: EVENT_ALIGNMENT_OPTIONS.Center,
  },
  eventBranding: {
    validOptions: Object.values(EVENT_BRANDING_OPTIONS),
    default: EVENT_BRANDING_OPTIONS.EventIcon,
  },
};

/** The card design that the organiser has stored. Its values are unchecked. */
export type CardDesign = Partial<Record<keyof typeof PROFILE_CARD_DESIGN, string | null>>;

const choose = <Option>(field: { validOptions: Option[]; default: Option }, stored: unknown): Option =>
  field.validOptions.find((option) => option === stored) ?? field.default;

export const toValidCardDesign = (cardDesign?: CardDesign | null) => ({
  border: choose(PROFILE_CARD_DESIGN.border, cardDesign?.border),
  alignment: choose(PROFILE_CARD_DESIGN.alignment, cardDesign?.alignment),
  eventBranding: choose(PROFILE_CARD_DESIGN.eventBranding, cardDesign?.eventBranding),
});

export const isLeftAligned = (cardDesign?: CardDesign | null): boolean =>
  toValidCardDesign(cardDesign).alignment === EVENT_ALIGNMENT_OPTIONS.Left;

export const LOGO_BOX = { width: 112, height: 36 };

export function fitLogo({ width, height }: Size): Size {
  const scale = Math.min(LOGO_BOX.width / width, LOGO_BOX.height / height);
  return { width: width * scale, height: height * scale };
}
