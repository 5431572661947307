/*
 * Composes the names and descriptions that players read for consumable items. The properties take
 * the item's own key, or else one derived from localizationKey, and Read translates it with the
 * placeholders from Values. LocalizedName then adjusts the result for types whose items share one
 * text, such as souls of different ranks. Values also draws on icons from GameConsts.InlineSprites
 * and, for dragon food, on the XP amounts of the economy data.
 */
using Game.Rewards.Items;
using Game.StaticData;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Wording;

/// The localized names and descriptions of items. Similar items share texts with different values.
public static class ItemTexts
{
    extension(ConsumableItemData item)
    {
        // Without a translation itemName is returned as it is, with no rank or class added. An XP
        // tome with a class gets a text of its own in place of the translated name, and one
        // without a class keeps that name.
        public string LocalizedName
            => item.Read(item.nameKey ?? $"{item.localizationKey}.Name", isShort: true) is not { } name ? item.itemName : item.type switch
            {
                PurchaseableItemTypes.HeroSoul => OfRank(name, RankForHeroSoulItemId(item.itemID)),
                PurchaseableItemTypes.DragonSoul => OfRank(name, RankForDragonSoulItemId(item.itemID)),
                PurchaseableItemTypes.XpTome when XpTomeItemIdToCharacterClass(item.itemID) is { } characterClass
                    => "Consumables.XpTome.OfClass".Translate(("characterClass", characterClass.Translate())),
                _ => name,
            };

        // Passes isShort as false, so a construction speedup shows its long duration here and its
        // short one in the name.
        public string LocalizedDescription => item.Read(item.descriptionKey ?? $"{item.localizationKey}.Desc", isShort: false) ?? "";

        string? Read(string key, bool isShort) => key.TryTranslate(Values(item, isShort));
    }

    /// Formats the name of an item with its rank, which could otherwise be mistaken for an amount.
    internal static string OfRank(string name, int rank) => "Glyphs.RewardName".Translate(("GlyphName", name), ("Rank", rank));

    /// <summary>
    /// The names on the left are the placeholders of the localized texts, so renaming one means
    /// changing the texts too. Only the construction speedup depends on isShort.
    /// </summary>
    static PlaceholderValue[] Values(ConsumableItemData item, bool isShort)
    {
        switch (item.type)
        {
            case PurchaseableItemTypes.Potion:
                var potion = ItemIdToPotionClassAndType(item.itemID);
                return [("potionType", potion.type.Translate()), ("potionClass", potion.potionClass.Translate())];
            case PurchaseableItemTypes.TalentItem:
                var (type, category) = ItemIdToTalentRoleCategoryAndType(item.itemID);
                // The text starts with a space in either case: the icon brings its own, and if the
                // icon is missing, the separator remains.
                var withIcon = $"{GameConsts.InlineSprites.RoleCategorySpriteName(category)} {category.Translate()}";
                return [("talentType", type.Translate()), ("talentCategory", category.Translate()), ("category", withIcon)];
            // An id that gives no colour and size fails the pattern and falls through to the
            // default case.
            case PurchaseableItemTypes.DragonFood when DragonFoodItemIdToColorAndSize(item.itemID) is var (color, size):
                return [.. Food(size), ("DragonFoodColor", color.Translate()), ("dragonClass", color.ToCharacterClass().Translate(wrapWithIconAndLink: true))];
            case PurchaseableItemTypes.InstantItem when item.itemID is ITEM_ID_RANDOM_LARGE_DRAGON_FOOD or ITEM_ID_RANDOM_HUGE_DRAGON_FOOD:
                return Food(ExtractSizeFromRandomDragonFoodItem(item.itemID));
            case PurchaseableItemTypes.ConstructionSpeedup:
                return [("duration", GameConsts.Empire.FormatConstructionSpeedupDuration(item.itemID, shorten: isShort))];
            case PurchaseableItemTypes.HeroSoul:
                // Lets a text mention the rank itself. LocalizedName adds the rank to the name
                // separately, through OfRank.
                return [("soulRank", RankForHeroSoulItemId(item.itemID))];
            case PurchaseableItemTypes.DragonSoul:
                return [("soulRank", RankForDragonSoulItemId(item.itemID))];
            case PurchaseableItemTypes.RewardsBooster:
                // Any booster other than the 2X item counts as 5X, so a third kind needs its own
                // case.
                return [("multiplier", (item.itemID == ITEM_ID_REWARDS_BOOSTER_2X ? RewardsBoosterType.Booster2X : RewardsBoosterType.Booster5X).Multiplier())];
            default:
                return [("rarity", item.rarity.Translate())];
        }
    }

    /// <summary>
    /// Shared by coloured and random food. Random food has a size but no colour, so these two
    /// values are its whole result.
    /// </summary>
    static PlaceholderValue[] Food(DragonFoodSize size)
        => [("DragonFoodLevel", size.Translate()), ("xpAmount", DataLoader.GameEconomyData.DragonFoodXpValues.Get(size).ToGameString())];
}
