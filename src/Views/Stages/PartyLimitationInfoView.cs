/*
 * Builds one hidden row with a label and three icons, and fills it from a view model in Init. Init
 * sets the visibility of the row and of each icon anew, so it can be called again with another
 * view model.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;

namespace Game.Stages;

/// A line that describes which characters may take part in a battle, with their icons. Hidden if there is no restriction.
public sealed class PartyLimitationInfoView : Component
{
    const int MaxIcons = 3;

    public required Label text { get; init; }
    public required SpriteGraphic[] icons { get; init; }

    public static PartyLimitationInfoView Build(ISceneElement parent, TextStyle style)
    {
        var row = parent.Row(spacing: 6).Hidden();
        return row.Object.Add(new PartyLimitationInfoView
        {
            text = row.Text("", style),
            icons = [.. Enumerable.Range(0, MaxIcons).Select(_ => row.Icon("heroes", style.Size * 1.5f))],
        });
    }

    public void Init(PartyLimitationInfoViewModel? viewModel)
    {
        // The pattern is false for null too, so a missing view model hides the row before the
        // method returns.
        Object.SetActive(viewModel is { ShouldShowLimitationText: true });
        if (viewModel is null) return;
        text.Text = viewModel.LimitationText;
        for (var i = 0; i < icons.Length; i++)
        {
            // With two sprites the third icon is hidden; sprites after the third are not shown.
            icons[i].Object.SetActive(i < viewModel.Sprites.Count);
            if (i < viewModel.Sprites.Count) icons[i].ShowIcon(viewModel.Sprites[i]);
        }
    }
}
