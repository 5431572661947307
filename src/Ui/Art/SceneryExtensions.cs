using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Game.Art.Landscapes;

namespace Game.Art;

/// The world behind and between the components of the kit.
public static class SceneryExtensions
{
    const float BehindHost = 1.75f;

    extension(SpriteGraphic spriteGraphic)
    {
        /// Where a list stands beside the scene, nothing of the land sticks out from behind it.
        public SpriteGraphic ShowBesideList(Landscape land)
        {
            spriteGraphic.Show(spriteGraphic.BesideList(land));
            return spriteGraphic;
        }

        Func<StaticSprite> BesideList(Landscape land) => () =>
        {
            var covered = SidePanelLayout.ShareBehind(spriteGraphic);
            if (covered != land.CoveredShare) land = land with { CoveredShare = covered };
            return land;
        };
    }

    extension(ISceneElement at)
    {
        public SpriteGraphic Landscape(string name) => at.Paint(new Landscape(name)).FillWindow();

        /// The same behind somebody who stands there large where a list has room beside him: seen from as near as he is.
        public SpriteGraphic HostLandscape(string name)
        {
            var (far, near) = (new Landscape(name), new Landscape(name) { Zoom = BehindHost });
            var picture = at.Child("Landscape").Add(new SpriteGraphic()).FillWindow();
            var besideList = picture.BesideList(near);
            picture.Show(() => SidePanelLayout.WidthBeside(at) > 0 ? besideList() : far);
            return picture;
        }

        /// From edge to edge in a scene beside which a list may stand.
        public SpriteGraphic LandscapeBesideList(Landscape land) => at.Child("Landscape").Add(new SpriteGraphic()).ShowBesideList(land).FromEdgeToEdge();

        /// Stands on the lower edge of where it is put.
        public SpriteGraphic Prop(string name, float zoom, IReadOnlyDictionary<string, Tone>? tones = null)
        {
            var picture = new PropPicture(name, zoom, tones);
            return at.Paint(picture).Bottom(picture.Size.X, picture.Size.Y);
        }

        /// Draws them on other threads before they are shown here, so high: else the first frame with them has to wait.
        public Task PrepareActors(IEnumerable<string> names, float height)
        {
            var density = Art.Actor.DensityAt(at.Object, height);
            var missing = names.Where(name => PrerenderedFigure.IfReady(name, density) is null && Cast.Has(name));
            return Task.WhenAll(missing.Select(name => Task.Run(() => PrerenderedFigure.Of(name, density))));
        }

        /// Moves, on the lower edge of where he is put; a human is as high as said.
        public Actor Actor(string name, float height) => at.Child(name).Add(new Actor(name, height)).Bottom(height, height);
    }
}
