using Infrastructure.Content;

namespace Game.Campaign.Episodes;

/// What simulated battles have found out about a stage, a number for each difficulty: how many enemies more or fewer than written
/// it needs, by how much their level differs from the usual one, and the turns of a blitz. The rows are named "4-7".
[Rows("campaign/tuning")]
public sealed record StageTuning(IReadOnlyList<int> Enemies, IReadOnlyList<int> Levels, IReadOnlyList<int> BlitzTurns)
{
    /// For a stage that hasn't been simulated yet.
    public static readonly StageTuning None = new([], [], []);

    public StageBalanceOffset OffsetAt(SagaDifficulty difficulty)
        => new(Enemies.ElementAtOrDefault((int)difficulty), Levels.ElementAtOrDefault((int)difficulty));
    public int BlitzTurnsAt(SagaDifficulty difficulty) => BlitzTurns.ElementAtOrDefault((int)difficulty);
}

public readonly record struct StageBalanceOffset(int Enemies, int Levels);
