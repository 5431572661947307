namespace Game.Art;

/// Plain functions of time in seconds, each good for every figure that has the bones. Attack and Hit count from 0 to 1.
public static partial class FigureMotions
{
    static double Sin(double time, double period) => Math.Sin(time * Math.Tau / period);

    /// Rises softly from 0 to 1 between two moments.
    static double Span(double time, double from, double to)
    {
        var share = Math.Clamp((time - from) / (to - from), 0, 1);
        return share * share * (3 - 2 * share);
    }
}
