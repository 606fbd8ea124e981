/**
 * Ids of the class pages in the platform's page configuration, whose pages open under "/paasrend/". Both generations of it are in use.
 * The ids are longer than a number holds.
 * Only for callers from outside.
 */
export const paasPageIds = Object.freeze({
  classDetailPreview: '289200485175422977',
  classDetailsNew: '287026902122655744',
  profileEnlistInfo: '287111715114479616',
  profileTraineesGroupList: '289756272503320577',
  profileTraineesDetail: '289568917251190784',
  signup: '281716869109411840',
  classDetails: '281716442758410240',
  todo: '282033852673716224',
  info: '281721359107649536',
  sign: '283891820704829441',
  progress: '287877268833857536',
  classFile: '291920021356023808',
  classBook: '284300217677778945',
  askLeave: '284251025148219392',
  signState: '284979418974130176',
  classDiscuss: '286486567382441984',
  rankinglist: '284225647616724992',
  classAlbum: '291850343317245952',
  noticeList1: '283847381877788673',
  classList: '282043628736507904',
})

/** Only for callers from outside. */
export const paasPageIds3 = Object.freeze({
  classDetailPreview: '289200485175422977',
  classDetailsNew: '1649330002185519105',
  profileEnlistInfo: '1648505350708137986',
  profileTraineesGroupList: '1650084596599160834',
  profileTraineesDetail: '1650700403489849345',
  signup: '1650327514973343745',
  classDetails: '1649029805334622209',
  todo: '282033852673716224',
  info: '1649298975366938625',
  sign: '1649005831405989889',
  progress: '287877268833857536',
  classFile: '1651565003117436930',
  classBook: '1650075929720061953',
  askLeave: '284251025148219392',
  signState: '284979418974130176',
  classDiscuss: '1650154107598147586',
  rankinglist: '1650075844349198338',
  classAlbum: '1651538744996012034',
  noticeList1: '1649967638629253121',
  classList: '1650481294159253505',
  hourCreditApply: '1730047136247263234',
  hourCreditTarget: '1729464786789023746',
  hourCreditDetail: '1729472029794189314',
  skillIdentify: '1738450941452550146',
})
