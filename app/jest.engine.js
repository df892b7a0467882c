// The phone's JavaScript engine has no such methods, so the tests do without them as well.
delete Array.prototype.toSorted;
delete Array.fromAsync;
delete Object.groupBy;
delete Map.groupBy;
delete Promise.withResolvers;
