using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Typography;

namespace Game.Screens.Tooltips;

/// Knows what the links in texts stand for.
public interface IInfoTooltipUtils
{
    /// A link has asked for the card of a character: its id, rank, level and ascension level.
    event Action<int, int, int, int>? OnCharacterCardRequested;

    /// The link of the text that was tapped just now, if one was hit. With its offset, a card of the owner points at the finger.
    RichTextClickedEventArgs? TryClickLink(SceneObject tooltipOwnerTransform, Label label);

    /// Nothing where the link says nothing. The source is the card in which it stands.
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
