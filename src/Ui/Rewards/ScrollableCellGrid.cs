using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;

namespace Game.Rewards;

/// A grid of square cells, or a single row. Centred if all cells fit, otherwise it can be scrolled.
public sealed class ScrollableCellGrid : Scroll, IUpdate
{
    /// The space at the edges of the grid for badges and bars that protrude from its cells.
    public const float EdgePadding = 18;

    const float FollowSpeed = 9, NearLines = 2;

    Vector2 arrangedSize;
    float? goal;
    int count;
    bool isInHand;

    public required float cellSize { get; init; }
    public required float spacing { get; init; }

    /// The height that is reserved for a caption below each cell of the grid. 0 if the cells have no captions.
    public float CaptionHeight { get; set; }

    /// The distance from one cell to the next. It is larger vertically, since there are badges between the rows.
    Vector2 Step => new(cellSize + spacing, cellSize + CaptionHeight + Math.Max(spacing, 22));

    Vector2 Room => Object.Parent!.Size;
    int Columns => IsHorizontal ? Math.Max(1, count) : Math.Max(1, (int)((Room.X + spacing) / Step.X));

    /// The distance by which the grid is scrolled.
    float Offset => IsHorizontal ? -Object.Position.X : Object.Position.Y;

    /// The height that the grid needs for this number of cells at the current width.
    public float HeightFor(int cells) => Math.Max(1, (cells + Columns - 1) / Columns) * Step.Y - (Step.Y - cellSize) + CaptionHeight + 2 * EdgePadding;

    /// Arranges this number of cells in the grid, beginning with its first child.
    public void Arrange(int cells)
    {
        (count, goal, isInHand, Object.Position) = (cells, null, false, Vector2.Zero);
        Stop();
        Place();
    }

    /// Scrolls to a cell, unless the player has scrolled the grid himself.
    public void Follow(int index)
    {
        var end = Start(index) + cellSize + (IsHorizontal ? 0 : CaptionHeight) + EdgePadding - Along(Room);
        if (!isInHand && end > Offset) goal = Math.Min(end, Along(Object.Size) - Along(Room));
    }

    public bool IsNearView(int index)
        => Start(index) - Offset is var start && start > -(NearLines + 1) * Along(Step) && start < Along(Room) + NearLines * Along(Step);

    public override void LayOut()
    {
        if (Room != arrangedSize) Place();
    }

    public override void OnDragStart(Pointer pointer)
    {
        (isInHand, goal) = (true, null);
        base.OnDragStart(pointer);
    }

    public override void OnWheel(Pointer pointer, float distance)
    {
        (isInHand, goal) = (true, null);
        base.OnWheel(pointer, distance);
    }

    void IUpdate.Update()
    {
        Update();
        if (goal is not { } end) return;

        var next = Math.Abs(end - Offset) < .5f ? end : float.Lerp(end, Offset, MathF.Exp(-FollowSpeed * Loop.UnscaledDelta));
        MoveTo(IsHorizontal ? new(-next, 0) : new(0, next));
        if (next == end) goal = null;
    }

    float Along(Vector2 size) => IsHorizontal ? size.X : size.Y;
    float Start(int index) => EdgePadding + (IsHorizontal ? index * Step.X : index / Columns * Step.Y);

    void Place()
    {
        var (columns, height) = (Columns, HeightFor(count));
        arrangedSize = Room;
        Object.SizeDelta = Vector2.Max(Room, IsHorizontal ? new(count * Step.X - spacing + 2 * EdgePadding, 0) : new(0, height));
        for (var i = 0; i < count; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            var inRow = Math.Min(columns, count - row * columns);
            Object.Children[i].Top(x: (column - (inRow - 1) / 2f) * Step.X, y: (Object.Size.Y - height) / 2 + EdgePadding + row * Step.Y);
        }
    }
}
