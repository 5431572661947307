namespace Tests.Walks;

/// Plays a story of random steps, and compares the game with a small model of what must always be true. Any exception is a failure.
/// Each story has its own instance.
abstract class RandomWalk : IDisposable
{
    readonly List<string> log = [];

    /// All possible steps. Called before Begin.
    public abstract IReadOnlyList<WalkAction> Actions { get; }

    public virtual int MaxSteps => 30;

    /// What has happened so far. Shown with a failure.
    public IReadOnlyList<string> Log => log;

    /// <param name="random">Depends only on the seed, not on the steps.</param>
    public virtual void Begin(Random random) { }

    /// Called after each step.
    public virtual void Check() { }

    /// Called after the last step.
    public virtual void End() { }

    public virtual void Dispose() { }

    public void Tell(string line) => log.Add(line);
}

/// <param name="Weight">How often the step is chosen, relative to the others.</param>
sealed record WalkAction(string Name, int Weight, Action<Random> Run);

/// Has its own seed, so that it does the same if other steps are left out.
readonly record struct WalkStep(string Action, int Seed)
{
    public override string ToString() => $"{Action}/{Seed}";
}
