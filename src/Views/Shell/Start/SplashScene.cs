using Engine;
using Engine.Building;
using Engine.Platform;
using Game.Kit;
using Game.Shell.Loading;

namespace Game.Shell.Start;

/// The splash screen. Contains nothing that takes long to draw.
public static class SplashScene
{
    /// Draws the splash screen once without a window, so that its fonts, pictures and code are loaded when the window opens. Can be called on any thread.
    public static void WarmUp()
    {
        var unseen = new HeadlessHost();
        Build(unseen.Scene.Root.Child("Splash"));
        unseen.Picture(pixelsPerUnit: .05f).Dispose();
    }

    public static SplashInitBehaviour Build(SceneObject root)
    {
        root.Fill();
        root.SplashLandscape(SplashBackdrop.Land);
        root.Fade().DockBottom(313);
        root.Logo();
        return root.Add(new SplashInitBehaviour { errorLabel = root.Text("", TextStyles.Bright(31)).Wrapped().Center(600, 200) });
    }
}
