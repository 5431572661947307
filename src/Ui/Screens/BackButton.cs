using Engine;
using Engine.Input;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Screens;

public readonly record struct BackButtonPressedSignal;

/// Tells its whole scene that the player wants to go back.
public sealed class BackButton : Component
{
    ISceneContextSignalBus sceneContextSignalBus = null!;

    public required Button button { get; init; }

    [Inject]
    public void Construct(ISceneContextSignalBus sceneContextSignalBus) => this.sceneContextSignalBus = sceneContextSignalBus;

    protected override void OnCreate() => button.Clicked += () => sceneContextSignalBus.Fire(new BackButtonPressedSignal());
}
