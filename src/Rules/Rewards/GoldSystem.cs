using Game.Offers;
using Game.Players;
using Game.Rewards.Items;
using Game.Shop;
using Game.StaticData;
using Game.StaticData.Economy;
using Infrastructure.Clocks;
using Infrastructure.Enums;
using Infrastructure.Logging;

namespace Game.Rewards;

/// Prices, and the exchange of diamonds for gold.
public static class GoldSystem
{
    static GameEconomyDataObject Economy => DataLoader.GameEconomyData;

    public static bool HasEnoughStandardCurrency(IPlayer player, int price, PurchaseCurrency currency) => currency switch
    {
        PurchaseCurrency.Gold => player.gold >= price,
        PurchaseCurrency.Diamonds => player.diamonds >= price,
        _ => SwitchCaseUtils.LogErrorAndReturn($"{currency} is neither gold nor diamonds", false),
    };

    public static int CostPerOffer(OfferData offer) => Economy.diamondsCostPerOfferTier[offer.tier];

    /// Rounded up to whole diamonds.
    public static int GoldToDiamonds(long gold) => (int)((gold + Economy.goldPerDiamond - 1) / Economy.goldPerDiamond);
    public static long DiamondsToGold(int diamonds) => (long)Economy.goldPerDiamond * diamonds;

    /// False where the player hasn't so many diamonds.
    public static bool ConvertDiamondsForMissingGold(IPlayer player, int diamonds, string description)
    {
        var gold = DiamondsToGold(diamonds);
        if (gold > int.MaxValue || !player.SpendDiamonds(diamonds, description)) return false;
        player.AddGold((int)gold);
        return true;
    }

    public static int CostPerItem(ConsumableItemData itemData)
    {
        if (itemData.type == PurchaseableItemTypes.InstantItem) return Economy.diamondsCostPerInstantTraining;
        if (itemData.type == PurchaseableItemTypes.ConvertDiamonds) return GoldToDiamonds(itemData.value);
        VududuzLogger.LogError($"{itemData.itemName}: No price found, returning 0");
        return 0;
    }

    /// First heroes, artifacts and builders who stay for ever, each by itself; of the rest, one for each kind.
    public static List<PlayerReward> GetMergedRewards(IEnumerable<PlayerReward> allRewards)
    {
        var byKind = allRewards.ToLookup(reward => reward.StandsAlone);
        var merged = byKind[true].ToList();
        foreach (var group in byKind[false].GroupBy(reward => reward, PlayerReward.SimilarityComparerInstance))
        {
            var sum = group.Key.GetCopy();
            (sum.amount, sum.amountRange, sum.isGuaranteed) = (group.Sum(reward => reward.amount), group.Key.amountRange, group.Key.isGuaranteed);
            merged.Add(sum);
        }
        return merged;
    }

    public static List<PlayerReward> MergedPackRewards(PlayerReward packReward, ITimeProvider clock) =>
        packReward.rewardType == RewardType.dailyPack && packReward.ConvertToRewardsPack(clock)?.tiers is { } tiers
            ? GetMergedRewards(tiers.SelectMany(tier => tier.rewards ?? []))
            : [];

    /// New guests come when it is time. A player who asks for them earlier has used one more reset.
    public static void RefreshTavernDataIfNeeded(IPlayer localPlayer, bool playerRequestedRefresh)
    {
        var tavern = localPlayer.data.tavernData;
        if (playerRequestedRefresh) tavern.resetsUsed++;
        else if (tavern.SecondsToRefresh <= 0) tavern.ResetNextUpdateTime();
    }

    public static int Round(int value, int roundee) => (value + roundee / 2) / roundee * roundee;
}
