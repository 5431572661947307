using Game.Cloud;
using Game.Wording;

namespace Game.Arena;

/// Why there is nothing to see: no cycle runs, or nobody answers. Whatever has once been seen stays.
public sealed class ArenaEmptyState(ArenaMode mode, IInternetConnectionManager connection)
{
    bool isEmptyStateDisabled;

    public bool IsEmptyState
    {
        get
        {
            if (!mode.Stats.IsCycleInProgress) return true;
            isEmptyStateDisabled |= connection.IsConnectedToInternet;
            return !isEmptyStateDisabled;
        }
    }

    public string EmptyStateText => !connection.IsConnectedToInternet ? GameConsts.RuzOri.NoInternetConnection
        : mode.Manager.SessionInitModel == null || mode.Stats.IsCycleInProgress ? ""
        : GameConsts.RuzOri.CycleEndedError;

    public bool IsRetryButtonVisible => !mode.Stats.IsCycleInProgress && !connection.IsConnectedToInternet;
}
