using Game.Tutorials.Tags;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Tutorials.Steps;

/// One play of a step: what it is aimed at, whom it may ask, and when it has to stop.
public sealed class TutorialStepContext(Container services, Func<TutorialsItemData, Task> show, Stack<IDisposable> locks, CancellationToken token) : IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();
    bool isFinished;

    public ITaggedObject? TaggedObject { get; set; }
    public CancellationToken Token => token;

    public T Get<T>() where T : class => services.Get<T>();
    public T? TryGet<T>() where T : class => services.TryGet<T>();

    /// The player has done it. That counts also before anybody waits for it.
    public void Finish() => isFinished = true;

    /// Waits until the player has done it. If what he should touch is gone, the step is cancelled.
    public async Task WaitForFinish()
    {
        await FrameScheduler.Current.Until(() => isFinished || TaggedObject is { IsAlive: false }, token);
        if (!isFinished) throw new OperationCanceledException("What the step pointed at is gone");
    }

    /// Until the step is over.
    public void Listen(Action begin, Action end) => subscriptionSet.To(begin, end);
    public void Listen<TSignal>(Action<TSignal> listener) => subscriptionSet.To(Get<IProjectContextSignalBus>(), listener);

    /// For what is found only while the step runs.
    public Task RefreshTutorialItems(TutorialsItemData items) => show(items);

    /// Counted, and opened at the latest when the lesson is over.
    public void LockInput() => locks.Push(Get<ITutorialScreenController>().LockInput());
    public void UnlockInput()
    {
        if (locks.TryPop(out var last)) last.Dispose();
    }

    public void Dispose() => subscriptionSet.Dispose();
}
