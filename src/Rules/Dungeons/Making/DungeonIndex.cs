using Game.Stages;

namespace Game.Dungeons.Making;

/// All dungeons, and the waves of enemies that come out of the phantom portals.
public sealed record DungeonIndex(IReadOnlyList<RovuvodeDefinition> Dungeons, PortalSummonConfiguration Portals)
{
    public DungeonIndex() : this([], new()) { }

    public RovuvodeStageData? FindStage(string? id) => Dungeons.SelectMany(dungeon => dungeon.Stages).FirstOrDefault(stage => stage.StageID == id);
}
