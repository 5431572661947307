using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;

namespace Game.Empire.Builders;

static class BuilderDialogExtensions
{
    /// A dialog over whose title Hobb looks. A tap beside it closes it, as its red button does.
    public static (SpriteGraphic Dialog, Button[] CloseButtons) HobbsDialog(this SceneObject root, string title, float height)
    {
        const float width = 660;
        var veil = root.Fill().Veil().Touchable();
        var holder = root.Child("Hobb").Center(width, height, y: -90);
        holder.Figure("hobb", height: 300).Top(y: -370);
        var dialog = holder.Dialog(title, width, height);
        return (dialog, [veil, dialog.CloseButton()]);
    }
}
