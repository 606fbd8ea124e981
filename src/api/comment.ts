export const commentAPI = { comment: 'api/v1/system/comment' }
