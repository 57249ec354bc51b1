/** The blocks that galleries of tasks are made of. */
export { FilesPart as GalleryFilesPart } from './FilesPart';
export { Provider as GalleryContextProvider } from './GalleryContext';
export { Operation as GalleryOperation } from './Operation';
