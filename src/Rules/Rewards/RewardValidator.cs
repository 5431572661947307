using Game.Rewards.Chances;
using Game.Rewards.Items;
using Game.Rewards.Progressive;
using Game.Wording;
using Infrastructure.Content;

namespace Game.Rewards;

/// Checks that all rewards and reward bundles in the content exist and can be given to the player.
sealed class RewardValidator(
    ContentValueCollection<PlayerReward> rewards, ContentValueCollection<RewardBundleWithDrawAmount> draws, ConsumableItems items,
    RewardBundlesContainer bundles, PlayerRewardsPacksData packs, ProgressiveRewardDefinitionsObject progressive, ChestDefinitions chances) : IContentValidator
{
    /// The validator requires that some reward gives each item, except for items of these types: they are given daily or by dungeons, or aren't used.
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

    /// True if the reward gives the player an item or energy. False for rewards in the file rewards/diamond-values, which only defines what they are worth.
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
