/*
 * Turns the outcome of one battle into mission notifications. Report sends the whole result in one
 * payload, then the gold total, then a notification for each artifact or potion entry, so one call
 * can advance several kinds of missions. It keeps no state, so a second call for the same battle
 * counts everything again.
 */
using Game.Artifacts;
using Game.Battles;
using Game.Missions;
using Game.Rewards;
using Game.Rewards.Items;

namespace Game.Stages.Earnings;

/// Reports the rewards of a stage to the missions.
public sealed class StageRewardMissionReporter(IPlayerSideQuestManager missions)
{
    public void Report(BattleInfo battle, IReadOnlyList<PlayerReward> rewards, IReadOnlyList<ArtifactInstanceData> newArtifacts)
    {
        missions.NotifyCountMission(new CountMissionEndBattleRewardsPayload(
            rewards, battle.StageData!, battle.difficulty, newArtifacts, DidUseAutoEntireBattle: battle.WasEntirelyAutoBattle ?? false, battle.result));

        // Gold entries are added up first, so 100 and 50 gold send one notification of 150, and a
        // total of 0 sends none.
        var gold = rewards.Where(reward => reward.rewardType == RewardType.gold).Sum(reward => reward.amount);
        if (gold > 0) missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountLootGold, gold));
        if (gold > 0 && battle.StageData is CampaignStageData)
            missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountEarnGoldInCampaign, gold));

        foreach (var reward in rewards)
        {
            // An artifact entry counts once, a potion entry by its amount.
            if (reward.IsArtifactReward) missions.NotifyCountMission(new CountArtifactPayload(reward.ArtifactType, reward.ArtifactRank));
            else if (reward is { IsItem: true, IsPotionReward: true })
                missions.NotifyCountMission(new CountPotionPayload(ConsumableItemSystem.ItemIdToPotionClassAndType(reward.itemId).type, reward.amount));
        }
    }
}
