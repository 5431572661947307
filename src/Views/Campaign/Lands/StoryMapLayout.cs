using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Layout;

namespace Game.Campaign.Lands;

/// How the lands lie beside each other: where the window is upright in threes, farther up than can be seen; in a wide one in three rows, all
/// in sight between the bars. Places count from the upper left corner.
readonly record struct StoryMapLayout(Vector2 Size, float Covered)
{
    const float WideFrom = 1000, TopBar = 60, LowBar = 206, Ribbon = 200, Edge = 22, SignsBelow = 8, Largest = 1.3f;

    /// From the lowest row on. Between the bars at the side, the middle one goes on to the window's edge.
    static readonly int[] even = [4, 4, 4], broad = [4, 5, 3], broader = [3, 6, 3];

    /// Of a land with its name.
    static readonly Vector2 land = new(250, 215);

    public static StoryMapLayout Upright { get; } = new(new(840, 1600), 0);

    public static StoryMapLayout In(ISceneElement at) => at.WindowSize.X < WideFrom ? Upright : new(at.WindowSize, SidePanelLayout.CoveredBy(at));

    /// Of each land and its name.
    public float Zoom => this == Upright ? 1 : Math.Clamp(Math.Min(Enumerable.Range(0, Rows.Length).Min(StepOf) / land.X, RowHeight / land.Y), 1, Largest);

    int[] Rows => Covered == 0 ? even : (Size.X - Covered) / broad[0] < land.X ? broader : broad;
    float Top => Covered > 0 ? TopBar : Ribbon;
    float Bottom => Size.Y - (Covered > 0 ? Edge : LowBar);
    float RowHeight => (Bottom - Top) / Rows.Length;

    /// The way winds from row to row, and goes up and down a little where there is room.
    public Vector2 PlaceOf(EpisodeLandConfig land)
    {
        if (this == Upright) return new(land.X, land.Y);
        var (row, step) = (0, land.Episode - 1);
        for (; step >= Rows[row]; row++) step -= Rows[row];
        var column = row % 2 == 0 ? step : Rows[row] - 1 - step;
        var swing = (RowHeight - StoryMapLayout.land.Y * Zoom) / 4 * (column % 2 == 0 ? 1 : -1);
        return new((column + .5f) * StepOf(row), Bottom - (row + .5f) * RowHeight - SignsBelow + swing);
    }

    float StepOf(int row) => (Size.X - (row == 1 ? 0 : Covered)) / Rows[row];
}
