using Game.Characters;
using Game.StaticData.Tables;

namespace Game.StaticData.Economy;

/// The gold for revealing an unknown character in the hero book.
public sealed class BookOfHeroesEconomyData
{
    public PerRarityData<int> goldForHeroCharacterReveal { get; init; } = new();
    public int goldForBossReveal { get; init; }

    public int GoldForCharacterReveal(CharacterTypes characterType, ObjectRarity rarity) =>
        characterType == CharacterTypes.CharacterTypeBoss ? goldForBossReveal : goldForHeroCharacterReveal[rarity];
}
