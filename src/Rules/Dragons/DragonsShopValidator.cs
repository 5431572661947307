/*
 * Goes through the goods of all categories, first one by one and then for shared IDs, and finally
 * checks the conditions for selling a legendary dragon. Each mistake refers to the economy file,
 * even if it is the list of characters that lacks a suitable dragon.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Rewards.Items;
using Game.Shop;
using Game.StaticData.Economy;
using Infrastructure.Content;

namespace Game.Dragons;

/// Checks that every item of the dragon shop gives something and costs dragon coins, and that there is always a legendary dragon.
sealed class DragonsShopValidator(GameEconomyDataObject economy, Rows<CharacterBaseData> characters) : IContentValidator
{
    const string Economy = "players/economy.json";

    public IEnumerable<string> Mistakes()
    {
        var goods = economy.DragonShopCategories.SelectMany(category => category.items).Select(item => item.config).ToList();
        // The list pattern rejects missing rewards as well as an empty list. An item that breaks
        // several of these rules is reported once.
        foreach (var item in goods.Where(item => item.gameResourceCost < 1 || item.rewards is not [_, ..] || item.currency != PurchaseCurrency.ConsumableItem
                     || item.consumableCurrencyItemId != ConsumableItemSystem.ITEM_ID_DRAGON_SHOP_CURRENCY))
            yield return $"{Economy}: {item.uniqueId} must give something for dragon coins";
        // Goods without an ID fall into one group, so two of them count as duplicates.
        foreach (var group in goods.CountBy(item => item.uniqueId ?? "").Where(group => group.Value > 1))
            yield return $"{Economy}: {group.Value} goods of the dragons' shop are called \"{group.Key}\"";
        // These match the shop, which skips rarities that cost 0 and dragons that are excluded
        // from summons, and limits legendary shards to the stock.
        if (economy.DragonShardCostPerRarity[ObjectRarity.Legendary] < 1 || economy.LegendaryDragonShardsStock < 1
            || !characters.Values.Any(one => one is { IsDragon: true, Rarity: ObjectRarity.Legendary, shouldExcludeFromSummon: false }))
            yield return $"{Economy}: the dragons' shop has no legend for sale";
    }
}
