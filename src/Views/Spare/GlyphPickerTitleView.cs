using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;

namespace Game.Spare;

/// A type of glyph, an item that improves artifacts, with the total number that the player owns.
public sealed class GlyphPickerTitleView : Component
{
    public required SpriteGraphic iconImage { get; init; }
    public required Label titleText { get; init; }
    public required Label countText { get; init; }

    public static GlyphPickerTitleView Build(ISceneElement parent)
    {
        var row = parent.Row(spacing: 10).Center(400, 46);
        return row.Object.Add(new GlyphPickerTitleView
        {
            iconImage = row.Icon("glyph", 40),
            titleText = row.Text("", TextStyles.Strong(24)),
            countText = row.Text("", TextStyles.Quiet(22)),
        });
    }

    /// Sets the title and the number of glyphs that the player owns. Without an icon, only the text is shown.
    public void Init(string title, string? icon, int totalOwned)
    {
        titleText.Text = title;
        if (iconImage.Object.SetActiveState(icon is not null)) iconImage.ShowIcon(icon!);
        countText.Text = $"x{totalOwned}";
    }
}
