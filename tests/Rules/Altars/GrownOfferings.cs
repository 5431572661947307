/*
 * Fills a household's inventory with altar materials according to how long the player has been
 * playing. The day sets a multiplier, and two early returns hold back scrolls, dragon goods and
 * the rarest items until days 7 and 30.
 */
using Game.Characters;
using Game.Rewards.Items;
using Tests.Players;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Tests.Altars;

/// The altars' materials that a player earns in two days.
sealed class GrownOfferings : IGrownShare
{
    public void Grow(Household home, Pace pace)
    {
        // The bounds belong to the later stage: day 6 gives 1, day 7 gives 2, day 30 gives 4 and
        // day 180 gives 10.
        var more = pace.Day < 7 ? 1 : pace.Day < 30 ? 2 : pace.Day < 180 ? 4 : 10;
        foreach (var classId in CharacterClassesExtensions.VALUES) Give(PurchaseableItemTypes.XpTome, XpTomeItemIdForCharacterClass(classId), 4 * more);
        foreach (var kind in Enum.GetValues<PotionClass>()) Give(PurchaseableItemTypes.Potion, PotionClassAndTypeToItemId(PotionType.Lesser, kind), 4 * more);
        // Higher souls come later and in smaller numbers. At 2 there are six of rank 1 and five of
        // rank 2; at 10 the ranks stop at 5, with two souls of that rank.
        for (var rank = 1; rank <= Math.Min(5, more); rank++) Give(PurchaseableItemTypes.HeroSoul, HeroSoulItemIdForRank(rank), 7 - rank);
        if (pace.Day < 7) return;
        Give(PurchaseableItemTypes.SkillScroll, SkillScrollRarityToItemId(ObjectRarity.Rare), 3);
        Give(PurchaseableItemTypes.DragonSkillCurrency, DragonsSkillCurrencyRarityToItemId(ObjectRarity.Rare), 1);
        Give(PurchaseableItemTypes.DragonShopCurrency, ITEM_ID_DRAGON_SHOP_CURRENCY, 80);
        foreach (var color in Enum.GetValues<DragonFoodColor>())
        {
            Give(PurchaseableItemTypes.DragonFood, ColorAndSizeToDragonFoodItemId(color, DragonFoodSize.Tiny), 2 * more);
            Give(PurchaseableItemTypes.DragonFood, ColorAndSizeToDragonFoodItemId(color, DragonFoodSize.Small), more);
        }
        if (pace.Day < 30) return;
        Give(PurchaseableItemTypes.SkillScroll, SkillScrollRarityToItemId(ObjectRarity.Epic), 1);
        Give(PurchaseableItemTypes.JokerShard, DragonJokerShardRarityToItemId(ObjectRarity.Epic), 1);

        void Give(PurchaseableItemTypes type, int item, int amount) => home.Player.AddItemToInventory(type, item, amount);
    }
}
