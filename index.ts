// First, because a start waits for nothing longer than for the database.
import '#/core/database/open-early';
// Before the router, which hears of the browser's way back after it.
import '#/ui/layout/use-step-back';
// Before the router reads its first address.
import '#/features/shell/remembered-addresses';
import 'expo-router/entry';
