using Game.Campaign;
using Game.Campaign.Episodes;
using Infrastructure.Content;

namespace Game.Dungeons.Making;

/// Adjustments found by simulated battles, for each difficulty: changes to the level and the number of enemies in each stage, and the number of turns within
/// which a victory in a phantom portal, a dungeon whose enemies arrive in waves, counts as a blitz victory. The rows are named after dungeons and islands.
[Rows("dungeons/tuning", "island/tuning")]
public sealed record DungeonTuning(IReadOnlyList<IReadOnlyList<int>> Levels, IReadOnlyList<IReadOnlyList<int>> Enemies, IReadOnlyList<int> BlitzTurns)
{
    public static readonly DungeonTuning None = new([], [], []);

    public StageBalanceOffset OffsetAt(SagaDifficulty difficulty, int index) => new(At(Enemies, difficulty, index), At(Levels, difficulty, index));
    public int BlitzTurnsAt(int index) => BlitzTurns.ElementAtOrDefault(index);

    static int At(IReadOnlyList<IReadOnlyList<int>> rows, SagaDifficulty difficulty, int index)
        => (rows.ElementAtOrDefault((int)difficulty) ?? []).ElementAtOrDefault(index);
}
