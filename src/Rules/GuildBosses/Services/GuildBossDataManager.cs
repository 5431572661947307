/*
 * Keeps the cycles and damage records of guild bosses in the player's save and merges the server's
 * answers into them. At startup, Begin settles the finished cycles, deletes old data if that
 * worked, and then loads the current cycles. When a loaded cycle replaces another, the old id is
 * queued in the save until the server has given its final result. Chests aren't stored: they are
 * worked out from the player's recorded damage whenever they are asked for, and didCollectRewards
 * tells which were opened. Code that reads Data needs the local player to be loaded.
 */
using Game.Characters;
using Game.Identity;
using Game.Players;
using Game.Rewards.Chances;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.GuildBosses.Services;

/// Manages the saved data about guild bosses: which ones can be fought today and this week, the damage dealt to them, and chests that can be opened.
public interface IGuildBossDataManager
{
    /// <summary>
    /// Raised after each update of a boss record and after chests are marked as collected, even if
    /// no value changed. One server answer can raise it several times, while its save transaction
    /// is still open.
    /// </summary>
    event Action? OnDataChanged;

    GuildBossCycleData? GetCurrentCycleData(GuildBossCategory category);
    void SetCurrentCycleData(GuildBossCategory category, GuildBossCycleData? data);
    Task<GuildBossCycleLoadResult> LoadCurrentCycleDataAsync(GuildBossCategory category, CancellationToken token = default);

    /// The saved data about a guild boss, from the cycle with this id. Creates an empty record if there is none.
    GuildBossSavedData GetBossData(GuildBossCategory category, string cycleId, GuildBossType bossType, GuildBossDifficulty difficulty);
    /// The saved data about a guild boss for the current day or week. Null while the game doesn't know which boss can be fought.
    GuildBossSavedData? GetCurrentBossData(GuildBossCategory category, GuildBossType bossType, GuildBossDifficulty difficulty);
    void UpdateBossData(GuildBossCategory category, string cycleId, GuildBossType bossType, GuildBossDifficulty difficulty,
        int? totalDamage = null, bool? didKill = null, int? playerTotalDamage = null, bool? didCollectRewards = null);

    bool HasUncollectedRewards(GuildBossCategory? category = null);
    /// The number of chests that the player can collect for this guild boss: two for each time that it was defeated, otherwise one. Null as the category
    /// counts the daily and the weekly boss.
    int GetUncollectedRewardCount(GuildBossCategory? category, GuildBossType bossType, GuildBossDifficulty difficulty);
    /// <summary>
    /// Leaves the records unchanged, so MarkRewardsAsCollected must follow, or the same chests are
    /// offered again.
    /// </summary>
    List<ChanceReward> GetRewardsToCollect(GuildBossCategory category, GuildBossType bossType, GuildBossDifficulty difficulty, FactionGroup? factionGroup);
    void MarkRewardsAsCollected(GuildBossCategory category, GuildBossType bossType, GuildBossDifficulty difficulty);
}

/// <summary>
/// BossType and FactionGroup mean something only if IsSuccess is true; otherwise they hold
/// defaults, which for the boss type is the enum's zero value.
/// </summary>
public readonly record struct GuildBossCycleLoadResult(bool IsSuccess, bool IsCancelled, GuildBossType BossType, FactionGroup? FactionGroup)
{
    public static readonly GuildBossCycleLoadResult FAILED = default, CANCELLED = new(false, true, default, null);

    public static GuildBossCycleLoadResult CreateSuccess(GuildBossCycleData cycle) => new(true, false, cycle.bossType, cycle.Group);
}

