namespace Game.Inbox;

/// The guilds' side of an invitation, bound in the kingdom's container.
public interface IGuildInvitations
{
    /// False when the guild can't be looked up.
    Task<bool> TryShowGuildProfile(string? guildId);
}
