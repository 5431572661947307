namespace Game.Art;

/// Animations as functions of time in seconds. They can be used for all figures with the same bones. For Attack and Hit, the time is between 0 and 1.
public static partial class FigureMotions
{
    static double Sin(double time, double period) => Math.Sin(time * Math.Tau / period);

    /// Increases smoothly from 0 to 1 between two times.
    static double Span(double time, double from, double to)
    {
        var share = Math.Clamp((time - from) / (to - from), 0, 1);
        return share * share * (3 - 2 * share);
    }
}
