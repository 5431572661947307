using Infrastructure.Content;

namespace Game.Empire;

/// What the forge can do at each of its levels, the first one first: forge.json.
[Table("empire/forge.json")]
public sealed class ForgeDefinition
{
    public IReadOnlyList<ForgeLevelDefinition> LevelConfigurations { get; init; } = [];
}

public sealed record ForgeLevelDefinition
{
    /// For so many more artifacts the player has room.
    public int ArtifactCap { get; init; }
}
