/*
 * Makes sure that icon names put together in code have a drawing. The test asks the getters for
 * the members of their enums, gathers the names in one list and takes away those found in the
 * icons folder; whatever remains is missing. A new enum member is covered without a change here,
 * as the members are read at run time.
 */
using Game.Battles.Costs;
using Game.Characters;
using Game.Rewards.Items;
using Game.Spare;
using Game.StaticData.Icons;
using Game.Summons;
using Infrastructure.Content;
using Xunit;

namespace Tests.StaticData;

public class IconTests
{
    [Fact]
    public void EveryIconThatIsFoundByItsNameIsDrawn()
    {
        // Getters may return null. A null stays in the list and, being no drawing's name, makes
        // the test fail. Where an icon depends on two enums, each pair is asked for; the dragon
        // food covers 22 ids in a row from the first one on.
        string?[] names =
        [
            .. All<BattleCurrencyType>().Select(BattleCurrencySpriteIcons.GetBattleCurrencySprite),
            .. All<CharacterClasses>().Select(CharacterClassAndTypeIcons.GetRegularClassIcon),
            .. All<CharacterRole>().Select(CharacterClassAndTypeIcons.GetRoleIcon),
            .. All<CharacterFaction>().Select(CharacterFactionIcons.GetIcon),
            .. All<FactionGroup>().Select(CharacterFactionIcons.GetIcon),
            .. All<CharacterStatType>().Select(CharacterStatsConfig.GetStatSprite),
            .. All<CharacterMoveType>().Select(CharacterStatsConfig.GetMovementSprite),
            .. All<CharacterAssignmentType>().Select(CharacterAssignmentsFiltersData.GetFilterIcon),
            .. All<HeroTagType>().Select(tag => new HeroTagData(tag).Sprite),
            .. All<DragonSummonBackgroundType>().Select(type => DragonSummonBackgrounds.Get(type).FullEggRef),
            .. from kind in All<PotionClass>() from type in All<PotionType>() select PotionIcons.Get(kind, type),
            .. from category in All<CharacterRoleCategory>() from type in All<TalentItemType>() select TalentItemIcons.Get(category, type),
            .. Enumerable.Range(ConsumableItemSystem.ITEM_ID_TINY_RED_DRAGON_FOOD, 22).Select(DragonFoodIcons.Get),
            JokerShardsSprites.GetByRarity(ObjectRarity.Epic), JokerShardsSprites.GetByRarity(ObjectRarity.Legendary),
        ];
        // Except also drops repetitions, so a missing name is shown once, however many members use
        // it. Drawings that no getter names are not complained about.
        Assert.Empty(names.Except(ContentFileReader.Names("drawings/icons")));
    }

    static T[] All<T>() where T : struct, Enum => Enum.GetValues<T>();
}
