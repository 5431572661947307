using Game.Campaign;
using Game.Rewards;

namespace Game.Stages.Earnings;

/// What one battle has brought. The experience of the stage is the player's own; that of the heroes goes by their serial numbers.
public sealed record BattleStageRewards(
    int StageXp, List<PlayerReward> CompletionRewards, Dictionary<int, GainedRewards> RewardsGainedPerCharacter,
    List<PlayerReward>? FirstTimeOnlyRewards = null, List<PlayerReward>? BlitzRewards = null);
