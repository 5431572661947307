using Game.Characters;

namespace Game.GuildBosses.Dialogs;

/// The guild boss for which a dialog shows the possible rewards or the list of attackers.
public sealed record GuildBossDialogRequest(GuildBossCategory category, string cycleId, GuildBossType bossType,
    GuildBossDifficulty difficulty, int bossHealth, FactionGroup? factionGroup);
