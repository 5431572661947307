/*
 * Measures artifacts in three ways within one test household: the power they add, the match
 * between drops and displayed odds, and the time of bulk work on a full inventory. Print runs
 * PrintPower for two stages of the game, then PrintDrops, then PrintBag. PrintDrops hands a source
 * of rewards and its odds to Compare; PrintBag hands its actions to PrintDeed, which times them
 * and counts saves through the shared frameLoop. Goals are only printed beside the results, not
 * enforced.
 */
using Engine;
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Probabilities;
using Game.Stages;
using Game.Stages.Earnings;
using Game.StaticData;
using Infrastructure.Chance;
using Tests.Artifacts;
using Tests.Campaign;
using Tests.Players;
using Tests.Saves;

/// Measures how much artifacts add to a hero, whether drops match their displayed odds, and how quickly a full inventory is sorted.
sealed class GearWorth : IDisposable
{
    const int Drops = 100_000, Bag = 2400, Sold = 1000, Rounds = 9;

    readonly FrameLoop frameLoop = new();                            // as in the game, saves wait for the end of the frame
    readonly Household home;

    /// <summary>
    /// The household gets this frameLoop so that PrintDeed can decide when posted work, such as
    /// saves, is done.
    /// </summary>
    public GearWorth(GameStaticDataContainer content) => home = new(new FakeDisk(), content: content, frameLoop: frameLoop);

    IPlayerArtifactsManager Artifacts => home.Get<IPlayerArtifactsManager>();

    public void Print()
    {
        PrintPower("at the end of Normal", level: 66, ascension: 1, new(Rank: 2, Level: 8), goal: 25);
        PrintPower("on the last level", CharacterGrowthTables.HIGHEST_HERO_LEVEL, ascension: 6, new(Rank: 6, Level: 16), goal: 100);
        PrintDrops();
        PrintBag();
    }

    public void Dispose() => home.Dispose();

    /// <summary>
    /// Compares each hero's power before and after putting on the outfit; a rise from 8000 to 10000
    /// is 25 %. Each hero has an owner of his own, so the outfits don't mix with each other or with
    /// the household's artifacts.
    /// </summary>
    void PrintPower(string when, int level, int ascension, Outfit outfit, int goal)
    {
        var factory = home.Get<ICharacterFactory>();
        var gains = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas.Where(hero => hero.type == CharacterTypes.CharacterTypeHero).Select(hero =>
        {
            var owner = new FakePlayer();
            var character = factory.CreateCharacter(new(hero.id, level, CharacterGrowthTables.RankForLevel(level), ascension), owner);
            var before = character.Power;
            outfit.PutOn(character, owner);
            return 100.0 * character.Power / before - 100;
        }).ToArray();
        Console.WriteLine($"power by rank {outfit.Rank} at +{outfit.Level} {when}: + {gains.Average():0} %, from {gains.Min():0} to {gains.Max():0} (goal about {goal})");
    }

    /// Compares drops with the odds shown to the player.
    void PrintDrops()
    {
        // The fixed seed holds until the method ends and covers both comparisons, so a repeated
        // run draws the same rewards.
        using var randomScope = GameRandom.ScopedOverride(1);
        var stage = DataLoader.gamesStaticData.Campaign.Stages.Values.Last();
        var (calculator, prizes) = (home.Get<IBattleStageRewardsCalculator<CampaignStageData>>(), stage.PerDifficultyRewardsConfiguration[SagaDifficulty.Hard]);
        var battle = home.Ended(new(stage, SagaDifficulty.Hard), turns: 3);
        // The odds and the draws must describe the same case: this stage on Hard, won, and not for
        // the first time. Only the completion rewards are counted.
        Compare("a stage", new StageRewardsProbabilitiesViewModel(calculator.GetRewardProbabilities(stage, SagaDifficulty.Hard), prizes, ""),
            () => calculator.CalculateRewards(battle, isFirstTime: false, victorious: true, isFirstBlitzVictory: false).CompletionRewards, fewestHammers: 0);

        var chest = home.Get<IChanceRewardDataManager>().GetForType(ChanceRewardType.BlitzChest, level: 1)!;
        // Artifacts from the chest's anvils have no additional sub-stats, so they are excluded.
        Compare("a chest", new(chest.GetRewardsProbabilities(), artifacts: chest.ArtifactRewardMutationData), () => chest.DrawRewards(), fewestHammers: 1);
    }

