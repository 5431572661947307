/*
 * Copies five deprecated fields of guild boss progress into fields keyed by category and boss
 * type, using the two constants as keys. Introduce merges into what the new fields already hold,
 * and only then sets the old fields to null. Old data that is missing is skipped step by step.
 */
using Game.GuildBosses;
using Game.Saves;

namespace Game.Migrations;

/// Converts the saved progress against the guild boss to progress against the daily guild boss. Older versions of the game had only one kind of guild boss.
static class GuildBossCategoryMigration
{
    const GuildBossCategory EXISTING_CATEGORY = GuildBossCategory.DailyGuildBoss;
    const GuildBossType EXISTING_BOSS_TYPE = GuildBossType.Spider;

    public static void Introduce(PlayerData player)
    {
        var bosses = player.GetGuildBossesDataForCategory(EXISTING_CATEGORY);
        foreach (var (guild, old) in player.deprecatedGuildBossesData ?? [])
        {
            // Only fights against the spider are carried over. Other boss types in the old data
            // are dropped when it is cleared below.
            if (guild == "" || old?.GetValueOrDefault(EXISTING_BOSS_TYPE) is not { } spider) continue;
            var record = bosses.CreateIfMissing(guild).CreateIfMissing(EXISTING_BOSS_TYPE);
            foreach (var (difficulty, fights) in spider)
                if (fights != null) record[difficulty] = fights;
        }
        if (player.deprecatedGuildBossMaxUnlockedDifficulty is { } highest) player.GuildBossMaxUnlockedDifficultyPerType[EXISTING_BOSS_TYPE] = highest;
        if (player.deprecatedCurrentGuildBossCycleData is { } cycle) player.CurrentGuildBossCycleDataPerCategory[EXISTING_CATEGORY] = cycle;
        if (player.deprecatedGuildBossCyclesToRefresh is [_, ..] cycles)
            player.GuildBossCyclesToRefreshPerCategory.CreateIfMissing(EXISTING_CATEGORY).AddRange(cycles);
        // The higher damage wins: an old 500 replaces a stored 300, but not a stored 800.
        foreach (var (difficulty, damage) in player.deprecatedMaxDamagePerGuildBossDifficulty ?? [])
            if (damage > player.GetMaxDamageForGuildDifficulty(EXISTING_CATEGORY, EXISTING_BOSS_TYPE, difficulty))
                player.SetMaxDamageForGuildDifficulty(EXISTING_CATEGORY, EXISTING_BOSS_TYPE, difficulty, damage);

        // Must come last, since the steps above read these fields.
        player.deprecatedGuildBossesData = null;
        player.deprecatedGuildBossMaxUnlockedDifficulty = null;
        player.deprecatedCurrentGuildBossCycleData = null;
        (player.deprecatedGuildBossCyclesToRefresh, player.deprecatedMaxDamagePerGuildBossDifficulty) = (null, null);
    }
}
