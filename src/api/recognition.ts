const face = '/api/v1/human/face'

/** Addresses of face sign-in. */
export const recognitionAPI = {
  /** The platform that a face login belongs to. */
  platform: `${face}/platform`,
  login: '/api/v1/oauth/face-login',
  /** The member's own face: read, stored and deleted. */
  face,
  validatePassword: '/api/v1/human/member/validate-password',
}
