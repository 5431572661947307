/*
 * Pays out weekly boss chests that are still unopened when their cycle is over.
 * FinalizeIfNeededAsync gathers the uncollected records, refreshes their kill state from the
 * server and requests a random seed for each chest. Only after these awaits does it open a save
 * transaction, in which Settle draws the contents, adds the messages and marks the records as
 * collected. That mark excludes a chest from later runs, so a run that returned false can simply
 * be repeated.
 */
using Game.Characters;
using Game.Cloud;
using Game.Inbox;
using Game.Players;
using Game.Rewards.Chances;
using Game.Saves;
using Infrastructure.Chance;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.GuildBosses.Services;

/// Sends the unopened chests of past weekly bosses as messages.
public interface IWeeklyGuildBossFinalizer
{
    /// Sends the contents of unopened chests of past weekly guild bosses to the player's inbox. False if something couldn't be completed and must be tried
    /// again later.
    Task<bool> FinalizeIfNeededAsync(CancellationToken token);
}

sealed class WeeklyGuildBossFinalizer(
    ILocalPlayerProvider players, GuildBossesDataObject bosses, GuildBossChestFactory chestFactory,
    IRandomSeedBackendServices seeds, ITimeProvider clock, ISaveGameService saves,
    IGuildBossBackendServices backend) : IWeeklyGuildBossFinalizer
{
    const string INBOX_KEY_PREFIX = "weekly_guild_boss_unclaimed_";

    /// <summary>
    /// The seed request, the lookup in its answer and the message keys all use this id, so a change
    /// here must suit all three.
    /// </summary>
    public static string SeedIdFor(string? cycleId, GuildBossType bossType, GuildBossDifficulty difficulty) => $"{cycleId}_{bossType}_{difficulty}";

    public async Task<bool> FinalizeIfNeededAsync(CancellationToken token)
    {
        if (players.LocalPlayer is not { } player) return true;
        // A battle that isn't reported yet may still win a better chest.
        if (player.data.UnreportedGuildBossBattles.Exists(battle => battle.category == GuildBossCategory.WeeklyGuildBoss)) return false;
        var known = player.data.GetGuildBossesDataForCategory(GuildBossCategory.WeeklyGuildBoss);
        var current = player.data.CurrentGuildBossCycleDataPerCategory.GetValueOrDefault(GuildBossCategory.WeeklyGuildBoss);
        Dictionary<string, List<UnclaimedRewardEntry>> pending = [];
        // A cycle is past if it isn't the current one, or if the current one's removal time is
        // over; without a current cycle, all known ones are past. ToList takes a snapshot because
        // the records may change during the awaits in the loop.
        foreach (var cycleId in known.Keys.Where(id => current?.id != id || current.ActualRemovalTime.isInPast(clock)).ToList())
        {
            // Spares the server a request for cycles without an unopened chest; the faction group
            // doesn't matter for this check.
            if (!known.TryGetValue(cycleId, out var records) || CollectUnclaimedEntries(records, null).Count == 0) continue;
            var server = await TryRefreshKillStateAsync(cycleId, records, token);
            if (token.IsCancellationRequested) return false;
            // The saved group of the current cycle comes first, then the one from the server's
            // answer; if the refresh failed, the chest is made without a group.
            var group = current?.id == cycleId && current.hasFactionGroup ? current.factionGroup : server?.id == cycleId ? server.Group : null;
            if (CollectUnclaimedEntries(records, group) is { Count: > 0 } entries) pending[cycleId] = entries;
        }
        if (pending.Count == 0) return true;

        var answer = await seeds.GetRandomSeed(token,
        [
            .. from cycle in pending
               from entry in cycle.Value
               select new RandomSeedRequestDto(RandomSeedFeatureType.GuildBossChest, SeedIdFor(cycle.Key, entry.BossType, entry.Difficulty)),
        ]);
        if (token.IsCancellationRequested) return false;
        // Nothing has been marked as collected yet, so a later call can start over.
        if (!answer.IsOk || answer.Value?.seeds is not { } found)
        {
            VududuzLogger.LogReportedErrorOnce("WeeklyGuildBossFinalizer: failed to fetch seeds; skipping finalization this session.",
                "WeeklyGuildBossFinalizer.SeedFetchFailed");
            return false;
        }
        var seedsBySeedId = new Dictionary<string, int>();
        foreach (var seed in found) seedsBySeedId[seed.seedId] = seed.seed;

        var isComplete = true;
        using (saves.BeginTransaction())
        {
            foreach (var (cycleId, entries) in pending)
            {
                // Checked before the first message, so that a cycle is settled as a whole or left
                // for later, while other cycles still go ahead.
                if (entries.Exists(entry => !seedsBySeedId.ContainsKey(SeedIdFor(cycleId, entry.BossType, entry.Difficulty))))
                {
                    VududuzLogger.LogReportedErrorOnce($"WeeklyGuildBossFinalizer: missing seed(s) for cycle {cycleId}; deferring entire cycle.",
                        $"WeeklyGuildBossFinalizer.MissingSeed.{cycleId}");
                    isComplete = false;
                    continue;
                }
                var ordinal = 0;
                foreach (var entry in entries.Where(entry => !entry.SavedData.didCollectRewards))          // the player may have opened the chest meanwhile
                    ordinal = Settle(player, cycleId, entry, seedsBySeedId[SeedIdFor(cycleId, entry.BossType, entry.Difficulty)], ordinal);
            }
        }
        return isComplete;
    }

    /// Sends the contents of a guild boss's unopened chest as messages. Their unique keys prevent that a chest is given twice. `seed` determines the random
    /// contents. Returns the ordinal for the next message, which determines the order of the messages.
    int Settle(IPlayer player, string cycleId, UnclaimedRewardEntry entry, int seed, int ordinal)
    {
        using (GameRandom.ScopedOverride(seed))
        {
            // A killed boss gives two draws under the same seed, others one. The key contains the
            // number of the draw, so if draw 0 is empty, draw 1 still ends in _1.
            for (var roll = 0; roll < (entry.SavedData.didKill ? 2 : 1); roll++)
            {
                var drawn = entry.Chest.DrawRewards(allowArtifactsToExceedLimit: true);
                if (drawn.Count == 0) continue;
                // Empty draws use up no ordinal. If the first chest yields two messages, their
                // times get +0 and +1, Settle returns 2, and the cycle's next chest starts at +2.
                player.AddMessageToCache(new($"{INBOX_KEY_PREFIX}{SeedIdFor(cycleId, entry.BossType, entry.Difficulty)}_{roll}")
                {
                    displayText = "Inbox.Message.WeeklyGuildBossUnclaimed.Title".Translate(),
                    infoPath = "Inbox.Message.WeeklyGuildBossUnclaimed.Body".Translate(),
                    type = ArenaMessage.Types.ClaimableAnnouncement,
                    time = clock.Now.toRoundedTimestamp() + ordinal++,
                    rewards = [.. drawn],
                    suppressLiveEventAndTournamentPoints = true,
                });
            }
        }
        // Also set if the draws were empty, so such a chest isn't tried again.
        entry.SavedData.didCollectRewards = true;
        return ordinal;
    }

    /// Asks the server whether other guild members have defeated the weekly guild boss since the player's last battle, and updates the records. Returns the
    /// data of the boss's cycle, or null if the request fails.
    async Task<GuildBossCycleData?> TryRefreshKillStateAsync(
        string cycleId, Dictionary<GuildBossType, Dictionary<GuildBossDifficulty, GuildBossSavedData>> records, CancellationToken token)
    {
        // Failures end in null instead of an exception: the caller continues with the saved kill
        // state, or stops if the token was cancelled.
        try
        {
            var answer = await backend.GetCycleData(GuildBossCategory.WeeklyGuildBoss, cycleId, token);
            if (token.IsCancellationRequested || !answer.IsOk) return null;
            // Only turns didKill on, never off, and only in records that the player already has.
            foreach (var (type, difficulties) in answer.Value?.bossDataPerType ?? [])
                foreach (var (difficulty, boss) in difficulties ?? [])
                    if (boss is { didKill: true } && records.GetValueOrDefault(type)?.GetValueOrDefault(difficulty) is { } record) record.didKill = true;
            return answer.Value?.cycleData;
        }
        catch (OperationCanceledException) { return null; }
        catch (Exception e)
        {
            VududuzLogger.LogReportedErrorOnce(
                $"WeeklyGuildBossFinalizer: kill-state refresh threw for cycle {cycleId}; finalizing from local data. {e.Message}",
                $"WeeklyGuildBossFinalizer.RefreshThrew.{cycleId}");
            return null;
        }
    }

    /// <summary>
    /// The player's total damage selects the chest. Records are left out if they are collected,
    /// their boss type isn't valid for the weekly category, or no chest results.
    /// </summary>
    List<UnclaimedRewardEntry> CollectUnclaimedEntries(Dictionary<GuildBossType, Dictionary<GuildBossDifficulty, GuildBossSavedData>> records,
        FactionGroup? factionGroup) =>
    [
        .. from type in records
           where GuildBossCategory.WeeklyGuildBoss.IsBossTypeValid(type.Key)
           from record in type.Value
           where !record.Value.didCollectRewards
           let chest = chestFactory.Make(bosses.bossesData[type.Key]?.difficultyData[record.Key]?.GetRewardForDamage(record.Value.playerTotalDamage),
               type.Key, factionGroup)
           where chest != null
           select new UnclaimedRewardEntry(type.Key, record.Key, record.Value, chest),
    ];

    /// <summary>
    /// SavedData is the saved object itself, not a copy, so a chest opened during the seed request
    /// is noticed before Settle.
    /// </summary>
    sealed record UnclaimedRewardEntry(GuildBossType BossType, GuildBossDifficulty Difficulty, GuildBossSavedData SavedData, ChanceReward Chest);
}
