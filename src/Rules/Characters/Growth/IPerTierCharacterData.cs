namespace Game.Characters.Growth;

/// The upgrades that determine a character's base stats: his level, his rank, and the number of his ascensions, which require potions.
public interface IPerTierCharacterData
{
    int Level { get; }
    int Rank { get; }
    int AscensionLevel { get; }
    bool IsDragon { get; }
}

public sealed record SimplePerTierCharacterData(int Level, int Rank, int AscensionLevel, bool IsDragon) : IPerTierCharacterData;
