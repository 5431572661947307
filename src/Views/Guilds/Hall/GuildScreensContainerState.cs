namespace Game.Guilds.Hall;

/// The content of the guild screen. isSearchingFromActiveGuild is true if a guild member is looking at other guilds.
public sealed record GuildScreensContainerState(GuildScreensContainerState.GuildScreen guildScreen, ActiveGuildScreenState? activeGuildScreenState = null,
    bool isSearchingFromActiveGuild = false)
{
    public enum GuildScreen { Locked = 0, GuildList = 1, ActiveGuild = 2, ArenaPlayerNotReady = 3 }
}
