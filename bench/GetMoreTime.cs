/*
 * Opens the dialog for each kind of item in a headless kingdom of day 30, and prints the time of
 * the first opening, the median of the later ones and the number of rows. Print builds a request
 * from each entry of the table and passes it to its local Open, which leaves no screen open, so
 * that the next opening starts from the same state.
 */
using Engine.Platform;
using Game.Artifacts;
using Game.Characters;
using Game.GetMore;
using Game.Rewards.Items;
using Game.Screens;
using Game.Summons;
using static SceneTime;

/// Measures the main thread's time for dialogs that show where to get more of an item, without rendering.
static class GetMoreTime
{
    const int Rounds = 20;

    /// <summary>
    /// The subject is boxed, so its exact type counts. The casts to nullable types give the tuples
    /// the type with a nullable second part, even where a value is present.
    /// </summary>
    static readonly (GetMoreType Type, object? Subject)[] viewModels =
    [
        (GetMoreType.Gold, 5000), (GetMoreType.Wood, 900_000), (GetMoreType.ConstructionSpeedup, null), (GetMoreType.Heroes, null), (GetMoreType.SummonTokens, SummonCurrency.PREMIUM),
        (GetMoreType.Shard, 734), (GetMoreType.DragonEggs, SummonCurrency.DRAGON_COMMON), (GetMoreType.Potion, (PotionClass.Faith, (PotionType?)null)),
        (GetMoreType.TalentItem, (CharacterRoleCategory.Tank, (TalentItemType?)TalentItemType.Expert)), (GetMoreType.ArtifactSet, 2), (GetMoreType.ArtifactType, ArtifactType.Boots),
        (GetMoreType.SpecificArtifact, (2, ArtifactType.Weapon)), (GetMoreType.Glyphs, null), (GetMoreType.HeroSoul, 1), (GetMoreType.XpTome, CharacterClasses.Force),
    ];

    [Benchmark("getmore", "measures how long the dialogs take to open that show where to get more of something")]
    public static void Print()
    {
        var game = new HeadlessHost();
        var kingdom = GrownKingdom.Open(game, day: 30);
        var (dialog, optionsProvider, stack) = (kingdom.Get<GetMoreGenericViewUIController>(), kingdom.Get<GetMoreOptionsProvider>(), kingdom.Get<IScreensStackManager>());
        var slowest = 0.0;
        foreach (var (type, subject) in viewModels)
        {
            var request = new GenericGetMoreRequestedSignal(type, isInsufficientFunds: true, subject);
            if (!dialog.Serves(request)) continue;
            // The tuple is evaluated from left to right, so the first opening comes before the 20
            // rounds and doesn't influence their median.
            var (first, usual) = (Open(request), Median([.. Enumerable.Range(0, Rounds).Select(_ => Open(request))]));
            Console.WriteLine($"{type}: {usual:0.0} ms, the first time {first:0}; {optionsProvider.FindRows(kingdom.Get<GetMoreViewModelFactory>().Find(request)!).Count} rows");
            slowest = Math.Max(slowest, usual);
        }
        // The maximum of the medians; first openings don't count towards the goal.
        Console.WriteLine($"milliseconds to open the slowest: {slowest:0.0} (goal 20)");

        // Times the request and one frame. The check, the wait and the closing come afterwards and
        // aren't included.
        double Open(GenericGetMoreRequestedSignal request)
        {
            var time = Time(() =>
            {
                game.Run(() => dialog.Open(request));
                game.Run(seconds: 1 / 60.0);
            });
            if (stack.TopScreen is not GetMoreGenericView) throw new InvalidOperationException($"The dialog for {request.type} hasn't opened.");
            game.Run(seconds: .3);
            stack.CloseAllScreens();
            game.Run(seconds: .2);
            return time;
        }
    }
}
