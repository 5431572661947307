/*
 * Reads, follows, searches and saves the players' records in the server's database.
 * ListenToPlayerChanges opens a listener, whose data passes through OnRecordChanged and Announce
 * to OnArenaPlayerUpdated. Single reads and searches go through Read, which throws without a
 * connection or after a timeout, so each caller decides what a failure means. The player's own
 * record is saved by a function of the server, while preferences are written directly and kept on
 * the device until that succeeds. Listening requires a signed-in user and the reference that
 * EstablishDatabaseConnection sets.
 */
using System.Text.Json;
using Game.Identity;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Cloud;

public sealed partial class FirebaseManager
{
    const string USERS_NODE = "users", USERS_PUBLIC_NODE = "users-public", UNSENT_PREF_KEY = "UnsentPref.";
    const int MAX_TRACKED_PLAYERS = 4096, ShortestSearch = 4, SearchHits = 3;

    /// <summary>
    /// The first two sets hold database paths, the third holds user IDs. A denied path stays in
    /// trackedPlayers, so it is FollowDeniedPlayers that resumes it and not another call to
    /// ListenToPlayerChanges.
    /// </summary>
    readonly HashSet<string> trackedPlayers = [], deniedPlayers = [], legacyFallbackPlayers = [];

    public event Action<ArenaPlayer>? OnArenaPlayerUpdated;

    /// Raised with true when the server's database becomes available. Never raised with false.
    public event Action<bool>? OnDatabaseStatusChanged;

    public IRealtimeDatabase? InternalDatabaseRef { get; private set; }
    public bool IsDBReady => IsAuthenticated && InternalDatabaseRef != null;

    /// <summary>
    /// Does nothing for an invalid ID, before the database is ready, or if the path is already
    /// followed.
    /// </summary>
    public void ListenToPlayerChanges(string playerToGetID)
    {
        // The player's own data comes from the full record and that of others from the public one:
        // for the user "a" the paths are "users/a" and "users-public/b".
        var path = $"{(playerToGetID == UserId ? USERS_NODE : USERS_PUBLIC_NODE)}/{playerToGetID}";
        if (!ArenaPlayer.IsUserIdValid(playerToGetID) || !IsDBReady || trackedPlayers.Contains(path)) return;
        if (!DatabaseKeyValidator.IsValidFirebaseKey(playerToGetID))
            Refuse($"invalid player id (len={playerToGetID.Length}), skipping listener.", "InvalidPlayerId");
        else if (trackedPlayers.Count >= MAX_TRACKED_PLAYERS)
            Refuse($"tracked player cap ({MAX_TRACKED_PLAYERS}) reached, dropping new listener.", "CapReached");
        else
        {
            // Recorded before listening, so that a call made from the listener's callback finds
            // the path taken.
            trackedPlayers.Add(path);
            Follow(path);
        }

        static void Refuse(string reason, string key) =>
            VududuzLogger.LogReportedErrorOnce($"FirebaseManager.ListenToPlayerChanges: {reason}", $"FirebaseManager.ListenToPlayerChanges.{key}");
    }

    /// <summary>
    /// Returns a player just when a new one is created. For an existing record the result is null
    /// and the data arrives through OnArenaPlayerUpdated.
    /// </summary>
    public async Task<ArenaExtendedPlayer?> GetCurrentPlayer()
    {
        if (UserId is not { } userId)
        {
            VududuzLogger.LogError("Firebase: Could not get current player, no user id");
            return null;
        }
        try
        {
            if ((await Read($"{USERS_NODE}/{userId}")).Exists) ListenToPlayerChanges(userId);
            else if (connection.IsConnectedToInternet)
            {
                // Reached if the read found no record and the connection still stands. The caller
                // gets the new player without waiting for the save.
                var created = new ArenaExtendedPlayer(userId);
                SaveCurrentPlayer(created).Forget();
                return created;
            }
        }
        catch (Exception e)
        {
            VududuzLogger.LogError($"Firebase: Could not get current player for ({userId}): {e.Message}");
            ListenToPlayerChanges(userId);                        // the player's data arrives when the server can be reached again
        }
        return null;
    }

    /// <summary>
    /// True if saved, false if the server refused with a code of its own, and null if nothing was
    /// sent or the failure has code 0.
    /// </summary>
    public async Task<bool?> SaveCurrentPlayer(ArenaExtendedPlayer? localPlayer)
    {
        if (!IsDBReady) return null;
        if (localPlayer is not { isValidPlayer: true })
        {
            VududuzLogger.LogWarning("Tried to save an invalid ArenaPlayer, aborting...");
            return null;
        }

        (localPlayer.pushToken, localPlayer.appsflyerId) = (UserDeviceToken, Appsflyerid);
        localPlayer.UpdateParty();
        localPlayer.CountArmy();                                  // updates the size of the army, since the server's data about it may not have arrived yet
        var parameters = backend.GetFunctionParamsDict();
        // A value of the record replaces a common parameter that has the same key.
        foreach (var (key, value) in localPlayer.GetDictionaryForSave()) parameters[key] = value;
        (parameters["advertiserId"], parameters["osVersion"]) = ("", DeviceInfo.System);      // a desktop has no advertising id
        var answer = await backend.ExecuteRemoteFunctionWithData<EmptyResult>("users-updateUserData", parameters);
        // For example, an error with code 0 gives null, and one with code 7 gives false.
        return answer.IsOk ? true : answer.Error.code == 0 ? null : false;
    }

