/*
 * Fills the places in the container that a running game would fill: the scheduler, the update
 * manager and the timer are one shared object whose time stands at 0 and which calls nobody back.
 * Bind registers it, together with an application object and a local cloud, before the installers
 * run.
 */
using Backend.Local;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Server;

/// A game loop without frames. Some services require one, but are never used on the server.
sealed class NullGameLoop : IFrameScheduler, IUpdateManager<IManagedUpdatable>, IGameLoopTimer
{
    public int Frame => 0;
    public double Time => 0;
    public double UnscaledTime => 0;
    public float Delta => 0;
    public float UnscaledDelta => 0;

    public static void Bind(Container container)
    {
        var gameLoop = new NullGameLoop();
        container.BindInstance<IFrameScheduler>(gameLoop);
        container.BindInstance<IUpdateManager<IManagedUpdatable>>(gameLoop);
        container.BindInstance<IGameLoopTimer>(gameLoop);
        container.BindInstance(new Application());
        // Bound as a method because the cloud needs the container itself.
        container.BindMethod<ICloud>(projectContainer => new LocalCloud(projectContainer, new()));
    }

    /// <summary>
    /// Waiting for a frame, a condition or a delay ends only by cancellation, so code that awaits
    /// one without a cancellable token hangs forever.
    /// </summary>
    public Task Next(CancellationToken token) => Never(token);
    public Task Until(Func<bool> test, CancellationToken token) => Never(token);
    public Task Delay(double seconds, bool unscaled, CancellationToken token) => Never(token);

    public void Register(IManagedUpdatable updatable) { }
    public void Unregister(IManagedUpdatable updatable) { }

    /// <summary>
    /// The callback is dropped, so Start has nothing to run.
    /// </summary>
    public void Init(TimeSpan interval, Action callback) { }
    public void Start() { }
    public void Stop() { }

    static Task Never(CancellationToken token) => Task.Delay(Timeout.Infinite, token);
}
