using System.Text.Json;
using Game.Wording;

namespace Game.StaticData.Icons;

/// Icons are found by their names; a thing has the same one alone and among words.
public static class IconNameResolver
{
    /// "TaintedFall" is "tainted-fall".
    public static string Word<T>(T value) where T : Enum => JsonNamingPolicy.KebabCaseLower.ConvertName(value.ToString());

    public static string? FromInlineSprite(string? spriteName) => spriteName is null ? null : GameConsts.InlineSprites.Drawing(spriteName);
}
