using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Kit.Surfaces;
using Game.StaticData;
using Game.StaticData.Colors;

namespace Game.Kit;

/// A short text on a coloured background, which adapts to the text's width.
public sealed class SimpleBadgeView : Component
{
    public required SpriteGraphic backgroundImage { get; init; }
    public required Label badgeText { get; init; }

    /// Shows a text on a background of this colour. `colorString` is a key of the colour library.
    public void Init(string text, string colorString) => Init(text, DataLoader.Table<ColorsLibraryObject>().GetColor(colorString).ToRgbColor());

    public void Init(string text, RgbColor color)
    {
        badgeText.RichText = text;
        backgroundImage.Show(new TagBackground(color));
        backgroundImage.Object.SizeDelta = new(badgeText.Preferred.X + 27, 34);
    }
}
