using Backend.Store;

namespace Backend.Database;

/// How a database query is answered for one session. Anchor is the path whose changes may change the answer. If MayListen is false, the client can read the
/// answer, but can't subscribe to its changes. IsForAll means that the answer is the same for every user.
sealed record PermittedQuery(string Anchor, Func<BackendStore, string?> Read, bool MayListen = true, bool IsForAll = false);
