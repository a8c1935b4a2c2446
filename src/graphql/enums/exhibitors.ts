import type { ValueOf } from './valueOf';

export const ExhibitorCategoryType = { Banner: 'BANNER', Logo: 'LOGO' } as const;
export type ExhibitorCategoryType = ValueOf<typeof ExhibitorCategoryType>;

export const ExhibitorInboundLeadApplication = {
  DravixMobile: 'dravix_mobile',
  DravixWeb: 'dravix_web',
} as const;
export type ExhibitorInboundLeadApplication = ValueOf<typeof ExhibitorInboundLeadApplication>;

export const ExhibitorInboundLeadSource = { Inbound: 'inbound' } as const;
export type ExhibitorInboundLeadSource = ValueOf<typeof ExhibitorInboundLeadSource>;