    /// <summary>
    /// Falls back to the full record if there is no public one. An exception from the first read
    /// reaches the caller without a second attempt.
    /// </summary>
    public async Task<ArenaPlayer?> GetPlayerById(string userId) => PlayerOf(await Read($"{USERS_PUBLIC_NODE}/{userId}")) ?? await GetPlayerFullById(userId);

    public async Task<ArenaPlayer?> GetPlayerFullById(string userId) => PlayerOf(await Read($"{USERS_NODE}/{userId}"));

    /// <summary>
    /// The stored value is JSON, so a reason arrives in quotes and has to be parsed. Null if there
    /// is none.
    /// </summary>
    public async Task<string?> GetBlockedReasonById(string userId) =>
        (await Read($"{USERS_NODE}/{userId}/blockedReason")).Json is { } json ? BackendJsonSerializer.Read<string>(json) : null;

    /// <summary>
    /// Null means that the answer is unknown because the read failed. A name found on the signed-in
    /// player's own record doesn't count as taken.
    /// </summary>
    public async Task<bool?> DoesNameExist(string name)
    {
        try
        {
            return (await Read(new(USERS_NODE, "name", EqualTo: JsonSerializer.Serialize(name), LimitToFirst: 1))).Children() is [var holder]
            && holder.Key != UserId;
        }
        catch (Exception e) when (e is CloudException or TimeoutException) { return null; }
    }

    public Task<List<ArenaPlayer>> GetPlayersByParam(string key, string value, int maxResults) =>
        Search(new(USERS_NODE, key, EqualTo: JsonSerializer.Serialize(value), LimitToFirst: maxResults), hit => PlayerOf(hit)!);

    /// <summary>
    /// Returns user IDs, not names. A text of three characters gives an empty list without asking
    /// the server.
    /// </summary>
    public async Task<List<string>> GetPlayersByNameStart(string name)
    {
        if (name.Length >= ShortestSearch)
            return await Search(new(USERS_NODE, "name", StartAt: JsonSerializer.Serialize(name), LimitToFirst: SearchHits), hit => hit.Key);
        VududuzLogger.LogWarning($"Min length for search is {ShortestSearch}, aborting");
        return [];
    }

    public void SetPlayerPref(string prefName, bool value)
    {
        if (!IsDBReady) return;
        var path = PrefPath(prefName);
        // Stored on the device before sending, so that the choice survives if the game is closed
        // or the connection is lost.
        DeviceSettings.Store.SetString(UNSENT_PREF_KEY + path, $"{value}");
        DeviceSettings.Store.Save();
        SendPlayerPref(path).Forget();
    }

    public async Task<bool> GetPlayerPref(string prefName, bool defaultValue)
    {
        if (!IsDBReady) return defaultValue;
        var path = PrefPath(prefName);
        // A choice that hasn't been sent is newer than the server's value, so it wins.
        if (UnsentPref(path) is { } unsent)
        {
            SendPlayerPref(path).Forget();                        // the preference may not have been sent before the game was closed
            return unsent;
        }
        // The JSON of a boolean is the plain text true or false. A missing record has no JSON and
        // gives the default.
        try { return bool.TryParse((await Read(path)).Json, out var value) ? value : defaultValue; }
        catch (Exception e) when (e is CloudException or TimeoutException) { return defaultValue; }
    }

    /// Sends a preference, such as the reminder setting for the arenas, as soon as the server can be reached. Until then, the player's choice is stored on
    /// this device. `path` is its place in the server's database.
    async Task SendPlayerPref(string path)
    {
        await frameScheduler.TryWaitUntil(() => connection.IsConnectedToInternet, double.PositiveInfinity);
        // Read again after the wait, so that the latest choice is sent, and nothing if another
        // call has delivered it meanwhile.
        if (UnsentPref(path) is not { } value) return;
        // Denied access isn't retried: the exception ends this task and the choice stays on the
        // device, where the next GetPlayerPref finds it and sends it again.
        try { await InternalDatabaseRef!.Write(path, value); }
        catch (CloudException e) when (e.Code != CloudException.PermissionDenied)
        {
            await frameScheduler.Delay(TaskTimeoutExtensions.DefaultSeconds, unscaled: true);
            await SendPlayerPref(path);
            return;
        }
        // The player may have changed the choice during the write. If true was sent and false is
        // stored now, the entry must stay for the call that sends false.
        if (UnsentPref(path) != value) return;
        DeviceSettings.Store.Delete(UNSENT_PREF_KEY + path);
        DeviceSettings.Store.Save();
    }

