using Game.Characters;

namespace Game.Battles.Flow;

/// Hears how a battle goes, beside what the board shows: the HUD, the log, the statistics. Whoever returns a task is waited
/// for.
public interface IBattleListener
{
    /// The camera goes to the new area.
    ValueTask OnWaveStarting(int wave, CancellationToken cancellationToken) => default;

    /// A story is told.
    ValueTask OnWaveDialog(int wave, bool isStart, CancellationToken cancellationToken) => default;
    ValueTask OnTurnAnnouncement(bool isEnemyTurn, CancellationToken cancellationToken) => default;

    /// Between the turns of a battle that waits for nothing else.
    ValueTask YieldForInstantBattleUiIfNeeded(CancellationToken cancellationToken) => default;

    void OnBattleStarted() { }
    void OnWaveStarted(int wave, int totalWaves) { }
    void OnTurnStarted(bool isEnemyTurn, int turnsTaken) { }
    void OnTurnTaken() { }
    void OnCharacterLifeStateChanged(ICharacter character) { }
}
