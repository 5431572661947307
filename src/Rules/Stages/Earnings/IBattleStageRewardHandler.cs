using Game.Battles;
using Game.Campaign;
using Game.Completion;
using Game.Players;

namespace Game.Stages.Earnings;

/// Gives the rewards of a stage including the bonuses of the player's passes, reports them to other features, and shows the result screen.
public interface IBattleStageRewardHandler
{
    /// Gives the rewards of a victory and shows the result screen. Modifies the rewards, so the caller must not use them afterwards.
    void HandleVictoryRewards(BattleInfo battleInfo, BattleStageRewards rewards,
        GameSource gameSource, BattleCompletionStats? prevTopCompletionStats, StageStars? stars);

    /// Gives the rewards of a defeat and shows the result screen. getCompletionPayload creates its content from the heroes' progress and from whether the
    /// player has reached a new level.
    void HandleDefeatRewards(
        BattleInfo battleInfo, BattleStageRewards rewards, GameSource gameSource,
        Func<CompletionScreenCharactersData, bool, CompletionScreenPayload> getCompletionPayload);
}
