namespace Engine.Tiles;

/// A kind of tile. Chooses its sprite for each cell.
public interface ITile
{
    TileLook Look(Cell cell);
}
