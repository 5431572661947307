/*
 * Gives a player random rewards through several lives of the game, each of which ends with a kill
 * during a late save. Claim puts a reward and one soul into the same save transaction and enters
 * the goods in the ledger under the number of souls. The next life starts from the disk that was
 * left, where the number of souls tells which entry the loaded goods must match. CloseOne ends
 * results with or without their buttons, so that claims meet open, half-shown and closed ones.
 */
using Engine.Input;
using Game.Artifacts;
using Game.Characters;
using Game.Completion;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.Tutorials;
using Infrastructure.Signals;
using Tests.Heroes;
using Tests.Players;
using Tests.Saves;
using Tests.Screens;
using Xunit;

namespace Tests.Completion;

/// Rewards that are saved as claimed must be given exactly once, however their animation ends.
public sealed class LedgerTests
{
    /// <summary>
    /// 1000 claims with 125 to a life make 8 lives.
    /// </summary>
    const int Claims = 1000, ClaimsToALife = 125, Soul = 936, Emberwing = 734;

    /// <summary>
    /// The fixed seed repeats the same choices in each run.
    /// </summary>
    readonly Random random = new(7);
    readonly Lesson lesson = new();

    /// The player's goods after each claim, except for gold, which the kingdom also produces. Each claim gives one soul, so their number shows how many claims
    /// were saved.
    readonly Dictionary<int, (long Diamonds, int Shards)> ledger = [];

    /// <summary>
    /// The number of souls that the next life must at least find on its disk.
    /// </summary>
    int lastShown;

    [Fact]
    public void A_thousand_results_nested_refused_and_killed_give_all_once()
    {
        var disk = GrownPlayer.Disk(7);
        for (var life = 0; life < Claims / ClaimsToALife; life++) disk = Live(disk);
    }

    /// Returns the disk as it was when the game was killed during one of its last saves.
    FakeDisk Live(FakeDisk disk)
    {
        using var started = new StartedGame(disk: disk, bindings: services => services.BindInstance<ITutorialService>(lesson));
        var game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);
        Assert.True(Count(game) >= lastShown, "What was shown is gone.");
        // Adds the starting goods in the first life. Later the number has its entry from before
        // the kill, which TryAdd keeps, so that the next Claim compares the loaded goods with it.
        ledger.TryAdd(Count(game), Holdings(game));

        // Starts at 1, since the claim after the loop is the last of the 125. After each claim,
        // results are closed with a chance of two in three for each further one, so some stay open
        // and the next comes on top.
        for (var i = 1; i < ClaimsToALife; i++)
        {
            Claim(started);
            lastShown = Count(game);
            while (!game.Stack.IsEmpty && random.Next(3) > 0) CloseOne(game);
        }
        while (!game.Stack.IsEmpty) CloseOne(game);

