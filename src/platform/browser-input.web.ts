import './browser-input.css';

/** What has focus and does not answer the key by itself: the browser knows it neither as a button nor as a link. */
const deafTo: Record<string, string> = {
  ' ': '[role=radio], [role=checkbox], [role=tab], [role=switch]:not(input)',
  Enter: '[role=link]:not([href])',
};

const press = (event: KeyboardEvent) => {
  const { key, target } = event;
  const selector = deafTo[key];
  if (!selector || !(target instanceof HTMLElement) || !target.matches(selector)) return;
  event.preventDefault();
  if (!event.repeat) target.click();
};
// On the way down, since pressables stop the event on its way up.
document.addEventListener('keydown', press, { capture: true });
