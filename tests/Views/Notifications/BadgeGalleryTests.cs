using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Campaign;
using Game.Characters;
using Game.Kit;
using Game.Notifications.Badges;
using Game.Players;
using Game.Support;
using Tests.Screens;
using Xunit;
using static Game.Notifications.Badges.BaseUpgradeNotification;

namespace Tests.Notifications;

/// For people to look at, and the badges that no screen has a place for yet.
public sealed class BadgeGalleryTests : GameWithContent
{
    readonly SceneObject page;

    public BadgeGalleryTests()
    {
        _ = game.Kingdom;
        page = game.Host.Scene.Root.Child("Gallery").Fill().OnCanvas(SortingLayer.UI, order: 498);
        page.Paint("Ground", (canvas, _) => canvas.DrawColor(Palette.Plum)).Fill();
    }

    [Theory]
    [InlineData(0, NotificationType.None, null)]
    [InlineData(3, NotificationType.None, "3")]
    [InlineData(99, NotificationType.None, "99+")]
    public void A_page_of_the_reserves_counts_its_heroes(int heroes, NotificationType type, string? text)
    {
        var player = game.Player;
        for (var i = 0; i < heroes + 2; i++) player.AddCharacterToPlayer(game.Kingdom.Get<ICharacterFactory>().CreateWithBaseInitials(18, player), muteEvent: true);
        foreach (var (place, hero) in player.AllCharacters.Index()) hero.ReservesPosition = place < heroes ? 200 + place : place - heroes;

        var badge = Badge(root => new ReservesPageUpgradeNotification { background = root.Icon("alert", 36), foreground = root.Icon("star", 28), numbers = root.Text("", Letters.Bright(21)) });
        badge.InitWithReservesPage(player, page: 2, heroesPerPage: 100);
        Assert.Equal((type, text), (badge.notificationType, badge.numbers.Object.ActiveSelf ? badge.numbers.Text : null));
    }

    [Fact]
    public void The_army_calls_when_the_book_has_a_page_to_turn()
    {
        var player = game.Player;
        var badge = Badge(root => new ArmyButtonUpgradeNotification { background = root.Icon("alert", 36), foreground = root.Icon("star", 28), numbers = root.Text("", Letters.Bright(21)) });
        player.AddCharacterToPlayer(game.Kingdom.Get<ICharacterFactory>().CreateWithBaseInitials(18, player));
        badge.Init(player);
        Assert.Equal(NotificationType.None, badge.notificationType);

        player.data.GetSagaProgressData(SagaDifficulty.Normal).GetStageProgress(game.Kingdom.Get<IGameProgressManager>().BookNotificationUnlockStageId).MarkAsCompleted(StageStars.OneStar);
        badge.UpdateNotification();
        Assert.Equal(player.hasUnrevealedBookItems ? NotificationType.General : NotificationType.None, badge.notificationType);
        Assert.True(player.hasUnrevealedBookItems);
    }

    [Fact]
    public void A_badge_shouts_or_tells_a_word_and_a_line_is_ticked_from_its_side()
    {
        var root = page.Child("Badge").Center(60, 40);
        var disc = root.Icon("alert", 40);
        var badge = root.Add(new StandardNotificationVisuals { notificationBG = disc, notificationText = disc.Text("", Letters.Bright(20)) });
        badge.SetLowPriorityNotification("New", shouldShow: true);
        badge.SetHighPriorityNotification(true);
        Assert.Equal(("New", false, true), (badge.notificationText.Text, badge.notificationText.Object.ActiveSelf, disc.Object.ActiveSelf));
        badge.Hide();
        Assert.False(disc.Object.ActiveSelf);
        badge.SetNotificationText("New", isHighPriority: true);

        var line = page.Child("Line").Center(300, 60, y: 100);
        var (toggle, name) = (line.Switch().Right(), line.Icon("gear", 50).Left().Clickable());
        line.Add(new CRMEnvLineView { toggle = toggle, extraToggleButtons = [name] });
        var before = toggle.IsChosen;
        name.Click();
        Assert.NotEqual(before, toggle.IsChosen);
        game.SavePicture("Widgets-Badges");
    }

    T Badge<T>(Func<SceneObject, T> make) where T : BaseUpgradeNotification
    {
        var root = page.Child("Badge").Center(60, 40);
        return root.Add(make(root));
    }
}
