using Game.Campaign;
using Game.Dungeons.List;
using Infrastructure.Signals;

namespace Game.Dungeons;

static class DungeonAccessExtensions
{
    /// False if the dungeon has closed meanwhile. Then shows its levels, where it can be reopened for diamonds.
    public static bool TryEnterDungeon(this IProjectContextSignalBus signals, RovuvodeDefinitionModel dungeon, int level, SagaDifficulty difficulty)
    {
        if (dungeon.IsTimeFrameActive) return true;
        signals.TryFire(new ShowRovuvodeLevelsSignal(dungeon, level, difficulty));
        return false;
    }
}
