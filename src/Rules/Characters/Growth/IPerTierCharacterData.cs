namespace Game.Characters.Growth;

/// A character's level, rank and ascension.
public interface IPerTierCharacterData
{
    int Level { get; }
    int Rank { get; }
    int AscensionLevel { get; }
    bool IsDragon { get; }
}

public sealed record SimplePerTierCharacterData(int Level, int Rank, int AscensionLevel, bool IsDragon) : IPerTierCharacterData;
