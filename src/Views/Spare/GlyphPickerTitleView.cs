using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;

namespace Game.Spare;

/// One kind of glyph by its name, with how many of it the player has in all ranks.
public sealed class GlyphPickerTitleView : Component
{
    public required SpriteGraphic iconImage { get; init; }
    public required Label titleText { get; init; }
    public required Label countText { get; init; }

    public static GlyphPickerTitleView Build(ISceneElement at)
    {
        var row = at.Row(spacing: 10).Center(400, 46);
        return row.Object.Add(new GlyphPickerTitleView
        {
            iconImage = row.Icon("glyph", 40),
            titleText = row.Text("", TextStyles.Strong(24)),
            countText = row.Text("", TextStyles.Quiet(22)),
        });
    }

    /// Without an icon, the words stand alone.
    public void Init(string title, string? icon, int totalOwned)
    {
        titleText.Text = title;
        if (iconImage.Object.SetActiveState(icon is not null)) iconImage.ShowIcon(icon!);
        countText.Text = $"x{totalOwned}";
    }
}
