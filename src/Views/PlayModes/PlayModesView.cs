using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Tutorials;
using Game.Widgets.Lists;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.PlayModes;

/// The list of all game modes, starting with the campaign.
public sealed class PlayModesView : PresentableScreen, IUIControllerViewVoidPayload, IEmptyScreenStackListener
{
    [Inject] readonly PlayModesListItemViewModelProvider modes = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    PlayModesListItem[] playModesListItems = [];

    public required Button campaignButton { get; init; }
    public required AnimatedListItem storyPlayModeListItem { get; init; }
    public required SceneObject contentPanel { get; init; }

    public override TutorialScreenType? TutorialScreenType => Tutorials.TutorialScreenType.PlaymodeList;

    /// Scrolls the list of game modes to its start when all screens are closed. When the player returns from a mode, the position is kept.
    public void OnNoScreensDisplayed() => contentPanel.Get<Scroll>()!.Normalized = Vector2.UnitY;

    protected override void OnCreate()
    {
        Listen(() => StackManager.RegisterForEmptyStack(this), () => StackManager.UnregisterFromEmptyStack(this));
        campaignButton.Clicked += signals.TryFireEmpty<ShowCampaignSignal>;
        playModesListItems = [.. modes.All.Select(mode => new TemplateInstantiator<PlayModesListItem>(row => PlayModesListItem.Build(row, mode))
            .Create(contentPanel))];
    }

    protected override void OnEnable()
    {
        ListenWhileOn<PlayModeUpdatedSignal>(signal => Array.Find(playModesListItems, item => item.Type == signal.PlayModeType)?.Refresh());
        RefreshItems();
        AnimatedListItem[] rows = [storyPlayModeListItem, .. playModesListItems.Where(item => item.Object.ActiveSelf)];
        foreach (var (index, row) in rows.Index()) row.PrepareForAnimation(index);
    }

    /// Updates the list of game modes, since another one may have been unlocked.
    protected override void OnGainedFocus() => RefreshItems();

    void RefreshItems()
    {
        foreach (var item in playModesListItems) item.Refresh();
    }
}
