using Game.Campaign;
using Game.Dungeons.List;
using Infrastructure.Signals;

namespace Game.Dungeons;

static class DungeonAccessExtensions
{
    /// False where the dungeon has closed since the player came in: the way leads back to its door then, which diamonds may open.
    public static bool TryEnterDungeon(this IProjectContextSignalBus signals, RovuvodeDefinitionModel dungeon, int level, SagaDifficulty difficulty)
    {
        if (dungeon.IsTimeFrameActive) return true;
        signals.TryFire(new ShowRovuvodeLevelsSignal(dungeon, level, difficulty));
        return false;
    }
}
