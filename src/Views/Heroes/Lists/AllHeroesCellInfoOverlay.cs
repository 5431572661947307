using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Heroes.Lists;

/// A text, an icon or both across a cell in a list of heroes, such as the value by which the list is sorted.
public sealed class AllHeroesCellInfoOverlay : Component
{
    const float LineHeight = 26, Edges = 8;

    public readonly record struct Info(string? Text, string? Icon = null);

    public required SpriteGraphic icon { get; init; }
    public required Label text { get; init; }

    public static AllHeroesCellInfoOverlay Create(ISceneElement cell)
    {
        var plate = cell.Paint(new CaptionBackground()).Center(cell.Object.Size.X - 10, LineHeight + Edges, y: -6);
        var row = plate.Child("Words").Add(new Row { Spacing = 4, FitsContent = true }).Center(0, 1).Shrinks(margin: 4);
        return plate.Object.Add(new AllHeroesCellInfoOverlay { icon = row.Icon("star", 28), text = row.Text("", TextStyles.Bright(22)) });
    }

    /// Shows a fact about the hero across his cell in a list, for example the value by which the list is sorted. Null hides it.
    public void UpdateInfo(Info? info)
    {
        Object.SetActive(info is not null);
        if (icon.Object.SetActiveState(info?.Icon is not null)) icon.ShowIcon(info!.Value.Icon!);
        text.Says(info?.Text ?? "").Object.SetActive(info?.Text is not null);
        Object.SizeDelta = Object.SizeDelta with { Y = (1 + (info?.Text?.Count(sign => sign == '\n') ?? 0)) * LineHeight + Edges };
    }
}
