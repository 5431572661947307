using Game.GuildBosses;

namespace Game.Battles;

/// Knows which battle goes on, and leads it from its start to its result.
public interface IBattleOrchestrator
{
    /// The battle that goes on, or else the last one.
    BattleInfo? currBattleInfo { get; }

    /// Ends when the won battle has left the screen, or at once if no story is told after it.
    Task FinalDialogTask { get; }

    void PlayerPotentialBattle(BattleInfo info);

    void StartBattle();

    /// Tells the modes of a victory before the story after it, and waits for the disk: a player who closes the game then has won all the same.
    Task SettleBeforeFinalDialog();

    /// Takes the battle off the screen and prepares what the player comes back to.
    Task BeforeEndBattle(bool isIntro);

    /// Tells the modes how the battle ended. Only the first result counts.
    void UpdateBattleResult(BattleInfoResult result, GuildBossDamageData? guildBossDamageData = null);

    /// Called when the game is closed: a battle that isn't decided yet counts as a retreat.
    void ForcePlayerRunIfNeeded();

    void ResetCurrBattleInfo();
}
