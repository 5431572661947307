using Game.Characters;

namespace Game.GuildBosses.Dialogs;

/// Which boss a dialog tells of.
public sealed record GuildBossDialogRequest(GuildBossCategory category, string cycleId, GuildBossType bossType,
    GuildBossDifficulty difficulty, int bossHealth, FactionGroup? factionGroup);