    /// <summary>
    /// Draws Drops times and compares how often each displayed kind of artifact appears with its
    /// displayed chance. Drops with fewer extra modifiers than fewestHammers are not counted.
    /// </summary>
    static void Compare(string what, RewardProbabilitiesViewModel odds, Func<List<PlayerReward>> draw, int fewestHammers)
    {
        // ToDictionary throws if two cells show the same kind, so each kind must have a single
        // cell with its whole chance.
        var told = odds.ItemViewModels.SelectMany(cells => cells).Where(cell => cell.Reward?.IsArtifactReward == true)
            .ToDictionary(cell => Kind(cell.Reward!), cell => (double)cell.Chance);
        var found = Enumerable.Range(0, Drops).SelectMany(_ => draw())
            .Where(reward => reward.IsArtifactReward && reward.ArtifactExtraSubModifiers >= fewestHammers).CountBy(Kind).ToDictionary();
        // The deviation is measured in standard errors of a binomial count. A chance of 0.01 leads
        // to 1000 expected drops with a standard error of about 31.5, so 1063 found are 2.0 away.
        // A kind that never dropped counts as 0.
        var errors = told.Select(kind => Math.Abs(found.GetValueOrDefault(kind.Key) - Drops * kind.Value) / Math.Sqrt(Drops * kind.Value * (1 - kind.Value)));
        Console.WriteLine($"{Drops} times {what}: {told.Count} kinds of artifacts, at most {errors.Max():0.0} standard errors from the odds (goal 4)");

        static (int, int, ArtifactType) Kind(PlayerReward reward) => (reward.ArtifactSetId, reward.ArtifactRank, reward.ArtifactType);
    }

    /// <summary>
    /// Fills the bag by counting instead of drawing, except for the type: piece 7 gets rank 2 and 2
    /// extra modifiers. This comes last in Print, since the artifacts stay with the household's
    /// player.
    /// </summary>
    void PrintBag()
    {
        var sets = home.Get<IArtifactDataProvider>().AllArtifactSets;
        for (var i = 0; i < Bag; i++)
            Artifacts.AddArtifactToPlayer(Artifacts.CreateNewArtifact(sets[i % sets.Count].Id, ArtifactTypeExtensions.GetRandomArtifactType(), 1 + i % 6, i % 5), new("Bench"));
        var hero = home.Recruit(DataLoader.Rows<CharacterBaseData>()["aldric"].id);
        var operations = home.Get<ArtifactOperations>();
        // Nothing is undone between rounds, so from the second round on the hero starts in what
        // the previous one left on him.
        PrintDeed($"dressing a hero from {Bag}", () => operations.AutoEquip(hero), afterwards: () => { });
        // Choosing the pieces is part of the timed action. Buying them back afterwards gives each
        // round the same stock to sell from.
        PrintDeed($"selling {Sold}", () => operations.Sell([.. Artifacts.Artifacts.Values.Where(artifact => !artifact.IsEquipped).Take(Sold)]),
            afterwards: () => Artifacts.BuyBackArtifacts([.. Artifacts.GetBuyBackableArtifacts().Select(sold => sold.artifact!)], out _));
    }

    /// <summary>
    /// Prints the median time of the action and the highest number of saves that one round caused.
    /// Work that the action posts to the frame loop is finished after the clock stops, so it isn't
    /// part of the time.
    /// </summary>
    void PrintDeed(string what, Action action, Action afterwards)
    {
        var (times, saves) = (new List<double>(), 0L);
        for (var i = 0; i < Rounds; i++)
        {
            // Finishes what the setup or the previous afterwards has posted; otherwise its save
            // would be counted for this action.
            frameLoop.FinishPosted();
            var before = home.Player.savedData!.savesCounter;
            times.Add(SceneTime.Time(action));
            frameLoop.FinishPosted();
            saves = Math.Max(saves, home.Player.savedData.savesCounter - before);
            afterwards();
        }
        Console.WriteLine($"{what}: {SceneTime.Median(times):0.0} ms (goal 10), {saves} save");
    }
}
