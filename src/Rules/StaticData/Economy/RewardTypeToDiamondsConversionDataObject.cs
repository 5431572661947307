using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.StaticData.Economy;

/// The value of rewards in diamonds. The first matching entry is used.
[Table("rewards/diamond-values.json")]
public sealed class RewardTypeToDiamondsConversionDataObject : IRewardTypeToDiamondsConverter
{
    /// When rewards are valued in diamonds, a permanent builder counts as this many units, since its stored amount is -1.
    const int FOR_EVER = 1000;

    public IReadOnlyList<RewardTypeToDiamondsConversionDataItem> RewardsToDiamondConversions { get; init; } = [];
    public PerRarityData<int> perRarityHeroShardDiamondConversion { get; init; } = new();
    public PerRarityData<int> perRarityDragonShardDiamondConversion { get; init; } = new();

    public RewardTypeToDiamondsConversionDataItem? GetDataItem(PlayerReward reward) => GetAllDataItems(reward).FirstOrDefault();
    public IEnumerable<RewardTypeToDiamondsConversionDataItem> GetAllDataItems(PlayerReward reward) =>
        RewardsToDiamondConversions.Where(item => item.reward.IsSimilarReward(reward));

    /// The maximum amount of this reward that can be given at once. 0 or less if it is unlimited.
    public int GetMaxAmountToRewardForReward(PlayerReward reward) => GetDataItem(reward.GetCopy())?.maxAmountToReward ?? 0;
    public float GetMinDiamondValueForReward(PlayerReward reward) => GetDataItem(reward)?.minDiamondValues ?? 0;

    public float GetDiamondConversionPriceForReward(PlayerReward reward, int ifNotFound, bool considerAmount)
    {
        var amount = reward is { rewardType: RewardType.EmpireBuilder, amount: -1 } ? FOR_EVER : considerAmount ? reward.amount : 1;
        return amount * (ShardPrice(reward) ?? GetDataItem(reward)?.diamondValue ?? ifNotFound);
    }

    float? ShardPrice(PlayerReward reward)
    {
        if (!reward.IsShardReward || reward.AsCharacterBaseData is not { IsSupported: true } character) return null;
        return Math.Max(1, (character.IsDragon ? perRarityDragonShardDiamondConversion : perRarityHeroShardDiamondConversion)[character.Rarity]);
    }
}

/// The value of one piece of a reward in diamonds, and the maximum amount of it that the player can get at once, which is unlimited if it is 0 or less.
/// minDiamondValues currently has no effect.
public sealed record RewardTypeToDiamondsConversionDataItem(PlayerReward reward, float diamondValue, float minDiamondValues = 0, int maxAmountToReward = 0);
