namespace Engine.Input;

/// Scrolls a list after this frame's layout.
public static class ScrollRectExtensionMethods
{
    extension(Scroll scrollView)
    {
        public void ScrollToTop() => scrollView.ScrollToVerticalPosition(1);
        public void ScrollToBottom() => scrollView.ScrollToVerticalPosition(0);
        public void ScrollToLeft() => scrollView.ScrollLater(() => scrollView.Normalized = scrollView.Normalized with { X = 0 });

        /// Scrolls to a position between 0, the lower end, and 1, the upper end.
        public void ScrollToVerticalPosition(float verticalPosition)
            => scrollView.ScrollLater(() => scrollView.Normalized = scrollView.Normalized with { Y = verticalPosition });

        /// Scrolls to one of `count` rows of the same height. Does nothing if the row is visible when the list is at its top.
        public void ScrollToRow(int row, int count) => scrollView.ScrollLater(() =>
        {
            var isSeen = (row + 1) * scrollView.Object.Size.Y / count < scrollView.Object.Parent!.Size.Y;
            scrollView.Normalized = scrollView.Normalized with { Y = isSeen ? 1 : 1 - row / (count - 1f) };
        });

        async void ScrollLater(Action scroll)
        {
            await scrollView.Object.Scene!.Loop.EndOfFrame();
            if (scrollView.IsOn) scroll();
        }
    }
}
