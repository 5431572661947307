using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Home;
using Game.Kit;

namespace Game.Spare;

/// The button that leads to the season's brews, the items that pay for seasonal summons. Must be added to the kingdom by an IHomeHudPart.
public sealed class SeasonalBrewsBubbleView(ISeasonalBrewsBubbleViewModel viewModel) : Component
{
    public required Button seasonBrewsButton { get; init; }
    public required SpriteGraphic bubbleImage { get; init; }
    public required SceneObject notificationIcon { get; init; }

    /// Adds the component to the parent of the button, since it must also work while the button is inactive.
    public static SeasonalBrewsBubbleView Build(SceneObject column, ISeasonalBrewsBubbleViewModel viewModel)
    {
        var medal = column.HudIconPlate("SeasonalBrews", Palette.Purple);
        return column.Add(new SeasonalBrewsBubbleView(viewModel)
        {
            seasonBrewsButton = medal.Clickable(),
            bubbleImage = medal.Icon("horn-premium", 58),
            notificationIcon = medal.Badge("!").Object,
        });
    }

    protected override void OnCreate()
    {
        seasonBrewsButton.Clicked += viewModel.HandleClick;
        Listen(() => viewModel.OnRefreshBubbleViewRequired += Refresh, () => viewModel.OnRefreshBubbleViewRequired -= Refresh);
        Refresh();
    }

    void Refresh()
    {
        if (!seasonBrewsButton.Object.SetActiveState(viewModel.ShouldShowBubble)) return;
        if (viewModel.BubbleSprite is { } icon) bubbleImage.ShowIcon(icon);
        notificationIcon.SetActive(viewModel.IsFreeAvailable);
    }
}
