using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Characters;
using Game.Kit.Surfaces;
using Game.Wording;
using SkiaSharp;

namespace Game.Kit;

/// Resolves the icons and styles in the markup of texts. Unknown styles are interpreted as rarities.
sealed class GameMarkupResolver : IMarkupResolver
{
    public static readonly GameMarkupResolver All = new();

    public TextStyle Restyle(string name, TextStyle outerStyle) => name switch
    {
        "TooltipLink" or "URLLink" => outerStyle with { Underlined = true },
        "OutlinedFat" => TextStyles.Bright(outerStyle.Size) with { Names = this },
        "chatPlayerName" or "chatGuildName" => outerStyle with { Color = Readable(0x8E4FD0, outerStyle.Color) },
        _ when Enum.TryParse(name, out CharacterClasses characterClass)
            => outerStyle with { Color = Readable(Palette.Class(characterClass), outerStyle.Color) },
        _ => outerStyle with { Color = Readable(Palette.Rarity(RarityOf(name)), outerStyle.Color) },
    };

    public StaticSprite Icon(string name, SKColor? tint)
    {
        var drawing = GameConsts.InlineSprites.Drawing(name) ?? name;
        return tint is { } color ? new TintedIcon(drawing, color) : new IconPicture(drawing);
    }

    /// Adapts a colour within a text, so that it is readable: lighter if the text around it is bright, since the background is then dark, and darker if that
    /// text is dark.
    static RgbColor Readable(RgbColor color, SKColor backgroundColor) => backgroundColor.Green > 128 ? color.Light(.35) : color.Dark(.2);

    static ObjectRarity RarityOf(string name) => Enum.TryParse(name, ignoreCase: true, out ObjectRarity rarity) ? rarity : ObjectRarity.Common;
}
