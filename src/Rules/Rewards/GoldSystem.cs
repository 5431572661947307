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

/// Converts between gold and diamonds, and calculates the prices of items and offers in diamonds. Also combines equal rewards.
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

    /// The value of an amount of gold in diamonds, rounded up.
    public static int GoldToDiamonds(long gold) => (int)((gold + Economy.goldPerDiamond - 1) / Economy.goldPerDiamond);
    public static long DiamondsToGold(int diamonds) => (long)Economy.goldPerDiamond * diamonds;

    /// Takes this number of diamonds and gives their value in gold. False if the player has too few diamonds. `description` names the purpose for analytics.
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

    /// Combines equal rewards by adding their amounts. Heroes, artifacts and permanent builders stay separate and come first.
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

    /// Sets the time for the next regular refresh of the tavern, where heroes are summoned, if the last one has passed. For a refresh that the player has
    /// requested himself, only counts the request.
    public static void RefreshTavernDataIfNeeded(IPlayer localPlayer, bool playerRequestedRefresh)
    {
        var tavern = localPlayer.data.tavernData;
        if (playerRequestedRefresh) tavern.resetsUsed++;
        else if (tavern.SecondsToRefresh <= 0) tavern.ResetNextUpdateTime();
    }

    public static int Round(int value, int multiple) => (value + multiple / 2) / multiple * multiple;
}
