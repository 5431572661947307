namespace Game.Screens.Dialogs;

/// Error messages of online features. Only one is shown at a time, and none during tutorials.
public interface IErrorDialogs
{
    /// Tells the player that there is no connection. retryAction is called when he has chosen to retry and there is a connection again.
    void DisplayConnectionError(Action? retryAction = null, Action? cancelAction = null);

    /// Tells the player about a server error in the arena. The error is reported to analytics even if no dialog can be shown. arenaName is the arena's name
    /// there.
    void DisplayInternalServerError(string analyticsEventName, int errorCode, string arenaName);
    void DisplayCycleEnded();

    /// Tells the player that the arena's cycle has ended, even if other screens are open.
    void DisplayCycleEndedAfterBattle();
}
