/*
 * Plays a small game through 200 restarts on an in-memory disk and checks at each start that gold,
 * diamonds, potions and heroes match the number of moves in the save. A round opens a Household,
 * compares Holdings with Ledger and plays twice; then the disk is swapped for a state that a power
 * failure could have left after the last point that must survive. The class is also the message
 * server, so lettersOnServer outlives the restarts while the save can fall back.
 */
using Engine;
using Game.Cloud;
using Game.Inbox;
using Game.Players;
using Game.Players.Messages;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Shell;
using Infrastructure.Clocks;
using Tests.Players;
using Xunit;

namespace Tests.Saves;

/// Random actions with power failures at any moment. The save's contents must match the number of its actions.
public sealed class LedgerTests : IMessagesBackendServices
{
    const int Restarts = 200, Gift = 1000, Potion = ConsumableItemSystem.ITEM_ID_LESSER_WISDOM_POTION;
    readonly Random random = new(1);
    readonly SortedSet<int> lettersOnServer = [];
    FakeDisk disk = new() { KeepsPowerCuts = true };
    int lastLetter = -1, cutsTooEarly;

    [Fact]
    public void Nothing_is_lost_and_nothing_is_given_twice()
    {
        var safeMoves = 0;
        for (var restart = 0; restart < Restarts; restart++)
        {
            var frameLoop = new FrameLoop();
            using (var home = new Household(disk, frameLoop: frameLoop))
            {
                if (home.Start == SaveLoadResult.New) home.Flow.SetInitialParty(Household.ANSA);
                Assert.InRange(Moves(home), safeMoves, int.MaxValue);
                Assert.Equal(Ledger(Moves(home)), Holdings(home.Player));

                var inbox = home.Create<PlayerMessagesManager>(this);
                Play(home, inbox, frameLoop);
                (safeMoves, cutsTooEarly) = (Moves(home), disk.PowerCuts.Count);
                Play(home, inbox, frameLoop);
            }
            // Cuts below cutsTooEarly predate what has to survive. With 30 cuts, of which 24 are
            // too early, one of 24 to 29 is picked; if none came later, the disk is taken as it
            // is.
            disk = disk.PowerCuts.Count > cutsTooEarly ? disk.PowerCuts[random.Next(cutsTooEarly, disk.PowerCuts.Count)] : disk.Copy();
        }
        Assert.InRange(lettersOnServer.Count, 0, lastLetter / 10);      // most claimed messages have been reported to the server
    }

    /// What was reported to the server remains after a power failure.
    public Task<Result<ArenaMessage>> MarkMessageAsCollected(string messageId, CancellationToken cancellationToken)
    {
        lettersOnServer.Remove(int.Parse(messageId));
        // The server won't deliver this letter again, so falling back to a state before the report
        // could lose its gift.
        cutsTooEarly = disk.PowerCuts.Count;
        return Task.FromResult(new Result<ArenaMessage>(new ArenaMessage(messageId)));
    }

    void Play(Household home, PlayerMessagesManager inbox, FrameLoop frameLoop)
    {
        for (var left = random.Next(1, 4); left > 0; left--)
        {
            Move(home, inbox);
            frameLoop.Step(1 / 60f);
            if (random.Next(2) == 0) home.Saves.AppGoingToBackgroundSave();
        }
        home.Saves.AppGoingToBackgroundSave();
    }

    void Move(Household home, PlayerMessagesManager inbox)
    {
        // The action and its count belong in one transaction: a save between them would hold a
        // reward that the count doesn't cover.
        using var together = home.Saves.BeginTransaction();
        // The move's number decides the action, not chance, so a move that was undone is repeated
        // as the same action.
        var (player, move) = (home.Player, Moves(home));
        if (move % 4 == 0) player.CollectRewards([new(RewardType.diamond, 7), new(RewardType.item, 2, Potion, PurchaseableItemTypes.Potion)], new("Test"));
        else if (move % 4 == 1 && player.SpendDiamonds(5, "Test")) player.CollectReward(PlayerReward.PlayerRewardHero(Household.BRAM), new("Test"));
        else if (move % 4 == 2) player.SubtractItemFromInventory(PurchaseableItemTypes.Potion, Potion, 1);
        else if (move % 4 == 3) ReadLetters(home, inbox, move / 4);
        home.Get<IFeatureCountersService>().AddCount(default, "moves", 1);
    }

    /// The server sends each message once, and delivers it until its reward is reported as claimed.
    void ReadLetters(Household home, PlayerMessagesManager inbox, int newest)
    {
        if (newest > lastLetter) lettersOnServer.Add(lastLetter = newest);
        // A save that fell back to move 7 sees letters up to 7 / 4 = 1, even if the server already
        // holds letter 2 from move 11.
        foreach (var number in lettersOnServer.Where(number => number <= newest).ToList())
        {
            var message = new ArenaMessage($"{number}") { time = home.Clock.Now.toTimestamp(), isClientMessage = false, isDeletionAllowed = false };
            if (!inbox.AddMessageToCache(message, increaseActionCounter: true)) continue;
            inbox.ClaimMessage(message);
            home.Player.AddGold(Gift);
        }
    }

    static int Moves(Household home) => home.Get<IFeatureCountersService>().GetCount(default, "moves");

    static (long gold, long diamonds, int potions, int heroes) Holdings(Player player) =>
        (player.gold, player.diamonds, player.itemAmount(PurchaseableItemTypes.Potion, Potion), player.AllCharacters.Count);

    static (long, long, int, int) Ledger(int moves)
    {
        return (3000 + Gift * Times(3), 7 * Times(0) - 5 * Times(1), 2 * Times(0) - Times(2), 1 + Times(1));

        // Counts the moves so far whose remainder by 4 is kind. After 5 moves (0 to 4), kind 0
        // gives 8 / 4 = 2 and kind 3 gives 5 / 4 = 1.
        int Times(int kind) => (moves + 3 - kind) / 4;
    }
}
