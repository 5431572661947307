namespace Game.Widgets.Links;

/// Raises an event when a link in the text is clicked.
public sealed class RichTextLinkClickHandler : TextLinkHandler
{
    public event Action<string>? OnLinkClicked;

    protected override void OnLink(string id) => OnLinkClicked?.Invoke(id);
}
