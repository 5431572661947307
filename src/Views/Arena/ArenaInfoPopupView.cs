/*
 * Shows a title and a scrollable text in a dialog whose height follows the text. ArenaInfoScene
 * builds it at its maximum height with empty texts, UpdatePayload fills them in, and LayOut then
 * shrinks the dialog where the text is short.
 */
using Engine;
using Engine.Building;
using Engine.Layout;
using Engine.Typography;
using Game.Kit;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;

namespace Game.Arena;

/// The title and text of an arena's rules.
public sealed record ArenaInfoPopupPayload(string Title, string Text);

/// Shows the rules of an arena. Its height depends on the text, up to a maximum that fits into every window.
public sealed class ArenaInfoPopupView : ModalPopup, IUIControllerView<ArenaInfoPopupPayload>, ILayout
{
    /// <summary>
    /// ArenaInfoScene uses the same values as the insets of the scroll area, so the computed height
    /// and the built layout must change together.
    /// </summary>
    internal const float HeaderHeight = 70, FooterHeight = 36, MaxHeight = 860;

    public required SceneObject dialog { get; init; }
    public required ArchedLabel title { get; init; }
    public required Label descriptionText { get; init; }
    public required Column scrollView { get; init; }

    public void UpdatePayload(ArenaInfoPopupPayload payload)
    {
        (title.Text, descriptionText.Text) = (payload.Title, payload.Text);
        // Without this, a new text could appear at the scroll position of the previous one.
        scrollView.ShowFromTop();
    }

    /// <summary>
    /// A column 300 high gives 70 + 300 + 36 = 406. One of 800 would give 906 and is capped at 860,
    /// so the text scrolls within the remaining 754.
    /// </summary>
    public void LayOut() => dialog.SizeDelta = dialog.SizeDelta with { Y = Math.Min(MaxHeight, HeaderHeight + scrollView.Object.Size.Y + FooterHeight) };
}

public static class ArenaInfoScene
{
    public const string Name = "ArenaInfoScene";
    const float Width = 640, Side = 44;

    [SceneBuilder(Name)]
    public static ArenaInfoPopupView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var dialog = root.Dialog("", Width, ArenaInfoPopupView.MaxHeight, out var title);
        // The width is 640 - 2 * 44 = 552, the same as that of the text below.
        var container = dialog.Viewport().FullHeight(Width - 2 * Side, top: ArenaInfoPopupView.HeaderHeight, bottom: ArenaInfoPopupView.FooterHeight);
        var column = container.Column(spacing: 0, ends: 4).Scrolls();
        return root.Add(new ArenaInfoPopupView
        {
            dialog = dialog.Object,
            background = backdrop.Touchable(),
            closeButton = dialog.CloseButton(),
            title = title,
            descriptionText = column.Text("", TextStyles.Body(26)).Wrapped().Aligned(Align.Start, Align.Start).Center(Width - 2 * Side),
            scrollView = column,
        });
    }
}
