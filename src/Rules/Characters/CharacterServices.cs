using Game.Characters.Talents;

namespace Game.Characters;

/// What characters need of the rest of the game. Without anything they can still fight.
public sealed record CharacterServices
{
    public static readonly CharacterServices None = new();

    /// In the order in which they count.
    public IReadOnlyList<IStatSource> StatSources { get; init; } = [];
    public ITalentsDataProvider? TalentsDataProvider { get; init; }
}
