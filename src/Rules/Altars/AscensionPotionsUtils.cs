using Game.Characters;
using Game.Characters.Growth;
using Game.Dungeons;
using Game.Players;
using Game.Rewards.Items;
using Game.Wording;

namespace Game.Altars;

public static class AscensionPotionsUtils
{
    /// The potions that the character needs for his next ascension, which gives him better stars: those of his own class, and those called Courage, which
    /// characters of all classes need. Null if there is no further ascension.
    public static (PotionRequirement Classed, PotionRequirement Courage)? GetPotionItemRefs(ICharacter character)
        => character.AscensionLevel < GameConsts.Characters.MAX_ASCENSION_LEVEL
            && CharacterProgressionConfig.GetAscensionConfig(character.AscensionLevel, character.IsDragon)
                .CostForNextLevelPerRarity[character.Rarity] is { } cost
            ? (new(character.ClassId.ToPotionClass(), cost.classedPotionType, cost.classedPotionsNeeded),
                new(PotionClass.Courage, cost.couragePotionType, cost.couragePotionsNeeded))
            : null;
}

public readonly record struct PotionRequirement(PotionClass Class, PotionType Type, int Amount)
{
    public int ItemId => ConsumableItemSystem.PotionClassAndTypeToItemId(Type, Class);

    public bool IsHeldBy(IPlayer player) => player.itemAmount(PurchaseableItemTypes.Potion, ItemId) >= Amount;
}
