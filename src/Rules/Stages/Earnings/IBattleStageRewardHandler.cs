using Game.Battles;
using Game.Campaign;
using Game.Completion;
using Game.Players;

namespace Game.Stages.Earnings;

/// Gives what a stage has brought, with the boosts of passes, tells all who count it, and asks for the result screen.
public interface IBattleStageRewardHandler
{
    /// The rewards are the handler's from here on: it changes them.
    void HandleVictoryRewards(BattleInfo battleInfo, BattleStageRewards rewards,
        GameSource gameSource, BattleCompletionStats? prevTopCompletionStats, StageStars? stars);

    /// The mode says what its result screen shows, by the heroes and by whether the player has reached a new level.
    void HandleDefeatRewards(
        BattleInfo battleInfo, BattleStageRewards rewards, GameSource gameSource,
        Func<CompletionScreenCharactersData, bool, CompletionScreenPayload> getCompletionPayload);
}
