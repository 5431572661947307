/*
 * Keeps a toggle for each added image and reports the value of the one that becomes chosen. The
 * values exist only in the handlers that AddItem attaches, while the toggles are stored in the
 * order of adding, which is the order SelectIndex counts in.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using SkiaSharp;

namespace Game.Widgets.Lists;

/// A horizontal list of images, one of which is selected. Each represents a value.
public sealed class ScrollSelection<T> : Component
{
    readonly ToggleGroup toggleGroup = new();
    readonly List<Toggle> items = [];

    public event Action<T>? onSelectionChanged;

    public required Label titleText { get; init; }
    public required Scroll scrollRect { get; init; }
    public required float ItemSize { get; init; }

    public void SetTitle(string title) => titleText.Text = title;

    public void AddItem(StaticSprite sprite, T value, SKColor? tint = null)
    {
        var item = scrollRect.Choice(sprite, ItemSize, toggleGroup, tint ?? SKColors.White);
        item.Changed += isChosen =>
        {
            // Changes to false are ignored, so a toggle that loses the choice doesn't report its
            // value.
            if (isChosen) onSelectionChanged?.Invoke(value);
        };
        items.Add(item);
    }

    /// With focus, scrolls the selected item to the centre if possible.
    public void SelectIndex(int index, bool focus)
    {
        items[index].IsChosen = true;
        if (!focus) return;
        scrollRect.LayOutNow();
        var (content, view) = (scrollRect.Object, scrollRect.Object.Parent!.Size.X);
        var middle = content.PlaceOf(items[index]).X - content.Min.X;
        // With content 1000 wide, a view of 400 and the item's middle at 500, this gives (500 -
        // 200) / 600 = 0.5. Items near the ends are clamped to 0 or 1, and the minimum divisor of
        // 1 covers content that fits the view.
        scrollRect.Normalized = scrollRect.Normalized with { X = Math.Clamp((middle - view / 2) / Math.Max(content.Size.X - view, 1), 0, 1) };
    }
}
