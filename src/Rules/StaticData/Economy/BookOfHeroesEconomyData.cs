using Game.Characters;
using Game.StaticData.Tables;

namespace Game.StaticData.Economy;

/// The gold that the player gets for revealing a character in the book of heroes.
public sealed class BookOfHeroesEconomyData
{
    public PerRarityData<int> goldForHeroCharacterReveal { get; init; } = new();
    public int goldForBossReveal { get; init; }

    public int GoldForCharacterReveal(CharacterTypes characterType, ObjectRarity rarity) =>
        characterType == CharacterTypes.CharacterTypeBoss ? goldForBossReveal : goldForHeroCharacterReveal[rarity];
}
