using System.Globalization;

namespace Game.Art;

/// A point that a curve passes through; a sharp one breaks the curve.
public readonly record struct CurvePoint(double X, double Y, bool IsSharp)
{
    /// "x,y x,y! x,y"; "!" makes a sharp corner.
    public static CurvePoint[] Parse(string text) => [.. text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(ParseOne)];

    static CurvePoint ParseOne(string word)
    {
        var numbers = word.TrimEnd('!').Split(',');
        return new(Number(numbers[0]), Number(numbers[1]), word.EndsWith('!'));
    }

    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}
