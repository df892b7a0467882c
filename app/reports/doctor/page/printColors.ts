export const printColors = {
  ink: '#241B2B',
  muted: '#6B6070',
  line: '#DDD3D8',
  soft: '#F7F2F4',
  accent: '#B8443F',
  track: '#EFE6EA',
  cycle: '#D9C9D1',
};

/** Red, green and blue of a full cell. */
export const heatRgb = { period: '184,68,63', symptom: '84,69,128' };
