namespace Tests.Walks;

/// A story of random steps, held against a small model of what must always be true. Whatever throws in it has found a fault.
/// Each story is played by an instance of its own.
abstract class RandomWalk : IDisposable
{
    readonly List<string> log = [];

    /// All that may happen. Asked before the story begins.
    public abstract IReadOnlyList<WalkAction> Actions { get; }

    public virtual int MaxSteps => 30;

    /// For whoever reads about a failure.
    public IReadOnlyList<string> Log => log;

    /// <param name="dice">The same for a seed, however many steps are left out.</param>
    public virtual void Begin(Random dice) { }

    /// After each step.
    public virtual void Check() { }

    /// After the last one.
    public virtual void End() { }

    public virtual void Dispose() { }

    public void Tell(string line) => log.Add(line);
}

/// <param name="Weight">How often it happens, compared with the others.</param>
sealed record WalkAction(string Name, int Weight, Action<Random> Run);

/// Each has dice of its own, so that it stays the same without those before it.
readonly record struct WalkStep(string Action, int Seed)
{
    public override string ToString() => $"{Action}/{Seed}";
}