    void EstablishDatabaseConnection()
    {
        // The reference is kept across changes of the user, so the event and the registration for
        // push messages happen once.
        if (InternalDatabaseRef != null) return;
        InternalDatabaseRef = cloud.Database;
        OnDatabaseStatusChanged?.Invoke(true);
        RegisterForRemoteNotifications().Forget();
    }

    /// <summary>
    /// The listener starts while the arguments are evaluated, hence the empty first action. Its
    /// Dispose is handed over for the time when listening ends.
    /// </summary>
    void Listen(DatabaseQuery query, Action<DataSnapshot> onValue, Action<CloudException> onError) =>
        listening.To(() => { }, InternalDatabaseRef!.Listen(query, onValue, onError).Dispose);

    /// <summary>
    /// Fails at once without a connection instead of waiting for the timeout.
    /// </summary>
    async Task<DataSnapshot> Read(DatabaseQuery query)
    {
        if (!connection.IsConnectedToInternet) throw new CloudException(CloudException.Unavailable, "There is no connection");
        try { return await cloud.Database.Read(query).Within(frameScheduler); }
        catch (TimeoutException)
        {
            connection.ReportNoResponse();
            throw;
        }
    }

    void Follow(string path) => Listen(path, OnRecordChanged, error =>
    {
        // Remembered, so that the next sign-in can try the path again.
        if (error.Code == CloudException.PermissionDenied) deniedPlayers.Add(path);
        else LogDatabaseError(error);
    });

    /// Listens again to the data of those players to whom the server denied access because nobody was signed in.
    void FollowDeniedPlayers()
    {
        // Copied and cleared first, since following a path can add it to the set again.
        var paths = deniedPlayers.ToList();
        deniedPlayers.Clear();
        paths.ForEach(Follow);
    }

    /// <summary>
    /// A missing public record leads to one read of the full record per player, because Add returns
    /// false for an ID that is already in the set.
    /// </summary>
    void OnRecordChanged(DataSnapshot record)
    {
        if (record.Exists) Announce(PlayerOf(record));
        else if (IsPublic(record) && legacyFallbackPlayers.Add(record.Key)) FetchLegacyPlayerFallback(record.Key).Forget();
    }

    /// Reads the complete data of a player who has no public profile.
    async Task FetchLegacyPlayerFallback(string userId)
    {
        try { Announce(await GetPlayerFullById(userId)); }
        catch (Exception e)
        {
            // Lets a later notification for this player try the read again.
            legacyFallbackPlayers.Remove(userId);
            VududuzLogger.LogWarning($"Firebase: legacy fallback read failed for {userId}: {e.Message}");
        }
    }

    void Announce(ArenaPlayer? player)
    {
        if (player is { isValidPlayer: true }) OnArenaPlayerUpdated?.Invoke(player);
    }

    /// <summary>
    /// Never passes on a failure: it is logged, and the caller gets the hits collected until then,
    /// which is an empty list if the read itself failed.
    /// </summary>
    async Task<List<T>> Search<T>(DatabaseQuery query, Func<DataSnapshot, T> take)
    {
        List<T> hits = [];
        try
        {
            foreach (var hit in (await Read(query)).Children()) hits.Add(take(hit));
        }
        catch (Exception) { VududuzLogger.LogError("Could not look up user"); }
        return hits;
    }

    /// <summary>
    /// Contains the current user's ID, so choices stored on a shared device stay separate for each
    /// account.
    /// </summary>
    string PrefPath(string prefName) => $"{USERS_NODE}/prefs/{UserId}/{prefName}";

    /// <summary>
    /// Null if nothing is stored, which differs from a stored false.
    /// </summary>
    static bool? UnsentPref(string path) => bool.TryParse(DeviceSettings.Store.GetString(UNSENT_PREF_KEY + path), out var value) ? value : null;

    /// <summary>
    /// The ID and the profile flag come from the record's place in the database and replace
    /// whatever its content says.
    /// </summary>
    static ArenaPlayer? PlayerOf(DataSnapshot record)
    {
        if (record.Json == null || BackendJsonSerializer.Read<ArenaPlayer>(record.Json) is not { } player) return null;
        (player.userId, player.isPublicProfile) = (record.Key, IsPublic(record));
        return player;
    }

    static bool IsPublic(DataSnapshot record) => record.Path.StartsWith($"{USERS_PUBLIC_NODE}/");

    static void LogDatabaseError(CloudException error) => VududuzLogger.LogError($"Database error: {error.Message} ({error.Code})");
}
