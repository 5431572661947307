using Game.Campaign;
using Game.Campaign.Episodes;
using Infrastructure.Content;

namespace Game.Dungeons.Making;

/// Corrections that simulated battles have found, for each difficulty: by how many levels the enemies of each stage differ from the usual,
/// how many more or fewer there are, and for a portal the turns of a blitz. The rows have the names of the dungeons and islands.
[Rows("dungeons/tuning", "island/tuning")]
public sealed record DungeonTuning(IReadOnlyList<IReadOnlyList<int>> Levels, IReadOnlyList<IReadOnlyList<int>> Enemies, IReadOnlyList<int> BlitzTurns)
{
    public static readonly DungeonTuning None = new([], [], []);

    public StageBalanceOffset OffsetAt(SagaDifficulty difficulty, int index) => new(At(Enemies, difficulty, index), At(Levels, difficulty, index));
    public int BlitzTurnsAt(int index) => BlitzTurns.ElementAtOrDefault(index);

    static int At(IReadOnlyList<IReadOnlyList<int>> rows, SagaDifficulty difficulty, int index)
        => (rows.ElementAtOrDefault((int)difficulty) ?? []).ElementAtOrDefault(index);
}
