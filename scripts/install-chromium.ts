import { installChromium } from './chromium';

void installChromium();
