using Engine;
using Game.Battles;
using Game.Cloud;
using Game.Completion.Actions;
using Game.Identity;
using Game.Players;
using Game.Screens.Dialogs;
using Game.Screens.Tooltips;
using Game.Stages;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;

namespace Game.GuildBosses;

/// The buttons on the result screen of a battle against a guild boss. The player can repeat the battle there as long as he has keys, which pay for it.
sealed class GuildBossResultActions(
    BattleButtonFactory buttons, ILocalPlayerProvider players, ILocalArenaPlayerProvider arenaPlayers, GuildBossesDataObject bosses,
    IGuildBossBattleService battles, IInternetConnectionManager connection, IErrorDialogs errorDialogs, IInfoTooltipManager tooltips)
    : IResultButtonsFactory, IBattleModeOptions
{
    public bool NeedsConnection => true;

    public bool Supports(IBattleStageData stage) => stage is GuildBossStageData;

    public IBattleStageFlowBottomActionsViewModel AfterVictory(BattleInfo battle)
    {
        if (arenaPlayers.LocalArenaPlayer is { HasGuild: false }) return StageBattleStageFlowBottomActionsViewModel.Continue();
        var replayButton = buttons.Replay(battle, ButtonColorPreset.Positive);
        return new StageBattleStageFlowBottomActionsViewModel(left: buttons.EditTeam(battle), right: replayButton with
        {
            BannerText = battle.IsQuickBattle ? "QuickBattle.Ribbon".Translate() : null,
            OnClick = FightAgain,
        });

        void FightAgain(CancellationToken token, object button)
        {
            if (!connection.IsConnectedToInternet) errorDialogs.DisplayConnectionError(() => FightAgain(token, button));
            else replayButton.OnClick?.Invoke(token, button);
        }
    }

    public IBattleStageFlowBottomActionsViewModel AfterDefeat(BattleInfo battle) => AfterVictory(battle);

    /// Creates the toggle for quick battles, which are simulated without being shown. Null except for the daily boss. There, the toggle is locked until the
    /// player has earned the boss's best chest in a single battle.
    public QuickBattleToggleData? CreateQuickBattleToggle(BattleInfo battle)
    {
        if (battle.guildBossCategory != GuildBossCategory.DailyGuildBoss) return null;
        var (category, type, difficulty, data) = (battle.guildBossCategory, battle.guildBossType, battle.guildBossDifficulty, players.LocalPlayer!.data);
        var required = bosses.bossesData[type]?.difficultyData[difficulty]?.rewards is [.., var last] ? last.requiredDamage : 0;
        var best = data.GetMaxDamageForGuildDifficulty(category, type, difficulty);
        var isLocked = required == 0 || best < required;
        battle.IsQuickBattle = !isLocked && data.GetQuickBattlePreferredForGuildDifficulty(category, type, difficulty);
        return new(isLocked, () => battle.IsQuickBattle, isOn =>
        {
            battle.IsQuickBattle = isOn;
            data.SetQuickBattlePreferredForGuildDifficulty(category, type, difficulty, isOn);
        }, tapped => ExplainLock(tapped, required, best), ShowCounterweight: true);
    }

    /// True if the battle can still begin. False if the weekly boss has left, or if the player is no longer in a guild. The daily boss is always available.
    public bool IsStillAvailable(BattleInfo battle)
    {
        var hasGuild = arenaPlayers.LocalArenaPlayer is not { HasGuild: false };
        if (hasGuild && (battle.guildBossCategory == GuildBossCategory.DailyGuildBoss
            || battles.IsBossAvailable(battle.guildBossCategory, battle.guildBossType)))
            return true;
        CharacterAlertDialog.LoadOkDialog((hasGuild ? "Guilds.EndedLabel" : "Playmode.GuildBosses.JoinFirst").Translate(),
            battle.guildBossCategory.Translate());
        return false;
    }

    void ExplainLock(object tapped, int required, int best)
    {
        if (tapped is not ISceneElement { Object.IsAlive: true } button) return;
        tooltips.ShowTooltipUsingPayload(new(button.Object, new()
        {
            Title = "QuickBattle".Translate(),
            Description = "QuickBattle.Locked.Description".Translate(),
            ListItems =
            [
                new(null, "QuickBattle.Locked.RequiredDamage".Translate(), required.ToGameString()),
                new(null, "QuickBattle.Locked.YourBestDamage".Translate(), best.ToGameString()),
            ],
        }));
    }
}
