/*
 * Fans each battle event out to the listeners in a list that is only fetched when the first event
 * arrives. Events that return a ValueTask go through Ask, which starts the listeners together and
 * completes when all are done. The void events go through Notify, which calls them one after
 * another.
 */
using Game.Characters;

namespace Game.Battles.Flow;

/// Passes battle events to several listeners and waits for all of them together.
public sealed class CompositeBattleListener(Lazy<IReadOnlyList<IBattleListener>> listeners) : IBattleListener
{
    public ValueTask OnWaveStarting(int wave, CancellationToken cancellationToken) => Ask(listener => listener.OnWaveStarting(wave, cancellationToken));

    public ValueTask OnWaveDialog(int wave, bool isStart, CancellationToken cancellationToken) =>
        Ask(listener => listener.OnWaveDialog(wave, isStart, cancellationToken));

    public ValueTask OnTurnAnnouncement(bool isEnemyTurn, CancellationToken cancellationToken) =>
        Ask(listener => listener.OnTurnAnnouncement(isEnemyTurn, cancellationToken));

    public ValueTask YieldForInstantBattleUiIfNeeded(CancellationToken cancellationToken) =>
        Ask(listener => listener.YieldForInstantBattleUiIfNeeded(cancellationToken));

    public void OnBattleStarted() => Notify(listener => listener.OnBattleStarted());

    public void OnWaveStarted(int wave, int totalWaves) => Notify(listener => listener.OnWaveStarted(wave, totalWaves));

    public void OnTurnStarted(bool isEnemyTurn, int turnsTaken) => Notify(listener => listener.OnTurnStarted(isEnemyTurn, turnsTaken));

    public void OnTurnTaken() => Notify(listener => listener.OnTurnTaken());

    public void OnCharacterLifeStateChanged(ICharacter character) => Notify(listener => listener.OnCharacterLifeStateChanged(character));

    /// <summary>
    /// WhenAll enumerates the query, so listeners start in list order, each running until its first
    /// real wait. A task that fails later doesn't stop the others, which are still awaited. An
    /// empty list completes at once.
    /// </summary>
    ValueTask Ask(Func<IBattleListener, ValueTask> question) => new(Task.WhenAll(listeners.Value.Select(listener => question(listener).AsTask())));

    /// <summary>
    /// Runs in list order on the caller's thread. An exception from one listener ends the loop, so
    /// those after it miss the event.
    /// </summary>
    void Notify(Action<IBattleListener> news)
    {
        foreach (var listener in listeners.Value) news(listener);
    }
}
