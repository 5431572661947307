/*
 * Follows a guild member through tasks, the chest and the shop, and measures each step by the
 * player's guild coins. Join puts the player into a guild, and Visit then opens a tab directly.
 * Progress that would take long to play is written into the player's data before the tab opens.
 * Connect cuts and restores the network in the middle of a test.
 */
using Backend.Local;
using Game.Cloud;
using Game.Guilds.Activities;
using Game.Guilds.GuildShop;
using Game.Missions;
using Game.Players;
using Game.QuickGo;
using Game.Rewards.Items;
using Game.Screens.Controllers;
using Infrastructure.Cloud;
using Tests.Players;
using Xunit;

namespace Tests.Guilds;

/// Tests for the activities of a guild member, by clicks.
public sealed class GuildLifeJourneyTests
{
    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));

    PlayedGame Game => started.Game;
    int Coins => Game.Player.GuildCoins;

    [Fact]
    public void A_member_claims_a_task_opens_the_chest_and_spends_the_coins()
    {
        Join();
        // Marks the first guild task as done without playing it, before the page opens, so that it
        // can be claimed there.
        started.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.GuildActivity, [])[0].status = QuestStatus.Completed;
        Visit(GuildScreenTab.Activities).Tap("Claim").Until(() => Coins == 10, "get the coins of the task");
        Game.Until(() => Game.Player.data.GuildActivitiesData.didContributeToCurrentChest, "be told that it counts");

        Game.Player.data.GuildActivitiesData.hasChestToCollect = true;
        // The chest adds 60 coins to the 10 of the task, which makes 70.
        Game.Settled().Tap("GuildChest").Until(() => Coins == 70, "get the coins of the chest").Until(() => Game.Stack.TopScreen is not null, "see what was in it");
        Assert.False(started.Get<IGuildActivitiesManager>().HasChestToCollect);
    }

    /// The guild must be informed about a completed task, so its reward can't be claimed offline.
    [Fact]
    public void A_task_waits_for_the_connection()
    {
        Join();
        started.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.GuildActivity, [])[0].status = QuestStatus.Completed;
        Visit(GuildScreenTab.Activities);
        // The connection breaks only after the page is open, so "Claim" can still be tapped.
        Connect(NetworkReachability.NotReachable);
        Game.Tap("Claim").Settled().Tap("Cancel").Settled();
        // The failed claim must pay nothing and leave the task claimable, because the same button
        // has to bring the 10 coins later.
        Assert.Equal(0, Coins);
        Connect(NetworkReachability.ReachableViaLocalAreaNetwork);
        Game.Tap("Claim").Until(() => Coins == 10, "get the coins of the task");
    }

    [Fact]
    public void The_shop_takes_coins_and_its_packs_bring_more()
    {
        Join();
        Game.Player.AddItemToInventory(PurchaseableItemTypes.GuildShopCurrency, ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY, 1000);
        Game.Player.data.diamonds = 500;
        Visit(GuildScreenTab.Shop);
        var artifact = started.Get<IGuildShopManager>().ViewModelItems[0];
        // The first tap on the price opens the offer and the second one there pays. The star
        // allows for more text after the price.
        Game.Settled().Tap(artifact.PriceText).Settled().Tap($"{artifact.PriceText}*").Until(() => Coins == 1000 - artifact.Purchasable.price, "have paid");
        // A single purchase uses up this item's limit.
        Assert.True(artifact.Purchasable.HasReachedPurchaseLimit);
    }

    PlayedGame Visit(GuildScreenTab tab)
    {
        Game.Open(() => Game.Page.ShowGuildSpecificTab((int)tab, UIControllerShowMode.Show, handleMainTabBar: true));
        return Game.Settled();
    }

    void Connect(NetworkReachability reachability)
    {
        ((LocalCloud)started.Get<ICloud>()).Reachability = reachability;
        // The manager is forced to check at once; otherwise it could go on with the status it last
        // knew.
        Game.Host.Run(() => started.Get<IInternetConnectionManager>().RefreshConnectionStatusIfNeeded(force: true));
    }

    void Join()
    {
        // The guild can only be joined once the player is signed in.
        Game.GoOnline();
        Game.JoinAny();
    }
}
