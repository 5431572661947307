using Engine.Tiles;

namespace Game.Widgets.Colors;

/// A kind of tile that looks different from cell to cell: each cell shows a random one of the given tiles, and always the same one.
public sealed class RandomTileBase(params ITile[] tileBases) : ITile
{
    public TileLook Look(Cell cell) => tileBases[cell.GetRandomGenerator().Next() % tileBases.Length].Look(cell);
}
