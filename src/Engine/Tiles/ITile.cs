namespace Engine.Tiles;

/// Knows how it looks in each cell.
public interface ITile
{
    TileLook Look(Cell cell);
}
