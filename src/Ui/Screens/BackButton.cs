/*
 * Turns a click into a signal on the scene's own bus, so the button needs no reference to the code
 * that reacts to it.
 */
using Engine;
using Engine.Input;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Screens;

public readonly record struct BackButtonPressedSignal;

/// Fires BackButtonPressedSignal in its scene when it is clicked.
public sealed class BackButton : Component
{
    [Inject] readonly ISceneContextSignalBus sceneContextSignalBus = null!;

    public required Button button { get; init; }

    protected override void OnCreate() => button.Clicked += () => sceneContextSignalBus.Fire(new BackButtonPressedSignal());
}
