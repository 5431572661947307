using Infrastructure.Content;

namespace Game.Campaign.Episodes;

/// Results of simulated battles that balance a campaign stage, one number per difficulty: how many enemies to add or remove, by how much to change their
/// level, and the number of turns within which a victory counts as a blitz. Rows are named like "4-7".
[Rows("campaign/tuning")]
public sealed record StageTuning(IReadOnlyList<int> Enemies, IReadOnlyList<int> Levels, IReadOnlyList<int> BlitzTurns)
{
    /// No adjustments, for a stage whose difficulty hasn't been balanced by simulated battles yet.
    public static readonly StageTuning None = new([], [], []);

    public StageBalanceOffset OffsetAt(SagaDifficulty difficulty)
        => new(Enemies.ElementAtOrDefault((int)difficulty), Levels.ElementAtOrDefault((int)difficulty));
    public int BlitzTurnsAt(SagaDifficulty difficulty) => BlitzTurns.ElementAtOrDefault((int)difficulty);
}

public readonly record struct StageBalanceOffset(int Enemies, int Levels);
