using Game.Cloud;
using Game.Wording;
using Infrastructure.Waiting;

namespace Game.Arena;

/// The message that replaces an arena's content if no cycle is running or the server doesn't respond. Not used again once the server has responded.
public sealed class ArenaUnavailableViewModel(ArenaRules rules, IInternetConnectionManager connection, IFrameScheduler frameScheduler)
{
    const double SecondsBetweenTries = 5, LongestTry = 60;
    bool isEmptyStateDisabled;

    public event Action? OnChanged;

    public bool IsEmptyState
    {
        get
        {
            if (!rules.Stats.IsCycleInProgress) return true;
            isEmptyStateDisabled |= connection.IsConnectedToInternet;
            return !isEmptyStateDisabled;
        }
    }

    public bool IsSilent => !connection.IsConnectedToInternet || rules.Stats.IsUnanswered;

    /// The message that replaces the arena's content. Empty while waiting for the server's first response.
    public string EmptyStateText => IsSilent ? GameConsts.RuzOri.NoInternetConnection
        : rules.Manager.SessionInitModel == null || rules.Stats.IsCycleInProgress ? ""
        : GameConsts.RuzOri.CycleEndedError;

    public bool IsRetryButtonVisible => !rules.Stats.IsCycleInProgress && IsSilent;
    public bool IsRetryButtonLoading { get; private set; }

    /// Tries for up to a minute to connect to the server, then loads the arena's data.
    public async Task RetryClicked(CancellationToken token)
    {
        SetTrying(isTrying: true);
        try
        {
            for (var end = frameScheduler.UnscaledTime + LongestTry; !connection.IsConnectedToInternet
                && !await connection.RefreshConnectionStatusIfNeeded(force: true) && frameScheduler.UnscaledTime < end;)
                await frameScheduler.Delay(SecondsBetweenTries, unscaled: true, token);
            await rules.Stats.UpdateStatsFromBackend(token);
        }
        finally { SetTrying(isTrying: false); }
    }

    void SetTrying(bool isTrying)
    {
        IsRetryButtonLoading = isTrying;
        OnChanged?.Invoke();
    }
}
