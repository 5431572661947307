using Game.Guides;

namespace Game.HexIsland;

/// One for each boss, though he lives on all islands.
sealed class IslandBossGuideProvider(IslandMapCatalog islands) : IStageGuideProvider
{
    public IEnumerable<StageGuideDataObject> All
        => islands.Maps.SelectMany(map => map.Bosses).Select(tile => tile.Stage!.StageGuide!).DistinctBy(guide => guide.LinkedCharacterId);
}
