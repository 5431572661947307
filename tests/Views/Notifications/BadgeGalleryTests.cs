/*
 * Puts notification badges on a page of its own above the kingdom, to check their states and to
 * save one picture of them together. On places an icon and lets a small factory build the badge's
 * graphics on its corner, and the tests then drive the badge that it returns. Reserve and OpenBook
 * bring the player into the state that a badge reports. The places counter moves on with each call
 * of On, so the order of calls is the order in the picture.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Campaign;
using Game.Characters;
using Game.Heroes.Book;
using Game.Kit;
using Game.Notifications.Badges;
using Game.Spare;
using Tests.Inbox;
using Tests.Screens;
using Xunit;
using static Game.Spare.BaseUpgradeNotification;

namespace Tests.Notifications;

/// Pictures of all badges, including those that no screen uses yet.
public sealed class BadgeGalleryTests : GameWithContent
{
    readonly SceneObject page;
    /// <summary>
    /// Number of places already taken on the page; On reads it and raises it by one.
    /// </summary>
    int places;

    public BadgeGalleryTests()
    {
        _ = game.Kingdom;
        page = game.Host.Scene.Root.Child("Gallery").Fill().OnCanvas(SortingLayer.UI, order: 498);
        page.Paint("Ground", (canvas, _) => canvas.DrawColor(Palette.Plum)).Fill();
    }

    /// <summary>
    /// 99 is the case at the edge: the label already reads "99+" there. With no heroes the number
    /// is hidden.
    /// </summary>
    [Theory]
    [InlineData(0, NotificationType.None, null)]
    [InlineData(3, NotificationType.None, "3")]
    [InlineData(99, NotificationType.None, "99+")]
    public void A_page_of_the_reserves_counts_its_heroes(int heroes, NotificationType type, string? text)
    {
        Reserve(heroes);
        var badge = On("army", Reserves);
        badge.InitWithReservesPage(game.Player, page: 2, heroesPerPage: 100);
        // A hidden number is compared as null, so stale text in an inactive label does not count.
        Assert.Equal((type, text), (badge.notificationType, badge.numbers.Object.ActiveSelf ? badge.numbers.Text : null));
    }

    [Fact]
    public void The_army_calls_until_the_new_pages_of_the_book_are_turned()
    {
        Reserve(1);
        var (tower, book) = (game.Kingdom.Get<ArmyButtonUpgradeNotification>(), game.Kingdom.Get<IBookOfHeroesKnownDataHelper>());
        Assert.False(tower.ShouldShowNotification().isActive);

        // The hero was there before, yet the badge kept still. Only with the unlocking stage
        // completed does it call, until each hero is revealed.
        OpenBook();
        Assert.True(tower.ShouldShowNotification().isActive);
        foreach (var hero in game.Player.AllCharacters) book.Reveal(hero);
        Assert.False(tower.ShouldShowNotification().isActive);
    }

    [Fact]
    public void A_badge_shouts_or_tells_a_word_and_a_line_is_ticked_from_its_side()
    {
        var badge = On("chat", TwoLooks);
        badge.SetLowPriorityNotification("New", shouldShow: true);
        badge.SetHighPriorityNotification(true);
        // The loud look wins over the quiet one: "New" is still in the label, but the label is
        // hidden and the disc shows.
        Assert.Equal(("New", false, true), (badge.notificationText.Text, badge.notificationText.Object.ActiveSelf, badge.notificationBG.Object.ActiveSelf));
        badge.Hide();
        Assert.False(badge.notificationBG.Object.ActiveSelf);

        var line = page.Child("Line").Center(300, 60, y: 100);
        var (toggle, name) = (line.Switch().Right(), line.Icon("gear", 50).Left().Clickable());
        line.Add(new CRMEnvLineView { toggle = toggle, extraToggleButtons = [name] });
        // Compared with the state before the click, so it does not matter how the switch starts.
        var before = toggle.IsChosen;
        name.Click();
        Assert.NotEqual(before, toggle.IsChosen);
    }

    /// <summary>
    /// The result is the picture, to be looked at.
    /// </summary>
    [Fact]
    public void All_of_them()
    {
        Reserve(107);
        On("army", Reserves).InitWithReservesPage(game.Player, page: 2, heroesPerPage: 100);
        // Pages count from zero, so page 20 of 15 begins at position 300. Reserve(107) fills 200
        // to 306, which leaves seven heroes here, while the badge before it has more than 99.
        On("army", Reserves).InitWithReservesPage(game.Player, page: 20, heroesPerPage: 15);
        foreach (var type in new[] { NotificationType.RankUp, NotificationType.HeroPoints, NotificationType.UpgradePoints, NotificationType.General })
            On("heroes", root => new Look { Type = type, background = Disc(root), foreground = Sign(root), numbers = Number(root) }).Init(game.Player);
        On("chat", TwoLooks).SetHighPriorityNotification(true);
        On("chat", TwoLooks).SetLowPriorityNotification("3", shouldShow: true);
        InboxSceneTests.Holding(game, InboxSceneTests.Post());
        On("mail", root => new ToggledNotifications { inboxNotification = root.Badge("!").Fill().Object });
        var line = page.Child("Line").Center(520, 60, y: -420);
        line.Text("Test server", TextStyles.Bright(30)).Left(300, 50, x: 70);
        line.Add(new CRMEnvLineView { toggle = line.Switch().Right(), extraToggleButtons = [line.Icon("gear", 50).Left().Clickable()] });
        game.SavePicture("Widgets-Badges");
    }

    /// <summary>
    /// Adds two heroes more than asked for. The first ones take positions from 200 up, which is
    /// page 2 of 100, and the rest count from 0, outside that page. For a player without heroes,
    /// Reserve(3) gives 200, 201, 202, 0 and 1.
    /// </summary>
    void Reserve(int heroes)
    {
        var player = game.Player;
        for (var i = 0; i < heroes + 2; i++) player.AddCharacterToPlayer(game.Kingdom.Get<ICharacterFactory>().CreateWithBaseInitials(18, player), muteEvent: true);
        foreach (var (index, hero) in player.AllCharacters.Index()) hero.ReservesPosition = index < heroes ? 200 + index : index - heroes;
    }

    /// <summary>
    /// Asks the progress manager for the stage, so the tests follow the content when the book
    /// unlocks elsewhere.
    /// </summary>
    void OpenBook() => game.Player.data.GetSagaProgressData(SagaDifficulty.Normal)
        .GetStageProgress(game.Kingdom.Get<IGameProgressManager>().BookNotificationUnlockStageId).MarkAsCompleted(StageStars.OneStar);

    /// Puts a badge on the corner of an icon, in the next place of the page.
    T On<T>(string icon, Func<SceneObject, T> badge) where T : Component
    {
        // Four places make a row. The sixth badge has places at 5, so row 1 and column 1, which
        // puts it at x −80 and y 230.
        var (row, column) = Math.DivRem(places++, 4);
        var corner = page.Icon(icon, 110).Center(110, 110, x: (column - 1.5f) * 160, y: 420 - row * 190).Object.Child("Badge").TopRight(44, 44, x: 8, y: -6);
        // The factory runs first, so the badge has its graphics before it joins the scene.
        return corner.Add(badge(corner));
    }

    static ReservesPageUpgradeNotification Reserves(SceneObject root) => new() { background = Disc(root), foreground = Sign(root), numbers = Number(root) };

    /// <summary>
    /// Text and star are made on the disc, whereas Reserves puts all three on the corner side by
    /// side.
    /// </summary>
    static StandardNotificationVisuals TwoLooks(SceneObject root)
    {
        var disc = Disc(root);
        return new() { notificationBG = disc, notificationText = disc.Text("", TextStyles.Bright(24)).Fill(), icon = Sign(disc.Object) };
    }

    static SpriteGraphic Disc(SceneObject root) => root.Badge("").Fill();
    static SpriteGraphic Sign(SceneObject root) => root.Icon("star", 30);
    static Label Number(SceneObject root) => root.Text("", TextStyles.Bright(30)).Fill();

    /// <summary>
    /// Shows whatever type it is given without asking about the player, so the gallery can draw a
    /// look without setting up its cause.
    /// </summary>
    sealed class Look : BaseUpgradeNotification
    {
        public NotificationType Type { get; init; }

        public override void UpdateNotification() => Show(Type);
    }
}