sealed class GuildBossDataManager(
    ILocalPlayerProvider players, ILocalArenaPlayerProvider arenaPlayers, ISaveGameService saves,
    ITimeProvider clock, GuildBossesDataObject bosses, GuildBossChestFactory chestFactory,
    IGuildBossBackendServices backend, IWeeklyGuildBossFinalizer finalizer) : SignalListenerBase, IGuildBossDataManager
{
    const double FINALIZE_TIMEOUT_SECONDS = 30;

    bool isWeeklyFinalizerRunning;

    public event Action? OnDataChanged;

    PlayerData Data => players.LocalPlayer!.data;

    public override void Initialize()
    {
        listening.To(() => arenaPlayers.OnArenaPlayerGuildChanged += ForgetGuild, () => arenaPlayers.OnArenaPlayerGuildChanged -= ForgetGuild);
        players.RunWhenLocalPlayerReady(_ => arenaPlayers.RunWhenLocalPlayerReady(player => Begin(player).Forget()));
    }

    public GuildBossCycleData? GetCurrentCycleData(GuildBossCategory category) => Data.CurrentGuildBossCycleDataPerCategory.GetValueOrDefault(category);

    /// Sets the current cycle of the daily or the weekly guild boss. If it is a new one, the final result of the previous cycle will be requested from the
    /// server.
    public void SetCurrentCycleData(GuildBossCategory category, GuildBossCycleData? data)
    {
        if (data == null) return;
        // Must run before the new cycle is stored, since it reads the old one. If "A" is saved and
        // "B" arrives, "A" is queued once; if "B" arrives again, nothing is queued.
        if (GetCurrentCycleData(category) is { id: { } old } && old != data.id && !CyclesToRefresh(category).Contains(old)) CyclesToRefresh(category).Add(old);
        Data.CurrentGuildBossCycleDataPerCategory[category] = data;
    }

    public async Task<GuildBossCycleLoadResult> LoadCurrentCycleDataAsync(GuildBossCategory category, CancellationToken token)
    {
        var answer = await backend.GetCurrentCycleData(category, token);
        // Checked before the error, so that a cancelled call isn't logged as a failure.
        if (token.IsCancellationRequested) return GuildBossCycleLoadResult.CANCELLED;
        if (!answer.IsOk)
        {
            VududuzLogger.LogError(answer.Error.message ?? "The guild's boss is unknown");
            return GuildBossCycleLoadResult.FAILED;
        }
        if (answer.Value.cycleData is not { } cycle)
        {
            VududuzLogger.LogError("GuildBossDataManager: LoadCurrentCycleDataAsync - cycleData is null returning last cycle");
            return GetCurrentCycleData(category) is { } last ? GuildBossCycleLoadResult.CreateSuccess(last) : GuildBossCycleLoadResult.FAILED;
        }
        // Queues the replaced cycle, so that the refresh below can fetch its final result within
        // the same call. Cycles whose refresh fails stay queued for the next load.
        UpdateSavedData(category, answer.Value, shouldSetAsCurrent: true);
        await RefreshCyclesAsNeeded(category, token);
        // The new cycle is already stored here; only the result says that the load was cancelled.
        if (token.IsCancellationRequested) return GuildBossCycleLoadResult.CANCELLED;
        if (category == GuildBossCategory.WeeklyGuildBoss) RunWeeklyFinalizerAsync().Forget();
        return GuildBossCycleLoadResult.CreateSuccess(cycle);
    }

    /// <summary>
    /// Looking up an unknown cycle or boss adds an empty record to the save data.
    /// GetUncollectedRecords uses GetValueOrDefault instead and adds nothing.
    /// </summary>
    public GuildBossSavedData GetBossData(GuildBossCategory category, string cycleId, GuildBossType bossType, GuildBossDifficulty difficulty) =>
        Data.GetGuildBossesDataForCategory(category).CreateIfMissing(cycleId).CreateIfMissing(bossType).CreateIfMissing(difficulty);

    public GuildBossSavedData? GetCurrentBossData(GuildBossCategory category, GuildBossType bossType, GuildBossDifficulty difficulty) =>
        GetCurrentCycleData(category) is { id: { } id } ? GetBossData(category, id, bossType, difficulty) : null;

    public void UpdateBossData(GuildBossCategory category, string cycleId, GuildBossType bossType, GuildBossDifficulty difficulty,
        int? totalDamage, bool? didKill, int? playerTotalDamage, bool? didCollectRewards)
    {
        var record = GetBossData(category, cycleId, bossType, difficulty);
        record.totalDamage = totalDamage ?? record.totalDamage;
        // A kill is never taken back here: false and null both leave the flag as it is.
        // ForgetGuild resets it directly.
        record.didKill |= didKill == true;
        // The player's damage can only rise, so an outdated answer can't take away a chest. With
        // 500 saved, an answer of 300 or null leaves 500.
        record.playerTotalDamage = Math.Max(record.playerTotalDamage, playerTotalDamage ?? 0);
        record.didCollectRewards = didCollectRewards ?? record.didCollectRewards;
        saves.Save();
        SafeInvoker.Run(() => OnDataChanged?.Invoke());
    }

    /// <summary>
    /// An arena player who isn't loaded yet doesn't count as being without a guild; only a known
    /// lack of a guild hides the chests.
    /// </summary>
    public bool HasUncollectedRewards(GuildBossCategory? category) => arenaPlayers.LocalArenaPlayer is not { HasGuild: false } && players.LocalPlayer != null
        && Categories(category).Any(one => Data.GetGuildBossesDataForCategory(one).Keys.Any(cycle => HasUncollectedRewardsInCycle(one, cycle)));

    /// <summary>
    /// If there are chests from two finished daily cycles and the boss was defeated in one of them,
    /// the result is 2 + 1 = 3. Unlike HasUncollectedRewards, this doesn't look at guild
    /// membership.
    /// </summary>
    public int GetUncollectedRewardCount(GuildBossCategory? category, GuildBossType bossType, GuildBossDifficulty difficulty) =>
        Categories(category).SelectMany(one => GetUncollectedRecords(one, bossType, difficulty)).Sum(record => record.didKill ? 2 : 1);

    /// <summary>
    /// Records for which the factory makes no chest are left out, so the list can be shorter than
    /// GetUncollectedRewardCount says. After a kill the same chest object is in the list twice.
    /// </summary>
    public List<ChanceReward> GetRewardsToCollect(GuildBossCategory category,
        GuildBossType bossType, GuildBossDifficulty difficulty, FactionGroup? factionGroup) =>
    [
        .. from record in GetUncollectedRecords(category, bossType, difficulty)
           let chest = chestFactory.Make(GetEarnedReward(record, bossType, difficulty), bossType, factionGroup)
           where chest != null
           from roll in Enumerable.Range(0, record.didKill ? 2 : 1)
           select chest,
    ];

    public void MarkRewardsAsCollected(GuildBossCategory category, GuildBossType bossType, GuildBossDifficulty difficulty)
    {
        if (!category.IsBossTypeValid(bossType)) return;
        foreach (var record in GetUncollectedRecords(category, bossType, difficulty).ToList()) record.didCollectRewards = true;
        saves.Save();
        SafeInvoker.Run(() => OnDataChanged?.Invoke());
    }

    static IEnumerable<GuildBossCategory> Categories(GuildBossCategory? category) => category is { } one ? [one] : Enum.GetValues<GuildBossCategory>();

    List<string> CyclesToRefresh(GuildBossCategory category) => Data.GuildBossCyclesToRefreshPerCategory.CreateIfMissing(category);

    /// <summary>
    /// Depends on the player's own damage, not the guild's total. Null if that damage earns nothing
    /// or there is no data for the boss.
    /// </summary>
    Game.Rewards.PlayerReward? GetEarnedReward(GuildBossSavedData record, GuildBossType bossType, GuildBossDifficulty difficulty) =>
        bosses.bossesData[bossType]?.difficultyData[difficulty]?.GetRewardForDamage(record.playerTotalDamage);

    /// <summary>
    /// Yields the saved records themselves, at most one for each cycle, so a change to them changes
    /// the save data.
    /// </summary>
    IEnumerable<GuildBossSavedData> GetUncollectedRecords(GuildBossCategory category, GuildBossType bossType, GuildBossDifficulty difficulty)
    {
        if (!category.IsBossTypeValid(bossType)) yield break;
        foreach (var (cycleId, records) in Data.GetGuildBossesDataForCategory(category))
            if (records.GetValueOrDefault(bossType)?.GetValueOrDefault(difficulty) is { didCollectRewards: false } record
                && CanRewardsBeCollected(category, cycleId) && GetEarnedReward(record, bossType, difficulty) != null) yield return record;
    }

    /// <summary>
    /// The cycle must exist in the category's data, since the indexer throws for an unknown id;
    /// callers take the ids from the dictionary's own keys.
    /// </summary>
    bool HasUncollectedRewardsInCycle(GuildBossCategory category, string cycleId) => CanRewardsBeCollected(category, cycleId)
        && Data.GetGuildBossesDataForCategory(category)[cycleId].Any(type => category.IsBossTypeValid(type.Key)
            && type.Value.Any(record => !record.Value.didCollectRewards && GetEarnedReward(record.Value, type.Key, record.Key) != null));

    /// True if the player can open the chests that he has earned in this cycle of a guild boss. Older chests of the weekly boss are sent as messages instead.
    bool CanRewardsBeCollected(GuildBossCategory category, string cycleId) => GetCurrentCycleData(category) is { } current
        && (current.id == cycleId ? current.endTime.isInPast(clock) : category == GuildBossCategory.DailyGuildBoss);

    void UpdateSavedData(GuildBossCategory category, GetCycleDataResponseDTO? response, bool shouldSetAsCurrent)
    {
        if (response == null) return;
        using var saveTransaction = saves.BeginTransaction();
        if (shouldSetAsCurrent) SetCurrentCycleData(category, response.cycleData);
        // Unlocked difficulties only go up: an entry is taken only if it is higher than the saved
        // one, so the order of the entries doesn't matter.
        var unlocked = Data.GuildBossMaxUnlockedDifficultyPerType;
        foreach (var (type, difficulties) in response.lifetimeData?.bossDataPerType ?? [])
            foreach (var (difficulty, boss) in difficulties ?? [])
                if (boss is { isUnlocked: true } && difficulty.IsGreater(unlocked.TryGetValue(type, out var highest) ? highest : null))
                    unlocked[type] = difficulty;
        // Without an id there is no cycle to store the damage under, but the unlocked difficulties
        // from above are kept.
        if (response.cycleData?.id is not { } cycleId) return;
        foreach (var (type, difficulties) in response.bossDataPerType ?? [])
            foreach (var (difficulty, boss) in difficulties ?? [])
                if (boss != null)
                    UpdateBossData(category, cycleId, type, difficulty, boss.totalDamage, boss.didKill, boss.playerTotalDamage, didCollectRewards: null);
    }

    async Task<bool> RefreshCyclesAsNeeded(GuildBossCategory category, CancellationToken token)
    {
        var didAll = true;
        // Newest first, since new ids are added at the end. AsEnumerable picks LINQ's Reverse,
        // which leaves the saved list alone, while the list's own Reverse would turn it around in
        // place. The copy allows the loop to remove ids.
        foreach (var cycleId in CyclesToRefresh(category).AsEnumerable().Reverse().ToList())
        {
            var answer = await backend.GetCycleData(category, cycleId, token);
            if (token.IsCancellationRequested) return false;
            if (answer.IsOk)
            {
                UpdateSavedData(category, answer.Value, shouldSetAsCurrent: false);
                CyclesToRefresh(category).Remove(cycleId);
                continue;
            }
            VududuzLogger.LogError(answer.Error.message ?? $"The end of {cycleId} is unknown");
            didAll = false;
        }
        return didAll;
    }

    async Task Begin(ArenaPlayer player)
    {
        // The weekly boss must be settled before the cleanup, which deletes his older cycles even
        // if their chests are unopened.
        var isSettled = await RunWeeklyFinalizerAsync();
        // The operator evaluates its right side even if the weekly part failed, so the daily
        // cycles are refreshed anyway. Without a guild or queued cycles the condition is true at
        // once and no call is made.
        isSettled &= !player.HasGuild || CyclesToRefresh(GuildBossCategory.DailyGuildBoss).Count == 0 || await RunWithTimeout(
            token => RefreshCyclesAsNeeded(GuildBossCategory.DailyGuildBoss, token),
            "Daily guild boss reconcile timed out during startup; deferring cleanup to next session.",
            "Daily guild boss reconcile threw during startup", "GuildBossDataManager.DailyReconcileThrew");
        // otherwise a late report would give a chest again that was already opened
        if (isSettled && Data.UnreportedGuildBossBattles.Count == 0) CleanupCycleData();
        if (!player.HasGuild) return;
        foreach (var category in Enum.GetValues<GuildBossCategory>()) LoadCurrentCycleDataAsync(category, CancellationToken.None).Forget();
    }

    async Task<bool> RunWeeklyFinalizerAsync()
    {
        if (isWeeklyFinalizerRunning) return false;
        isWeeklyFinalizerRunning = true;
        try
        {
            return await RunWithTimeout(finalizer.FinalizeIfNeededAsync, "WeeklyGuildBossFinalizer timed out; deferring cleanup.",
                "WeeklyGuildBossFinalizer threw", "GuildBossDataManager.FinalizerThrew");
        }
        finally { isWeeklyFinalizerRunning = false; }
    }

    /// <summary>
    /// Returns the work's own result, or false after a timeout or an exception, which is logged and
    /// goes no further. The timeout only cancels the token, so the work must watch it; if the work
    /// then returns false instead of throwing, no warning is logged.
    /// </summary>
    static async Task<bool> RunWithTimeout(Func<CancellationToken, Task<bool>> work, string timeoutMessage, string failureText, string key)
    {
        using var timeout = new CancellationTokenSource(TimeSpan.FromSeconds(FINALIZE_TIMEOUT_SECONDS));
        try { return await work(timeout.Token); }
        catch (OperationCanceledException) { VududuzLogger.LogWarning(timeoutMessage); }
        catch (Exception e) { VududuzLogger.LogReportedErrorOnce($"{failureText}: {e}", key); }
        return false;
    }

    /// Deletes the data of all guild boss cycles except for the current ones and those with uncollected chests.
    void CleanupCycleData()
    {
        foreach (var category in Enum.GetValues<GuildBossCategory>())
        {
            var cycles = Data.GetGuildBossesDataForCategory(category);
            foreach (var cycleId in cycles.Keys.Where(id => id != GetCurrentCycleData(category)?.id && !HasUncollectedRewardsInCycle(category, id)).ToList())
            {
                // Otherwise a later refresh would fetch this cycle and create its records again.
                CyclesToRefresh(category).Remove(cycleId);
                cycles.Remove(cycleId);
            }
        }
    }

    /// Called with the new guild's id when the player has changed his guild. Deletes the progress against the previous guild's bosses; the server then
    /// provides the available bosses and their health for the new guild.
    void ForgetGuild(string? guildId)
    {
        if (players.LocalPlayer == null) return;
        Data.GuildBossMaxUnlockedDifficultyPerType.Clear();
        // Only running cycles are reset, so the results of ended ones remain. playerTotalDamage
        // and didCollectRewards are kept, so a chest that the player has earned is neither lost
        // nor given twice. The fields are set directly, since UpdateBossData can't turn didKill
        // back to false.
        foreach (var (category, cycle) in Data.CurrentGuildBossCycleDataPerCategory)
            if (cycle.endTime.isInFuture(clock) && Data.GetGuildBossesDataForCategory(category).TryGetValue(cycle.id ?? "", out var records))
                foreach (var record in records.Values.SelectMany(difficulties => difficulties.Values)) (record.totalDamage, record.didKill) = (0, false);
    }
}
