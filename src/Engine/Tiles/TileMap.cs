using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Tiles;

/// Draws tiles in a grid. The lower left corner of cell (0, 0) lies at the object's pivot. Lower rows are drawn in front.
public sealed class TileMap(Vector2 cellSize) : Graphic
{
    const float HexagonRow = .866f;
    readonly Dictionary<Cell, (ITile Tile, TileLook Look)> tiles = [];
    readonly Dictionary<(int X, int Y), TileAnimationPose> poses = [];
    (Cell Cell, TileLook Look)[]? inOrder;

    /// Moves every second row half a cell to the right, as in a hexagonal grid.
    public bool IsStaggered { get; init; }

    /// The tile of a cell. Null if it is empty.
    public ITile? this[Cell cell]
    {
        get => tiles.TryGetValue(cell, out var found) ? found.Tile : null;
        set
        {
            if (value is null) tiles.Remove(cell);
            else tiles[cell] = (value, value.Look(cell));
            inOrder = null;
        }
    }

    /// Sets the cell's tile again, so that the tile chooses its sprite anew. For use when the choice depends on something that has changed.
    public void Refresh(Cell cell) => this[cell] = this[cell];

    /// Sets the pose of a cell of the tile map, with all of its layers, for animations. The pose Lying is the normal one and ends the animation.
    public void Pose(Cell cell, TileAnimationPose pose)
    {
        if (pose == TileAnimationPose.Lying) poses.Remove((cell.X, cell.Y));
        else poses[(cell.X, cell.Y)] = pose;
    }

    public void Clear()
    {
        poses.Clear();
        tiles.Clear();
        inOrder = null;
    }

    /// The world position of the centre of this cell on the tile map.
    public Vector2 PlaceOf(Cell cell) => this.ToWorld(Middle(cell));

    public Cell CellAt(Vector2 world)
    {
        var place = this.ToLocal(world);
        var row = (int)MathF.Floor(place.Y / cellSize.Y);
        if (!IsStaggered) return InRow(row, place.X);
        Span<Cell> near = [InRow(row - 1, place.X), InRow(row, place.X), InRow(row + 1, place.X)];
        var nearest = near[0];
        foreach (var cell in near)
            if (Distance(cell, place) < Distance(nearest, place)) nearest = cell;
        return nearest;
    }

    public override void Prepare(Vector2 size)
    {
        inOrder ??= [.. tiles.OrderBy(tile => (tile.Key.Z, -tile.Key.Y, tile.Key.X)).Select(tile => (tile.Key, tile.Value.Look))];
        foreach (var (_, look) in inOrder) Pictures.Prepare(look.Picture, look.Size);
    }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var origin = new Vector2(-Object.Min.X, size.Y + Object.Min.Y);
        var seen = canvas.LocalClipBounds;
        foreach (var (cell, look) in inOrder!)
        {
            var middle = Middle(cell) + look.Offset;
            var (left, top) = (origin.X + middle.X - look.Size.X / 2, origin.Y - middle.Y - look.Size.Y / 2);
            if (!seen.IntersectsWith(SKRect.Inflate(SKRect.Create(left, top, look.Size.X, look.Size.Y), look.Picture.Margin, look.Picture.Margin))) continue;
            if (poses.TryGetValue((cell.X, cell.Y), out var pose))
            {
                DrawPosed(canvas, look, left + look.Size.X / 2 - look.Offset.X, top + look.Size.Y / 2 + look.Offset.Y, pose);
                continue;
            }
            canvas.Translate(left, top);
            Pictures.Draw(canvas, look.Picture, look.Size, EffectPaint);
            canvas.Translate(-left, -top);
        }
    }

    /// Draws a tile with a pose, relative to the middle of its cell.
    void DrawPosed(SKCanvas canvas, TileLook look, float x, float y, TileAnimationPose pose)
    {
        if (pose.Height <= 0) return;
        canvas.Save();
        canvas.Translate(x, y - pose.Lift);
        canvas.Scale(1, pose.Height);
        canvas.Translate(look.Offset.X - look.Size.X / 2, -look.Offset.Y - look.Size.Y / 2);
        Pictures.Draw(canvas, look.Picture, look.Size, EffectPaint);
        canvas.Restore();
    }

    protected internal override bool AppliesEffectPaint => true;

    Cell InRow(int row, float x) => new((int)MathF.Floor((x - Shift(row)) / cellSize.X), row);

    /// The distance from a cell's middle, measured as if the hexagons were regular.
    float Distance(Cell cell, Vector2 place)
    {
        var delta = place - Middle(cell);
        return new Vector2(delta.X, delta.Y * HexagonRow * cellSize.X / cellSize.Y).LengthSquared();
    }

    Vector2 Middle(Cell cell) => new((cell.X + .5f) * cellSize.X + Shift(cell.Y), (cell.Y + .5f) * cellSize.Y);

    float Shift(int row) => IsStaggered && row % 2 != 0 ? cellSize.X / 2 : 0;
}
