/** Groups that hospitals belong to. */
export const groups = [
  { _id: 'luzon-care', alias: 'Luzon Care Group', institutions: ['bayview', 'san-lorenzo', 'mabini', 'cordillera'] },
  { _id: 'island-health', alias: 'Island Health Network', institutions: ['visayas-united', 'hiligaynon', 'durian-city', 'isla'] },
  { _id: 'specialty-alliance', alias: 'Specialty Clinics Alliance', institutions: ['sampaguita', 'kalinga', 'heart-institute', 'clearsight'] },
];
