using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Art.Landscapes;
using Game.Kit;

namespace Game.Altars;

/// The backgrounds of the altar screens, which fade to black below the scene.
static class AltarBackgroundElements
{
    const float Height = 933, Depth = 85, FadeHeight = 110;

    extension(ISceneElement scene)
    {
        public void AltarHall() => scene.End(scene.Landscape("altar").DockBottom(Height).FromEdgeToEdge());

        /// The background of the altars for dragons, enlarged because only the dragons' heads are visible.
        public void DragonHall() => scene.End(scene.Paint(new LandscapePicture("dragon-hall") { Zoom = 1300 / LandscapePicture.DrawnWidth })
            .DockBottom(Height).FromEdgeToEdge());

        void End(SpriteGraphic hall)
        {
            hall.Move(y: -Depth).CoverHeight();
            scene.Fade().DockBottom(FadeHeight).Move(y: -Depth - 2);
        }
    }
}
