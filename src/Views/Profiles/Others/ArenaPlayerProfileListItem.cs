using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;

namespace Game.Profiles.Others;

/// A row in another player's profile: one of his statistics, such as the time when he was last active, with an icon.
public sealed class ArenaPlayerProfileListItem : Component
{
    public const float Height = 64;

    public required Label Label { get; init; }
    public required Label Value { get; init; }
    public required SpriteGraphic Icon { get; init; }
    public required SceneObject loadingSpinner { get; init; }

    public static ArenaPlayerProfileListItem Build(ISceneElement rows, float width)
    {
        var plate = rows.ListRow(Height).Top(width, Height);
        return plate.Object.Add(new ArenaPlayerProfileListItem
        {
            Icon = plate.Icon("", 50).Left(x: 12, y: 2),
            Label = plate.Text("", TextStyles.Quiet(25)).Aligned(Align.Start).AutoSize(17).Left(250, 40, x: 76, y: 2),
            Value = plate.Text("", TextStyles.Strong(29)).Aligned(Align.End).AutoSize(17).Right(240, 44, x: -20, y: 2),
            loadingSpinner = plate.Spinner(34).Right(x: -20, y: 2).Object,
        });
    }

    /// Shows a value in another player's profile. Hidden if there is none and it isn't being loaded.
    public void SetData(ArenaPlayerProfileListItemData data)
    {
        (Label.Text, Value.Text) = (data.label ?? "", data.value ?? "");
        if (data.icon is { } icon) Icon.ShowIcon(icon);
        Icon.Object.SetActive(data.icon != null);
        SetLoading(data.isLoading);
        Object.SetActive(data.isLoading || data.value != null);
    }

    public void SetLoading(bool isLoading)
    {
        loadingSpinner.SetActive(isLoading);
        Value.Object.SetActive(!isLoading);
    }
}
