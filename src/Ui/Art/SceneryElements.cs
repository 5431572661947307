using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Game.Art.Landscapes;

namespace Game.Art;

/// Adds landscapes, props and figures to scenes.
public static class SceneryElements
{
    const float BehindHost = 1.75f;

    extension(SpriteGraphic spriteGraphic)
    {
        /// Shows a landscape beside a list. Objects that would protrude from behind the list are omitted.
        public SpriteGraphic ShowBesideList(LandscapePicture land)
        {
            spriteGraphic.Show(spriteGraphic.BesideList(land));
            return spriteGraphic.WithMotion();
        }

        /// Lets flags wave and fires flicker on a picture of a landscape.
        public SpriteGraphic WithMotion()
        {
            if (spriteGraphic.Object.Get<SceneryMotion>() is null) spriteGraphic.Object.Add(new SceneryMotion(spriteGraphic));
            return spriteGraphic;
        }

        Func<StaticSprite> BesideList(LandscapePicture land) => () =>
        {
            var covered = SidePanelLayout.ShareBehind(spriteGraphic);
            var offset = spriteGraphic.Object.Get<FillWindowWidthLayout>() is null ? covered * spriteGraphic.WindowSize.X / -2 / (land.Zoom ?? 1) : 0;
            if ((covered, offset) != (land.CoveredShare, land.OffsetX)) land = land with { CoveredShare = covered, OffsetX = offset };
            return land;
        };
    }

    extension(ISceneElement parent)
    {
        public SpriteGraphic Landscape(string name) => parent.Paint(new LandscapePicture(name)).WithMotion().FillWindow();

        /// Shows the landscape behind a large character. Beside a list, it has a fixed, larger scale instead of fitting the width, so that it matches the
        /// character's size.
        public SpriteGraphic HostLandscape(string name)
        {
            var (far, near) = (new LandscapePicture(name), new LandscapePicture(name) { Zoom = BehindHost });
            var picture = parent.Child("Landscape").Add(new SpriteGraphic()).WithMotion().FillWindow();
            var besideList = picture.BesideList(near);
            picture.Show(() => SidePanelLayout.WidthBeside(parent) > 0 ? besideList() : far);
            return picture;
        }

        /// Shows a landscape over the full width of a scene that can have a list at its side.
        public SpriteGraphic LandscapeBesideList(LandscapePicture land)
            => parent.Child("Landscape").Add(new SpriteGraphic()).ShowBesideList(land).FromEdgeToEdge();

        /// Adds the drawing of an object, such as a barrel or a castle, at the centre of the lower edge. `colors` contains new values for the drawing's
        /// replaceable colours, by name.
        public SpriteGraphic Prop(string name, float zoom, IReadOnlyDictionary<string, RgbColor>? colors = null)
        {
            var picture = new PropPicture(name, zoom, colors) { IsWithoutMovingParts = true };
            var thing = parent.Paint(picture).Bottom(picture.Size.X, picture.Size.Y);
            if (PropMotion.IsNeededFor(name)) thing.Object.Add(new PropMotion(thing, name, zoom, colors));
            return thing;
        }

        /// Creates the sprites of figures on other threads before they are shown. Otherwise the first frame with them would be delayed.
        public Task PrepareActors(IEnumerable<string> names, float height)
        {
            var density = Art.Actor.DensityAt(parent.Object, height);
            var missing = names.Where(name => PrerenderedFigure.FindReady(name, density) is null && Cast.Has(name));
            return Task.WhenAll(missing.Select(name => Task.Run(() => PrerenderedFigure.Of(name, density))));
        }

        /// Adds an animated figure at the centre of the lower edge. The height is that of a human.
        public Actor Actor(string name, float height) => parent.Child(name).Add(new Actor(name, height)).Bottom(height, height);
    }
}
