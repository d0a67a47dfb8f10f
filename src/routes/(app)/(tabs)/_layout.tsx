export { TabsLayout as default } from '#/features/shell/personal-mode/tabs-layout';
