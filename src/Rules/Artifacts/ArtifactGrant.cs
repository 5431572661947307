/*
 * Gives an artifact reward in one of two ways: the artifact is added to the player's collection,
 * or, if it was marked for sale, the player gets its sale value in gold. Sell then passes the sale
 * on to analytics, missions and battles.
 */
using Game.Analytics;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;
using Game.Stages;

namespace Game.Artifacts;

/// An artifact for which there was no room has already been marked for sale.
sealed class ArtifactGrant(IPlayerArtifactsManager artifacts, IAnalyticsManager analytics, IPlayerSideQuestManager missions, IMultiBattleManager battles)
    : RewardGrant(RewardType.Artifact)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        if (reward.WasArtifactMarkedForSell) Sell(player, reward);
        else artifacts.AddArtifactToPlayer(reward.ToPersistedArtifact(artifacts), source);
        return true;
    }

    /// <summary>
    /// Only a sale changes a currency, so a kept artifact has no balance to show.
    /// </summary>
    public override long? Balance(IPlayer player, PlayerReward reward) => reward.WasArtifactMarkedForSell ? player.gold : null;

    void Sell(IPlayer player, PlayerReward reward)
    {
        // The gold is added first, so that the balance reported on the next line includes it.
        player.AddGold(reward.ArtifactSellValue);
        analytics.ReportGoldEarned(reward.ArtifactSellValue, "SellArtifact", player.gold, null);
        missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountSellArtifacts, 1));
        battles.ReportArtifactsSold(1, reward.ArtifactSellValue);
        if (reward is { soldForGoldIsBuyBackEligible: true, persistedArtifact: { } artifact })
            artifacts.RecordSoldArtifactFromConversion(artifact, reward.ArtifactSellValue);
    }
}
