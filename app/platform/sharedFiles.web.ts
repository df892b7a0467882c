/** A browser keeps no file that the app could delete. */
export const deleteSharedFiles = () => {};
