using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;

namespace Game.Empire.Builders;

static class BuilderDialogFrameElements
{
    /// Creates a dialog with the builder Hobb behind its title. It is closed by its red button or by a click outside.
    public static (SpriteGraphic Dialog, Button[] CloseButtons) BuilderDialog(this SceneObject root, string title, float height)
    {
        const float width = 660;
        var backdrop = root.BlurBehind().Touchable();
        var holder = root.Child("Hobb").Center(width, height, y: -90);
        holder.Figure("hobb", height: 300).Top(y: -370);
        var dialog = holder.Dialog(title, width, height);
        return (dialog, [backdrop, dialog.CloseButton()]);
    }
}
