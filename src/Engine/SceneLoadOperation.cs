using Infrastructure.Wiring;

namespace Engine;

/// How a scene is loaded: instead of the other scenes or in addition to them, and with which container and bindings.
public sealed record SceneLoadOptions
{
    /// If true, loading the scene removes all other scenes.
    public bool IsSingle { get; init; }

    /// The parent of the scene's container. Null: the game's container.
    public Container? Parent { get; init; }

    /// Registers additional services for the scene. Called before the scene registers its own.
    public Action<Container>? Bindings { get; init; }

    /// Called with the scene's service container when all its services are bound, before any component becomes active.
    public Action<Container>? Ready { get; init; }
}

public sealed class SceneLoadOperation
{
    readonly TaskCompletionSource<Scene> done = new();
    TaskCompletionSource? held;

    /// The share of the scene's graphics that is ready. At 1 the scene is added, unless MayActivate is false.
    public float Progress { get; internal set; }

    /// False makes the scene wait when its objects and graphics are ready, before its services are created. Setting it to true adds the scene in the same
    /// frame.
    public bool MayActivate
    {
        get => held is null;
        set
        {
            var before = held;
            held = value ? null : before ?? new();
            if (value) before?.SetResult();
        }
    }

    public bool IsDone => done.Task.IsCompleted;
    public Task<Scene> Done => done.Task;

    internal Task Allowed => held?.Task ?? Task.CompletedTask;

    internal void End(Scene scene) => done.TrySetResult(scene);
    internal void Fail(Exception e) => done.TrySetException(e);
}
