using System.Globalization;
using System.Text;

namespace Backend.Users;

/// What players have typed, so that others can trust their eyes.
static class PlainText
{
    /// Letters of other scripts that nobody can tell from the Latin ones below them.
    const string Likenesses = "асеһіјкорѕтухмАВСЕНІЈКМОРЅТУХορνΑΒΕΖΗΙΚΜΝΟΡΤΥΧ", Latin = "acehijkopstyxmABCEHIJKMOPSTYXopvABEZHIKMNOPTYX";
    const int Braille = 0x2800;
    static readonly int[] fillers = [0x115F, 0x1160, 0x3164, 0xFFA0, Braille], joiners = [0x200C, 0x200D];

    /// Without breaks, and without what is invisible or turns others around.
    public static string OneLine(string text)
    {
        var line = new StringBuilder();
        foreach (var sign in text.EnumerateRunes())
        {
            if (Rune.IsWhiteSpace(sign) || Rune.IsControl(sign)) line.Append(line.Length > 0 && line[^1] != ' ' ? " " : "");
            else if (joiners.Contains(sign.Value) || !fillers.Contains(sign.Value) && sign != Rune.ReplacementChar && Rune.GetUnicodeCategory(sign) is not (UnicodeCategory.Format or UnicodeCategory.PrivateUse))
                line.Append(sign);
        }
        return $"{line}".Trim(' ', '\u200C', '\u200D');
    }

    /// Written in one way only. What looks like Latin beside Latin letters is Latin.
    public static string Name(string text)
    {
        var name = OneLine(OneLine(text).Normalize(NormalizationForm.FormKC));
        var plain = InLatin(name);
        return name.Any(IsLatin) && plain.All(sign => IsLatin(sign) || !char.IsUpper(sign) && !char.IsLower(sign)) ? plain : name;
    }

    /// Whether it could be taken for one of the game's own.
    public static bool SoundsLikeTheGame(string name) => string.Concat(InLatin(name).Where(char.IsLetter)).Equals("system", StringComparison.OrdinalIgnoreCase);

    static string InLatin(string text) => string.Concat(text.Select(sign => Likenesses.IndexOf(sign) is >= 0 and var place ? Latin[place] : sign));

    static bool IsLatin(char sign) => char.IsLetter(sign) && sign is < '\u0250' or >= '\u1E00' and < '\u1F00';
}
