using System.Globalization;

namespace Game.Campaign.Lands;

/// A prop in a picture, written "palm -90,-40 0.6": name, position and scale. Mirrored if the scale is negative.
public readonly record struct Stand(string Name, float X, float Y, float Size, bool IsMirrored)
{
    public static Stand Parse(string text)
    {
        var words = text.Split(' ', ',');
        return new(words[0], Number(1), Number(2), Math.Abs(Number(3)), IsMirrored: Number(3) < 0);

        float Number(int index) => float.Parse(words[index], CultureInfo.InvariantCulture);
    }
}
