using Infrastructure.Signals;

namespace Engine;

/// The part that subscribes components to signals and events. Subscriptions end with the component; disposing the returned object ends one sooner.
partial class Component
{
    SubscriptionSet? whileAlive, whileOn;
    IDisposable? untilNext;

    /// The project's signal bus. An empty one in scenes without services.
    ISignalBus ProjectBus => Object?.Scene is null
        ? throw new InvalidOperationException($"{GetType().Name} can't listen to signals before it is in a scene")
        : services?.TryGet<IProjectContextSignalBus>() ?? new ProjectSignalBus();

    /// Subscribes to a signal until the component is destroyed; call it in OnCreate. Uses the project's bus unless another is given.
    protected IDisposable Listen<TSignal>(Action<TSignal> listener, ISignalBus? bus = null) => (whileAlive ??= new()).To(bus ?? ProjectBus, listener);
    protected IDisposable Listen<TSignal>(Action listener, ISignalBus? bus = null) => Listen<TSignal>(_ => listener(), bus);

    /// Subscribes to a C# event until the component is destroyed: <c>Listen(() => hero.OnRankUp += Show, () => hero.OnRankUp -= Show)</c>.
    protected IDisposable Listen(Action begin, Action end) => (whileAlive ??= new()).To(begin, end);

    /// Subscribes to a signal until the component is disabled; call it in OnEnable.
    protected IDisposable ListenWhileOn<TSignal>(Action<TSignal> listener, ISignalBus? bus = null) => (whileOn ??= new()).To(bus ?? ProjectBus, listener);
    protected IDisposable ListenWhileOn<TSignal>(Action listener, ISignalBus? bus = null) => ListenWhileOn<TSignal>(_ => listener(), bus);
    protected IDisposable ListenWhileOn(Action begin, Action end) => (whileOn ??= new()).To(begin, end);

    /// Subscribes to the events of the model that the component shows, until it shows another one or is destroyed.
    protected void ListenUntilNext(Action begin, Action end)
    {
        untilNext?.Dispose();
        untilNext = Listen(begin, end);
    }
}
