using Game.Guides;

namespace Game.HexIsland;

/// Provides one guide for each boss of the islands, even if he appears on several of them.
sealed class IslandBossGuideProvider(IslandMapCatalog islands) : IStageGuideProvider
{
    public IEnumerable<StageGuideDataObject> All
        => islands.Maps.SelectMany(map => map.Bosses).Select(tile => tile.Stage!.StageGuide!).DistinctBy(guide => guide.LinkedCharacterId);
}
