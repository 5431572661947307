using Game.Characters;

namespace Game.Battles.Flow;

/// Hears how a battle goes, beside what the board shows: the HUD, the log, the statistics. The battle waits for the tasks that a
/// listener returns.
public interface IBattleListener
{
    /// Moves the camera to the new area.
    ValueTask OnWaveStarting(int wave, CancellationToken cancellationToken) => default;

    /// Tells the story before or after a wave.
    ValueTask OnWaveDialog(int wave, bool isStart, CancellationToken cancellationToken) => default;
    ValueTask OnTurnAnnouncement(bool isEnemyTurn, CancellationToken cancellationToken) => default;

    /// Called between the turns of an instant battle, which waits for nothing else.
    ValueTask YieldForInstantBattleUiIfNeeded(CancellationToken cancellationToken) => default;

    void OnBattleStarted() { }
    void OnWaveStarted(int wave, int totalWaves) { }
    void OnTurnStarted(bool isEnemyTurn, int turnsTaken) { }
    void OnTurnTaken() { }
    void OnCharacterLifeStateChanged(ICharacter character) { }
}
