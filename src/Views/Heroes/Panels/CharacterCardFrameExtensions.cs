using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Kit;

namespace Game.Heroes.Panels;

static class CharacterCardFrameExtensions
{
    const float Height = 750, TongueHeight = 78, Most = 1090;

    /// Creates the panel below a character's scene. If there isn't enough height, the scene is reduced first.
    public static SpriteGraphic CharacterCardFrame(this SceneObject root, SceneObject stage)
    {
        var lower = root.Child("Lower");
        var parts = new VerticalSplitLayout
        {
            Upper = stage,
            Lower = lower,
            Height = Height,
            MostShare = .55f,
            LowerReach = TongueHeight,
            FreeBelowAside = .08f,
            ShareAside = .9f,
        };
        root.Add(parts);
        var room = lower.Child("Room").Bottom(720, Height + TongueHeight);
        room.Add(new Growth { Parts = parts });
        return room.Shrinks().Frame().Solid();
    }

    /// Makes the panel higher if it is beside the scene.
    sealed class Growth : Component, ILayout
    {
        public required VerticalSplitLayout Parts { get; init; }

        public void LayOut() => Object.SizeDelta = Object.SizeDelta with { Y = Parts.IsAside ? Math.Min(Parts.Lower.Size.Y, Most) : Height + TongueHeight };
    }
}
