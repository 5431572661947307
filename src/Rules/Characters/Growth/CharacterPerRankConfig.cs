namespace Game.Characters.Growth;

public sealed class CharacterPerRankConfig : CharacterPerTierConfig
{
    /// How many characters of which rank the next rank costs.
    public int SacrificesForNextLevel { get; init; }
    public int SacrificeRank { get; init; }
    public int GoldCost { get; init; }

    /// Levels are counted on from rank to rank; the one shown begins again at each.
    public int BaseLevel { get; init; }
    public int MaxLevel { get; init; }

    /// How strong the auras of a character of this rank are.
    public float AuraModifier { get; init; } = 1;
}
