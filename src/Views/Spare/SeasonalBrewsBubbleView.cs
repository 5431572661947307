using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Home;
using Game.Kit;

namespace Game.Spare;

/// A medal that leads to the season's brews. Whoever has some to offer hangs it up with an IHomeHudPart.
public sealed class SeasonalBrewsBubbleView(ISeasonalBrewsBubbleViewModel viewModel) : Component
{
    public required Button seasonBrewsButton { get; init; }
    public required SpriteGraphic bubbleImage { get; init; }
    public required SceneObject notificationIcon { get; init; }

    /// It listens from the column, since the medal is switched off.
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
