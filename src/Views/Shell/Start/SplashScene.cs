using Engine;
using Engine.Building;
using Engine.Platform;
using Game.Kit;
using Game.Shell.Loading;

namespace Game.Shell.Start;

/// Stands on the screen at once: nothing in it takes long to draw.
public static class SplashScene
{
    /// Draws it once for nobody, on any thread: when the window is open, its fonts, drawings and code are ready.
    public static void WarmUp()
    {
        var unseen = new HeadlessHost();
        Build(unseen.Scene.Root.Child("Splash"));
        unseen.Picture(pixelsPerUnit: .05f).Dispose();
    }

    public static SplashInitBehaviour Build(SceneObject root)
    {
        root.Fill();
        root.Land(SplashBackdrop.Land);
        root.Fade().Foot(313);
        root.Logo();
        return root.Add(new SplashInitBehaviour { errorLabel = root.Text("", TextStyles.Bright(31)).Wrapped().Center(600, 200) });
    }
}
