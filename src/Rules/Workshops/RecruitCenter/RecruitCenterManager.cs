/*
 * Runs the jobs of the recruitment center on top of SummonWorkshop, which rolls, stores and takes
 * the results. This class supplies what differs: the summons, the texts, the reports, and the
 * dictionaries in the player's RecruitCenterManagerData that the base classes read and change. It
 * also decides whether the army has room and hands out the finished result.
 */
using Game.Characters;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Players;
using Game.Rewards;
using Game.Summons;

namespace Game.Workshops.RecruitCenter;

public sealed class RecruitCenterManager(WorkshopDependencies services, IPlayerSummonManager summons, ICharacterFactory characters, IArmyCapSizeManager army)
    : SummonWorkshop(services, summons, characters, EmpireStructureType.RecruitmentCenter)
{
    protected override Dictionary<int, TimeRange> Times => Player.data.RecruitCenterManagerData.RecruitTimesPerLevel;
    protected override Dictionary<int, PendingSummonRewards> Results => Player.data.RecruitCenterManagerData.PendingSummonRewardsPerLevel;
    protected override IReadOnlyList<int> SummonIds => Services.Plan.Recruits;
    protected override (string, string, string) ToastText => ("Tavern.Recruit.InGameNotification", "trainingName", "heroes");
    protected override Names Texts { get; } = new("LocalNotifications.Barracks", "barracks.recruitment.level{0}.complete", "recruit.invalid_level_refund",
        "Inbox.Message.TrainingProcessCancelled", "RecruitCenterTrain", "RecruitCenterSkipRecruit", "RefundCancelRecruitCenterTrain", "RecruitCenter");

    /// <summary>
    /// Dragon summons and those that ignore the army cap need no free place. In other cases, also
    /// if the level has no config, the army must have room for one more hero.
    /// </summary>
    public override bool HasRoom(int level) => ConfigOf(level) is { IsDragonSummon: true } or { shouldIgnoreArmyCap: true } || army.CanRecruitMoreHeroes(1);

    protected override IReadOnlyList<PlayerReward> Give(int level, IReadOnlyList<PlayerReward> result)
    {
        // Must come before GiveRewards, since the report says whether the player already had this
        // hero, and granting him first would change the answer. A result without a hero isn't
        // reported.
        if (result.FirstOrDefault(reward => reward.rewardType == RewardType.hero) is { AsCharacterBaseData: { } hero })
            Services.Analytics.ReportCollectHeroInBarracks(hero, Player.HasCharacterInArmy(hero.id), level);
        var grantedRewards = GiveRewards(result, details: $"{level}");
        Services.Missions.PlayerTrainedHeroInRecruitCenter(level);
        return grantedRewards;
    }

    protected override void ReportStart(int level, int seconds, bool isInstant)
        => Services.Analytics.ReportStartTrainHeroInBarracks(level, MaxLevelUnlocked, seconds, isInstant);

    protected override void ReportCancel(int level, EmpireStructureCosts refunded, long elapsedSeconds, long remainingSeconds) =>
        Services.Analytics.ReportJobCanceled("TrainHeroInBarracksCanceled", "TrainLevel", level, refunded, elapsedSeconds, remainingSeconds);
}
