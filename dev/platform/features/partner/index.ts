import { pictureAddress } from '../../pictures'
import { refuse, type Feature, type PlatformState, type Request } from '../../platform'
import { offered } from './courses'

interface PartnerState {
  organization: { id: string; name: string }
  courses: (Record<string, any> & { id: string; name: string })[]
  /** Rules under which its courses play, as JSON texts. */
  rules: Record<string, { value: string; organizationId: string }>
}

declare module '../../platform' {
  interface PlatformState {
    partner: PartnerState
  }
}

const organization = { id: 'org-partner', name: '禾原食品供应链' }

/** Settings of the partner company: its videos don't turn with an iPhone, start in high definition and are followed by the next one after three seconds. */
const configured: Record<string, unknown> = {
  RESOURCE_STUDY_CONFIG: { courseShowRule: 1, leaveCourseTime: 0 },
  H5_LANDSCAPE_PLAY_CONFIG: { allowIosLandscapePlay: 0 },
  PLAYER_PARAMETER_CONFIG: {
    autoCut: { open: 1, show: 0, time: 3 },
    autoPlay: { open: 0, show: 0 },
    definition: { select: 'hd', sd: 1, hd: 1, od: 0 },
  },
}

/** Another organisation, which offers its courses on the resource platform. The company's own catalogue doesn't know them. */
export const partner: Feature<'partner'> = {
  key: 'partner',
  seed: () => ({
    organization,
    courses: offered.map((name, index) => ({
      id: `7412095538201680${String(400 + index)}`,
      name,
      coverPath: pictureAddress(name),
      visits: 240 + ((index * 731) % 5200),
      avgScore: 78 + ((index * 7) % 20),
      publishClient: name.startsWith('工厂参观') ? 1 : 0,
      label: 2,
      courseAttachments: [],
      organization,
    })),
    rules: Object.fromEntries(
      Object.entries(configured).map(([key, value]) => [
        key,
        { value: JSON.stringify(value), organizationId: organization.id },
      ]),
    ),
  }),
}

/** Each side finds its own courses only. */
export function needSide({ partner }: PlatformState, { query }: Request, courseId: string) {
  const isPartners = partner.courses.some(({ id }) => id === courseId)
  if (isPartners !== (query.resourcesPlat === 'true')) refuse(404, 40201, 'no such course')
}
