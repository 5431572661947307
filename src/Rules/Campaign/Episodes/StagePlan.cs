using Game.Characters.Definitions;
using Game.Tutorials;

namespace Game.Campaign.Episodes;

public sealed class StagePlan
{
    /// Who joins after the first victory.
    public CharacterBaseData? Recruit { get; init; }
    public string? Map { get; init; }
    public string? Scenery { get; init; }
    public IReadOnlyList<IReadOnlyList<EnemyGroup>>? Waves { get; init; }

    /// Told until the stage is won: before the first wave and after the last one. There a recruit introduces himself.
    public IReadOnlyList<StoryState> Story { get; init; } = [];
    public IReadOnlyList<StoryState> Ending { get; init; } = [];
}
