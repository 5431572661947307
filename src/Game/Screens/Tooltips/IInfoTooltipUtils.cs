using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Typography;

namespace Game.Screens.Tooltips;

/// Knows what the links in texts stand for.
public interface IInfoTooltipUtils
{
    /// The link of the text that was tapped just now, seen from what the card will point at.
    RichTextClickedEventArgs TryClickLink(SceneObject tooltipOwnerTransform, Label label, int linkIndexBase = 0, bool useScalableOffset = false);

    /// Nothing where the link says nothing.
    Task<ParsedLinkResult?> TryParseLinkIdAsync(RichTextClickedEventArgs args, InfoTooltipPayload? sourceTooltipPayload = null);
}

/// Below 0, or without an id, no link was tapped.
public readonly record struct RichTextClickedEventArgs(int linkIndex, string linkId, Vector2 positionOffset);

public sealed record ParsedLinkResult(
    string TitleText, string DescriptionText, Still? TitleImage = null, string LeftHeaderTitle = "", string RightHeaderTitle = "",
    string FooterCenterText = "", object? AuxData = null);
