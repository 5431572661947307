/*
 * Hands the local player to code that may ask before he exists. Set only stores him; TriggerReady
 * publishes him, runs the callbacks of RunWhenLocalPlayerReady, then those of RunAfterReady, and
 * completes LocalPlayerAsync last. Later registrations run at once, in the caller.
 */
using Infrastructure.Logging;

namespace Game.Players;

public sealed class LocalPlayerProvider : ILocalPlayerProvider, IMutableLocalPlayerProvider
{
    readonly Queue<Action<IPlayer>> whenReady = new();
    readonly Queue<Action> afterReady = new();
    readonly TaskCompletionSource<IPlayer> arrival = new(TaskCreationOptions.RunContinuationsAsynchronously);
    IPlayer? next;
    bool hasEverybodySeenThePlayer;

    public IPlayer? LocalPlayer { get; private set; }
    public Task<IPlayer> LocalPlayerAsync => arrival.Task;

    public void RunWhenLocalPlayerReady(Action<IPlayer> onReady)
    {
        if (LocalPlayer is { } player) onReady(player);
        else whenReady.Enqueue(onReady);
    }

    public void RunAfterReady(Action onReady)
    {
        if (hasEverybodySeenThePlayer) onReady();
        else afterReady.Enqueue(onReady);
    }

    public void Set(IPlayer player) => next = player;

    public void TriggerReady()
    {
        // Published before the loop, so a callback that registers another one gets it run
        // immediately.
        var player = LocalPlayer = next ?? throw new InvalidOperationException("There is no player to show.");
        while (whenReady.TryDequeue(out var callback)) Run(() => callback(player));
        // Set only once the first queue is empty, so RunAfterReady calls made by its callbacks
        // still wait.
        hasEverybodySeenThePlayer = true;
        while (afterReady.TryDequeue(out var callback)) Run(callback);
        // On a repeated call this does nothing, and the task keeps the first player.
        arrival.TrySetResult(player);
    }

    /// Runs a callback. An exception in it must not prevent the others from being called.
    static void Run(Action callback)
    {
        try { callback(); }
        catch (Exception e) { VududuzLogger.LogReportedException(e, nameof(LocalPlayerProvider)); }
    }
}
