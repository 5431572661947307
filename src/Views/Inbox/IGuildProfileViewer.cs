namespace Game.Inbox;

/// Shows a guild's profile from an invitation or a recruiting message. Bound in the kingdom's container.
public interface IGuildProfileViewer
{
    /// Shows the profile of a guild. With isInvite, the player can accept the guild's invitation there. False if the guild can't be loaded.
    Task<bool> TryShowGuildProfile(string? guildId, bool isInvite = true, CancellationToken cancellationToken = default);
}
