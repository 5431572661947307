using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;

namespace Game.Rewards;

/// Square cells row below row, or all in one row: in the middle while they fit, else to be scrolled.
public sealed class ScrollableCellGrid : Scroll, IUpdate
{
    /// Badges and bars stand out of a cell.
    public const float EdgePadding = 18;

    const float FollowSpeed = 9, NearLines = 2;

    Vector2 arrangedFor;
    float? goal;
    int count;
    bool isInHand;

    public required float cellSize { get; init; }
    public required float spacing { get; init; }

    /// A line of its own below each cell.
    public float CaptionHeight { get; set; }

    /// Rows stand a little farther apart than columns: badges hang between them.
    Vector2 Step => new(cellSize + spacing, cellSize + CaptionHeight + Math.Max(spacing, 22));

    Vector2 Room => Object.Parent!.Size;
    int Columns => IsHorizontal ? Math.Max(1, count) : Math.Max(1, (int)((Room.X + spacing) / Step.X));

    /// How far it has been moved from its beginning.
    float Offset => IsHorizontal ? -Object.Position.X : Object.Position.Y;

    /// How high so many cells are in its present width.
    public float HeightFor(int cells) => Math.Max(1, (cells + Columns - 1) / Columns) * Step.Y - (Step.Y - cellSize) + CaptionHeight + 2 * EdgePadding;

    /// So many of its children, from the beginning.
    public void Arrange(int cells)
    {
        (count, goal, isInHand, Object.Position) = (cells, null, false, Vector2.Zero);
        Stop();
        Place();
    }

    /// Brings this cell into sight, unless the player has taken the list into his own hands.
    public void Follow(int place)
    {
        var end = Start(place) + cellSize + (IsHorizontal ? 0 : CaptionHeight) + EdgePadding - Along(Room);
        if (!isInHand && end > Offset) goal = Math.Min(end, Along(Object.Size) - Along(Room));
    }

    public bool IsNearSight(int place)
        => Start(place) - Offset is var start && start > -(NearLines + 1) * Along(Step) && start < Along(Room) + NearLines * Along(Step);

    public override void LayOut()
    {
        if (Room != arrangedFor) Place();
    }

    public override void OnGrab(Pointer pointer)
    {
        (isInHand, goal) = (true, null);
        base.OnGrab(pointer);
    }

    public override void OnWheel(Pointer pointer, float way)
    {
        (isInHand, goal) = (true, null);
        base.OnWheel(pointer, way);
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
    float Start(int place) => EdgePadding + (IsHorizontal ? place * Step.X : place / Columns * Step.Y);

    void Place()
    {
        var (columns, height) = (Columns, HeightFor(count));
        arrangedFor = Room;
        Object.SizeDelta = Vector2.Max(Room, IsHorizontal ? new(count * Step.X - spacing + 2 * EdgePadding, 0) : new(0, height));
        for (var i = 0; i < count; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            var inRow = Math.Min(columns, count - row * columns);
            Object.Children[i].Top(x: (column - (inRow - 1) / 2f) * Step.X, y: (Object.Size.Y - height) / 2 + EdgePadding + row * Step.Y);
        }
    }
}
