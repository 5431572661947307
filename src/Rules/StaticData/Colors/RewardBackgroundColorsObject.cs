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

    /// The key of a reward's background colour. Types that this version of the game doesn't know get the default colour.
    public string GetColorKey(RewardType rewardType)
    {
        if (Enum.IsDefined(rewardType) && rewardTypeBackgroundColors.TryGetValue(rewardType, out var color)) return color!;
        if (!rewardType.IsDeprecatedRewardType())
            VududuzLogger.LogReportedErrorOnce($"No background color found for reward type: {rewardType}", $"RewardBackgroundColorsObject-{rewardType}");
        return ColorsLibraryConsts.Reward.DEFAULT;
    }
}
