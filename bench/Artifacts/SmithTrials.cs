/*
 * Compares the win rate of heroes in the artifacts they wear with that in the artifacts which the
 * auto-equip manager proposes. Print calls Measure for each number; Measure sets up a household,
 * lets Fill dress the hero and stock his bag, asks for a proposal, and fights the same battles in
 * both outfits through FifthPlace. The number seeds all draws of a trial, so it always stands for
 * the same hero, outfit and bag. The static data must be open before an instance is created, since
 * its fields read it.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Chance;
using Tests.Artifacts;
using Tests.Players;
using Tests.Saves;

/// Checks whether heroes fight better in the artifacts that "Equip best" chooses. Each hero wears suitable sets and has an inventory of other artifacts, most
/// of them not upgraded yet. He fights the same campaign stages before and after, as the fifth of a party.
sealed class SmithTrials(IReadOnlyList<CharacterBaseData> heroes)
{
    const int PiecesInBag = 80, SetsInBag = 10;

    readonly FifthPlace place = new(heroes);
    readonly ArtifactType[] artifactTypes = [.. ArtifactTypeExtensions.AllValidArtifactValues];
    /// <summary>
    /// Sets without roles are left out, because Fill finds suitable sets by role.
    /// </summary>
    readonly ArtifactSetData[] sets = [.. DataLoader.gamesStaticData.ArtifactSets.Where(set => set.Roles.Count > 0)];

    [Benchmark("artifacts smith", "checks whether heroes fight better in what \"Equip best\" chooses for them, and whether their power is higher")]
    public static void Print(int heroes = 60, int battles = 300)
    {
        DataLoader.Open(GameContentLoader.Load());
        var everybody = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas;
        var trials = new SmithTrials([.. everybody.Where(hero => hero.type == CharacterTypes.CharacterTypeHero)]);
        // Measure returns null when nothing changes, and OfType drops these, so the average covers
        // only heroes with a new outfit.
        var gains = Enumerable.Range(0, heroes).Select(number => trials.Measure(number, battles)).OfType<Gain>().ToList();
        Console.WriteLine($"{gains.Count} of {heroes} heroes change something, and win {gains.Average(gain => gain.Points):0.0} more of a hundred battles");
        // A loss counts only beyond two standard errors, to leave out mere chance: with a noise of
        // 2, a loss of 5 points counts and one of 3 doesn't.
        Console.WriteLine($"heroes who are weaker for it: {gains.Count(gain => gain.Points < -2 * gain.Noise)}");
    }

    /// The difference between both win rates, in percentage points, and its standard error.
    readonly record struct Gain(double Points, double Noise);

    /// <summary>
    /// Returns the gain of one seeded trial, or null if the proposal puts nothing on. A household
    /// for each trial keeps the bags apart.
    /// </summary>
    Gain? Measure(int number, int battles)
    {
        using var chance = GameRandom.ScopedOverride(number);
        using var home = new Household(new FakeDisk(), content: DataLoader.gamesStaticData);
        var dice = new Random(number);
        var (trial, hero) = (place.Trials[dice.Next(place.Trials.Count)], heroes[dice.Next(heroes.Count)]);
        var (usual, wearer) = (trial.Outfit!, home.Recruit(hero.id));
        (wearer.Data.level, wearer.Data.ascensionLevel) = (trial.Strength.Level, trial.Strength.Ascension);
        // The rank follows from the level, so the level must be set first. All three must be set
        // before Fill and Propose, which work with the finished hero.
        wearer.Data.rank = CharacterGrowthTables.RankForLevel(wearer.Level);
        Fill(home, wearer, usual, dice);

        List<ArtifactInstanceData> equippedArtifacts = [];
        home.Get<IPlayerArtifactsManager>().PopulateEquippedArtifacts(wearer, equippedArtifacts);
        var outfit = home.Get<IArtifactAutoEquipManager>().Propose(wearer);
        if (outfit.PutOn == 0) return null;
        // Both outfits fight under the same battle number, which makes the results pairs: what
        // differs within a pair is the hero's pieces.
        var fought = Enumerable.Range(0, battles).SideBySide(battle => (Before: IsWon(equippedArtifacts, battle), After: IsWon(outfit.Pieces, battle))).Values;
        var (before, after) = (fought.Count(battle => battle.Before), fought.Count(battle => battle.After));
        Console.WriteLine($"{hero.displayName,-22} {hero.Role,-12} {usual.Rank}+{usual.Level,-2}   won {100 * before / battles,3} %, then {100 * after / battles,3} %   "
            + $"power {100.0 * outfit.Then.Power / outfit.Now.Power - 100,4:+0;-0} %   {Names(equippedArtifacts)} -> {Names(outfit.Pieces)}");
        // Only battles with different outcomes add to the noise. If 20 of 300 battles turn into
        // wins and 5 into losses, the gain is 5 points and its standard error 100 * √25 / 300,
        // about 1.7.
        return new(100.0 * (after - before) / battles, 100 * Math.Sqrt(fought.Count(battle => battle.Before != battle.After)) / battles);

        bool IsWon(IReadOnlyList<ArtifactInstanceData> pieces, int battle) => place.IsWon(hero, pieces, usual, battle);
    }

    /// <summary>
    /// Dresses the hero at the trial's usual rank and level, then adds the loose pieces from which
    /// a better outfit can be proposed.
    /// </summary>
    void Fill(Household home, ICharacter wearer, Outfit usual, Random random)
    {
        var artifacts = home.Get<IPlayerArtifactsManager>();
        var accessories = home.Get<IArtifactDataProvider>().GetAccessorySetIdForCharacterFaction(wearer.Faction);
        var suited = sets.Where(set => set.Roles.Any(role => role.ToCategory() == wearer.Role.ToCategory())).ToArray();
        var (first, second) = (random.GetItems(suited, 1)[0], random.GetItems(suited, 1)[0]);
        // The first set takes as many types as it has pieces and the second the rest: with a
        // PieceCount of 4, types 0 to 3 come from the first. Both draws may yield the same set.
        foreach (var type in artifactTypes) Wear(type, (int)type < first.PieceCount ? first.Id : second.Id);
        foreach (var type in ArtifactTypeExtensions.AllValidAccessoryValues) Wear(type, accessories);

        // An inventory contains only a few sets, since each land drops few.
        var found = random.GetItems(sets, SetsInBag);
        for (var i = 0; i < PiecesInBag; i++)
        {
            // The rank is one below, equal to or one above the usual one. At the limits the clamp
            // makes the limit itself twice as likely: a usual rank of 1 gives 1, 1 or 2.
            var rank = Math.Clamp(usual.Rank - 1 + random.Next(3), 1, GameConsts.Artifacts.MAX_RANK);
            // Every third piece, 27 of 80, is upgraded to half the usual level; the others stay as
            // created.
            Make(artifactTypes[random.Next(artifactTypes.Length)], found[random.Next(SetsInBag)].Id, rank, level: i % 3 == 0 ? usual.Level / 2 : 0);
        }

        void Wear(ArtifactType type, int set) => artifacts.EquipArtifact(wearer, Make(type, set, usual.Rank, usual.Level));

        // The piece joins the player's inventory before it is upgraded step by step to the level.
        // It has up to two extra modifiers.
        ArtifactInstanceData Make(ArtifactType type, int set, int rank, int level)
        {
            var piece = artifacts.CreateNewArtifact(set, type, rank, extraSubModifiers: random.Next(3));
            artifacts.AddArtifactToPlayer(piece, new("Bench"));
            while (piece.level < level) artifacts.UpgradeArtifact(piece);
            return piece;
        }
    }

    /// <summary>
    /// Names the sets of which the outfit has enough pieces; a set worn twice over is still named
    /// once.
    /// </summary>
    string Names(IReadOnlyList<ArtifactInstanceData> outfit) =>
        string.Join(", ", sets.Where(set => outfit.Count(piece => piece.artifactSetId == set.Id) >= set.PieceCount).Select(set => set.Name));
}
