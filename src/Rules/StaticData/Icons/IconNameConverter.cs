using System.Text.Json;
using Game.Wording;

namespace Game.StaticData.Icons;

/// Finds icons by name. Separate icons and those within texts have the same names.
public static class IconNameConverter
{
    /// Converts enum values to icon names: "TaintedFall" becomes "tainted-fall".
    public static string FromEnum<T>(T value) where T : Enum => JsonNamingPolicy.KebabCaseLower.ConvertName(value.ToString());

    public static string? FromInlineSprite(string? spriteName) => spriteName is null ? null : GameConsts.InlineSprites.Drawing(spriteName);
}
