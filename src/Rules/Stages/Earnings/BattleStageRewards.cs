using Game.Campaign;
using Game.Rewards;

namespace Game.Stages.Earnings;

/// All rewards of a battle. StageXp is for the player, the experience of heroes is stored by their serial numbers.
public sealed record BattleStageRewards(
    int StageXp, List<PlayerReward> CompletionRewards, Dictionary<int, GainedRewards> RewardsGainedPerCharacter,
    List<PlayerReward>? FirstTimeOnlyRewards = null, List<PlayerReward>? BlitzRewards = null);
