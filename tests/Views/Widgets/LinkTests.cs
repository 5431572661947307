/*
 * Checks that clicks on rotated rich text report the id of the link under them, and that an
 * address outside the accepted pages isn't opened. Both tests use a headless host, which takes the
 * clicks and records the opened address.
 */
using Engine.Building;
using Engine.Platform;
using Engine.Typography;
using Game.Kit;
using Game.Widgets.Links;
using Infrastructure.Wiring;
using Xunit;

namespace Tests.Widgets;

public class LinkTests
{
    readonly HeadlessHost game = new();

    [Fact]
    public void A_tap_finds_the_link_that_lies_under_it()
    {
        var taps = new List<string>();
        var text = game.Scene.Root.Child("Text").Center(400, 60, x: 50).Rotated(90)
            .Add(new Label { Style = TextStyles.Body(40), RichText = "Ask <link=hero_1>Seraphine</link> or <link=hero_2>Aldric</link>" });
        text.Touchable(new RichTextLinkClickHandler()).OnLinkClicked += taps.Add;
        // The text is turned by 90 degrees, so these 20 clicks from 1000 to 620 follow its reading
        // order, which Distinct keeps. With at most 16 hits, some clicks must fall on no link.
        for (var y = 1000; y > 600; y -= 20) game.Click(410, y);
        Assert.Equal(["hero_1", "hero_2"], taps.Distinct());
        Assert.InRange(taps.Count, 6, 16);
    }

    [Theory]
    [InlineData("https://thornvale.example/terms", true)]
    [InlineData("https://thornvale.example/terms/other", false)]
    [InlineData("https://thornvale.example/help/arena", true)]
    [InlineData("https://elsewhere.example/", false)]
    [InlineData("", false)]
    public void Only_pages_of_the_game_are_opened(string address, bool isOpened)
    {
        using var services = ProjectServicesLocator.Replace(game.Services);
        ClickableLink.OpenURL(address);
        Assert.Equal(isOpened ? address : null, game.Desktop.Opened?.AbsoluteUri);
    }
}
