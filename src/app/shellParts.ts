// On phones these start with the navigator. A browser fetches them later: see the `.web` version.
export { default as Frame } from './Frame';
export { default as Notices } from './Notices';
export { default as Services } from './services/Services';
