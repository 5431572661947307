using Game.Characters;

namespace Game.Battles.Flow;

/// Receives the events of a battle, for the HUD, the log and statistics. The battle waits for the returned tasks.
public interface IBattleListener
{
    /// Called before a wave begins, to move the camera to its area.
    ValueTask OnWaveStarting(int wave, CancellationToken cancellationToken) => default;

    /// Called before and after a wave, to show its dialogs.
    ValueTask OnWaveDialog(int wave, bool isStart, CancellationToken cancellationToken) => default;
    ValueTask OnTurnAnnouncement(bool isEnemyTurn, CancellationToken cancellationToken) => default;

    /// Called between the turns of an instant battle, to keep the user interface responsive.
    ValueTask YieldForInstantBattleUiIfNeeded(CancellationToken cancellationToken) => default;

    void OnBattleStarted() { }
    void OnWaveStarted(int wave, int totalWaves) { }
    void OnTurnStarted(bool isEnemyTurn, int turnsTaken) { }
    void OnTurnTaken() { }
    void OnCharacterLifeStateChanged(ICharacter character) { }
}
