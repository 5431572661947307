/*
 * Builds the object trees of two overlays: BuildWhole makes the one that fills the window on its
 * own canvas, BuildLocal the one that LocalLoadingOverlayPool lends to single panels.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Shell.Loading;

/// The layouts of the small loading overlays.
public static class LoadingOverlayScenes
{
    /// <summary>
    /// Lower than the 20,000 of the loading screen on the same sorting layer, so that the loading
    /// screen covers this overlay.
    /// </summary>
    const int AboveScreens = 19_000;

    [TemplateBuilder("LoadingOverlay")]
    public static LoadingOverlay BuildWhole(SceneObject root)
    {
        root.FillWindow().OnCanvas(SortingLayer.UITopFeedback, AboveScreens);
        root.Add(new TouchArea());
        return root.Add(new LoadingOverlay { spinner = root.Spinner(130).Object });
    }

    [TemplateBuilder("LocalLoadingOverlay")]
    public static LocalLoadingOverlay BuildLocal(SceneObject root)
    {
        // The upper limit for the spinner, which shrinks in small containers: a shorter side of 60
        // allows 60 * .9 = 54.
        const float spinner = 90;
        var backdrop = root.Paint(new PendingItemOverlay()).FillWindow().BlockTouches();
        return root.Add(new LocalLoadingOverlay
        {
            background = backdrop.Object.Add(new Group()),
            spinner = root.Spinner(spinner),
            spinnerSize = spinner,
        });
    }
}
