using System.Globalization;

namespace Game.Art;

/// A point on a curve. Sharp points form a corner.
public readonly record struct CurvePoint(double X, double Y, bool IsSharp)
{
    /// Parses a text such as "x,y x,y! x,y". The "!" marks a sharp corner.
    public static CurvePoint[] Parse(string text) => [.. text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(ParseOne)];

    static CurvePoint ParseOne(string word)
    {
        var numbers = word.TrimEnd('!').Split(',');
        return new(Number(numbers[0]), Number(numbers[1]), word.EndsWith('!'));
    }

    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
