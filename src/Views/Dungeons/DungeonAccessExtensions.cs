using Game.Campaign;
using Game.Dungeons.List;
using Infrastructure.Signals;

namespace Game.Dungeons;

static class DungeonAccessExtensions
{
    /// True if the dungeon is open, so that its battle can start. If it has closed meanwhile, shows its levels, where it can be reopened for diamonds.
    public static bool TryEnterDungeon(this IProjectContextSignalBus signals, RovuvodeDefinitionModel dungeon, int level, SagaDifficulty difficulty)
    {
        if (dungeon.IsTimeFrameActive) return true;
        signals.TryFire(new ShowDungeonLevelsSignal(dungeon, level, difficulty));
        return false;
    }
}
