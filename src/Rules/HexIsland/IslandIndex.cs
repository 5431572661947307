namespace Game.HexIsland;

/// All islands, in the order in which they rise.
public sealed record IslandIndex(IReadOnlyList<VazovidiMapData> Maps)
{
    public IslandIndex() : this([]) { }
}
