using Backend.Store;

namespace Backend.Database;

/// What a session gets for a query. The anchor is the record or the list whose changes concern it. What is for all is the same for whoever is signed in.
sealed record QueryPlan(string Anchor, Func<BackendStore, string?> Read, bool MayListen = true, bool IsForAll = false);
