/*
 * Adapts SummonWorkshop to the hatching of dragon eggs. It supplies the base class with the egg
 * ids, the text and analytics keys, and the dictionaries of jobs and results from the player's
 * data. Give hands out the rewards of an egg and reports the dragon to analytics and missions.
 */
using Game.Characters;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Players;
using Game.Rewards;
using Game.Summons;

namespace Game.Workshops.DragonPit;

public sealed class DragonPitManager(WorkshopDependencies services, IPlayerSummonManager summons, ICharacterFactory characters, IPlayerShardsManager shards)
    : SummonWorkshop(services, summons, characters, EmpireStructureType.DragonPit)
{
    /// <summary>
    /// Read from the player's data on each access and not copied, so changes to the dictionary go
    /// straight into that data.
    /// </summary>
    protected override Dictionary<int, TimeRange> Times => Player.data.DragonPitManagerData.HatchTimesPerLevel;
    protected override Dictionary<int, PendingSummonRewards> Results => Player.data.DragonPitManagerData.PendingSummonRewardsPerLevel;
    protected override IReadOnlyList<int> SummonIds => Services.Plan.Eggs;
    protected override (string, string, string) ToastText => ("DragonPit.InGameNotification", "hatchingName", "egg");
    protected override Names Texts { get; } = new("LocalNotifications.DragonPit", "dragonPit.hatching.level{0}.complete", "", "",
        "DragonPitHatch", "DragonPitSkipHatch", "RefundCancelDragonPitHatch", "DragonPit");

    /// Does nothing, since jobs of the dragon pit are never cancelled: an egg stays there until it is collected.
    internal override void CancelInvalidProcesses() { }

    protected override IReadOnlyList<PlayerReward> Give(int level, IReadOnlyList<PlayerReward> result)
    {
        // Takes the first dragon among the rewards. If there is none, the analytics report is
        // skipped, but the missions are still told about the hatching.
        var hatched = result.FirstOrDefault(reward => reward.AsCharacterBaseData is { IsDragon: true });
        // A dragon is a duplicate if the player has it or holds enough shards for it: with a cost
        // of 10, 10 shards count and 9 don't. This must be worked out before GiveRewards, or the
        // dragon just granted could count as its own duplicate.
        var isDuplicate = hatched?.AsCharacterBaseData is { } known
            && (Player.HasCharacterInArmy(known.id) || shards.GetShardCount(known.id) >= shards.GetShardsCost(known));
        // Comes before the report, which needs the coins earned and checks the remaining shards
        // after the rewards are given.
        var grantedRewards = GiveRewards(result, details: null);
        if (hatched?.AsCharacterBaseData is { } dragon)
            Services.Analytics.ReportCollectDragonInDragonPit(dragon, isDuplicate, level, hatched.IsShardReward ? hatched.amount : 0,
                isMaxedDragon: shards.GetDragonShardsRemainingForMaxRank(dragon.id, dragon.Rarity) == 0, grantedRewards.Sum(reward => reward.coinsEarned ?? 0));
        Services.Missions.PlayerHatchedDragonInDragonPit(level);
        return grantedRewards;
    }

    protected override void ReportStart(int level, int seconds, bool isInstant)
        => Services.Analytics.ReportStartHatchDragonInDragonPit(level, MaxLevelUnlocked, seconds, isInstant);

    protected override void ReportCancel(int level, EmpireStructureCosts refunded, long elapsedSeconds, long remainingSeconds) =>
        Services.Analytics.ReportJobCanceled("HatchDragonInDragonPitCanceled", "HatchLevel", level, refunded, elapsedSeconds, remainingSeconds);
}
