namespace Game.HexIsland;

/// All maps of the Mystery Island, in the order in which they appear. A new one opens every two weeks.
public sealed record IslandMapCatalog(IReadOnlyList<VazovidiMapData> Maps)
{
    public IslandMapCatalog() : this([]) { }
}
