using Game.Tutorials.Tags;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Tutorials.Steps;

/// The context of a running tutorial step: the object on the screen that the step is about, the services, and a token that cancels the step.
public sealed class TutorialStepContext(Container services, Func<TutorialsItemData, Task> show, Stack<IDisposable> locks, CancellationToken token) : IDisposable
{
    readonly SubscriptionSet subscriptionSet = new();
    bool isFinished;

    public ITaggedObject? TaggedObject { get; set; }
    public CancellationToken Token => token;

    public T Get<T>() where T : class => services.Get<T>();
    public T? TryGet<T>() where T : class => services.TryGet<T>();

    /// Marks this step of the tutorial as completed. Can be called before WaitForFinish.
    public void Finish() => isFinished = true;

    /// Waits until the tutorial step is completed. Throws OperationCanceledException if the object at which the step points no longer exists.
    public async Task WaitForFinish()
    {
        await FrameSchedulerProvider.Current.Until(() => isFinished || TaggedObject is { IsAlive: false }, token);
        if (!isFinished) throw new OperationCanceledException("What the step pointed at is gone");
    }

    /// Calls `begin` to subscribe to an event, and `end` to unsubscribe when this step of the tutorial ends.
    public void Listen(Action begin, Action end) => subscriptionSet.To(begin, end);
    public void Listen<TSignal>(Action<TSignal> listener) => subscriptionSet.To(Get<IProjectContextSignalBus>(), listener);

    /// Updates what the tutorial shows. Needed for steps that find the object to highlight only after they have started.
    public Task RefreshTutorialItems(TutorialsItemData items) => show(items);

    /// Blocks input. Each call needs an UnlockInput, but all locks end with the tutorial at the latest.
    public void LockInput() => locks.Push(Get<ITutorialScreenStackAdapter>().LockInput());
    public void UnlockInput()
    {
        if (locks.TryPop(out var last)) last.Dispose();
    }

    public void Dispose() => subscriptionSet.Dispose();
}
