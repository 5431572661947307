using Engine;
using Engine.Input;

namespace Game.Battles.Hud;

/// A button of the HUD that a tutorial can highlight.
sealed record HudButtonTutorialTarget(Button Button) : ITutorialClickTarget, ISceneElement
{
    public SceneObject Object => Button.Object;

    public void SimulatedClick() => Button.Click();
}
