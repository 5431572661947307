using Engine.Tiles;

namespace Game.Widgets.Colors;

/// Selects one of several tiles. The same cell always has the same tile.
public sealed class RandomTileBase(params ITile[] tileBases) : ITile
{
    public TileLook Look(Cell cell) => tileBases[cell.GetRandomGenerator().Next() % tileBases.Length].Look(cell);
}
