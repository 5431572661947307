namespace Game.Guilds.Hall;

/// What the guild's page shows. The list may be there for a member who looks for another guild.
public sealed record GuildScreensContainerState(GuildScreensContainerState.GuildScreen guildScreen, ActiveGuildScreenState? activeGuildScreenState = null,
    bool isSearchingFromActiveGuild = false)
{
    public enum GuildScreen { Locked = 0, GuildList = 1, ActiveGuild = 2, ArenaPlayerNotReady = 3 }
}
