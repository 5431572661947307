using Engine.Drawing;

namespace Game.Screens.Tooltips;

public static class ImageExtensionMethods
{
    /// Creates a tooltip that points at the image and also shows it beside the title.
    public static InfoTooltipPayload GetInfoTooltipPayload(this SpriteGraphic image, string title, string description)
        => new(image.Object, new() { Title = title, Description = description, TitleImage = image.Picture });
}
