/*
 * Gives an artifact reward either as an artifact or, if it was marked for sale, as gold. A sale
 * pays the player, is reported to analytics, missions and battles, may be recorded for buying
 * back, and finally announces the artifact as added and then removed.
 */
using Game.Analytics;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Grants;
using Game.Stages;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Artifacts;

/// Grants artifacts as rewards. Those without room in the storage have been marked for sale before.
sealed class ArtifactGranter(
    IPlayerArtifactsManager artifacts, IAnalyticsManager analytics,
    IPlayerSideQuestManager missions, IMultiBattleManager battles, IProjectContextSignalBus signals)
    : RewardGranterBase(RewardType.Artifact)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        if (reward.WasArtifactMarkedForSell)
        {
            Sell(player, reward, source);
            return true;
        }

        artifacts.AddArtifactToPlayer(reward.ToPersistedArtifact(artifacts), source);
        return true;
    }

    public override long? Balance(IPlayer player, PlayerReward reward) => reward.WasArtifactMarkedForSell ? player.gold : null;

    void Sell(IPlayer player, PlayerReward reward, GameSource source)
    {
        // Has to come before the analytics report, which sends the new gold balance.
        player.AddGold(reward.ArtifactSellValue);
        analytics.ReportGoldEarned(reward.ArtifactSellValue, "SellArtifact", player.gold, null);
        missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountSellArtifacts, 1));
        battles.ReportArtifactsSold(1, reward.ArtifactSellValue);
        // Without a persisted artifact there is nothing to buy back or to announce; the gold and
        // the reports above still count.
        if (reward.persistedArtifact is null) return;
        var artifact = reward.ToPersistedArtifact(artifacts);
        if (reward.soldForGoldIsBuyBackEligible) artifacts.RecordSoldArtifactFromConversion(artifact, reward.ArtifactSellValue);

        // Fired even if the artifact was sold immediately, since it was won.
        SafeInvoker.Run(() => signals.TryFire(new ArtifactListChangedSignal(isAdded: true, artifact, source)));
        // Follows the signal for the addition, with the same artifact and source, so that
        // listeners who keep a list end up without it.
        SafeInvoker.Run(() => signals.TryFire(new ArtifactListChangedSignal(isAdded: false, artifact, source)));
    }
}
