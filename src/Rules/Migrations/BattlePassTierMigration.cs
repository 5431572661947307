using Game.Passes;
using Game.Rewards;
using Game.Saves;
using Game.StaticData;

namespace Game.Migrations;

/// Converts the collected rewards of the battle pass from flags to counters, since the last tier can now be reached several times.
static class BattlePassTierMigration
{
    const int LastTier = 49;

    public static void CountRewards(PlayerData player)
    {
        if (player.battlePassSaveData is not { } pass) return;
        var wentBeyond = false;
        foreach (var cycle in pass.perCycleData.Values)
        {
            if (ProgressionOf(cycle) is not { } progression) continue;
            var levels = progression.LevelDefinitions.Append(progression.RepeatingFinalLevel).ToDictionary(level => level.Level);
            foreach (var (level, progress) in cycle.perLevelData)
                if (levels.TryGetValue(level, out var definition)) progress.MigrateToIntsCollection(cycle.totalPointsGained >= definition.MaxScore);
            wentBeyond |= progression.GetLevelForScore(cycle.totalPointsGained).Level > LastTier;
        }
        if (wentBeyond)
            player.WriteAbout("Migrations.BattlePassRepeatingTier",
                "migration.battle_pass_repeating_tier_compensation", new PlayerReward(RewardType.diamond, 100));
    }

    /// Corrects how often the rewards of an old save's battle pass can be collected: only those of the last level more than once. In the past, only the
    /// premium reward of that level could be collected repeatedly, so the player gets the missed free rewards in a message.
    public static void PayLastTier(PlayerData player)
    {
        if (player.battlePassSaveData?.perCycleData.Values.FirstOrDefault() is not { } cycle || ProgressionOf(cycle)?.RepeatingFinalLevel is not { } last)
            return;
        foreach (var (level, progress) in cycle.perLevelData)
            if (level != last.Level) progress.MaxEligibilityToOne();

        const BattlePassTierRewardType free = BattlePassTierRewardType.FreeTier;
        if (cycle.totalPointsGained < last.MinScore || !cycle.perLevelData.TryGetValue(last.Level, out var reached)
            || last.TryGetReward(free) is not { } reward) return;
        reached.rewards[free] = reward.GetCopy();
        var missed = reached.GetRemainingCollections(free) - reached.GetRemainingCollections(BattlePassTierRewardType.PremiumTier);
        if (missed < 1) return;
        reached.MarkRewardAsCollected(free, missed);
        List<PlayerReward> owed = [];
        owed.AddMultipliedReward(reward, missed);
        player.WriteAbout("Migrations.BattlePassFreeTier", "migration.battle_pass_repeating_tier_free_tier_compensation", owed);
    }

    /// The levels and rewards of the Battle Pass in the season of this saved progress. Null if the season isn't in the content.
    static BattlePassProgressionDefinition? ProgressionOf(BattlePassRunningCycleData cycle) => DataLoader.Table<PassConfigurationsHolder>()
        .GetPassConfiguration(PassType.BattlePass).CycleDefinitions.FirstOrDefault(definition => definition.Id == cycle.cycleDefinitionId)?.ProgressionConfig;

    extension(BattlePassLevelProgressData progress)
    {
        void MigrateToIntsCollection(bool didCompleteLevel)
        {
            foreach (var track in Enum.GetValues<BattlePassTierRewardType>())
            {
                progress.eligibilityCountPerType[track] = didCompleteLevel ? 1 : 0;
                progress.collectionCountPerType[track] = progress.collectionData.GetValueOrDefault(track) ? 1 : 0;
            }
        }

        void MaxEligibilityToOne()
        {
            foreach (var track in Enum.GetValues<BattlePassTierRewardType>())
            {
                progress.eligibilityCountPerType[track] = Math.Min(1, progress.eligibilityCountPerType.GetValueOrDefault(track));
                progress.collectionCountPerType[track] = Math.Min(1, progress.collectionCountPerType.GetValueOrDefault(track));
            }
        }
    }
}
