namespace Game.Widgets.Links;

/// Tells which link of a text was tapped.
public sealed class RichTextLinkClickHandler : TextLinkHandler
{
    public event Action<string>? OnLinkClicked;

    protected override void OnLink(string id) => OnLinkClicked?.Invoke(id);
}
