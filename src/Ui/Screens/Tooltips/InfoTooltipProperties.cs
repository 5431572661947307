using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Screens.Tooltips;

/// The content of a tooltip. Empty parts are omitted. Texts can contain markup, so text written by players must be passed through Markup.Literal.
public sealed record InfoTooltipProperties
{
    public enum Alignment { Left = 0, Center = 1, Right = 2 }

    public readonly record struct TimerProperties(string leftLabelText, Func<long> remainingSecondsMethod);

    public readonly record struct ButtonProperties(string leftText, Action onClick, Alignment alignment = Alignment.Right);

    public sealed record InfoTooltipListItem(StaticSprite? Icon, string Text = "", string? RightText = null);

    public string Title { get; init; } = "";
    public string Description { get; init; } = "";
    public string HeaderLeftText { get; init; } = "";
    public string HeaderRightText { get; init; } = "";
    public string FooterLeftText { get; init; } = "";
    public string FooterRightText { get; init; } = "";
    public string FooterCenterText { get; init; } = "";
    public StaticSprite? FooterLeftImage { get; init; }
    public StaticSprite? FooterRightImage { get; init; }
    public StaticSprite? HeaderRightImage { get; init; }
    public StaticSprite? HeaderLeftImage { get; init; }
    public Vector2 PositionOffset { get; init; }

    /// True to place the tooltip above its owner even in the upper half of the screen, so that everything below stays visible.
    public bool StandsAbove { get; init; }

    /// True for tooltips that the player didn't request. They close automatically after a few seconds.
    public bool IsBrief { get; init; }

    /// True if the tooltip ignores all input, which then reaches the objects behind it.
    public bool IsPassing { get; init; }

    /// The width of the tooltip. If it is less than 1, the tooltip has the default width.
    public int WidthOverride { get; init; }

    /// The image above the tooltip's title. TitleImage is shown as an icon to the left of the title instead.
    public StaticSprite? TopImage { get; init; }
    public StaticSprite? TitleImage { get; init; }

    public TimerProperties? FooterLeftTimer { get; init; }
    public ButtonProperties? BodyButton { get; init; }
    public ButtonProperties? FooterButton { get; init; }
    public Alignment LeftTextAndIconAlignment { get; init; }

    /// The status, ability or aura that is described. Determines the icon beside the title.
    public object? AuxiliaryData { get; init; }
    public IReadOnlyList<InfoTooltipListItem>? ListItems { get; init; }
    public bool AllowHeaderDivider { get; init; } = true;
    public bool ShowBodyScrollFaders { get; init; } = true;

    /// Distinguishes several tooltips of the same owner.
    public object? SubUID { get; init; }
    public string? TopBannerText { get; init; }
    public SKColor? TopBannerColor { get; init; }
}
