namespace Game.Screens.Dialogs;

/// Error messages of online features. Only one is shown at a time, and none during tutorials.
public interface IErrorDialogs
{
    /// retryAction is called when the player has chosen to retry and there is a connection again.
    void DisplayConnectionError(Action? retryAction = null, Action? cancelAction = null);

    /// The error is reported to analytics even if no dialog can be shown.
    void DisplayInternalServerError(string analyticsEventName, int errorCode, string arenaName);
    void DisplayCycleEnded();

    /// Shows the message even if other screens are open.
    void DisplayCycleEndedAfterBattle();
}
