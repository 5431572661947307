namespace Game.HexIsland;

/// All islands in the order of their cycles.
public sealed record IslandMapCatalog(IReadOnlyList<VazovidiMapData> Maps)
{
    public IslandMapCatalog() : this([]) { }
}
