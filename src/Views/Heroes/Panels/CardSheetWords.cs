using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Kit;

namespace Game.Heroes.Panels;

static class CardSheetWords
{
    const float Height = 750, TongueHeight = 78;

    /// The frame below somebody's stage. Where both would be too high, the stage gives way first.
    public static Painting CardSheet(this SceneObject root, SceneObject stage)
    {
        var lower = root.Child("Lower");
        root.Add(new LowerPart { Upper = stage, Lower = lower, Height = Height, MostShare = .55f, LowerReach = TongueHeight, FreeBelowAside = .08f });
        return lower.Child("Room").Bottom(720, Height + TongueHeight).Shrinks().Frame().Solid();
    }
}
