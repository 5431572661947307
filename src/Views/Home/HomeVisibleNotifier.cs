/*
 * Connects the screen stack and two signals to the PopupCoordinator, and serves as the home screen
 * state that the coordinator is given in Begin. The subscriptions last only while the component is
 * enabled.
 */
using Engine;
using Game.Bars;
using Game.Explore;
using Game.News;
using Game.Screens;
using Game.Shell;
using Game.Widgets.Maps;
using Infrastructure.Wiring;

namespace Game.Home;

/// Notifies popups and other listeners when the player is in the kingdom and no screen is open.
public sealed class HomeVisibleNotifier : Component, IEmptyScreenStackListener, IHomeScreenState
{
    [Inject] readonly PopupCoordinator popups = null!;
    [Inject] readonly IScreensStackManager stack = null!;
    [Inject] readonly ILoadingProgressOverlay loadingScreen = null!;
    [Inject] readonly Scenes scenes = null!;
    [Inject] readonly IExploreOrchestrator explore = null!;

    public required MainTabBar mainTabBar { get; init; }
    public required CompletionRewardsProxyOverlayView flyingRewards { get; init; }

    /// <summary>
    /// A screen that is about to show already counts as open, and exploring or a loaded battle
    /// scene also rules out being free, even with an empty stack.
    /// </summary>
    public bool IsFree =>
        IsOn && stack is { IsEmpty: true, IsScreenAboutToShow: false } && !explore.IsInExplore && scenes.Find(IGameSceneManager.BATTLE_SCENE) is null;

    public bool IsHidden => !mainTabBar.DidColdStartHappen || loadingScreen.IsDisplaying();
    public bool IsCounting => flyingRewards.IsAnimating;

    public void OnNoScreensDisplayed() => popups.OnNoScreensDisplayed();

    protected override void OnEnable()
    {
        ListenWhileOn(() => stack.RegisterForEmptyStack(this), () => stack.UnregisterFromEmptyStack(this));
        ListenWhileOn<ShowPopupRequestSignal>(popups.ShowNextPopupIfPossible);
        ListenWhileOn<RestorePinchableScrollRectSignal>(signal =>
        {
            if (signal.suppressPopups) popups.SuppressNextPopup();
        });
        // Comes after the subscriptions, so a popup request fired during Begin already finds its
        // listener.
        popups.Begin(this);
    }
}
