/*
 * Builds a root with a back button listener and a view of two landscapes; the defeat one is
 * visible until BridgeView.ShowMood chooses.
 */
using Engine;
using Engine.Building;
using Game.Art;
using Game.Screens;

namespace Game.Bridge;

/// What lies behind the dialogs between two battles.
public static class BridgeScene
{
    public const string Name = "BridgeScene";

    [Scene(Name)]
    public static BridgeView Build(SceneObject root)
    {
        root.Fill().Add(new BackButtonListener());
        return root.Add(new BridgeView { Victory = root.Landscape("victory").Hidden(), Defeat = root.Landscape("lost-field") });
    }
}
