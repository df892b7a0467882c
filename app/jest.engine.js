// A phone's JavaScript engine may have no such methods, so the tests do without them.
delete Array.prototype.toSorted;
delete Array.prototype.toReversed;
delete Array.prototype.toSpliced;
delete Array.prototype.with;
delete Array.fromAsync;
delete Object.groupBy;
delete Map.groupBy;
delete Promise.withResolvers;
