using Engine.Typography;

namespace Engine.Building;

/// Sets how a label lays out its text.
public static class LabelLayoutExtensions
{
    extension(Label label)
    {
        /// Enables markup in the label's text, see Markup.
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

        /// Shrinks the text down to this font size if it doesn't fit.
        public Label AutoSize(float smallest)
        {
            label.SmallestSize = smallest;
            return label;
        }

        /// Cuts the text off with an ellipsis if it doesn't fit.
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
