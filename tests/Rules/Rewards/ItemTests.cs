/*
 * Pins the numeric ids of potions, dragon food, talent items, souls, tomes and chests to what they
 * mean, since a shifted number would change what a save holds. Fixed examples catch a renumbering,
 * while round trips from id to meaning and back catch two conversions that disagree. The rest
 * covers numbers outside the known ranges, where some conversions throw and others return null, -1
 * or a default.
 */
using Game.Altars;
using Game.Characters;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Items;
using Xunit;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Tests.Rewards;

public class ItemTests
{
    /// Saves contain these numbers.
    [Fact]
    public void Items_keep_their_numbers()
    {
        Assert.Equal(971, PotionClassAndTypeToItemId(PotionType.Greater, PotionClass.Courage));
        Assert.Equal((PotionType.Greater, PotionClass.Faith), ItemIdToPotionClassAndType(947));
        Assert.Equal(1059, ColorAndSizeToDragonFoodItemId(DragonFoodColor.Purple, DragonFoodSize.Huge));
        Assert.Equal(1003, RoleCategoryAndTypeToItemId(TalentItemType.Expert, CharacterRoleCategory.Tank));
        Assert.Equal(938, HeroSoulItemIdForRank(5));
        Assert.Equal(1067, DragonSoulItemIdForRank(3));
        Assert.Equal(983, XpTomeItemIdForCharacterClass(CharacterClasses.Valor));
        // Common has no skill scroll, and this conversion answers -1 instead of throwing.
        Assert.Equal([986, 987, 988, -1], new[] { ObjectRarity.Rare, ObjectRarity.Epic, ObjectRarity.Legendary, ObjectRarity.Common }.Select(SkillScrollRarityToItemId));
        Assert.Equal(1081, DragonJokerShardRarityToItemId(ObjectRarity.Legendary));
        Assert.Equal(ChanceRewardType.TowersArenaChest, ItemIdToChanceRewardType(1084));
        // 1060 is a gap: 1059 and 1061 are both dragon food, yet this id belongs to neither.
        Assert.Null(DragonFoodItemIdToColorAndSize(1060));
    }

    [Fact]
    public void Every_family_leads_there_and_back()
    {
        // The pattern also takes the pair apart. Where a conversion returns null, as for dragon
        // food, it fails to match, and the resulting 0 differs from the id, so the test fails.
        Assert.All(ALL_POTIONS, id => Assert.Equal(id, ItemIdToPotionClassAndType(id) is var (type, kind) ? PotionClassAndTypeToItemId(type, kind) : 0));
        Assert.All(ALL_DRAGON_FOOD_ITEMS, id => Assert.Equal(id, DragonFoodItemIdToColorAndSize(id) is var (color, size) ? ColorAndSizeToDragonFoodItemId(color, size) : 0));
        // Twelve ids from 995 run to 1006.
        Assert.All(Enumerable.Range(995, 12), id => Assert.Equal(id, ItemIdToTalentRoleCategoryAndType(id) is var (type, role) ? RoleCategoryAndTypeToItemId(type, role) : 0));
        Assert.All(Enum.GetValues<ChanceRewardType>(), type => Assert.Equal(type, ItemIdToChanceRewardType(ChanceRewardTypeToItemId(type))));
        Assert.Throws<ArgumentOutOfRangeException>(() => ItemIdToPotionClassAndType(960));
        Assert.Throws<ArgumentOutOfRangeException>(() => HeroSoulItemIdForRank(6));
    }

    [Fact]
    public void Each_class_has_its_tome_and_the_food_of_its_dragons_and_a_number_that_no_class_has_is_told()
    {
        Assert.All(CharacterClassesExtensions.VALUES, one => Assert.Equal((one, one), (one.ToTomeType().ToCharacterClass(), one.ToDragonFoodColor().ToCharacterClass())));
        Assert.Throws<ArgumentOutOfRangeException>(() => XpTomeType.Mega.ToCharacterClass());
        Assert.Throws<ArgumentOutOfRangeException>(() => ((CharacterClasses)4).ToTomeType());
        // The undefined value 4 is refused for tomes, but for dragon food it falls back to Red one
        // way and Force the other.
        Assert.Equal((DragonFoodColor.Red, CharacterClasses.Force), (((CharacterClasses)4).ToDragonFoodColor(), ((DragonFoodColor)4).ToCharacterClass()));
    }

    [Fact]
    public void A_chest_that_only_a_newer_server_knows_is_none() => Assert.Null(new ChestDefinitions().Find(new(RewardType.ChanceReward, 1, itemId: 5)));

    [Fact]
    public void Random_dragon_food_keeps_size_and_amount()
    {
        // 1061 names a size without a fixed colour. The colour drawn may vary, so the test
        // compares just the amount 7 and the size Huge.
        var food = ResolveRandomDragonFood(new(RewardType.item, 7, 1061, PurchaseableItemTypes.InstantItem));
        Assert.Equal((7, DragonFoodSize.Huge), (food.amount, DragonFoodItemIdToColorAndSize(food.itemId)?.size));
        Assert.True(food.IsDragonFood);
    }
}
