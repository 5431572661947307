using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Content;
using Infrastructure.Logging;

namespace Game.StaticData.Colors;

/// The background colour of each type of reward, as a key of the colour library.
[Table("rewards/reward-colors.json")]
public sealed class RewardBackgroundColorsObject
{
    public PerRewardTypeData<string?> rewardTypeBackgroundColors { get; init; } = new();

    /// Returns the default colour for types that this version of the game doesn't know.
    public string GetColorKey(RewardType rewardType)
    {
        if (Enum.IsDefined(rewardType) && rewardTypeBackgroundColors.TryGetValue(rewardType, out var color)) return color!;
        if (!rewardType.IsDeprecatedRewardType())
            VududuzLogger.LogReportedErrorOnce($"No background color found for reward type: {rewardType}", $"RewardBackgroundColorsObject-{rewardType}");
        return ColorsLibraryConsts.Reward.DEFAULT;
    }
}
