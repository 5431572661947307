/*
 * Translates battle events into calls on the battle UI. The start of the battle resets the HUD and
 * connects the boss damage counter to the battle state; later events move the camera, announce
 * turns and update the turn counter.
 */
using Game.Battles.Control.Scripts;
using Game.Battles.Flow;
using Game.Stages;
using Game.Wording;

namespace Game.Battles.Hud;

/// Updates the HUD with the events of the battle.
public sealed class BattleUIListener(BattleEngineUtils battle, IBattleUI battleUI, BattleTutorialScript tutorial) : IBattleListener
{
    /// <summary>
    /// A campaign stage without a title matches no earlier case and falls through to the empty
    /// string, as does missing stage data.
    /// </summary>
    public static string GetStageTitle(BattleInfo info) => info.StageData switch
    {
        RovuvodeStageData or VazovidiStageData => info.Title ?? "",
        CampaignStageData when info.Title != null => $"{info.Title} ({info.difficulty.Translate()})",
        GuildBossStageData => $"{info.guildBossCategory.Translate()} ({info.guildBossDifficulty.Translate()})",
        _ => "",
    };

    public void OnBattleStarted()
    {
        var info = battle.BattleInfo;
        battleUI.HideDynamicHudElements(shouldHideCharacterInfo: true);
        battleUI.SetStageName(GetStageTitle(info));
        // A tutorial script that starts with free play is passed as null, so the HUD is set up as
        // for an unscripted battle.
        battleUI.ToggleUIElements(info, tutorial.Script?.battleConfig is { StartsWithFreePlay: false } script ? script : null);
        battleUI.SetBossTurnCounter(0);
        battleUI.SetBossDamageCounter(0);
        battle.BattleState.OnBossDamageTaken += battleUI.SetBossDamageCounter;
    }

    /// <summary>
    /// Waves count from 0, so the camera is placed at the first one without animation.
    /// </summary>
    public ValueTask OnWaveStarting(int wave, CancellationToken cancellationToken) =>
        battleUI.AdjustCameraPositionToWave(battle.BattleMapManager.BattleMapData.Waves[wave], shouldAnimate: wave > 0, cancellationToken);

    public ValueTask OnTurnAnnouncement(bool isEnemyTurn, CancellationToken cancellationToken) => battleUI.ShowTurnAnnouncement(isEnemyTurn, cancellationToken);
    public void OnTurnStarted(bool isEnemyTurn, int turnsTaken) => battleUI.SetBossTurnCounter(turnsTaken);
}
