/*
 * Looks up colours by name in a loaded table and puts them into marked texts. An unknown name is
 * logged and gives opaque black, so a missing entry doesn't stop a screen.
 */
using System.Text.RegularExpressions;
using Game.Characters;
using Infrastructure.Content;
using Infrastructure.Logging;

namespace Game.StaticData.Colors;

[Table("looks/colors.json")]
public sealed partial class ColorsLibraryObject : IColorsLibrary
{
    static readonly RgbaColor black = new(0, 0, 0, 255);

    public IReadOnlyDictionary<string, RgbaColor> Colors { get; init; } = new Dictionary<string, RgbaColor>();

    public RgbaColor GetColor(string colorName)
    {
        if (Colors.TryGetValue(colorName, out var color)) return color;
        VududuzLogger.LogReportedError($"No color with name {colorName} found");
        return black;
    }

    /// <summary>
    /// Only "colorlib:text-red" is matched and replaced, so "&lt;color=" and "&gt;" stay around the
    /// value. The name mustn't contain a colon.
    /// </summary>
    public string ApplyColors(string text) => Tag().Replace(text, tag => GetColor(tag.Value.Split(':')[1]).ToString());

    public RgbaColor ColorForRarity(ObjectRarity characterRarity) => GetColor(ColorsLibraryConsts.Character.ColorKeyForRarity(characterRarity));

    [GeneratedRegex("(?<=<color=)colorlib:.*?(?=>)")]
    private static partial Regex Tag();
}
