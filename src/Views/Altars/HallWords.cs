using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Kit;

namespace Game.Altars;

/// The halls of heroes and of dragons, which end in the dark a little below the scene.
static class HallWords
{
    const float Height = 933, Depth = 85, Dusk = 110;

    extension(IPlaced scene)
    {
        public void AltarHall() => scene.End(scene.Landscape("altar").Foot(Height));

        /// Only the head of that hall is drawn, so it is seen from closer.
        public void DragonHall() => scene.End(scene.Landscape("dragon-hall").Bottom(1300, Height));

        void End(Painting hall)
        {
            hall.Move(y: -Depth);
            scene.Fade().Foot(Dusk).Move(y: -Depth - 2);
        }
    }
}
