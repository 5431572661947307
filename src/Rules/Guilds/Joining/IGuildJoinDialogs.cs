using Game.Cloud;

namespace Game.Guilds.Joining;

/// Tells the player why he can't join a guild now, asks him for confirmation, or welcomes him.
public interface IGuildJoinDialogs
{
    void ReportWait(long seconds);
    void ReportLocked(string lockedText);
    void ReportFull();
    void ReportTooWeak(int requiredPower, int playerPower);
    void ReportNotConnected();
    void ReportError(ErrorData error);

    /// Asks a player who already has a guild whether he wants to leave it for this one. False if he wants to stay. isRequest is true if the new guild must
    /// accept him first.
    Task<bool> ConfirmSwitch(string guildName, bool isRequest);
    /// Shows a loading dialog while the player's request to join a guild is sent. Disposing the result closes it.
    IDisposable ShowAsking();
    /// Tells the player that his request to join a guild was sent. Completes when he has closed the dialog.
    Task ReportRequestSent();
    /// Welcomes the player and offers to open the guild's screen. Completes when he has closed the dialog.
    Task Welcome(string guildName);
}
