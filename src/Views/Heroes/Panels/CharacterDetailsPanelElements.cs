using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Kit;

namespace Game.Heroes.Panels;

static class CharacterDetailsPanelElements
{
    const float Height = 750, TabHeight = 78, Most = 1090;

    /// Creates the panel below a character's scene. If there isn't enough height, the scene is reduced first.
    public static SpriteGraphic CharacterCardFrame(this SceneObject root, SceneObject stage)
    {
        var lower = root.Child("Lower");
        var parts = new VerticalSplitLayout
        {
            Upper = stage,
            Lower = lower,
            Height = Height,
            MaxShare = .55f,
            LowerReach = TabHeight,
            SideBySideBottomShare = .08f,
            SideBySideHeightShare = .9f,
        };
        root.Add(parts);
        var container = lower.Child("Room").Bottom(720, Height + TabHeight);
        container.Add(new Growth { Parts = parts });
        return container.Shrinks().Frame().BlockTouches();
    }

    /// Makes the panel with a character's details higher if it is beside his picture instead of below.
    sealed class Growth : Component, ILayout
    {
        public required VerticalSplitLayout Parts { get; init; }

        public void LayOut() => Object.SizeDelta = Object.SizeDelta with { Y = Parts.IsSideBySide ? Math.Min(Parts.Lower.Size.Y, Most) : Height + TabHeight };
    }
}
