using Game.GuildBosses;

namespace Game.Battles;

/// Knows which battle goes on, and leads it from its start to its result.
public interface IBattleOrchestrator
{
    /// It stays after its end, until another one comes.
    BattleInfo? currBattleInfo { get; }

    void PlayerPotentialBattle(BattleInfo info);

    void StartBattle();

    /// Takes the battle off the screen and prepares what the player comes back to.
    Task BeforeEndBattle(bool isIntro);

    /// Tells the modes how it ended. Only the first result counts.
    void UpdateBattleResult(BattleInfoResult result, GuildBossDamageData? guildBossDamageData = null);

    /// The game ends: a battle that is not decided yet is a retreat.
    void ForcePlayerRunIfNeeded();

    void ResetCurrBattleInfo();
}
