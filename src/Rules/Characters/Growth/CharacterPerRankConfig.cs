namespace Game.Characters.Growth;

public sealed class CharacterPerRankConfig : CharacterPerTierConfig
{
    /// How many characters of which rank the next rank costs.
    public int SacrificesForNextLevel { get; init; }
    public int SacrificeRank { get; init; }
    public int GoldCost { get; init; }

    /// The first and last level of the rank. These go on from rank to rank, while the level that players see begins anew.
    public int BaseLevel { get; init; }
    public int MaxLevel { get; init; }

    /// How strong the auras of a character of this rank are.
    public float AuraModifier { get; init; } = 1;
}
