using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Art.Landscapes;
using Game.Kit;

namespace Game.Altars;

/// The halls of heroes and of dragons, which end in the dark a little below the scene.
static class AltarBackgroundExtensions
{
    const float Height = 933, Depth = 85, Dusk = 110;

    extension(ISceneElement scene)
    {
        public void AltarHall() => scene.End(scene.Landscape("altar").Foot(Height).FromEdgeToEdge());

        /// Only the head of that hall is drawn, so it is seen from closer.
        public void DragonHall() => scene.End(scene.Paint(new Landscape("dragon-hall") { Zoom = 1300 / Landscape.DrawnWidth }).Foot(Height).FromEdgeToEdge());

        void End(SpriteGraphic hall)
        {
            hall.Move(y: -Depth).ReachesUp();
            scene.Fade().Foot(Dusk).Move(y: -Depth - 2);
        }
    }
}
