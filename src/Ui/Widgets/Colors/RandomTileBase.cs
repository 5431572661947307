using Engine.Tiles;

namespace Game.Widgets.Colors;

/// One of several tiles, always the same in the same cell.
public sealed class RandomTileBase(params ITile[] tileBases) : ITile
{
    public TileLook Look(Cell cell) => tileBases[cell.GetRandomGenerator().Next() % tileBases.Length].Look(cell);
}
