using Game.Rewards.Chances;
using Game.Rewards.Items;
using Game.Rewards.Progressive;
using Game.Wording;
using Infrastructure.Content;

namespace Game.Rewards;

/// Every reward and every bundle, wherever it is written, must be something that the player can be given.
sealed class RewardValidator(
    AuthoredValues<PlayerReward> rewards, AuthoredValues<RewardBundleWithDrawAmount> draws, ConsumableItems items, RewardBundlesContainer bundles,
    PlayerRewardsPacksData packs, ProgressiveRewardDefinitionsObject progressive, ChanceRewardsContainer chances) : IContentValidator
{
    /// Items that no reward needs to name. The first three come every day, the next two from dungeons, and nobody needs a dragon's soul.
    static readonly PurchaseableItemTypes[] neverWritten =
    [
        PurchaseableItemTypes.MultiBattleCurrency, PurchaseableItemTypes.VazovidiCurrency, PurchaseableItemTypes.SeasonalBossBattleCurrency,
        PurchaseableItemTypes.TalentItem, PurchaseableItemTypes.DragonFood, PurchaseableItemTypes.DragonSoul,
    ];

    public IEnumerable<string> Mistakes() =>
    [
        .. from same in items.consumableItems.GroupBy(item => (item.type, item.itemID))
           where same.Count() > 1
           select $"rewards/items.json: there are two items {same.Key}",
        .. from reward in rewards
           where !Exists(reward.Value)
           select $"{reward.Place}: there is no {reward.Value.rewardType} with the itemId {reward.Value.itemId}",
        .. from draw in draws
           where !bundles.Bundles.Any(known => known.label == draw.Value.rewardBundleLabel)
           select $"{draw.Place}: there is no bundle \"{draw.Value.rewardBundleLabel}\"",
        .. from item in items.consumableItems
           where !neverWritten.Contains(item.type) && !rewards.Any(reward => reward.Value.itemId == item.itemID && IsGift(reward))
           select $"rewards/items.json: nothing brings {item.itemName}",
    ];

    /// Energy is given by its own kind of reward. What a thing is worth is no gift.
    static bool IsGift((PlayerReward Value, string Place) reward)
        => reward.Value.rewardType is RewardType.item or RewardType.energy && !reward.Place.StartsWith("rewards/diamond-values", StringComparison.Ordinal);

    bool Exists(PlayerReward reward) => reward.rewardType switch
    {
        RewardType.energy or RewardType.energyCap => GameConsts.Energy.EnergyTypeForItemId(reward.itemId) != null,
        RewardType.item => items.consumableItems.Any(item => item.itemID == reward.itemId && (reward.var1 == 0 || reward.var1 == (int)item.type)),
        RewardType.dailyPack => packs.GetPackBySerialId(reward.itemId) != null,
        RewardType.ProgressiveReward => progressive.GetDefinition(reward.itemId) != null,
        RewardType.ChanceReward => chances.Find(reward) != null,
        _ => true,
    };
}
