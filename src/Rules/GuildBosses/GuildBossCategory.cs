using Infrastructure.Enums;

namespace Game.GuildBosses;

public enum GuildBossCategory { DailyGuildBoss, WeeklyGuildBoss }

public static class GuildBossCategoryExtensions
{
    /// True if the boss belongs to the category: the spider is fought daily, each of the riders for a week.
    public static bool IsBossTypeValid(this GuildBossCategory category, GuildBossType bossType) => category switch
    {
        GuildBossCategory.DailyGuildBoss => bossType == GuildBossType.Spider,
        GuildBossCategory.WeeklyGuildBoss =>
            bossType is GuildBossType.PestilenceRider or GuildBossType.WarRider or GuildBossType.FamineRider or GuildBossType.DeathRider,
        _ => SwitchCaseUtils.LogErrorAndReturn($"Unknown guild boss category {category}", false),
    };
}
