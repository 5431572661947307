using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Kit.Surfaces;

namespace Game.Home;

static class HudIconPlateElements
{
    /// The round background of a button at the edge of the kingdom. Icon and badges are added by the caller.
    public static SpriteGraphic HudIconPlate(this ISceneElement parent, string name, RgbColor rgbColor)
    {
        var medal = parent.Paint(new MedalDisc(rgbColor)).Center(88, 88);
        medal.Object.Name = name;
        return medal;
    }
}
