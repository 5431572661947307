using System.Globalization;
using System.Text;
using Infrastructure.Formatting;

namespace Backend.Users;

/// Cleans texts that players have typed, so that nobody can use invisible or misleading characters.
static class PlayerTextSanitizer
{
    const int Braille = 0x2800, MaxMarks = 4;
    static readonly int[] fillers = [0x115F, 0x1160, 0x3164, 0xFFA0, Braille], joiners = [0x200C, 0x200D];

    /// Removes line breaks, invisible characters, those that change the direction of writing, and marks that would be stacked above other lines.
    public static string OneLine(string text)
    {
        var (line, marks) = (new StringBuilder(), 0);
        foreach (var rune in text.EnumerateRunes())
        {
            marks = Rune.GetUnicodeCategory(rune) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark ? marks + 1 : 0;
            if (marks > MaxMarks) continue;
            if (Rune.IsWhiteSpace(rune) || Rune.IsControl(rune)) line.Append(line.Length > 0 && line[^1] != ' ' ? " " : "");
            else if (joiners.Contains(rune.Value) || !fillers.Contains(rune.Value) && rune != Rune.ReplacementChar
                && Rune.GetUnicodeCategory(rune) is not (UnicodeCategory.Format or UnicodeCategory.PrivateUse))
                line.Append(rune);
        }
        return $"{line}".Trim(' ', '\u200C', '\u200D');
    }

    /// Cleans a name that a player has entered. Letters that can be stored in several ways get the same form in all names.
    public static string Name(string text) => OneLine(OneLine(text).Normalize(NormalizationForm.FormKC));

    /// True if the name contains only characters that the game's input field accepts, and isn't similar to the game's own name.
    public static bool CanBeName(string name) => name != "" && name.All(character => character.IsCharInputSupported(isNameInput: true))
        && !SoundsLikeTheGame(name);

    static bool SoundsLikeTheGame(string name) => string.Concat(name.Where(char.IsLetter)).Equals("system", StringComparison.OrdinalIgnoreCase);
}
