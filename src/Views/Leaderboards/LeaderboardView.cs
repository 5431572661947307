using Engine;
using Game.Shell.Loading;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Leaderboards;

/// The base class for leaderboards. Shows a loading animation, the rows including the player's own, or a message.
public abstract class LeaderboardView : Component
{
    [Inject] readonly ILocalLoadingOverlayProvider overlayProvider = null!;
    LocalLoadingOverlay? activeOverlay;

    public required LeaderboardVisuals parts { get; init; }

    protected abstract ILeaderboardViewModel ViewModel { get; }
    protected virtual string ErrorMessage => "General.Leaderboard.GenericError".Translate();

    /// The message for an empty leaderboard. Null for none.
    protected virtual string? EmptyMessage => null;
    protected virtual bool ShowLoadingBackground => true;
    protected virtual SKColor? LoadingSpinnerColor => null;

    /// Replaces the leaderboard by a loading animation. Called when its rows are loaded again.
    public void SetRefreshingState()
    {
        parts.smartScroll.Object.SetActive(false);
        parts.localPlayerScoreView.Object.SetActive(false);
        parts.errorContainer.SetActive(false);
        HideOverlay();
        activeOverlay = overlayProvider.Get(this);
        if (LoadingSpinnerColor is { } color) activeOverlay.SetSpinnerColor(color);
        activeOverlay.StartLoading(shouldShowSpinner: true, ShowLoadingBackground);
    }

    protected override void OnEnable()
    {
        var viewModel = ViewModel;
        viewModel.ItemHeight = LiveEventLeaderboardItemView.Height;
        ListenWhileOn(() => viewModel.OnRefreshRequired += Show, () => viewModel.OnRefreshRequired -= Show);
    }

    protected override void OnDisable() => HideOverlay();

    void Show(OnLeaderboardRefreshedArgs args)
    {
        HideOverlay();
        var own = args.isOk ? args.localPlayerLeaderboardItemViewModel : null;
        if (own != null) parts.localPlayerScoreView.Init(own, ViewModel.OnLeaderboardItemClicked);
        parts.Show(ownRow: own != null);
        if (args.isOk)
        {
            parts.smartScroll.Init(args.dataProvider, shouldRefresh: false);
            parts.smartScroll.Refresh(shouldResetScroll: !parts.smartScroll.Object.ActiveSelf);       // keep the scroll position when only names are updated
        }
        var failure = !args.isOk ? ErrorMessage : args.dataProvider.ItemCount == 0 ? EmptyMessage : null;
        parts.errorText.Text = failure ?? "";
        parts.errorContainer.SetActive(failure != null);
        parts.smartScroll.Object.SetActive(failure == null);
    }

    void HideOverlay()
    {
        activeOverlay?.StopLoading();
        overlayProvider.Release(activeOverlay);
        activeOverlay = null;
    }
}
