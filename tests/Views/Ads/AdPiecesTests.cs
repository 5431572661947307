/*
 * Tests two pieces that belong to plays, each built straight from its template instead of being
 * reached through the game's screens. The first is a shop panel that closes when one of its offers
 * is tapped, the second a hand that replaces the mouse pointer while Shift is held.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Ads;
using Game.Spare;
using Game.StaticData;
using Xunit;

namespace Tests.Ads;

public sealed class AdPiecesTests
{
    readonly PlayedGame game = new();

    [Fact]
    public void A_panel_of_plays_goes_with_the_first_tap()
    {
        _ = game.Kingdom;
        var page = game.Host.Scene.Root.Child("Page").Fill().OnCanvas(SortingLayer.UITopFeedback);
        var panel = new TemplateInstantiator<RewardedAdShopPanel>(root => RewardedAdShopPanel.Build(root, items: 3)).Create(page);
        // Zip ends with the shorter side, so the panel's slots take the first consumables and the
        // rest are ignored.
        foreach (var (item, data) in panel.availableAds.Zip(DataLoader.GetConsumbaleItems())) item.Init(data, AdPlacements.PLACEMENT_REWARDED_OFFER);
        game.Host.Run(seconds: .2);
        game.SavePicture("WatchPanel");
        game.Tap("Puppet show#2");
        Assert.False(panel.Object.IsActive);
    }

    [Fact]
    public void The_hand_for_films_follows_the_mouse_while_Shift_is_held()
    {
        var hand = new TemplateInstantiator<TutorialHandForAds>(TutorialHandForAds.Build).Create(game.Host.Scene.Root).specialCursor;
        Run();
        Assert.False(hand.IsActive);

        game.Host.Keyboard.Hold(Key.Shift, true);
        game.Host.Touches.Down(100, 200);
        Run();
        Assert.True(hand.IsActive && game.Host.Touches.IsMouseHidden);
        // Turns the hand's centre back into pointer coordinates; rounding keeps small fractions
        // from failing the comparison.
        var point = hand.PointAt(hand.GetCenterWorldPoint());
        Assert.Equal((100, 200), (MathF.Round(point.X), MathF.Round(point.Y)));
        Assert.InRange(hand.Scale.X, .89f, .91f);

        game.Host.Keyboard.Hold(Key.Shift, false);
        Run();
        // False for the whole "or" demands both: the hand is gone and the mouse is visible again.
        Assert.False(hand.IsActive || game.Host.Touches.IsMouseHidden);

        void Run() => game.Host.Run(seconds: 1);
    }
}
