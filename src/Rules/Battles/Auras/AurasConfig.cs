namespace Game.Battles.Auras;

public interface IAurasConfig
{
    /// The factor for a dragon's auras, by the number of party members of its faction.
    float GetFactionMultiplier(int charactersOfSameFaction);
    int MaxIndexForFactionMultiplier { get; }
}

public sealed class AurasConfig : IAurasConfig
{
    public IReadOnlyList<float> modifierMultiplierPerCharactersOfSameFaction { get; init; } = [1, 1, 1.1f, 1.2f, 1.35f, 1.5f];

    public int MaxIndexForFactionMultiplier => modifierMultiplierPerCharactersOfSameFaction.Count;

    public float GetFactionMultiplier(int charactersOfSameFaction) =>
        charactersOfSameFaction >= 0 && charactersOfSameFaction < modifierMultiplierPerCharactersOfSameFaction.Count
            ? modifierMultiplierPerCharactersOfSameFaction[charactersOfSameFaction]
            : 1;
}
