export interface DatabaseIndex {
  name: string;
  fields: string[];
}

export const typeIndex: DatabaseIndex = { name: 'DOC_BY_TYPE_IDX', fields: ['type'] };

export const sessionFtsIndex: DatabaseIndex = {
  name: 'SESSION_ATTR_FTS_IDX',
  fields: ['name', 'description', 'locationName'],
};

export const appointmentFtsIndex: DatabaseIndex = {
  name: 'APPOINTMENT_ATTR_FTS_IDX',
  fields: ['name', 'locationName'],
};

export const speakerListFtsIndex: DatabaseIndex = {
  name: 'SPEAKER_LIST_ATTR_FTS_IDX',
  fields: ['firstName', 'lastName', 'title', 'company'],
};

export const exhibitorListFtsIndex: DatabaseIndex = {
  name: 'EXHIBITOR_LIST_ATTR_FTS_IDX',
  fields: ['name', 'location'],
};

export const exhibitorStaffIndex: DatabaseIndex = { name: 'SESSION_CATEGORIES', fields: ['type', 'id'] };
