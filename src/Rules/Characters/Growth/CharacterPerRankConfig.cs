namespace Game.Characters.Growth;

public sealed class CharacterPerRankConfig : CharacterPerTierConfig
{
    /// The number of characters, and their rank, that must be sacrificed for the next rank.
    public int SacrificesForNextLevel { get; init; }
    public int SacrificeRank { get; init; }
    public int GoldCost { get; init; }

    /// The first and last level of the rank. Counted across all ranks, while the displayed level restarts with each rank.
    public int BaseLevel { get; init; }
    public int MaxLevel { get; init; }

    /// How strong the auras of a character of this rank are.
    public float AuraModifier { get; init; } = 1;
}
