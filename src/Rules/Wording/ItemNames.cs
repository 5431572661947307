/*
 * Adds a translated name and description to consumable items. Both go through Read, which appends
 * "Name" or "Desc" to the item's localization key and fills in what Values derives from the item's
 * type and id. Without a translation the name falls back to itemName and the description to an
 * empty text.
 */
using Game.Rewards.Items;
using Infrastructure.Localization;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Wording;

/// What players call an item, and what they read about it.
public static class ItemNames
{
    extension(ConsumableItemData item)
    {
        public string LocalizedName => item.Read("Name") ?? item.itemName;
        public string LocalizedDescription => item.Read("Desc") ?? "";

        // An empty key skips the lookup, which would otherwise ask for ".Name". Null makes the
        // properties use their fallbacks.
        string? Read(string text) => item.localizationKey == "" ? null : $"{item.localizationKey}.{text}".TryTranslate(Values(item));
    }

    static TextValue[] Values(ConsumableItemData item)
    {
        switch (item.type)
        {
            case PurchaseableItemTypes.Potion:
                var potion = ItemIdToPotionClassAndType(item.itemID);
                return [("potionType", potion.type.Translate()), ("potionClass", potion.potionClass.Translate())];
            case PurchaseableItemTypes.TalentItem:
                var (type, category) = ItemIdToTalentRoleCategoryAndType(item.itemID);
                // The category is given under two names, so that texts can use either placeholder.
                return [("talentType", type.Translate()), ("talentCategory", category.Translate()), ("category", category.Translate())];
            // If the id gives no colour and size, the pattern fails and the item ends at the
            // default case with its rarity.
            case PurchaseableItemTypes.DragonFood when DragonFoodItemIdToColorAndSize(item.itemID) is var (color, size):
                return [("DragonFoodLevel", size.Translate()), ("DragonFoodColor", color.Translate())];
            case PurchaseableItemTypes.InstantItem when item.itemID is ITEM_ID_RANDOM_LARGE_DRAGON_FOOD or ITEM_ID_RANDOM_HUGE_DRAGON_FOOD:
                return [("DragonFoodLevel", ExtractSizeFromRandomDragonFoodItem(item.itemID).Translate())];
            case PurchaseableItemTypes.ConstructionSpeedup:
                return [("duration", GameConsts.Empire.FormatConstructionSpeedupDuration(item.itemID, shorten: false))];
            case PurchaseableItemTypes.HeroSoul:
                return [("soulRank", RankForHeroSoulItemId(item.itemID))];
            default:
                return [("rarity", item.rarity.Translate())];
        }
    }
}
