using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit.Surfaces;

namespace Game.Kit;

/// Creates rows for lists, and a placeholder for empty lists.
public static class ListRowElements
{
    extension(ISceneElement parent)
    {
        /// Adds the background of a row in a list, with the full width of the list.
        public SpriteGraphic ListRow(float height, RowState state = RowState.Open) => parent.Paint(new RowBackground(state)).DockTop(height);

        /// The placeholder for an empty list. The text explains why it is empty.
        public SceneObject EmptyState(string icon, string text, bool isOnDark = false) => parent.EmptyState(icon, text, out _, isOnDark);

        public SceneObject EmptyState(string icon, string text, out Label label, bool isOnDark = false)
        {
            var emptyState = parent.Child("Nothing").Center(460, 200);
            emptyState.Paint(new IconPicture(icon, IsSpent: true)).Top(107, 107);
            label = emptyState.Text(text, isOnDark ? TextStyles.Pale(25) : TextStyles.Quiet(25)).Wrapped().Top(460, 76, y: 118);
            return emptyState;
        }
    }
}
