const home = 'api/v1/system/home/'

/** Addresses of the home service. */
export const indexApi = () => ({
  firstData: `${home}first-data`,
  navigation: `${home}navigation`,
  /** With "/" and the id of a home configuration. */
  config: `${home}config`,
  userDefaultHome: `${home}user-default`,
  companyHome: `${home}company-default`,
  /** Modules of a template home, and the rows of one. */
  template: `${home}template`,
  templateRows: `${home}template-rows`,
  /** With "/" and the id of a banner. */
  advertisement: `${home}advertisement`,
  feedback: `${home}feedback`,
  /** Links into the company's own app, and its skin. */
  appSettings: `${home}app-settings`,
  startImage: `${home}start-image`,
  visit: `${home}visit`,
  notice: `${home}public-notice`,
  recentCourse: `${home}recent-course`,
  permissions: `${home}member-permissions`,
  passwordReminder: 'api/v1/human/member/password-reminder',
  externalActivities: `${home}external-activities`,
  externalSubjects: `${home}external-subjects`,
  member: 'api/v1/human/member/personal',
  firstLogin: 'api/v1/human/member/first-login',
  topics: 'api/v1/ask-bar/topic',
  followTopics: 'api/v1/ask-bar/topic/follow',
  homeImgUpload_URL: 'api/v1/operation-center/file/home-image',
})
