using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Kit.Surfaces;

namespace Game.Home;

static class HudIconPlateExtensions
{
    /// Round enamel at the edge of home. An icon and what it tells of come on top.
    public static SpriteGraphic HudIconPlate(this ISceneElement at, string name, Tone tone)
    {
        var medal = at.Paint(new MedalDisc(tone)).Center(88, 88);
        medal.Object.Name = name;
        return medal;
    }
}
