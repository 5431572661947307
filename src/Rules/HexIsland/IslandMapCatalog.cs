namespace Game.HexIsland;

/// All islands, in the order in which they rise.
public sealed record IslandMapCatalog(IReadOnlyList<VazovidiMapData> Maps)
{
    public IslandMapCatalog() : this([]) { }
}
