using Infrastructure.Signals;

namespace Engine;

/// Listening that ends by itself. Disposing what a call returns ends it sooner.
partial class Component
{
    SubscriptionSet? whileAlive, whileOn;

    /// A scene without services has a bus on which nothing is ever fired.
    ISignalBus ProjectBus => Object?.Scene is null
        ? throw new InvalidOperationException($"{GetType().Name} can't listen to signals before it is in a scene")
        : services?.TryGet<IProjectContextSignalBus>() ?? new ProjectSignalBus();

    /// Until the component is destroyed: for OnCreate. On the project's bus, unless another is named.
    protected IDisposable Listen<TSignal>(Action<TSignal> listener, ISignalBus? bus = null) => (whileAlive ??= new()).To(bus ?? ProjectBus, listener);
    protected IDisposable Listen<TSignal>(Action listener, ISignalBus? bus = null) => Listen<TSignal>(_ => listener(), bus);

    /// For plain events: <c>Listen(() => hero.OnRankUp += Show, () => hero.OnRankUp -= Show)</c>.
    protected IDisposable Listen(Action begin, Action end) => (whileAlive ??= new()).To(begin, end);

    /// Until the component is switched off: for OnEnable.
    protected IDisposable ListenWhileOn<TSignal>(Action<TSignal> listener, ISignalBus? bus = null) => (whileOn ??= new()).To(bus ?? ProjectBus, listener);
    protected IDisposable ListenWhileOn<TSignal>(Action listener, ISignalBus? bus = null) => ListenWhileOn<TSignal>(_ => listener(), bus);
    protected IDisposable ListenWhileOn(Action begin, Action end) => (whileOn ??= new()).To(begin, end);
}
