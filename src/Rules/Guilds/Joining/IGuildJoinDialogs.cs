using Game.Cloud;

namespace Game.Guilds.Joining;

/// The messages and questions while the player joins a guild.
public interface IGuildJoinDialogs
{
    void TellWait(long seconds);
    void TellLocked(string lockedText);
    void TellFull();
    void TellTooWeak(int requiredPower, int playerPower);
    void TellNotConnected();
    void TellError(ErrorData error);

    /// Asks a player who already has a guild. False if he stays in it.
    Task<bool> ConfirmSwitch(string guildName, bool isRequest);
    /// Until the result is disposed.
    IDisposable ShowAsking();
    /// Ends when the player has closed it.
    Task TellRequestSent();
    /// Leads to the guild's screen. Ends when the player has closed it.
    Task Welcome(string guildName);
}
