/** Addresses of the message service. */
export const messageApi = {
  unread: 'api/v1/message-cloud/message/unread-count',
}
