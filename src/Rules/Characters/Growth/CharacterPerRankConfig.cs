namespace Game.Characters.Growth;

public sealed class CharacterPerRankConfig : CharacterPerTierConfig
{
    /// The number of characters that must be sacrificed for the next rank. SacrificeRank is the rank that they need.
    public int SacrificesForNextLevel { get; init; }
    public int SacrificeRank { get; init; }
    public int GoldCost { get; init; }

    /// The first level of the rank, as MaxLevel is its last. Both count across all ranks, while the displayed level restarts with each rank.
    public int BaseLevel { get; init; }
    public int MaxLevel { get; init; }

    /// The factor for the strength of the auras of a character of this rank, compared with rank 1.
    public float AuraModifier { get; init; } = 1;
}
