using Game.Battles;
using Game.Campaign;
using Game.Completion.Titles;
using Game.Players;
using Game.Stages;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.GuildBosses;

/// The titles of battles against guild bosses. They never mention a defeat, since only the damage matters.
sealed class GuildBossResultTitles(ILocalPlayerProvider players) : IResultTitleFactory
{
    public bool Supports(IBattleStageData stage) => stage is GuildBossStageData;

    public CompletionScreenTitleAreaViewModel OfVictory(BattleInfo battle, StageStars? stars, BattleCompletionStats best) =>
        new("Guilds.Results".Translate(), CompletionScreenTitleBannerState.Guild)
        {
            Subtitle = GameConsts.GuildBoss.CompletionScreen.SubtitleText(battle.guildBossCategory,
                battle.guildBossDifficulty, battle.guildBossDamageData.didKill),
            PerformanceSummary = ResultTitleFactory.TimeLine(battle.completionStats),
            PerformanceDamageSummary = DamageLine(battle),
        };

    public CompletionScreenTitleAreaViewModel OfDefeat(BattleInfo battle) => OfVictory(battle, stars: null, best: default);

    /// Creates the line on the result screen with the most damage that the player has dealt to this guild boss in one battle. If this battle's damage is a
    /// new record, saves it.
    PerformanceLine DamageLine(BattleInfo battle)
    {
        var (data, damage) = (players.LocalPlayer!.data, battle.guildBossDamageData.damage);
        var best = data.GetMaxDamageForGuildDifficulty(battle.guildBossCategory, battle.guildBossType, battle.guildBossDifficulty);
        var isBetter = best < damage;
        if (isBetter) data.SetMaxDamageForGuildDifficulty(battle.guildBossCategory, battle.guildBossType, battle.guildBossDifficulty, damage);
        var (name, color) =
            isBetter ? ("Completion.NewBestDamage", ColorsLibraryConsts.TEXT_SHINY_YELLOW) : ("Completion.BestDamage", ColorsLibraryConsts.TEXT_SHINY_BLUE);
        var shown = isBetter ? GameConsts.GuildBoss.CompletionScreen.StringifyDamage(damage) : best.ToGameString();
        return new($"{name.Translate().With(':')} {shown}", DataLoader.Table<ColorsLibraryObject>().GetColor(color), "attack");
    }
}
