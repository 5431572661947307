using Infrastructure.Wiring;

namespace Engine;

/// How a scene shall be loaded.
public sealed record SceneLoadOptions
{
    /// Takes the place of all other scenes.
    public bool IsSingle { get; init; }

    /// The container whose services the scene sees, else those of the game.
    public Container? Parent { get; init; }

    /// What the caller gives along; bound before the scene's own services.
    public Action<Container>? Bindings { get; init; }

    /// Sees the finished container before anything of the scene begins to live.
    public Action<Container>? Ready { get; init; }
}

/// A scene on its way.
public sealed class SceneLoadOperation
{
    readonly TaskCompletionSource<Scene> done = new();
    TaskCompletionSource? held;

    /// How much of what it will show is drawn. At 1 the scene joins the others, unless it is held back.
    public float Progress { get; internal set; }

    /// False holds back a scene that is built, before its services are made. Once it may, it joins without waiting for another frame.
    public bool MayJoin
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
