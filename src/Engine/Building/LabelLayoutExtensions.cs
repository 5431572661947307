using Engine.Typography;

namespace Engine.Building;

/// Sets a label's alignment, line breaks and markup, and what happens to a text that doesn't fit.
public static class LabelLayoutExtensions
{
    extension(Label label)
    {
        /// Enables markup in the label's text, see Markup. `names` finds the styles and icons that the markup mentions.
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
