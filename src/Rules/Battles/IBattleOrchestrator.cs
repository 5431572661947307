using Game.GuildBosses;

namespace Game.Battles;

/// Knows which battle goes on, and leads it from its start to its result.
public interface IBattleOrchestrator
{
    /// It stays after its end, until another one comes.
    BattleInfo? currBattleInfo { get; }

    /// Ends when the battle that is won has left the screen; at once where nobody speaks after it.
    Task LastWords { get; }

    void PlayerPotentialBattle(BattleInfo info);

    void StartBattle();

    /// Tells the modes of a victory before somebody speaks of it, and waits for the disk: whoever closes the game then has won all the same.
    Task SettleBeforeLastWords();

    /// Takes the battle off the screen and prepares what the player comes back to.
    Task BeforeEndBattle(bool isIntro);

    /// Tells the modes how it ended. Only the first result counts.
    void UpdateBattleResult(BattleInfoResult result, GuildBossDamageData? guildBossDamageData = null);

    /// The game ends: a battle that is not decided yet is a retreat.
    void ForcePlayerRunIfNeeded();

    void ResetCurrBattleInfo();
}
