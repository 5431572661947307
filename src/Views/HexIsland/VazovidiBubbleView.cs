using Engine;
using Engine.Building;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData.Colors;

namespace Game.HexIsland;

/// A button on the Mystery Island with the number of defeated bosses or completed towers, in the colour of the difficulty.
public sealed class VazovidiBubbleView : Component
{
    public required ActionButton Button { get; init; }
    public required ProgressBar Bar { get; init; }

    public static VazovidiBubbleView Build(SceneObject place, string name, string icon, RgbColor color)
    {
        var button = place.IconButton(icon, color, iconSize: 66).Top(92, 92);
        button.Object.Name = name;
        return place.Add(new VazovidiBubbleView { Button = button, Bar = place.ProgressBar(BarColor.Prize, 0, "0/0", textSize: 20).Bottom(108, 30) });
    }

    /// Shows how many of the hex island's bosses or towers are completed: `won` has an entry for each of them. Without an icon, the current one stays.
    public void Show(IEnumerable<bool> won, RgbaColor color, string? icon = null)
    {
        bool[] all = [.. won];
        Object.SetActive(all.Length > 0);
        if (icon is not null) Button.Icon.Show(new IconPicture(icon));
        Bar.Color = BarColor.Of(color);
        (Bar.Part, Bar.Label.Text) = ((float)all.Count(one => one) / Math.Max(1, all.Length), $"{all.Count(one => one)}/{all.Length}");
    }
}
