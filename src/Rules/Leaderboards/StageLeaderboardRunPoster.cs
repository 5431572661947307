using System.Text.Json;
using Game.Battles;
using Game.Battles.Results;
using Game.Cloud;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Leaderboards;

/// Sends victories to the leaderboards if they can improve the player's rank, and remembers the rank of the latest one.
public sealed class StageLeaderboardRunPoster(
    IBattleCompletedHandler battleCompletedHandler, IStageLeaderboardBackendServices backendServices,
    IBackendServices userBackendServices, ITimeProvider timeProvider)
    : IBattleEvent, IInitializable, IDisposable
{
    const string KNOWN_BOARDS_PREFS_KEY_PREFIX = "StageLeaderboard.KnownBoards.";

    readonly Dictionary<StageLeaderboardKey, int> winCounts = [];
    readonly Dictionary<StageLeaderboardKey, (int Rank, long TimeMs)> latestRanks = [];
    readonly HashSet<StageLeaderboardKey> postsInFlight = [];
    KnownBoards? knownBoards;
    string? knownBoardsUserId;

    /// Raised when the server has ranked a victory, with the leaderboard, the rank and the time in milliseconds.
    public event Action<StageLeaderboardKey, int, long>? OnRunRanked;

    /// What is known about the leaderboards of the fastest victories on each stage for one user: the time that a victory must beat to be listed, and his best
    /// posted time. Both are stored on this device, under the key that Id creates.
    public sealed class KnownBoards
    {
        public Dictionary<string, long?> cutoffs { get => field ??= []; set; }
        public Dictionary<string, long> bestPostedTimes { get => field ??= []; set; }

        public static string Id(StageLeaderboardKey key) => $"{key.stageId}/{key.difficulty}";
    }

    public int Priority => 0;

    KnownBoards KnownBoardsForUser
    {
        get
        {
            if (knownBoards != null && knownBoardsUserId == userBackendServices.UserId) return knownBoards;
            knownBoardsUserId = userBackendServices.UserId;
            return knownBoards = LoadKnownBoards();
        }
    }

    public void Initialize() => battleCompletedHandler.SubscribeBattleEvent(this);
    public void Dispose() => battleCompletedHandler.UnsubscribeBattleEvent(this);

    public void HandleBattleEvent(BattleInfoResult result, BattleInfo battleInfo)
    {
        if (result != BattleInfoResult.Victory || battleInfo.IsQuickBattle || !battleInfo.completionStats.IsValid) return;
        if (StageLeaderboardKey.TryCreate(battleInfo.StageData, battleInfo.difficulty) is not { } key) return;
        latestRanks.Remove(key);
        var win = winCounts[key] = winCounts.GetValueOrDefault(key) + 1;
        if (CanImprove(key, LeaderboardStats(battleInfo).timeTaken)) PostRun(key, battleInfo, win).Forget();
    }

    /// The rank of the player's latest victory on this stage's leaderboard, and the time that he needed for it in milliseconds. False until the rank is
    /// known.
    public bool TryGetLatestRank(StageLeaderboardKey key, out int rank, out long timeMs)
    {
        var isRanked = latestRanks.TryGetValue(key, out var latest);
        (rank, timeMs) = latest;
        return isRanked;
    }

    public void SetCutoff(StageLeaderboardKey key, long? cutoffMs)
    {
        KnownBoardsForUser.cutoffs[KnownBoards.Id(key)] = cutoffMs;
        SaveKnownBoards();
    }

    /// Updates the player's best time from a leaderboard that was just loaded, unless a newer one is still being sent. `cutoffMs` is the time that a new run
    /// must beat to be listed, or null while there are free places.
    public void SyncWithBoard(StageLeaderboardKey key, IReadOnlyList<StageLeaderboardEntryDTO> entries, long? cutoffMs)
    {
        if (!postsInFlight.Contains(key)) SetBestPostedTime(key, entries.FirstOrDefault(entry => entry.userId == userBackendServices.UserId)?.timeMs);
        SetCutoff(key, cutoffMs);
    }

    static BattleCompletionStats LeaderboardStats(BattleInfo battle)
        => battle.LeaderboardTimeMs > 0 ? new(battle.completionStats.turnsTaken, battle.LeaderboardTimeMs) : battle.completionStats;

    bool CanImprove(StageLeaderboardKey key, long timeMs)
    {
        var id = KnownBoards.Id(key);
        if (KnownBoardsForUser.bestPostedTimes.TryGetValue(id, out var best) && timeMs >= best) return false;
        return KnownBoardsForUser.cutoffs.GetValueOrDefault(id) is not { } cutoff || timeMs < cutoff;
    }

    /// Sends a victory to the stage's leaderboard. Its time is recorded immediately, so that slower ones aren't sent while waiting for the response. `win` is
    /// the number of this victory, so that its rank is ignored if the player has won again meanwhile.
    async Task PostRun(StageLeaderboardKey key, BattleInfo battle, int win)
    {
        var (userId, stats) = (userBackendServices.UserId, LeaderboardStats(battle));
        long? before = KnownBoardsForUser.bestPostedTimes.TryGetValue(KnownBoards.Id(key), out var best) ? best : null;
        SetBestPostedTime(key, stats.timeTaken);
        SaveKnownBoards();

        var isSent = false;
        postsInFlight.Add(key);
        try
        {
            var answer = await backendServices.PostRun(key, stats, [.. battle.localPlayerStartingArmy],
                battle.localPlayer?.Dragon, timeProvider.Now.toRoundedTimestamp());
            if (userId != userBackendServices.UserId) return;     // another user has signed in meanwhile
            isSent = answer.IsOk;
            if (!isSent) return;
            SetCutoff(key, answer.Value.cutoffMs);
            if (answer.Value is not { posted: true, rank: { } rank } || winCounts[key] != win) return;
            latestRanks[key] = (rank, stats.timeTaken);
            OnRunRanked?.Invoke(key, rank, stats.timeTaken);
        }
        finally
        {
            postsInFlight.Remove(key);
            if (!isSent && userId == userBackendServices.UserId)
            {
                SetBestPostedTime(key, before);
                SaveKnownBoards();
            }
        }
    }

    void SetBestPostedTime(StageLeaderboardKey key, long? timeMs)
    {
        if (timeMs is { } known) KnownBoardsForUser.bestPostedTimes[KnownBoards.Id(key)] = known;
        else KnownBoardsForUser.bestPostedTimes.Remove(KnownBoards.Id(key));
    }

    KnownBoards LoadKnownBoards()
    {
        var text = DeviceSettings.Store.GetString(KNOWN_BOARDS_PREFS_KEY_PREFIX + knownBoardsUserId);
        try { return text == "" ? new() : JsonSerializer.Deserialize<KnownBoards>(text) ?? new(); }
        catch (JsonException e)
        {
            VududuzLogger.LogWarning($"[StageLeaderboard] Couldn't load known boards: {e.Message}");
            return new();
        }
    }

    void SaveKnownBoards() => DeviceSettings.Store.SetString(KNOWN_BOARDS_PREFS_KEY_PREFIX + knownBoardsUserId, JsonSerializer.Serialize(knownBoards));
}
