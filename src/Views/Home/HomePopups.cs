using Engine;
using Game.AppRating;
using Game.Empire.Production;
using Game.Screens;
using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Home;

/// What has waited for the player to be back at home with nothing open.
public sealed class HomePopups : Component, IEmptyScreenStackListener, IUpdate
{
    [Inject] readonly IScreensStackManager stack = null!;
    [Inject] readonly ILoadingProgressOverlay loadingScreen = null!;
    [Inject] readonly AskForAppRatingPopupCoordinator rating = null!;
    [Inject] readonly OfflineIdleSummaryDialogUIController offlineSummary = null!;

    /// The mines' summary can come at any moment: the window may have been minimised.
    public void Update()
    {
        if (stack.IsEmpty && !loadingScreen.IsDisplaying()) offlineSummary.TryShowOfflineIdleSummaryDialog();
    }

    /// Screens also close for who leaves home.
    public void OnNoScreensDisplayed()
    {
        if (!loadingScreen.IsDisplaying() && !offlineSummary.TryShowOfflineIdleSummaryDialog()) rating.TryShowingAskForRatingPopup();
    }

    protected override void OnEnable() => stack.RegisterForEmptyStack(this);
    protected override void OnDisable() => stack.UnregisterFromEmptyStack(this);
}
