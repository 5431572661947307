/*
 * Lays out one tooltip card as a column: banner, image, title, header, body, button and footer.
 * Write calls the Add methods in this order, measures the page and, if it is too high, makes only
 * the body scroll. The labels made by Words pass through OnParchment, which adapts the colours of
 * their tags to the light card. The static recolouring methods can also be used without a builder.
 */
using System.Text.RegularExpressions;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData.Colors;
using Game.Widgets.Timers;
using SkiaSharp;
using static Game.Screens.Tooltips.InfoTooltipProperties;

namespace Game.Screens.Tooltips;

/// Creates the labels and images of a tooltip from top to bottom. Empty parts are omitted.
sealed partial class TooltipCardBuilder(InfoTooltipProperties tooltipProperties, IColorsLibrary colors, float cardWidth)
{
    /// <summary>
    /// MinBody is the least height to which a scrolling body is cut.
    /// </summary>
    const float Edge = 20, Gap = 8, LineHeight = 36, TitleHeight = 54, SignSize = 30, MinBody = 90, FadeHeight = 24;

    readonly float width = cardWidth - 2 * Edge;

    /// Adds the content of the tooltip and returns its height. `room` is the available height, which is only exceeded if necessary.
    public float Write(SceneObject ground, float room)
    {
        var page = ground.Column(Gap, ends: Edge - 4).Top(width);
        if (!string.IsNullOrEmpty(tooltipProperties.TopBannerText)) AddBanner(page, tooltipProperties.TopBannerText);
        if (tooltipProperties.TopImage is { } image) page.Child("TopImage").Add(new SpriteGraphic(() => image) { KeepsAspect = true }).Center(220, 220);
        if (tooltipProperties.Title != "") AddTitle(page);
        // AddHeader draws its own divider, so the title gets one only if there is no header.
        if (tooltipProperties.HeaderLeftText + tooltipProperties.HeaderRightText != "") AddHeader(page);
        else if (tooltipProperties.Title != "" && tooltipProperties.AllowHeaderDivider) AddDivider(page);
        var (window, body) = AddBody(page);
        if (tooltipProperties.BodyButton is { } button) AddButton(page, button).Center(width, 66);
        AddFooter(page);

        // The sizes read below are known only after this layout.
        page.LayOutNow();
        // The body gives up just the excess: with a page of 700, a room of 600 and a body of 300,
        // it is cut to 200. A body of 150 would be left with 50, so it gets 90 and the page
        // exceeds the room by 40.
        if (page.Object.Size.Y > room && body.Size.Y > MinBody) Scroll(window, body, Math.Max(MinBody, body.Size.Y + room - page.Object.Size.Y));
        // Scroll may have changed the height of the window, so the page is laid out again before
        // its height is returned.
        page.LayOutNow();
        return page.Object.Size.Y;
    }

    void AddBanner(Column page, string text)
    {
        var color = tooltipProperties.TopBannerColor ?? Palette.Slate;
        // Packs the three channels into one number, red highest: 0x12, 0x34 and 0x56 become
        // 0x123456.
        var banner = page.Paint(new TagBackground(color.Red << 16 | color.Green << 8 | color.Blue)).Center(width, 40);
        banner.Text(text, TextStyles.Bright(21)).AutoSize(14).Fill(sides: 12, ends: 4);
    }

    void AddTitle(Column page)
    {
        var row = page.Child("Title").Center(width, TitleHeight);
        // With a sign the title starts 66 further right, which is the sign's 54 and a space of 12.
        var indent = row.TitleSign(tooltipProperties, TitleHeight) is null ? 0 : TitleHeight + 12;
        Words(row, tooltipProperties.Title, TextStyles.Strong(27)).Wrapped().AutoSize(17).Aligned(Align.Start).Right(width - indent, TitleHeight);
    }

    void AddHeader(Column page)
    {
        var row = page.Child("Header").Center(width, LineHeight);
        AddEnds(row, (tooltipProperties.HeaderLeftImage, tooltipProperties.HeaderLeftText),
            (tooltipProperties.HeaderRightImage, tooltipProperties.HeaderRightText), Alignment.Left);
        AddDivider(page);
    }

    (SceneObject Window, SceneObject Body) AddBody(Column page)
    {
        var window = page.Child("Body");
        var body = window.Viewport().Fill().Column(Gap).Top(width);
        if (tooltipProperties.Description != "") Words(body, tooltipProperties.Description, TextStyles.Body(22)).Wrapped()
            .Aligned(Align.Start, Align.Start).Center(width);
        foreach (var item in tooltipProperties.ListItems ?? []) AddItem(body, item);
        // The body is laid out first, because the window takes its height from it. A body without
        // children is hidden.
        body.LayOut();
        window.Center(width, body.Object.Size.Y).SetActive(body.Object.Children.Count > 0);
        return (window, body.Object);
    }

    void AddItem(Column body, InfoTooltipListItem item)
    {
        var row = body.Child("Item");
        var left = item.Icon is null ? 0 : SignSize + Gap;
        // The right text is measured first, as the main text wraps in what remains. At a width of
        // 400, with an icon and a right text 50 wide, that is 400 - 38 - 58 = 304.
        var right = Words(row, item.RightText ?? "", TextStyles.Strong(20)).Aligned(Align.End).Fill().Preferred.X + Gap;
        var text = Words(row, item.Text, TextStyles.Quiet(20)).Wrapped().Aligned(Align.Start);
        var height = text.Measure(width - left - right).Y;
        text.Left(width - left - right, height, x: left);
        if (item.Icon is not null) row.Paint(item.Icon).Left(26, 26);
        // The row takes the height of the wrapped text, which is known only now.
        row.Center(width, height);
    }

