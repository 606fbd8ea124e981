/** Service paths of form uploads, below the API root. */
export const uploadPaths = {
  file: 'human/file/upload-file',
  supervision: 'supervise-adapter/file/upload-file',
}
