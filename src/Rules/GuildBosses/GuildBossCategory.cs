using Infrastructure.Enums;

namespace Game.GuildBosses;

public enum GuildBossCategory { DailyGuildBoss, WeeklyGuildBoss }

public static class GuildBossCategoryExtensions
{
    /// The spider comes every day; of the riders one a week.
    public static bool IsBossTypeValid(this GuildBossCategory category, GuildBossType bossType) => category switch
    {
        GuildBossCategory.DailyGuildBoss => bossType == GuildBossType.Spider,
        GuildBossCategory.WeeklyGuildBoss =>
            bossType is GuildBossType.PestilenceRider or GuildBossType.WarRider or GuildBossType.FamineRider or GuildBossType.DeathRider,
        _ => SwitchCaseUtils.LogErrorAndReturn($"Unknown guild boss category {category}", false),
    };
}
