using Engine.Typography;

namespace Engine.Building;

/// The words for texts in a scene.
public static class LabelLayoutExtensions
{
    extension(Label label)
    {
        /// Reads the tags in its text, see Markup.
        public Label Rich(IMarkupResolver names)
        {
            label.Style = label.Style with { Names = names };
            label.RichText = label.Text;
            return label;
        }

        public Label Wrapped()
        {
            label.Wraps = true;
            return label;
        }

        /// Shrinks down to this size of letters where the text doesn't fit.
        public Label AutoSize(float smallest)
        {
            label.SmallestSize = smallest;
            return label;
        }

        /// Ends in an ellipsis where the text doesn't fit.
        public Label Shortened()
        {
            label.Shortens = true;
            return label;
        }

        public Label Aligned(Align horizontal, Align vertical = Align.Middle)
        {
            label.Horizontal = horizontal;
            label.Vertical = vertical;
            return label;
        }
    }
}
