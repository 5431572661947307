using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Kit;

namespace Game.Saves;

/// Tells the player that his progress isn't saved. Shown above everything else and doesn't block input.
public sealed class SaveFailureIndicator : Component
{
    const int AboveDialogs = 32_000, BelowTopBar = 152;

    [TemplateBuilder("SaveFailureIndicator")]
    public static SaveFailureIndicator Build(SceneObject root)
    {
        root.Fill().OnCanvas(SortingLayer.UITopFeedback, AboveDialogs);
        var tag = root.Tag("General.NotSaved", Palette.Red).Object;
        tag.Top(tag.SizeDelta.X, tag.SizeDelta.Y, y: BelowTopBar);
        return root.Add(new SaveFailureIndicator());
    }
}
