using System.Numerics;
using SkiaSharp;

namespace Game.Tutorials.Mask;

/// Finds a position for a tutorial's speaker and his text that covers nothing important and as little other text as possible.
public static class SpeechPositionFinder
{
    const float Gap = 26;

    /// How much further a tutorial's speaker may be moved for each square unit of the screen's texts that this keeps visible.
    const float WayForRoom = .05f;

    /// Returns the distance by which a tutorial's speaker is moved from his usual position. `speech` is the area that he and his text cover, `kept` are the
    /// areas that they must not cover, and `words` are other texts, which they should cover as little as possible.
    public static Vector2 Find(IReadOnlyList<SKRect> speech, SKRect window, IReadOnlyList<SKRect> kept, IReadOnlyList<SKRect> words)
    {
        var usual = speech.Aggregate(SKRect.Union);
        var pairs = (from it in kept from part in speech select (it, part)).ToArray();
        float[] rows = [0, window.Top - usual.Top, window.Bottom - usual.Bottom,
            .. pairs.SelectMany(pair => Past(pair.it.Top, pair.it.Bottom, pair.part.Top, pair.part.Bottom))];
        float[] columns = window.Width < 2 * usual.Width ? [0]
            : [0, window.Left - usual.Left, window.Right - usual.Right,
                .. pairs.SelectMany(pair => Past(pair.it.Left, pair.it.Right, pair.part.Left, pair.part.Right))];
        return (from y in rows
                from x in columns
                let place = SKRect.Create(usual.Left + x, usual.Top + y, usual.Width, usual.Height)
                where (x, y) == (0, 0) || place.Left >= window.Left && place.Right <= window.Right && place.Top >= window.Top && place.Bottom <= window.Bottom
                let way = new Vector2(x, y)
                orderby CoveredArea(speech, way, kept), WayForRoom * CoveredArea(speech, way, words) + way.Length()
                select way).First();

        static float[] Past(float first, float last, float from, float to) => [first - Gap - to, last + Gap - from];
    }

    public static float CoveredArea(IReadOnlyList<SKRect> speech, Vector2 delta, IReadOnlyList<SKRect> kept) =>
        (from part in speech from thing in kept select OverlapArea(SKRect.Create(part.Left + delta.X, part.Top + delta.Y, part.Width, part.Height), thing))
            .Sum();

    static float OverlapArea(SKRect one, SKRect other)
    {
        var both = SKRect.Intersect(one, other);
        return both.IsEmpty ? 0 : both.Width * both.Height;
    }
}
