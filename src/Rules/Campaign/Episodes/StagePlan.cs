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
    public IReadOnlyList<StoryState> Story { get; init; } = [];
}