    void Scroll(SceneObject window, SceneObject body, float height)
    {
        window.Center(width, height);
        body.Scrolls();
        if (!tooltipProperties.ShowBodyScrollFaders) return;
        // The extra 12 below the last row let it be scrolled halfway out of the fade, which covers
        // the lowest 24.
        body.Get<Column>()!.Padding = new(Bottom: FadeHeight / 2);
        window.Paint(new ListBottomFade(Palette.Ivory)).DockBottom(FadeHeight);
    }

    void AddFooter(Column page)
    {
        var hasEnds = tooltipProperties.FooterLeftText + tooltipProperties.FooterRightText != "";
        // Images alone do not create a footer: the end images appear only if at least one of the
        // end texts is set.
        if (!hasEnds && tooltipProperties is { FooterCenterText: "", FooterLeftTimer: null, FooterButton: null }) return;
        AddDivider(page);
        if (hasEnds)
            AddEnds(page.Child("Footer").Center(width, LineHeight),
                (tooltipProperties.FooterLeftImage, tooltipProperties.FooterLeftText), (tooltipProperties.FooterRightImage, tooltipProperties.FooterRightText),
                    tooltipProperties.LeftTextAndIconAlignment);
        if (tooltipProperties.FooterCenterText != "") Words(page, tooltipProperties.FooterCenterText, TextStyles.Quiet(20)).Wrapped().Center(width);
        if (tooltipProperties.FooterLeftTimer is { } timer)
            page.TextTimer(timer.leftLabelText).Left().Shrinks().TextTimerVisuals.SetRefreshMethod(timer.remainingSecondsMethod);
        // The alignment's number is halved to a horizontal fraction, so 0, 1 and 2 become 0, .5
        // and 1.
        if (tooltipProperties.FooterButton is { } button) AddButton(page, button).Place(new((int)button.alignment / 2f, .5f), width / 2, 59, 0, 0);
    }

    /// Adds a text with an icon at both ends of a row. If they would overlap, both are scaled down.
    void AddEnds(SceneObject row, (StaticSprite? Sign, string Text) left, (StaticSprite? Sign, string Text) right, Alignment leftAlignment)
    {
        var (first, second) = (AddEnd(row, left), AddEnd(row, right));
        // Both ends share one scale, so their texts stay alike. With a width of 400 and ends of
        // 300 and 200, it is 392 / 500 = .784, which leaves exactly the gap of 8 between them.
        first.Scale = second.Scale = new(Math.Min(1, (width - Gap) / (first.Size.X + second.Size.X)));
        var spare = width - (first.Size.X + second.Size.X) * first.Scale.X;
        // The left end moves by 0, half or all of the spare width for the alignment numbers 0, 1
        // and 2. The right end stays at its edge.
        first.Left(x: spare * (int)leftAlignment / 2);
        second.Right();
    }

    SceneObject AddEnd(SceneObject row, (StaticSprite? Sign, string Text) end)
    {
        var line = row.Child("End").Add(new Row { Spacing = Gap, FitsContent = true }).Center(0, LineHeight);
        if (end.Sign is not null) line.Paint(end.Sign).Center(SignSize, SignSize);
        Words(line, end.Text, TextStyles.Strong(21));
        // AddEnds reads the size of the line right after this call, so it must be laid out here.
        line.LayOut();
        return line.Object;
    }

    /// <summary>
    /// The caller has to place the returned button, since the body and the footer use different
    /// positions.
    /// </summary>
    static ActionButton AddButton(Column page, ButtonProperties properties)
    {
        var button = page.ActionButton(properties.leftText, Palette.Green, textSize: 26);
        button.Clicked += properties.onClick;
        return button;
    }

    void AddDivider(Column page) => page.Paint(new SectionDivider(Palette.ParchmentLow)).Center(width, 3);

    /// Replaces the colour names in a text by darker colours, since the defined ones are for dark backgrounds.
    public static string OnParchment(IColorsLibrary colors, string text) => Recolour(colors, text, Darker);

    /// Replaces the colour names in a text by lighter colours, since the colours of statuses are intended for icons.
    public static string OnDarkPanel(IColorsLibrary colors, string text) => Recolour(colors, text, color => color.Light(.4));

    /// <summary>
    /// ApplyColors must run first, since only hexadecimal values are matched, not names. X6 keeps
    /// leading zeros, so the result has six digits again.
    /// </summary>
    static string Recolour(IColorsLibrary colors, string text, Func<RgbColor, RgbColor> change)
        => ColorTag().Replace(colors.ApplyColors(text), hex => $"{change(RgbColor.Parse(hex.Value)).Rgb:X6}");

    /// Makes a colour darker, for text on a light background. Yellow is changed to brown, since it would hardly be readable.
    static RgbColor Darker(RgbColor color)
    {
        ((SKColor)color).ToHsl(out var hue, out _, out _);
        return hue is > 38 and < 60 ? color.Mix(0x5A2810, .6) : color.Dark(.24);
    }

    /// <summary>
    /// The text is set after the label is created, so that it is recoloured before it is shown.
    /// </summary>
    Label Words(ISceneElement parent, string text, TextStyle style) => parent.Text("", style).Says(OnParchment(colors, text)).Rich();

    /// <summary>
    /// The lookbehind leaves the tag itself out of the match, so only the digits are replaced. Of
    /// an eight-digit colour the first six change and the last two stay.
    /// </summary>
    [GeneratedRegex("(?<=<color=#)[0-9A-Fa-f]{6}")]
    private static partial Regex ColorTag();
}
