using Engine;
using Engine.Building;
using Game.Art.Landscapes;
using Game.Kit;
using Game.Shell.Loading;

namespace Game.Shell.Start;

/// Stands on the screen at once: nothing in it takes long to draw.
public static class SplashScene
{
    public static SplashInitBehaviour Build(SceneObject root)
    {
        root.Fill();
        root.Paint(new Landscape("daybreak")).Fill();
        root.Fade().Foot(313);
        root.Logo();
        return root.Add(new SplashInitBehaviour { errorLabel = root.Text("", Letters.Bright(31)).Wrapped().Center(600, 200) });
    }
}
