namespace Game.Inbox;

/// Shows the guild of an invitation or of a call for members. Bound in the kingdom's container.
public interface IGuildInvitationViewer
{
    /// False when the guild can't be looked up.
    Task<bool> TryShowGuildProfile(string? guildId, bool isInvite = true, CancellationToken cancellationToken = default);
}
