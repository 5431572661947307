/*
 * Extension methods for the round medals at the edge of home: one paints a single named disc of 88
 * by 88, the other creates the group below an upper corner in which a SkyMedals component arranges
 * such discs.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Kit.Surfaces;

namespace Game.Home;

static class HomeMedalWords
{
    /// Round enamel at the edge of home. An icon and what it tells of come on top.
    public static Painting HomeMedal(this IPlaced at, string name, Tone tone)
    {
        var medal = at.Paint(new MedalDisc(tone)).Center(88, 88);
        medal.Object.Name = name;
        return medal;
    }

    internal static SceneObject SkyMedals(this SceneObject hud, string name, float y, bool isAtRight = false, int taken = 0)
    {
        // Taken off half the parent's width, so the group starts Edge from the side and ends
        // HalfCastle before the middle.
        const float Margin = Home.SkyMedals.Edge + Home.SkyMedals.HalfCastle;
        var medals = hud.Child(name).Share(isAtRight ? .5f : 0, isAtRight ? 1 : .5f);
        medals.Add(new SkyMedals { IsAtRight = isAtRight, Taken = taken });
        (medals.AnchorMin, medals.Pivot) = (medals.AnchorMin with { Y = 1 }, new(isAtRight ? 1 : 0, 1));
        (medals.SizeDelta, medals.Position) = (new(-Margin, 0), new(isAtRight ? -Home.SkyMedals.Edge : Home.SkyMedals.Edge, -y));
        return medals;
    }
}
