namespace Game.Screens.Dialogs;

/// What an online mode has to say when the server, the connection or its season lets the player down. One at a time, and never during a tutorial.
public interface IErrorDialogs
{
    /// The retry runs as soon as there is a connection.
    void DisplayConnectionError(Action? retryAction = null, Action? cancelAction = null);

    /// Analytics hear of it in any case.
    void DisplayInternalServerError(string analyticsEventName, int errorCode, string arenaName);
    void DisplayCycleEnded();

    /// Whatever else is open.
    void DisplayCycleEndedAfterBattle();
}
