using Engine;
using Engine.Input;

namespace Game.Battles.Hud;

/// A button of the HUD, as a tutorial knows it.
sealed record HudButtonAdapter(Button Button) : IClickableHudElement, ISceneElement
{
    public SceneObject Object => Button.Object;

    public void SimulatedClick() => Button.Click();
}
