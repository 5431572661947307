using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.StaticData.Economy;

/// What rewards are worth in diamonds. The first entry that fits counts.
[Table("rewards/diamond-values.json")]
public sealed class RewardTypeToDiamondsConversionDataObject : IRewardTypeToDiamondsConverter
{
    /// Some builders stay for ever: their amount is -1.
    const int FOR_EVER = 1000;

    public IReadOnlyList<RewardTypeToDiamondsConversionDataItem> RewardsToDiamondConversions { get; init; } = [];
    public PerRarityData<int> perRarityHeroShardDiamondConversion { get; init; } = new();
    public PerRarityData<int> perRarityDragonShardDiamondConversion { get; init; } = new();

    public RewardTypeToDiamondsConversionDataItem? GetDataItem(PlayerReward reward) => GetAllDataItems(reward).FirstOrDefault();
    public IEnumerable<RewardTypeToDiamondsConversionDataItem> GetAllDataItems(PlayerReward reward) =>
        RewardsToDiamondConversions.Where(item => item.reward.IsSimilarReward(reward));

    /// Asked of a copy, which is not marked as guaranteed: the limit holds for those too.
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

/// A cap below 1 means none.
public sealed record RewardTypeToDiamondsConversionDataItem(PlayerReward reward, float diamondValue, float minDiamondValues = 0, int maxAmountToReward = 0);
