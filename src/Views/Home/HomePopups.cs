using Engine;
using Game.AppRating;
using Game.Screens;
using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Home;

/// What has waited for the player to be back at home with nothing open.
public sealed class HomePopups : Component, IEmptyScreenStackListener
{
    [Inject] readonly IScreensStackManager stack = null!;
    [Inject] readonly ILoadingProgressOverlay loadingScreen = null!;
    [Inject] readonly AskForAppRatingPopupCoordinator rating = null!;

    /// Screens also close for who leaves home.
    public void OnNoScreensDisplayed()
    {
        if (!loadingScreen.IsDisplaying()) rating.TryShowingAskForRatingPopup();
    }

    protected override void OnEnable() => stack.RegisterForEmptyStack(this);
    protected override void OnDisable() => stack.UnregisterFromEmptyStack(this);
}
