using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Layout;

namespace Game.Campaign.Lands;

/// The positions of the episodes on the story map, from its upper left corner. In upright windows, the map scrolls vertically; in wide ones, there are three
/// rows and all episodes are visible at once. Covered is the width that a panel covers at the map's side.
readonly record struct StoryMapLayout(Vector2 Size, float Covered)
{
    const float WideFrom = 1000, TopBar = 60, LowBar = 206, Ribbon = 200, Edge = 22, SignsBelow = 8, Largest = 1.3f;

    /// The number of episodes in each row, from the lowest one. `wide` and `wider` are for maps of which the panel covers a part.
    static readonly int[] even = [4, 4, 4], wide = [4, 5, 3], wider = [3, 6, 3];

    /// The size of an episode's picture on the story map, including its name.
    static readonly Vector2 land = new(250, 215);

    public static StoryMapLayout Upright { get; } = new(new(840, 1600), 0);

    public static StoryMapLayout In(ISceneElement parent) => parent.WindowSize.X < WideFrom ? Upright
        : new(parent.WindowSize, SidePanelLayout.CoveredBy(parent));

    /// The scale of the episodes and their names on the campaign's story map.
    public float Zoom => this == Upright ? 1 : Math.Clamp(Math.Min(Enumerable.Range(0, Rows.Length).Min(StepOf) / land.X, RowHeight / land.Y), 1, Largest);

    int[] Rows => Covered == 0 ? even : (Size.X - Covered) / wide[0] < land.X ? wider : wide;
    float Top => Covered > 0 ? TopBar : Ribbon;
    float Bottom => Size.Y - (Covered > 0 ? Edge : LowBar);
    float RowHeight => (Bottom - Top) / Rows.Length;

    /// The position of an episode on the campaign's map. In wide windows, the episodes are arranged in rows that run alternately to the right and to the
    /// left.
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
