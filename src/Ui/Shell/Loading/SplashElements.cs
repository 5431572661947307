using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art.Landscapes;
using Game.Kit;

namespace Game.Shell.Loading;

static class SplashElements
{
    const float Ledge = 250, Foot = 313;

    extension(ISceneElement parent)
    {
        /// Adds the landscape, the heroes and the game's name. Returns the object for further content, which is at the lower edge or, in wide windows, below
        /// the name.
        public SceneObject SplashPicture()
        {
            var land = parent.SplashLandscape(new("dawn"));
            land.AddHeroes();
            parent.TopShade().DockTop(373);
            parent.Object.Add(new SeasonalSplashView { Background = land.Object.Get<SplashBackgroundLayout>()!, Logo = parent.Logo() }).ApplySeason();
            var shade = parent.Fade().DockBottom(Foot).Object.Add(new Group());
            var footer = parent.Child("Foot").DockBottom(Foot);
            footer.Add(new SplashContentLayout { Raised = 210, Shade = shade });
            return footer;
        }

        /// Adds the splash screen's landscape. If the window is low, only its lower part is visible.
        public SpriteGraphic SplashLandscape(LandscapePicture picture)
        {
            var column = parent.Child("Land").ScaleToWidth(720, 1600).Bottom(720, 1600);
            var land = column.Paint(picture with { Zoom = 1 }).BlockTouches().Fill().FromEdgeToEdge();
            land.Object.Add(new SplashBackgroundLayout { Picture = land, Landscape = picture });
            return land;
        }

        /// Adds the first heroes of the game and a dragon to the splash screen.
        public void AddHeroes()
        {
            var heroes = parent.Child("Heroes").Bottom(720, 0, y: Ledge);
            heroes.Add(new SplashHeroesScaler());
            heroes.Stand("ember", height: 393, x: 173, y: 159).Mirrored();
            heroes.Stand("ambrose", height: 240, x: -281, y: 35);
            heroes.Stand("bertha", height: 233, x: 292, y: 26).Mirrored();
            heroes.Stand("kaya", height: 253, x: -148, y: 19);
            heroes.Stand("seraphine", height: 260, x: 157, y: 14).Mirrored();
            heroes.Stand("aldric", height: 313, x: 0, y: -3);
        }

        public SceneObject Logo()
        {
            var logo = parent.Child("Logo").Center(667, 200);
            logo.AnchorMin = logo.AnchorMax = new(.5f, .825f);
            logo.Add(new SplashContentLayout { Raised = -110 });
            logo.BigTitle("Thornvale", size: 131, arch: 17).Fill();
            logo.Icon("crown", 100).TopLeft(100, 100, x: 42, y: -16).Rotated(13);
            return logo;
        }

        SpriteGraphic Stand(string name, float height, float x, float y) => parent.Figure(name, height).Bottom(height * 2, height * 1.8f, x, y);
    }
}
