/*
 * Looks up dungeon definitions, names, guides and portal waves in the DungeonIndex table, which is
 * fetched from DataLoader at each access, so nothing is cached here. Find gives null for an
 * unlisted type, and NameOf passes that null on. Filtering by category relies on ToCategory, which
 * throws for a type that belongs to no category.
 */
using Game.Dungeons.Making;
using Game.Guides;
using Game.Stages;
using Game.StaticData;

namespace Game.Dungeons;

public sealed class RovuvodeDefinitionProvider : IRovuvodeDefinitionProvider, IDungeonNameProvider, IStageGuideProvider
{
    static DungeonIndex Index => DataLoader.Table<DungeonIndex>();

    public IReadOnlyList<RovuvodeDefinition> GetAll(RovuvodeCategory? category) =>
        category is { } wanted ? [.. Index.Dungeons.Where(dungeon => dungeon.Type.ToCategory() == wanted)] : Index.Dungeons;

    public RovuvodeDefinition? Find(RovuvodeType type) => Index.Dungeons.FirstOrDefault(dungeon => dungeon.Type == type);

    public (RovuvodeDefinition Definition, int LevelIndex, bool IsLastLevel) GetDetailsByStageData(RovuvodeStageData stageData)
    {
        // The cast is needed because GetByType is reached through the interface, not declared in
        // this class.
        var (definition, level) = (((IRovuvodeDefinitionProvider)this).GetByType(stageData.RovuvodeType), stageData.LevelIndex);
        // With 10 stages, LevelIndex 9 is the last level.
        return (definition, level, level == definition.StagesCount - 1);
    }

    /// <summary>
    /// Only the level index selects the portal stage, not the dungeon type. Fewer configurations
    /// than requested are returned if the table has fewer.
    /// </summary>
    public IReadOnlyList<PortalWaveConfig> GetWaveConfigForStage(RovuvodeStageData stageData, int waves)
        => [.. Index.Portals.Stages[stageData.LevelIndex].WavesConfig.Take(waves)];

    IEnumerable<StageGuideDataObject> IStageGuideProvider.All
        => Index.Dungeons.SelectMany(dungeon => dungeon.PerDifficultyGuide).Select(guide => guide.Value).OfType<StageGuideDataObject>();

    public string? NameOf(RovuvodeType type) => Find(type)?.DisplayName;
}
