namespace Game.GuildBosses;

public enum GuildBossCategory { DailyGuildBoss, WeeklyGuildBoss }
