/*
 * Checks how the player's inbox accepts, sorts, claims and drops messages, and how it carries out
 * orders of the server. The usual path is AddMessageToCache, perhaps ClaimMessage, a step of the
 * Household's clock, and a look at the inbox or the player. Ages result from a message's time and
 * that clock, so the order of the steps matters. System messages take effect as soon as they are
 * added, without a claim. xUnit creates and disposes the class for each test, so no message
 * reaches another test.
 */
using Game.Artifacts;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Inbox;
using Game.Players.Messages;
using Game.Rewards;
using Game.Shop;
using Game.StaticData.Economy;
using Game.Summons;
using Infrastructure.Clocks;
using Xunit;

namespace Tests.Players;

public class InboxTests : IDisposable
{
    readonly Household home = new();
    readonly PlayerMessagesManager inbox;

    /// <summary>
    /// Done here because a field initializer cannot use another field of the instance.
    /// </summary>
    public InboxTests() => inbox = home.Get<PlayerMessagesManager>();

    public void Dispose() => home.Dispose();

    /// <summary>
    /// A message as the server sends it: not made by the client and not deletable. The age dates it
    /// back from the present time of the clock.
    /// </summary>
    ArenaMessage FromServer(string key, ArenaMessage.Types type = ArenaMessage.Types.Rewards, int ageInDays = 0) =>
        new(key) { type = type, time = home.Clock.Now.AddDays(-ageInDays).toTimestamp(), isClientMessage = false, isDeletionAllowed = false };

    [Fact]
    public void An_order_of_mercy_brings_every_guarantee_within_one_summon()
    {
        var summon = new SummonInstanceData
        {
            config = new() { cost = new() { currency = SummonCurrency.PREMIUM }, guaranteedHeroEveryPerRarityMap = new() { { ObjectRarity.Epic, 20 } } },
        };
        home.Player.data.summonsData.Add(summon);
        // The variable var1 names the currency of the summons that are meant, here the one in the
        // config above.
        var order = FromServer("mercy", ArenaMessage.Types.SystemMessage);
        (order.sysType, order.var1) = (ArenaMessage.SystemMessageTypes.SetSummonMercyToGuaranteed, (int)SummonCurrency.PREMIUM);

        inbox.AddMessageToCache(order, increaseActionCounter: false);

        // The guarantee comes with every 20th summon, so 19 makes the next one bring it. The
        // general counter stays at 0, since the config has a guarantee for the rarity only.
        Assert.Equal((19, 0), (summon.summonsSinceLastHeroPerRarityMap[ObjectRarity.Epic], summon.summonsSinceLastHero));
    }

    [Fact]
    public void A_claimed_gift_that_the_server_sends_again_is_not_given_twice()
    {
        // So many claims that the first would be lost if just the latest few were remembered.
        for (var number = 0; number < 300; number++)
        {
            var message = FromServer($"gift {number}");
            Assert.True(inbox.AddMessageToCache(message, increaseActionCounter: true));
            inbox.ClaimMessage(message);
        }
        Assert.False(inbox.AddMessageToCache(FromServer("gift 0"), increaseActionCounter: true));
        home.Player.data.unackedClaimedMsgKeys!.Clear();          // the server knows of the claims, until its world is restored from a backup
        // The list of unreported claims is empty now, so the refusal has to come from another
        // record of what was claimed.
        Assert.False(inbox.AddMessageToCache(FromServer("gift 0"), increaseActionCounter: true));
        Assert.Empty(inbox.Messages);
    }

    [Fact]
    public void A_claim_that_cannot_be_reported_goes_on()
    {
        // The null among the rewards trips code that goes through them. The claim must neither
        // throw nor stay open because of it.
        var torn = new ArenaMessage("torn") { type = ArenaMessage.Types.Announcement, time = home.Clock.Now.toTimestamp(), rewards = [null!] };
        inbox.AddMessageToCache(torn, increaseActionCounter: false);
        inbox.ClaimMessage(torn);
        Assert.True(torn.isClaimed);
    }

    [Fact]
    public void News_stand_above_what_is_claimed_and_go_after_a_week()
    {
        foreach (var key in new[] { "old", "claimed", "new" })
        {
            // The clock starts at 12:00, so the messages are dated 13:00, 14:00 and 15:00.
            home.Clock.Now += TimeSpan.FromHours(1);
            inbox.AddMessageToCache(new(key) { type = ArenaMessage.Types.Announcement, time = home.Clock.Now.toTimestamp() }, increaseActionCounter: false);
            if (key == "claimed") inbox.ClaimMessage(inbox.Messages[^1]);
        }
        // The claimed message is newer than the old one and still stands below it; among the
        // unclaimed ones the newest is first.
        Assert.Equal(["new", "old", "claimed"], inbox.GetInboxMessages().Select(message => message.key));
        // The ages are now 168.5, 167.5 and 166.5 hours. A week has 168, so just the first one
        // goes.
        home.Clock.Now += TimeSpan.FromHours(7 * 24 - 1.5);
        inbox.ClearOldMessages();
        Assert.Equal(["claimed", "new"], inbox.Messages.Select(message => message.key));
        // A message that is already a week old when it arrives is not taken in.
        Assert.False(inbox.AddMessageToCache(FromServer("late", ageInDays: 7), increaseActionCounter: false));
        Assert.True(inbox.HasUnclaimedMessages);
        // The message "new" is now 168.5 hours old. It is still in the list, as nothing has
        // cleared it, but must no longer count.
        home.Clock.Now += TimeSpan.FromHours(2);
        Assert.False(inbox.HasUnclaimedMessages);                 // otherwise the last message would disappear when it is shown
    }

