namespace Game.Guilds;

public enum GuildJoinType { Open, InviteOnly }
