/*
 * Lets a tutorial find a HUD button's scene object and click it.
 */
using Engine;
using Engine.Input;

namespace Game.Battles.Hud;

sealed record HudButtonTutorialTarget(Button Button) : ITutorialClickTarget, ISceneElement
{
    public SceneObject Object => Button.Object;

    public void SimulatedClick() => Button.Click();
}
