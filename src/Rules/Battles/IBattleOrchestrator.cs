using Game.GuildBosses;

namespace Game.Battles;

/// Controls the running battle from its start to its result.
public interface IBattleOrchestrator
{
    /// The running battle, or the last one.
    BattleInfo? currBattleInfo { get; }

    /// Completes when the battle's scene is closed after a victory, or immediately if no dialog follows it.
    Task FinalDialogTask { get; }

    void PlayerPotentialBattle(BattleInfo info);

    void StartBattle();

    /// Passes a victory to the game modes before its final dialog, and waits until it is saved, so that it counts even if the player closes the game then.
    Task SettleBeforeFinalDialog();

    /// Closes the battle's scene and prepares the screen that follows. isIntro is true for the first battle of a new player, which ends with flames instead
    /// of a result screen.
    Task BeforeEndBattle(bool isIntro);

    /// Passes the result to the game modes. Later calls have no effect.
    void UpdateBattleResult(BattleInfoResult result, GuildBossDamageData? guildBossDamageData = null);

    /// Called when the game is closed. An undecided battle counts as a retreat.
    void ForcePlayerRunIfNeeded();

    void ResetCurrBattleInfo();
}
