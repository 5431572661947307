using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Typography;

namespace Game.Screens.Tooltips;

/// Handles links in texts, which show an explanation or the details of a character.
public interface IInfoTooltipUtils
{
    /// Raised when a link to a character was clicked. The parameters are its id, rank, level and ascension level.
    event Action<int, int, int, int>? OnCharacterCardRequested;

    /// Returns the link in the label that was just clicked. Null if there was none. Its positionOffset moves a tooltip that belongs to tooltipOwnerTransform
    /// to the clicked position.
    RichTextClickedEventArgs? TryClickLink(SceneObject tooltipOwnerTransform, Label label);

    /// Finds out what a link in a text refers to. Null for unknown links. sourceTooltipPayload is the tooltip that contains the link.
    ParsedLinkResult? TryParseLinkId(string linkId, InfoTooltipPayload? sourceTooltipPayload = null);
}

public readonly record struct RichTextClickedEventArgs(string linkId, Vector2 positionOffset);

public sealed record ParsedLinkResult(
    string TitleText, string DescriptionText, StaticSprite? TitleImage = null, string LeftHeaderTitle = "", string RightHeaderTitle = "",
    string FooterCenterText = "", object? AuxData = null)
{
    public InfoTooltipPayload ToPayload(SceneObject owner, Vector2 offset) => new(owner, new()
    {
        Title = TitleText,
        Description = DescriptionText,
        TitleImage = TitleImage,
        HeaderLeftText = LeftHeaderTitle,
        HeaderRightText = RightHeaderTitle,
        FooterCenterText = FooterCenterText,
        AuxiliaryData = AuxData,
        PositionOffset = offset,
    });
}
