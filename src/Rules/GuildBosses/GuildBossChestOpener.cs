/*
 * Hands out the uncollected chests of a guild boss, using random seeds from the server. The public
 * Open selects the difficulties with waiting chests and requests one seed for each. In a single
 * save transaction, it then calls the local Open for each difficulty that got a seed, which gives
 * the contents and marks the chests as collected. One completion screen shows the combined result
 * at the end.
 */
using Game.Analytics;
using Game.Characters;
using Game.Cloud;
using Game.Completion;
using Game.GuildBosses.Services;
using Game.Missions;
using Game.Saves;
using Infrastructure.Chance;

namespace Game.GuildBosses;

/// Opens the chests won from a boss, for one difficulty or for all. Only one call can run at a time.
public sealed class GuildBossChestOpener(
    IGuildBossDataManager data, IRandomSeedBackendServices seeds, ISimpleRewardsHandler rewards,
    ISaveGameService saves, IAnalyticsManager analytics, IPlayerSideQuestManager missions)
{
    public bool IsCollectingRewards { get; private set; }

    /// Opens the chests and gives their contents. False if the server provided no random seeds; the chests stay closed then.
    public async Task<bool> Open(GuildBossCategory category, GuildBossType bossType,
        FactionGroup? factionGroup, IEnumerable<GuildBossDifficulty> difficulties, CancellationToken token)
    {
        // ToList fixes the selection here, because marking chests as collected could change what a
        // lazy query finds later.
        var waiting = difficulties.Where(difficulty => data.GetUncollectedRewardCount(category, bossType, difficulty) > 0).ToList();
        if (IsCollectingRewards || waiting.Count == 0 || data.GetCurrentCycleData(category) is not { } cycle) return true;
        // Set before the first await, so that a call made during the request returns early. The
        // finally block also resets it after a failure or cancellation.
        IsCollectingRewards = true;
        try
        {
            var answer = await seeds.GetRandomSeed(token,
                [.. waiting.Select(difficulty => new RandomSeedRequestDto(RandomSeedFeatureType.GuildBossChest, SeedId(difficulty)))]);
            // Nothing has been given out yet, so the chests of a cancelled call keep waiting.
            if (token.IsCancellationRequested) return true;
            if (!answer.IsOk || answer.Value?.seeds is not [_, ..] found) return false;

            // A difficulty without a matching seed is skipped and stays uncollected. If Easy and
            // Hard are waiting and only Easy gets a seed, Hard waits for another call.
            List<ResolvedContainerReward> opened = [];
            using (saves.BeginTransaction())
                foreach (var difficulty in waiting)
                    if (Array.FindLast(found, seed => seed.seedId == SeedId(difficulty)) is { } seed) opened.AddRange(Open(difficulty, seed.seed));
            rewards.ShowContainerRewardsCompletionScreen(opened);
            return opened.Count > 0;
        }
        finally { IsCollectingRewards = false; }

        string SeedId(GuildBossDifficulty difficulty) => WeeklyGuildBossFinalizer.SeedIdFor(cycle.id, bossType, difficulty);

        IReadOnlyList<ResolvedContainerReward> Open(GuildBossDifficulty difficulty, int seed)
        {
            var chests = data.GetRewardsToCollect(category, bossType, difficulty, factionGroup);
            foreach (var chest in chests) analytics.ReportGuildChestCollected(difficulty, chest);
            // Must precede HandleChanceRewards, so that draws from GameRandom there use this seed.
            // The override ends when the method returns.
            using var randomScope = GameRandom.ScopedOverride(seed);
            var held = rewards.HandleChanceRewards(chests, category == GuildBossCategory.DailyGuildBoss ? "DailyGuildBossChest" : "WeeklyGuildBossChest",
                // the limit for artifacts may be exceeded, as for chests from messages
                shouldShowCompletionScreen: false, $"{bossType}_{cycle.id}", allowArtifactsToExceedLimit: true);
            // Marked only after the handout, so an exception there leaves the chests uncollected.
            data.MarkRewardsAsCollected(category, bossType, difficulty);
            missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountCollectGuildBossChest, 1));
            return held;
        }
    }
}
