using Game.Cloud;

namespace Game.Guilds.Joining;

/// What the player is told and asked on the way into a guild.
public interface IGuildJoinDialogs
{
    void TellWait(long seconds);
    void TellLocked(string lockedText);
    void TellFull();
    void TellTooWeak(int requiredPower, int playerPower);
    void TellNotConnected();
    void TellError(ErrorData error);

    /// For who has a guild already. False when the player stays.
    Task<bool> ConfirmSwitch(string guildName, bool isRequest);
    /// Until the result is disposed.
    IDisposable ShowAsking();
    /// Ends when the player has closed it.
    Task TellRequestSent();
    /// Leads to the guild's screen. Ends when the player has closed it.
    Task Welcome(string guildName);
}