    [Fact]
    public void What_was_paid_for_waits_longer_than_a_week()
    {
        // The prefix of the key is what exempts this message from the week; its type is that of
        // ordinary rewards.
        inbox.AddMessageToCache(
            new($"{IAPCollector.DELAYED_PURCHASE_MSG_KEY_PREFIX}pack.1") { type = ArenaMessage.Types.Rewards, time = home.Clock.Now.toTimestamp() }, increaseActionCounter: false);
        home.Clock.Now += TimeSpan.FromDays(30);
        inbox.ClearOldMessages();
        Assert.True(inbox.HasUnclaimedMessages);
        Assert.False(inbox.ShouldWarnMessageBeDeletedSoon(Assert.Single(inbox.Messages)));
    }

    [Fact]
    public void Whoever_was_away_a_second_time_is_welcomed_a_second_time()
    {
        for (var visit = 0; visit < 2; visit++)
        {
            inbox.AddWelcomeBackMessage(new WelcomeBackData { WelcomeBackRewards = [new(RewardType.gold, 5)] });
            // Fails in the second round if the claimed welcome blocks the new one or still stands
            // beside it.
            var message = Assert.Single(inbox.GetInboxMessages());
            Assert.False(message.isClaimed);
            inbox.ClaimMessage(message);
            home.Clock.Now += TimeSpan.FromDays(90);
        }
    }

    [Fact]
    public void The_server_can_open_the_way_in_the_campaign()
    {
        // The Household has just its small content, so the handler below gets stages from the real
        // campaign.
        var stages = new EpisodeMapLookupService(RealContent.Tables.Campaign);
        var last = stages.GetLastStageInEpisode(EpisodeType.Story, 1)!;
        var order = FromServer("order", ArenaMessage.Types.SystemMessage);
        (order.sysType, order.infoPath) = (ArenaMessage.SystemMessageTypes.CompleteStage, last.stageId);
        var saga = home.Player.data.GetSagaProgressData(SagaDifficulty.Normal);
        // The player stands in episode 1, whose last stage the order completes.
        saga.CurrentEpisodeIndexes.Add(new(EpisodeType.Story, 1));
        home.Create<SystemMessageHandler>(stages).Execute(order, home.Player);
        Assert.True(saga.DidCompleteStage(last.stageId));
        Assert.Equal(1, home.Player.data.GetStarsCollectionData(SagaDifficulty.Normal).starsCollected);
        // Completing a stage also opens the next one, which is the last entry and not yet won.
        Assert.True(saga.stageProgresses[^1] is { Unlocked: true, DidComplete: false });
        Assert.Equal(2, saga.CurrentEpisodeIndexes[0].EpisodeIndex);

        order.infoPath = stages.GetFirstStageInEpisode(EpisodeType.Story, 1)!.stageId;                 // the player has passed this stage long ago
        home.Create<SystemMessageHandler>(stages).Execute(order, home.Player);
        // The order for a passed stage must move the player neither back to episode 1 nor on to 3.
        Assert.Equal(2, saga.CurrentEpisodeIndexes[0].EpisodeIndex);
    }

    /// <summary>
    /// The order sets the balance and does not add to it: 700 becomes 5, not 705. A negative amount
    /// is ignored, so the 700 stay and do not become 0.
    /// </summary>
    [Theory]
    [InlineData(RewardType.gold, -5, 700)]
    [InlineData(RewardType.gold, 5, 5)]
    public void The_server_sets_no_balance_below_zero(RewardType type, int amount, int left)
    {
        home.Player.AddGold(700);
        // Begins with the present gold, because an ignored order need not raise the event. In the
        // other case only the event can bring it to 5.
        var shown = home.Player.gold;
        home.Player.onPlayerGoldChanged += () => shown = home.Player.gold;
        var order = FromServer("order", ArenaMessage.Types.SystemMessage);
        (order.sysType, order.rewards) = (ArenaMessage.SystemMessageTypes.ResetCurrencies, [new(type, amount)]);
        inbox.AddMessageToCache(order, increaseActionCounter: false);
        Assert.Equal((left, left), (home.Player.gold, shown));
    }

    [Fact]
    public void An_artifact_that_waits_in_a_letter_comes_back_as_it_was()
    {
        // Comes with the serial id and the wearer that it had before it was put in the letter.
        var ring = new ArtifactInstanceData { serialId = 7, characterSerialId = 3, artifactType = ArtifactType.Ring, rank = 4, level = 13 };
        var message = new ArenaMessage("letter") { rewards = [new(RewardType.gold, 5)], artifactInstancesToReward = [ring] };
        home.Player.CollectRewards(message.Rewards, new("Test"));
        var (serialId, found) = Assert.Single(home.Player.data.artifacts);
        Assert.Same(ring, found);
        // The ring is filed under the serial id it now carries and has no wearer, while its level
        // stays 13.
        Assert.Equal((5, serialId, 0, 13), (home.Player.gold, ring.serialId, ring.characterSerialId, ring.level));
    }
}
