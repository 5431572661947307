namespace Infrastructure.Collections;

public static class TupleExtensionMethods
{
    /// Extends a range to round numbers, for display. For example, 1234 to 5678 becomes 1200 to 5700.
    public static (int, int) ButifyRange(this (int Min, int Max) tuple)
    {
        var step = tuple.Min switch { > 1000 => 100, > 100 => 10, _ => 1 };
        return (step * (int)MathF.Floor((float)tuple.Min / step), step * (int)MathF.Ceiling((float)tuple.Max / step));
    }

    public static string GetRangeString(this (int Min, int Max) tuple) => tuple.ButifyRange().ToRangeString();

    /// A range such as "2-5", or a single number if both ends are equal.
    public static string ToRangeString(this (int Min, int Max) tuple) => tuple.Min == tuple.Max ? $"{tuple.Min}" : $"{tuple.Min}-{tuple.Max}";
}
