using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Screens.Tooltips;

/// All that a card says. What is empty isn't shown. Its texts have tags: what a player wrote goes through Markup.Literal.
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

    /// Also in the upper half of the stage: what is below its owner must stay in sight.
    public bool StandsAbove { get; init; }

    /// For a card that nobody has asked for. It leaves by itself, and then frees what it covers.
    public bool IsBrief { get; init; }

    /// It takes no touch: clicks, drags and the wheel mean what lies below.
    public bool IsPassing { get; init; }

    /// Below 1, the card has its usual width.
    public int WidthOverride { get; init; }

    /// A large one above the title, and an icon at its left.
    public StaticSprite? TopImage { get; init; }
    public StaticSprite? TitleImage { get; init; }

    public TimerProperties? FooterLeftTimer { get; init; }
    public ButtonProperties? BodyButton { get; init; }
    public ButtonProperties? FooterButton { get; init; }
    public Alignment LeftTextAndIconAlignment { get; init; }

    /// A status, an ability or an aura, which the title row shows as such.
    public object? AuxiliaryData { get; init; }
    public IReadOnlyList<InfoTooltipListItem>? ListItems { get; init; }
    public bool AllowHeaderDivider { get; init; } = true;
    public bool ShowBodyScrollFaders { get; init; } = true;

    /// Tells several cards of one owner apart.
    public object? SubUID { get; init; }
    public string? TopBannerText { get; init; }
    public SKColor? TopBannerColor { get; init; }
}
