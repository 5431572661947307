/*
 * Follows a player on the seventh day from the kingdom to a play and back, and compares energy,
 * diamonds or brews before and after. Each test waits with WaitForPlay until the placement is
 * ready, starts the play by its "Puppet show" button, and takes "Bravo!" as the sign that it came
 * to its end. Between them they cover a play that is paused, one that is left early, and one that
 * doubles a free pack.
 */
using Engine.Input;
using Game.Ads;
using Game.Battles.Costs;
using Game.GetMore;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Shop;
using Tests.Completion;
using Tests.Empire;
using Xunit;

namespace Tests.Ads;

/// Tests from the kingdom by clicks: the rewards of watching a play, and of closing it early.
public sealed class StageJourneyTests
{
    [Fact]
    public void Energy_comes_after_the_play_and_only_once_a_day() => KingdomJourneyTests.Play(day: 7, (game, player) =>
    {
        var energy = game.Host.Services.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);
        // With the energy at 0, whatever is there later must come from the play.
        energy.UseEnergy(energy.EnergyRemaining, "Test");
        ShowEnergy();
        WaitForPlay(game, AdPlacements.PLACEMENT_FREE_ENERGY);
        game.Tap("Puppet show").Until(() => game.Shown<PuppetPlayView>() is not null, "the curtain rises");
        game.Host.Run(seconds: 4);
        game.SavePicture("Stage-Play");
        Assert.Equal(0, energy.EnergyRemaining);

        game.Host.Application.Pause(true);                        // the play pauses while the game is minimised
        // These 20 seconds are longer than the 14 allowed for the rest of the play below, so a
        // play that ran on while paused would have paid by now.
        game.Host.Run(seconds: 20);
        game.Host.Application.Pause(false);
        Assert.Equal(0, energy.EnergyRemaining);

        game.See("Bravo!", seconds: 14).SavePicture("Stage-Bow");
        // The reward is already there when "Bravo!" appears, before the tap that closes the stage.
        Assert.Equal(50, energy.EnergyRemaining);
        game.Tap("Bravo!").Miss("Bravo!");

        ShowEnergy();
        // Seeing "Refill" proves that the popup is open, so the missing button means that today's
        // play is used up.
        game.Settled().See("Refill").Miss("Puppet show");
        // More than 24 hours, so that a new day has begun at whatever hour the test started.
        game.Pass(TimeSpan.FromDays(1.1));
        WaitForPlay(game, AdPlacements.PLACEMENT_FREE_ENERGY);

        void ShowEnergy() => game.Show(new GetMoreEnergyPopup.State(EnergyPopupReason.OutOfEnergy, energy));
    });

    [Fact]
    public void Who_leaves_the_play_after_a_question_gets_nothing_and_may_come_back() => KingdomJourneyTests.Play(day: 7, (game, player) =>
    {
        // Remembered before both plays, the one left early and the one watched to its end.
        var diamonds = player.diamonds;
        game.Open(() => game.Kingdom.Get<ShopScreenUIController>().Open(new ShopRequestedSignal(new(ShopSectionLinkType.Diamonds))));
        WaitForPlay(game, AdPlacements.PLACEMENT_FREE_DAILY_DIAMONDS);
        game.See("Puppet show").Settled().SavePicture("Shop-Watch");
        game.Tap("Puppet show"); game.Until(() => game.Shown<PuppetPlayView>() is not null, "the curtain rises").Settled();

        game.Press(Key.Escape).See("Leave without the reward?").Settled().SavePicture("Stage-Leave");
        // A second Escape answers the question with no, and the play must still be on stage.
        game.Press(Key.Escape).Miss("Leave without the reward?");
        Assert.NotNull(game.Shown<PuppetPlayView>());
        game.Press(Key.Escape).Tap("Leave").Until(() => game.Shown<PuppetPlayView>() is null, "the stage goes");
        // Leaving early doesn't use up the play of the day: the same placement becomes ready
        // again.
        WaitForPlay(game, AdPlacements.PLACEMENT_FREE_DAILY_DIAMONDS);
        Assert.Equal(diamonds, player.diamonds);

        game.Tap("Puppet show").See("Bravo!");
        WaitForPlay(game, AdPlacements.PLACEMENT_SHOP_XP_BOOST);         // the next play is loaded while this one ends
        game.Tap("Bravo!").Miss("Bravo!").Settled().Tap("Collect").See("Puppet show");
        // Only the play that reached its end pays, so there are 2 diamonds more and not 4.
        Assert.Equal(diamonds + 2, player.diamonds);
    });

    [Fact]
    public void The_free_pack_is_doubled() => KingdomJourneyTests.Play(day: 7, (game, player) =>
    {
        // The count before the pack is the base for both checks: the free pack adds one brew, and
        // the play adds one more.
        var brews = Brews();
        game.Tap("Shop").See("Daily deals").Settled().Tap("FREE").See("Get it twice").Settled().SavePicture("Rewards-Double");
        Assert.Equal(brews + 1, Brews());

        WaitForPlay(game, AdPlacements.PLACEMENT_DOUBLE_FREE_PACK);
        game.Tap("Puppet show").See("Bravo!").Tap("Bravo!").See("Doubled!").Settled().SavePicture("Rewards-Doubled");
        // Doubling adds the pack's content once again, which makes 2 brews in all and not 3.
        Assert.Equal(brews + 2, Brews());

        game.Ask(() => game.Gifts.HandleRewards([new(RewardType.gold, 5)], "Test")).Tap("Collect");         // still doubled after another reward was shown above
        game.See("Doubled!").Settled().Miss("Get it twice").Tap("Collect").See("Daily deals");

        // Counts a single kind of brew, read anew from the player at each call.
        int Brews() => player.itemAmount(PurchaseableItemTypes.Collectible, ConsumableItemSystem.ITEM_ID_COMMON_SUMMON_CURRENCY);
    });

    /// Pictures are drawn by other threads, so the number of frames varies.
    static void WaitForPlay(PlayedGame game, string placement) => game.Until(() => game.Host.Services.Get<IAdsManager>().IsAdReady(placement), "a play is ready").Settled();
}
