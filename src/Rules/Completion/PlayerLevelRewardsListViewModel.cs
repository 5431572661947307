using Game.Characters;
using Game.DailyCalendar;
using Game.Players;
using Game.Players.Levels;
using Game.Rewards;

namespace Game.Completion;

/// The list of the best rewards of every fifth player level.
public sealed class PlayerLevelRewardsListViewModel(IPLayerProgressionConfigProvider progressionConfig, ILocalPlayerProvider players)
{
    public const int LEVEL_MODULO = 5;

    public int TilesCount => progressionConfig.GetAllLevelConfigs().Count / LEVEL_MODULO;
    public int CurrentLevel => players.LocalPlayer!.DisplayLevel;

    /// The reward tile at this position in the list of player levels. Null after the last one, and for a level without rewards.
    public TileQueryResult? QueryTile(int tile)
    {
        var level = (tile + 1) * LEVEL_MODULO;
        return tile < TilesCount && GetRewardForLevel(level) is { } reward
            ? new(level, reward, CurrentLevel < level ? RewardTierState.Locked : RewardTierState.Collected)
            : null;
    }

    /// The reward to show for reaching a player level. Energy and diamonds are only shown if there is nothing better. Null for a level without rewards.
    PlayerReward? GetRewardForLevel(int level)
    {
        var rewards = progressionConfig.GetLevelConfig(level).Benefits.GetRewards(players.LocalPlayer!.IsPrestiged);
        return rewards.FirstOrDefault(reward => reward.rewardType is not (RewardType.diamond or RewardType.energy))
            ?? rewards.LastOrDefault(reward => reward.rewardType == RewardType.diamond)
            ?? rewards.FirstOrDefault();
    }
}
