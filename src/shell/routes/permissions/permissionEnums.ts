export * as disinfectionPermission from './disinfectionPermission';
export * as shopPermission from './shopPermission';
export * as supervisorPermission from './supervisorPermission';
