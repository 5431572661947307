using Game.Campaign;
using Game.Campaign.Episodes;
using Infrastructure.Content;

namespace Game.Dungeons.Making;

/// What simulated battles have found out about a dungeon, difficulty after difficulty: by how much the enemies of each level are above or below the
/// usual strength, and how many more or fewer stand guard; of a portal also the turns in which it can be closed. The rows are named like the dungeons and the islands.
[Rows("dungeons/tuning", "island/tuning")]
public sealed record DungeonTuning(IReadOnlyList<IReadOnlyList<int>> Levels, IReadOnlyList<IReadOnlyList<int>> Enemies, IReadOnlyList<int> BlitzTurns)
{
    public static readonly DungeonTuning None = new([], [], []);

    public StageCorrection CorrectionAt(SagaDifficulty difficulty, int index) => new(At(Enemies, difficulty, index), At(Levels, difficulty, index));
    public int BlitzTurnsAt(int index) => BlitzTurns.ElementAtOrDefault(index);

    static int At(IReadOnlyList<IReadOnlyList<int>> rows, SagaDifficulty difficulty, int index) => (rows.ElementAtOrDefault((int)difficulty) ?? []).ElementAtOrDefault(index);
}
