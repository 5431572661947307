using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Spare;

/// A bar with a segment for each level of something that can be upgraded. Colours distinguish reached, selected, remaining and unavailable levels.
public sealed class LevelBar : Component
{
    static readonly StaticSprite normal = Segment(BarColor.Ally), wanted = Segment(BarColor.Prize),
        blocked = Segment(new(Palette.Disabled.Light(.3), Palette.Disabled));
    readonly List<SpriteGraphic> segments = [];
    int limit;

    /// Creates the bar with a segment for each level of something that can be upgraded, from 0 to maxLevel. Levels above `limit` are shown as unavailable.
    public void Init(int currLevel, int maxLevel, int limit)
    {
        this.limit = limit;
        Object.Clear();
        segments.Clear();
        for (var i = 0; i <= maxLevel; i++)
        {
            var place = this.Paint(new BarTrack()).Part(i, of: maxLevel + 1);
            segments.Add(place.Paint(normal).Fill(inset: 10 / 3f));
        }
        Reload(currLevel);
    }

    /// Updates the colours of a bar that has a segment for each level of something that can be upgraded. Levels above originalLevel, up to currLevel, are
    /// highlighted as the selected upgrade.
    public void Reload(int currLevel, int originalLevel = int.MaxValue)
    {
        for (var i = 0; i < segments.Count; i++)
        {
            segments[i].Show(i > limit ? blocked : currLevel != originalLevel && i > originalLevel ? wanted : normal);
            segments[i].Enabled = i > limit || i <= currLevel;
        }
    }

    static StaticSprite Segment(BarColor color) => new BarFill(color, IsWhole: true);
}
