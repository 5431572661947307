using Engine;
using Game.Screens;
using Game.Screens.Tooltips;

namespace Game.Shell;

/// Deactivates scenes below another one and activates them again. Their screens stay open. When a scene is unloaded, its screens are closed.
public sealed class SceneSuspender
{
    static readonly string[] neverSuspended = ["MaskScene", IInfoTooltipUIController.SCENE_NAME];

    readonly Scenes scenes;
    readonly IScreensStackManager stack;
    readonly Dictionary<string, Scene[]> suspendedUnder = [];

    /// Closes the screens of each scene that is unloaded, including those that were opened while the next scene was loading.
    public SceneSuspender(Scenes scenes, IScreensStackManager stack)
    {
        (this.scenes, this.stack) = (scenes, stack);
        scenes.Leaving += scene => stack.CloseAllScreens(scene.Name);
    }

    public void SuspendBelow(string above, string? only = null)
    {
        ResumeBelow(above);
        var suspendedScenes = suspendedUnder[above] =
            [.. scenes.All.Where(scene => scene.Name != above && !neverSuspended.Contains(scene.Name) && (only ?? scene.Name) == scene.Name)];
        stack.IsSceneManagerDeactivatingObjects = true;
        try { Array.ForEach(suspendedScenes, scene => scene.Suspend()); }
        finally { stack.IsSceneManagerDeactivatingObjects = false; }
    }

    public void ResumeBelow(string above)
    {
        if (!suspendedUnder.Remove(above, out var suspendedScenes)) return;
        stack.IsSceneManagerReActivatingObjects = true;
        try
        {
            foreach (var scene in suspendedScenes.Intersect(scenes.All)) scene.Resume();
        }
        finally { stack.IsSceneManagerReActivatingObjects = false; }
    }
}
