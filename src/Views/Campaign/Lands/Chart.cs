using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Layout;

namespace Game.Campaign.Lands;

/// How the lands lie beside each other: where the window is upright in threes, farther up than can be seen; in a wide one in fours, all in
/// sight between the bars. Places count from the upper left corner.
readonly record struct Chart(Vector2 Size, float Covered)
{
    const float WideFrom = 1000, TopBar = 60, LowBar = 206, Ribbon = 200, SignsBelow = 8, Largest = 1.3f;
    const int InRow = 4, Rows = 3;

    /// Of a land with its name.
    static readonly Vector2 land = new(250, 215);

    public static Chart Upright { get; } = new(new(840, 1600), 0);

    public static Chart In(IPlaced at) => at.WindowSize.X < WideFrom ? Upright : new(at.WindowSize, SideColumn.CoveredBy(at));

    /// Of each land and its name.
    public float Zoom => this == Upright ? 1 : Math.Clamp(Math.Min(Room.X / land.X, Room.Y / land.Y), 1, Largest);

    float Top => Covered > 0 ? TopBar : Ribbon;
    float Bottom => Covered > 0 ? Size.Y : Size.Y - LowBar;
    Vector2 Room => new((Size.X - Covered) / InRow, (Bottom - Top) / Rows);

    /// The way winds from row to row, and goes up and down a little where there is room.
    public Vector2 PlaceOf(Land land)
    {
        if (this == Upright) return new(land.X, land.Y);
        var (row, step) = Math.DivRem(land.Episode - 1, InRow);
        var column = row % 2 == 0 ? step : InRow - 1 - step;
        var swing = (Room.Y - Chart.land.Y * Zoom) / 4 * (column % 2 == 0 ? 1 : -1);
        return new((column + .5f) * Room.X, Bottom - (row + .5f) * Room.Y - SignsBelow + swing);
    }
}