        // The kill comes one to five disk calls from now, since the upper bound of Next is
        // exclusive.
        var (fatalCall, left) = (disk.Calls + random.Next(1, 6), (FakeDisk?)null);
        // Used only to watch the calls: it copies the disk at the fatal one and returns null for
        // each.
        disk.Refusal = call =>
        {
            if (call == fatalCall) left = disk.Copy();
            return null;
        };
        Claim(started);
        // A copy taken by now may lack the last claim, so lastShown rises only if there is none
        // yet.
        if (left is null) lastShown = Count(game);
        Assert.Empty(game.Host.Errors);
        started.LetDiskFinish();
        // If the fatal call wasn't reached even by the remaining writes, the next life gets the
        // finished disk.
        return left ?? disk.Copy();
    }

    /// <summary>
    /// A refused claim, one in eight when no screen is open, shows no result but must be saved like
    /// the others.
    /// </summary>
    void Claim(StartedGame started)
    {
        var (game, isRefused) = (started.Game, started.Game.Stack.IsEmpty && random.Next(8) == 0);
        if (isRefused) started.OpenPartySelection();              // a tutorial keeps the player there
        Assert.Equal(ledger[Count(game)], Holdings(game));
        lesson.IsTutorialPlaying = isRefused;
        game.Ask(() =>
        {
            // Lasts until the end of the lambda, so the reward and its soul are saved together.
            // Apart, the number of souls wouldn't tell which goods to expect.
            using var saveTransaction = game.Kingdom.Get<ISaveGameService>().BeginTransaction();
            Give(game);
            game.LocalPlayer.AddItemToInventory(PurchaseableItemTypes.HeroSoul, Soul, 1);
            // Overwrites an entry whose claim was lost in a kill, since its number is now reached
            // again with another reward.
            ledger[Count(game)] = Holdings(game);
        });
        lesson.IsTutorialPlaying = false;
        Assert.Equal(!isRefused, game.Stack.TopScreen is CompletionScreenViewContainer);
    }

    /// <summary>
    /// Picks one of six kinds of results. The first four give rewards through the handlers; the
    /// last two only show a screen.
    /// </summary>
    void Give(PlayedGame game)
    {
        var bag = game.Kingdom.Get<IPlayerArtifactsManager>();   // a full inventory would sell artifacts for gold
        bag.DeletePlayerArtifacts([.. bag.Artifacts.Values.Where(artifact => !artifact.IsEquipped)]);
        var (hadGold, hadGems, chest) = (game.LocalPlayer.gold, game.LocalPlayer.diamonds, game.BlitzChest(random.Next(1, 3)));
        PlayerReward gold = new(RewardType.gold, random.Next(1, 900)), gems = new(RewardType.diamond, random.Next(1, 9));
        var grantedRewards = random.Next(6) switch
        {
            0 => game.Gifts.HandleRewards([gold, gems], "Test"),
            1 => game.Gifts.HandleRewards([chest.AsPlayerReward, gold], "Test"),
            2 => game.Gifts.HandleRewards([chest.AsPlayerReward, chest.AsPlayerReward], "Test"),
            3 => [.. game.Gifts.HandleChanceRewards([chest], "Test").SelectMany(opened => opened.Rewards)],
            4 => Only(new CompletionScreenPayload(CompletionScreenViewState.PlayerLevelUp)),
            _ => Only(random.Next(2) == 0 ? game.Victory("1-2", levelUp: random.Next(2) == 0) : game.Defeat(gold) with { ShouldShowHeroUpgradeTooltip = false }),
        };
        // Checks gold here, since the ledger leaves it out. Only returns an empty list, so after a
        // mere screen neither gold nor diamonds may have changed.
        Assert.Equal((hadGold + Sum(RewardType.gold), hadGems + Sum(RewardType.diamond)), (game.LocalPlayer.gold, game.LocalPlayer.diamonds));

        int Sum(RewardType type) => grantedRewards.Where(reward => reward.rewardType == type).Sum(reward => reward.amount);

        IReadOnlyList<PlayerReward> Only(CompletionScreenPayload payload)
        {
            game.Kingdom.Get<IProjectContextSignalBus>().Fire(new ShowCompletionScreenSignal(payload));
            return [];
        }
    }

    /// Sometimes uses the buttons, like a patient player.
    void CloseOne(PlayedGame game)
    {
        var screens = game.Stack.ScreenCount;
        // Seven times in eight the screen is closed at once, whatever its animation is doing; so
        // is a screen that isn't a result.
        if (random.Next(8) > 0 || game.Stack.TopScreen is not CompletionScreenViewContainer screen) game.Do(() => game.Stack.CloseScreen(game.Stack.TopScreen!));
        else
        {
            // One click may not be enough, as a chest is first opened and then collected. It ends
            // when a screen is gone or another one is on top.
            game.Until(() =>
            {
                var button = screen.Object.GetAll<Button>(includeInactive: false).FirstOrDefault(button => button.Object.Name is "TapToOpen" or "CollectButton" or "CloseButton");
                if (button is not null) game.Do(button.Click);
                return game.Stack.ScreenCount < screens || game.Stack.TopScreen != screen;
            }, "close the result");
        }
    }

    static int Count(PlayedGame game) => game.LocalPlayer.itemAmount(PurchaseableItemTypes.HeroSoul, Soul);

    static (long Diamonds, int Shards) Holdings(PlayedGame game) => (game.LocalPlayer.diamonds, game.Kingdom.Get<IPlayerShardsManager>().GetShardCount(Emberwing));

    sealed class Lesson : ITutorialService
    {
        public bool IsTutorialPlaying { get; set; }
        /// <summary>
        /// Not the screen of the results, so they are refused while the tutorial plays.
        /// </summary>
        public TutorialScreenType AllowedScreenType => TutorialScreenType.Tavern;
    }
}
