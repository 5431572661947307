/*
 * Plays with tooltip cards in a game with content, through clicks, mouse moves, keys and links,
 * and reads back the titles of the cards that are shown. Owner puts a clickable square on a page,
 * and its click goes through Show to the tooltip manager. Tap and Move act, let the game run for a
 * while and return the titles, so most tests are a list of actions with the cards expected after
 * each.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Characters;
using Game.Guides;
using Game.Heroes.Card;
using Game.Kit;
using Game.Screens.Dialogs;
using Game.Screens.Tooltips;
using Game.StaticData;
using Game.Widgets.Links;
using Game.Widgets.Presses;
using Game.Wording;
using Xunit;

namespace Tests.Screens;

public sealed class TooltipTests : GameWithContent
{
    static readonly InfoTooltipProperties plain = new() { Title = "Stunned", Description = "Misses the next turn." };

    readonly IInfoTooltipManager tooltips;
    readonly SceneObject page;

    public TooltipTests()
    {
        tooltips = game.Kingdom.Get<IInfoTooltipManager>();
        page = game.Host.Scene.Root.Child("Page").Fill().OnCanvas(SortingLayer.UI, order: 400);
        page.Add(new TouchArea { IsTouchTarget = true });         // a click beside a tooltip must not reach the map
    }

    /// <summary>
    /// Searched anew at each use, so a card kept from an earlier call may be gone by now. Cards[1]
    /// is the one opened by a link.
    /// </summary>
    InfoTooltipContent[] Cards => [.. game.Host.Scene.Root.GetAll<InfoTooltipContent>(includeInactive: false)];

    [Theory]
    [InlineData(360, 300, 1, true)]
    [InlineData(360, 800, 1, false)]
    [InlineData(40, 40, 1, true)]
    [InlineData(690, 1560, 1, false)]
    [InlineData(360, 790, 60, true)]
    [InlineData(20, 900, 60, false)]
    public void A_card_stands_beside_its_owner_and_on_the_stage(float x, float y, int lines, bool isBelow)
    {
        var owner = Owner(x, y, plain with { Description = string.Join('\n', Enumerable.Repeat("A line", lines)) });

        Tap(x, y);

        var (min, max) = Assert.Single(Cards).PointBounds;
        // The gap of 35 is measured on the side where the card should be: below an owner near the
        // top, above one further down. With 60 lines, the card at y 790 goes below and the one at
        // y 900 above.
        Assert.Equal(35, isBelow ? min.Y - owner.PointBounds.Max.Y : owner.PointBounds.Min.Y - max.Y, tolerance: 1);
        Assert.Equal(380, max.X - min.X, tolerance: 1);
        // Clamping the corners to the page must change nothing, which proves that the whole card
        // is on it.
        Assert.Equal((min, max), (Vector2.Max(min, default), Vector2.Min(max, page.Size)));
        // The card's own position follows the owner's x but keeps away from the edges: 40 becomes
        // 56 and 690 becomes 664, while 360 stays.
        Assert.Equal(Math.Clamp(x, 56, 664), page.PointAt(Cards[0].WorldPosition).X, tolerance: 1);
        Assert.Equal(lines > 1, Cards[0].Object.FindComponentInChildren<Scroll>() is not null);
    }

    [Fact]
    public void A_tap_on_the_owner_toggles_its_card_and_one_on_another_changes_it()
    {
        Owner(100, 300, plain);
        Owner(600, 1200, plain with { Title = "Other" });

        // The taps run in this order while the array is filled. SingleOrDefault gives null for no
        // card and throws if two are open. The last point hits only the page, which closes the
        // card.
        string?[] shown = [.. new[] { (100, 300), (100, 300), (100, 300), (600, 1200), (100, 700) }.Select(point => Tap(point.Item1, point.Item2).SingleOrDefault())];

        Assert.Equal(["Stunned", null, "Stunned", "Other", null], shown.AsEnumerable());
        Assert.True(game.Stack.IsEmpty);
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void A_card_follows_its_owner_into_another_size_of_the_window()
    {
        // Anchored to the bottom, with its middle 280 + 20 = 300 above the edge, which is where
        // the tap goes. The resize moves the owner, and the card must keep its gap of 35.
        var owner = Owner(360, 300, plain).Bottom(40, 40, y: 280);
        Tap(360, page.Size.Y - 300);
        game.Host.Stage.Resize(16 / 9f);
        game.Host.Run(seconds: .5);
        Assert.Equal(35, owner.PointBounds.Min.Y - Assert.Single(Cards).PointBounds.Max.Y, tolerance: 1);
    }

    [Fact]
    public void Links_open_replace_and_close_a_second_card()
    {
        // Each text is a link that opens a second card. Tapping the same link again closes that
        // card, the other link replaces it, and a tap on the first card's title closes both.
        Owner(360, 300, plain with { HeaderLeftText = TooltipLink.To("rangeType", "Melee", "near"), FooterLeftText = TooltipLink.To("hits", 2, "twice") });
        Tap(360, 300);

        Assert.False(game.Host.Touches.IsOverLink);
        Assert.Equal(["Stunned", "Melee"], Tap("near"));
        Assert.True(game.Host.Touches.IsOverLink);
        // The second card is placed from the point of the touch, not from the first card's owner.
        Assert.Equal(game.Host.Touches.Point.Y + 35, Cards[1].PointBounds.Min.Y, tolerance: 1);
        Assert.Equal(["Stunned"], Tap("near"));
        Assert.Equal(["Stunned", "Hits"], Tap("twice"));
        Assert.Equal(["Stunned", "Melee"], Tap("near"));
        Assert.Empty(Tap("Stunned"));

        Tap(360, 300);
        Assert.Equal(["Stunned", "Melee"], Tap("near"));
    }

    [Fact]
    public void A_word_of_a_screen_explains_itself()
    {
        var text = page.Text(TooltipLink.To("status", "Attack Down", "weaker"), TextStyles.Body(30)).Rich().Aligned(Align.Start).TopLeft(600, 40, x: 60, y: 1200);
        text.Object.Add(new ClickableRichTextLinks { targetText = text, clickableObject = text.Touchable(new ClickableObject()) });

        // This point is in the box of the text, but far to the right of its one short word, so no
        // link is hit.
        Assert.Empty(Tap(600, 1220));
        Assert.Equal(["Attack Down"], Tap("weaker"));
    }

    [Fact]
    public void So_does_one_of_a_guide()
    {
        Advise(TooltipLink.To("status", "Attack Down", "weaker"));

        Assert.Equal(["Attack Down"], Tap("weaker"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_name_of_a_creature_opens_its_card_in_place_of_a_tooltip(bool isInTooltip)
    {
        var creature = DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById(2001)!;
        // The second number is the rank, which must not be 0 for the card of the creature to open.
        var name = TooltipLink.To("characterById", $"{creature.id}-1-5-0", "called");
        if (isInTooltip)
        {
            Owner(360, 300, plain with { Description = name });
            Tap(360, 300);
        }
        else Advise(name);

        Tap("called");

        game.SavePicture("HeroCardPreview");
        // Single also proves that no tooltip has stayed on the stack beside the hero card.
        Assert.IsType<HeroCardView>(Assert.Single(Enumerable.Range(0, game.Stack.ScreenCount).Select(game.Stack.GetScreenAt)));
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void Cards_come_one_after_the_other_and_go_with_key_page_wheel_or_owner()
    {
        var owners = Enumerable.Range(0, 4).Select(i => Owner(100 + 100 * i, 300, plain)).ToArray();
        // Count runs the lazy Select, so all four cards are asked for at once. The owners are
        // named after their x, 100 to 400, which gives each card a title of its own.
        game.Open(() => Task.FromResult(owners.Select(owner => Show(owner, plain with { Title = owner.Name })).Count()));
        HashSet<string> seen = [];

        // Only one card is on the stack at a time, and each way of closing must bring the next.
        // Four different titles at the end show that none was skipped or shown twice.
        foreach (var close in new Action[]
        {
            () => game.Host.Keyboard.Press(Key.Escape), () => game.Host.Keyboard.Press(Key.Right),
            () => game.Host.Touches.Turn(360, 1400, 50), () => Array.ForEach(owners, owner => owner.Destroy()),
        })
        {
            game.Host.Run(seconds: .3);
            Assert.Equal(1, game.Stack.ScreenCount);
            seen.Add(Titles().Single());
            close();
        }

        game.Host.Run(seconds: .3);
        Assert.Equal(4, seen.Count);
        Assert.True(game.Stack.IsEmpty);
    }

    [Fact]
    public void A_card_comes_where_the_mouse_rests_and_goes_with_it()
    {
        Owner(360, 300, plain).Get<Button>()!.WithHoverTooltip();
        // Resting for .2 seconds is too short for a card, and leaving in time cancels it.
        Assert.Empty(Move(360, 300, seconds: .2));
        Assert.Empty(Move(100, 700, seconds: 1));
        Assert.Equal(["Stunned"], Move(360, 300, seconds: 1));
        Assert.Equal(["Stunned"], Move(365, 305, seconds: 1));
        Assert.Empty(Move(100, 700, seconds: .4));
        // A card opened by a click isn't bound to the mouse, unlike the one before, and stays when
        // the mouse leaves.
        Assert.Equal(["Stunned"], Tap(360, 300));
        Assert.Equal(["Stunned"], Move(100, 700, seconds: 1));
    }

    [Fact]
    public void No_card_comes_for_what_a_click_has_brought_under_the_mouse_until_that_moves()
    {
        var next = Owner(360, 300, plain);
        next.Get<Button>()!.WithHoverTooltip();
        next.SetActive(false);
        // Covers the place of the hidden owner. The click swaps the two under a resting mouse; the
        // move by 2 and 1 after it is too small to bring a card, while the next one, to 368, is
        // enough.
        var button = page.Child("Way").Add(new TouchArea()).TopLeft(200, 80, x: 260, y: 260).Touchable();
        button.Clicked += () =>
        {
            button.Object.SetActive(false);
            next.SetActive(true);
        };
        Assert.Empty(Move(350, 295, seconds: .1));
        Assert.Empty(Tap(350, 295));
        Assert.Empty(Move(352, 296, seconds: 1));
        Assert.Equal(["Stunned"], Move(368, 305, seconds: 1));
    }

    [Fact]
    public void A_mere_picture_tells_its_name_which_keeps_no_click_from_it()
    {
        var clicks = 0;
        page.Child("Medal").Add(new TouchArea()).TopLeft(40, 40, x: 340, y: 280).Touchable().Named("Inbox.Title").Clicked += () => clicks++;
        Assert.Equal(["Letters"], Move(360, 300, seconds: 1));
        // The click takes the card away and still reaches the picture, as the count shows.
        Assert.Empty(Tap(360, 300));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void No_card_comes_where_something_has_covered_its_owner_meanwhile()
    {
        Owner(360, 300, plain).Get<Button>()!.WithHoverTooltip();
        Assert.Empty(Move(360, 300, seconds: .2));
        // Laid over the page before the waiting time is up, so the owner is no longer what the
        // mouse touches.
        var cover = page.Child("Cover").Add(new TouchArea { IsTouchTarget = true }).Fill().Object;
        game.Host.Run(seconds: 1);
        Assert.Empty(Titles());
        cover.SetActive(false);

        Assert.Equal(["Stunned"], Tap(360, 300));
        game.Open(() => Task.FromResult(Show(Owner(100, 300, plain), plain)));      // waits until the first tooltip has disappeared
        game.Open(() => Task.FromResult(CharacterAlertDialog.LoadOkDialog("Something else")));
        game.Host.Run(seconds: 1);
        Assert.Empty(Titles());
    }

    void Advise(string text) => GuidePresenterView.Build(page.Child("Guide").TopLeft(600, 200, x: 60, y: 1200), width: 600)
        .LoadGuideData(new() { topics = [new() { rawTopicDescription = text }] });

    /// <summary>
    /// x and y are the middle of a square of 40. The object is named after x, and tests may use
    /// that name.
    /// </summary>
    SceneObject Owner(float x, float y, InfoTooltipProperties tooltipProperties)
    {
        var owner = page.Child($"{x}").Add(new TouchArea()).TopLeft(40, 40, x - 20, y - 20);
        owner.Touchable().Clicked += () => Show(owner.Object, tooltipProperties);
        return owner.Object;
    }

    /// <summary>
    /// Returns the owner so that it can be used inside of an expression, such as a Select or a
    /// Task.FromResult.
    /// </summary>
    SceneObject Show(SceneObject owner, InfoTooltipProperties tooltipProperties)
    {
        tooltips.ShowTooltipUsingPayload(new(owner, tooltipProperties));
        return owner;
    }

    string[] Tap(string word)
    {
        // Finds a label that is the word, or has it as the text of a link between > and <. The tap
        // goes 15 from the label's left edge, so a link has to stand at the start of its label.
        var (min, max) = game.Host.Scene.Root.GetAll<Label>(includeInactive: false).First(label => label.Text == word || label.Text.Contains($">{word}<")).PointBounds;
        return Tap(min.X + 15, (min.Y + max.Y) / 2);
    }

    string[] Tap(float x, float y)
    {
        game.Click(x, y);
        game.Host.Run(seconds: .4);
        return Titles();
    }

    string[] Move(float x, float y, double seconds)
    {
        game.Host.Touches.Move(x, y);
        game.Host.Run(seconds: seconds);
        return Titles();
    }

    /// <summary>
    /// The first label in a card is its title.
    /// </summary>
    string[] Titles() => [.. Cards.Select(card => card.Object.FindComponentInChildren<Label>()!.Text)];
}
