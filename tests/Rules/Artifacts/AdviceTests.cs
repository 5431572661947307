/*
 * Checks the automatic choice of artifacts for a hero, the filter that decides which artifacts are
 * sold, and the rules for putting glyphs into artifacts. Tests of the choice fill the player's bag
 * through Give, which turns a short text into an artifact, then let the auto-equip service dress a
 * hero and look at the worn pieces or the hero's power. The filter and glyph tests set up player
 * data and compare a decision or an error code. The household uses the real content tables, so
 * expected results depend on the sets, prices and unlock levels in them.
 */
using Game.Artifacts;
using Game.Artifacts.Smithy;
using Game.Characters;
using Game.Players;
using Game.Stages;
using Infrastructure.Signals;
using Tests.Players;
using Xunit;
using static Game.Artifacts.ArtifactModifier;
using static Game.Artifacts.GlyphEnchantError;

namespace Tests.Artifacts;

/// Automatic selections of artifacts, and refused actions.
public sealed class AdviceTests : IDisposable
{
    readonly Household home = new(new(), content: RealContent.Tables);

    IPlayerArtifactsManager Artifacts => home.Get<IPlayerArtifactsManager>();

    public void Dispose() => home.Dispose();

    /// The recommended sets for a warrior are Oathkeeper (four artifacts) and Marshal’s Guard (two). Artifacts are written "set place rank+level stat".
    [Theory]
    [InlineData("1 Weapon 1+0 | 1 Weapon 2+0", "1 Weapon 2+0")]
    [InlineData("1 Boots 5+12 AddBlockRate | 1 Boots 5+0 MultiplyHealth", "1 Boots 5+0")]
    [InlineData("1 Weapon 3+0 | 1 Weapon 3+5", "1 Weapon 3+5")]
    [InlineData("14 Weapon 1+0 | 14 Gauntlets 1+0 | 14 Chestplate 1+0 | 14 Boots 1+0 | 1 Weapon 6+16", "14 Weapon 1+0 | 14 Gauntlets 1+0 | 14 Chestplate 1+0 | 14 Boots 1+0")]
    [InlineData("2 Helmet 1+0 | 2 Shield 1+0 | 23 Weapon 1+0 | 23 Boots 1+0", "23 Weapon 1+0 | 2 Helmet 1+0 | 2 Shield 1+0 | 23 Boots 1+0")]
    [InlineData("16 Weapon 2+0 | 16 Helmet 2+0 | 16 Shield 2+0 | 16 Boots 2+0 | 24 Weapon 1+0 | 24 Helmet 1+0 | 24 Shield 1+0 | 24 Boots 1+0", "24 Weapon 1+0 | 24 Helmet 1+0 | 24 Shield 1+0 | 24 Boots 1+0")]
    [InlineData("1 Helmet 1+0 | 1 Boots 1+0 | 23 Helmet 1+0 | 23 Boots 1+0", "1 Helmet 1+0 | 1 Boots 1+0")]
    [InlineData("1 Helmet 2+0 | 13 Helmet 1+0 | 1 Boots 2+0 | 13 Boots 1+0", "1 Helmet 2+0 | 1 Boots 2+0")]
    [InlineData("1001 Ring 6+0", "")]
    public void The_smith_prefers_whole_sets_and_then_the_best_piece(string bag, string chosen)
    {
        // The cases show the order of preference. Four rank-1 pieces of set 14 beat a rank-6
        // weapon of set 1. Without a better set, the main stat decides before the level: boots 5+0
        // with MultiplyHealth beat 5+12 with AddBlockRate. The last case leaves the hero bare,
        // because the only piece is a ring of set 1001 that must not be put on.
        var hero = home.Recruit(TableHero(CharacterRole.Warrior));
        foreach (var piece in bag.Split(" | ")) Give(piece);

        home.Get<IArtifactAutoEquipManager>().AutoEquip(hero);
        // The second run starts from a dressed hero and must settle on the same pieces. A choice
        // that depended on what is already worn could switch back and forth here.
        home.Get<IArtifactAutoEquipManager>().AutoEquip(hero);

        List<ArtifactInstanceData> equippedArtifacts = [];
        Artifacts.PopulateEquippedArtifacts(hero, equippedArtifacts);
        // Pieces are listed by their place and not in the order of the bag, so the expected text
        // must be too: in the fifth case the weapon is given third but comes first. The main stat
        // is not part of the text.
        Assert.Equal(chosen, string.Join(" | ", equippedArtifacts.Select(piece => $"{piece.artifactSetId} {piece.artifactType} {piece.rank}+{piece.level}")));
    }

    /// Of two equal artifacts, the worn one is kept.
    [Theory]
    [InlineData("AddDefense 100", "AddPierce 80")]
    [InlineData("AddDefense 110", "AddDefense 100")]
    [InlineData("AddHealth 200", "AddAttack 40")]
    [InlineData("AddDefense 100", "AddDefense 100")]
    public void It_does_not_matter_which_piece_is_worn_and_which_lies_in_the_bag(string alternative, string other)
    {
        var hero = home.Recruit(TableHero(CharacterRole.Warrior));
        var pieces = new[] { alternative, other }.Select(stat =>
        {
            var piece = Give($"1 Helmet 1+0 {stat.Split(' ')[0]}");
            // Give makes each main stat worth 1, so the value under test is written afterwards, to
            // the same object that already lies in the bag.
            piece.primaryModifier!.UpdateValue(int.Parse(stat.Split(' ')[1]));
            return piece;
        }).ToList();
        foreach (var equipped in pieces)
        {
            // Each piece is worn once while the other lies in the bag. The first one named in a
            // case is the better and must win both times. Only when both texts are equal is the
            // currently worn piece expected, so nothing is swapped without a gain.
            home.Get<ArtifactOperations>().Equip(hero, equipped);
            home.Get<IArtifactAutoEquipManager>().AutoEquip(hero);
            Assert.Equal(alternative == other ? equipped : pieces[0], Artifacts.GetEquippedArtifact(hero, ArtifactType.Helmet));
        }
    }

    /// Complete sets are recommended even if single artifacts have much higher levels.
    [Theory]
    [InlineData(7), InlineData(30), InlineData(180), InlineData(365)]
    public void The_smith_makes_nobody_weaker_and_finds_the_same_for_the_dressed_and_the_bare(int day)
    {
        using var grown = GrownPlayer.AtHome(day);
        var (autoEquipManager, operations) = (grown.Get<IArtifactAutoEquipManager>(), grown.Get<ArtifactOperations>());
        // The copy fixes the list of heroes before gear changes hands, as the filter would
        // otherwise be evaluated in the middle of the loop. Pieces put on by an earlier hero
        // influence what a later one can find.
        foreach (var hero in grown.Player.AllCharacters.Where(hero => hero.HasArtifacts).ToList())
        {
            // Both values must be read before AutoEquip changes the hero. The proposal is a
            // forecast that the real action then has to meet exactly.
            var (before, proposed) = (hero.Power, autoEquipManager.Propose(hero).Then.Power);
            operations.AutoEquip(hero);
            Assert.Equal(proposed, hero.Power);
            Assert.InRange(hero.Power, before, int.MaxValue);

            // Starting again without gear must lead to the same power, after which a new proposal
            // has nothing to put on. Power is compared instead of pieces, so two equally strong
            // outfits both pass.
            operations.UnequipAll(hero);
            operations.AutoEquip(hero);
            Assert.Equal(proposed, hero.Power);
            Assert.Equal(0, autoEquipManager.Propose(hero).PutOn);
        }
    }

    [Fact]
    public void Before_gold_goes_into_old_gear_the_smith_tells_that_something_better_lies_in_the_bag()
    {
        var hero = home.Recruit(TableHero(CharacterRole.Warrior));
        var (old, better) = (Give("1 Weapon 1+4 AddAttack"), Give("1 Weapon 2+0 AddAttack"));
        // The old weapon keeps the value 1 from Give, so 200 makes the new one clearly better even
        // though the old one has the higher level.
        better.primaryModifier!.UpdateValue(200);
        Artifacts.EquipArtifact(hero, old);
        Assert.Equal(hero, Unhappy(old));

        home.Get<ArtifactOperations>().AutoEquip(hero);
        Assert.Null(Unhappy(better));

        // Creates a new view model for each question, so the answer reflects what is worn at that
        // moment. It is the hero who would be better off with another piece, or null.
        ICharacter? Unhappy(ArtifactInstanceData piece) => home.Create<ArtifactUpgradeDialogViewModel.Factory>().Create(piece).BetterDressedWithout;
    }

    /// The price of a rank-2 helmet with two additional sub-stats.
    [Theory]
    [InlineData("", true)]
    [InlineData("off set:1 rank:2", true)]
    [InlineData("set:1", false)]
    [InlineData("set:2 rank:3 hammers:1", true)]
    [InlineData("rank:2", false)]
    [InlineData("hammers:2", false)]
    [InlineData("main:AddHealth", false)]
    [InlineData("sub:AddAttack", true)]
    [InlineData("sub:AddAttack sub:AddDefense", false)]
    public void The_filter_sells_what_the_player_does_not_want(string unwanted, bool isKept)
    {
        var filter = home.Player.data.ArtifactSellingFilterData;
        // Each word marks one property as unwanted. The blank case yields a single word that
        // matches no branch, so the filter stays as it was and the helmet is kept. With "off" the
        // filter is disabled, and the unwanted set and rank in the same case have no effect.
        foreach (var word in unwanted.Split(' '))
            switch (word.Split(':'))
            {
                case ["off"]: filter.isEnabled = false; break;
                case ["set", var id]: filter.SetArtifactSetFilter(int.Parse(id), false); break;
                case ["rank", var rank]: filter.SetArtifactRankFilter(int.Parse(rank), false); break;
                case ["hammers", var count]: filter.SetExtraSubModifiersAmountFilter(int.Parse(count), false); break;
                case ["main", var stat]: filter.GetArtifactTypeFilter(ArtifactType.Helmet).SetPrimaryModifierFilter(Enum.Parse<ArtifactModifier>(stat), false); break;
                case ["sub", var stat]: filter.GetArtifactTypeFilter(ArtifactType.Helmet).SetSubModifierFilter(Enum.Parse<ArtifactModifier>(stat), false); break;
            }
        var helmet = Artifacts.CreateNewArtifact(1, ArtifactType.Helmet, 2, 0);
        // Replaces whatever sub-stats creation has given, so the count is exactly two and
        // "hammers:2" hits. One unwanted sub-stat is not enough to sell: without AddAttack the
        // helmet is still kept for AddDefense, and it goes when both are unwanted.
        helmet.subModifiers = [Stat(AddAttack), Stat(AddDefense)];

        Assert.Equal(isKept, home.Get<IArtifactSellingFilterApplicator>().ShouldKeepArtifact(helmet));
        // An artifact without sub-stats has nothing that the sub-stat filter could reject, so it
        // must be kept even where the same filter sold the helmet above.
        helmet.subModifiers = null;
        if (unwanted.StartsWith("sub")) Assert.True(home.Get<IArtifactSellingFilterApplicator>().ShouldKeepArtifact(helmet));
    }

    [Fact]
    public void A_filter_that_leaves_no_possible_rank_sells_everything()
    {
        var (applicator, filter, copy) = (home.Get<IArtifactSellingFilterApplicator>(), new ArtifactSellingFilterData(), new ArtifactSellingFilterData());
        filter.SetArtifactRankFilter(2, false);
        copy.CopyFrom(filter);
        // Changing the copy's ring filter must not reach the source, which the last assertion
        // checks. CopyFrom therefore has to copy the filters per type and not share them.
        copy.GetArtifactTypeFilter(ArtifactType.Ring).SetPrimaryModifierFilter(AddAttack, false);

        // Rank 2 is unwanted, so nothing can be kept if it is the only possible rank, while rank 3
        // as a second possibility is enough. The copy must have taken over the rank filter. A
        // missing rank predicate counts as no possible rank, so even a fresh filter gives false.
        Assert.False(CanKeep(filter, rank => rank == 2));
        Assert.True(CanKeep(filter, rank => rank is 2 or 3));
        Assert.False(CanKeep(copy, rank => rank == 2));
        Assert.False(CanKeep(new(), null));
        Assert.True(filter.GetArtifactTypeFilter(ArtifactType.Ring).ShouldKeepPrimaryModifier(AddAttack));

        // The other predicates accept everything, so the ranks alone decide the result.
        bool CanKeep(ArtifactSellingFilterData data, Predicate<int>? ranks) =>
            applicator.CanFilterKeepSomething(data, _ => true, ranks, _ => true, _ => true, _ => true, _ => true);
    }

    /// The glyph slots of a rank-3 weapon with flat attack, pierce and an upgraded flat attack. The player has glyphs for attack up to rank 4.
    [Theory]
    [InlineData(30, AddAttack, 3, 100_000, None)]
    [InlineData(29, AddAttack, 3, 100_000, FeatureLocked)]
    [InlineData(30, AddHealth, 3, 100_000, NoMatchingSubstat)]
    [InlineData(30, AddPierce, 3, 100_000, NoMatchingSubstat)]
    [InlineData(30, AddAttack, 4, 100_000, RankExceedsArtifact)]
    [InlineData(30, MultiplyAttack, 3, 100_000, InsufficientGlyphs)]
    [InlineData(30, AddAttack, 3, 17_999, InsufficientGold)]
    [InlineData(30, AddAttack, 1, 100_000, NoImprovementPossible)]
    public void A_glyph_that_cannot_help_is_not_spent(int playerLevel, ArtifactModifier substat, int glyphRank, int gold, GlyphEnchantError expected)
    {
        var glyphs = home.Get<IPlayerGlyphsManager>();
        for (var rank = 1; rank <= 4; rank++) glyphs.AddGlyph(GlyphType.AddAttack, rank, 1);
        // The level is raised before the gold is set, so gold received for new levels cannot
        // distort the amount. Spending the whole balance first makes the gold exactly the number
        // in the case, which matters for 17,999.
        home.Player.IncreaseLevelTo(playerLevel);
        home.Player.SpendGold((int)home.Player.gold, "Test");
        home.Player.AddGold(gold);
        var weapon = new ArtifactInstanceData { rank = 3, level = 4, subModifiers = [Stat(AddAttack), Stat(AddPierce), Stat(MultiplyAttack), Stat(AddAttack)] };
        // The flat attack already has the best value of a rank-1 glyph. Another rank-1 glyph
        // therefore gives NoImprovementPossible, while one of rank 3 can still help.
        // MultiplyAttack has a matching sub-stat but fails because the player owns no such glyph.
        weapon.SetGlyphEnchantValue(AddAttack, home.Get<IGlyphDataProvider>().GetValueRange(GlyphType.AddAttack, 1).max);

        Assert.Equal(expected == None, glyphs.TryEnchant(weapon, substat, glyphRank, out _, out var before, out var after));
        // This runs after the attempt. On success the glyph and the gold are already spent, so the
        // new answer is ignored and counts as None. After a refusal nothing has changed, and
        // CanEnchant must name the reason.
        Assert.Equal(expected, glyphs.CanEnchant(weapon, substat, glyphRank, out var error) || expected == None ? None : error);
        // The rank-3 glyph is gone only after a success. Each refusal must leave it in the
        // player's stock, including the cases that tried another rank.
        Assert.Equal(expected == None ? 0 : 1, glyphs.GetCount(GlyphType.AddAttack, 3));
        Assert.True(after >= before);
    }

    [Fact]
    public void A_glyph_is_put_in_even_if_somebody_who_hears_of_it_fails()
    {
        var glyphs = home.Get<IPlayerGlyphsManager>();
        glyphs.AddGlyph(GlyphType.AddAttack, 1, 1);
        home.Player.IncreaseLevelTo(30);
        home.Player.AddGold(100_000);
        // The subscriber throws while the signal is being sent. The exception must not reach the
        // caller or turn the finished enchantment into a failure, so TryEnchant still returns
        // true. Level 30 and the gold rule out an ordinary refusal.
        home.Get<IProjectContextSignalBus>().Subscribe<GlyphEnchantSignal>(_ => throw new InvalidOperationException("Broken on purpose"));
        Assert.True(glyphs.TryEnchant(new() { rank = 3, level = 4, subModifiers = [Stat(AddAttack)] }, AddAttack, 1, out _, out _, out _));
    }

    /// <summary>
    /// An artifact stat is stored as a character modifier, split into what it changes and how it is
    /// applied. The value is 1 for each, so artifacts differ by kind of stat until a test sets a
    /// value.
    /// </summary>
    static CharacterModifier Stat(ArtifactModifier artifactModifier) => new(artifactModifier.ToCharacterModifierType(), artifactModifier.ToCharacterModifierOperationType(), 1);

    /// <summary>
    /// Takes the first hero of that role in the table. Dragons and other character types are
    /// skipped, and First throws if no hero has the role.
    /// </summary>
    static int TableHero(CharacterRole role) =>
        RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas.First(hero => hero.type == CharacterTypes.CharacterTypeHero && hero.Role == role).id;

    /// Creates an artifact that has only its main stat.
    ArtifactInstanceData Give(string piece)
    {
        // Splitting at spaces and at the plus sign turns "1 Boots 5+12 AddBlockRate" into set 1,
        // Boots, rank 5, level 12 and the stat. Without a fifth word the main stat is
        // AddShieldEfficiency.
        var words = piece.Split(' ', '+');
        var artifact = Artifacts.CreateNewArtifact(int.Parse(words[0]), Enum.Parse<ArtifactType>(words[1]), int.Parse(words[2]), 0);
        artifact.level = int.Parse(words[3]);
        // Main stat and sub-stats are overwritten so that nothing chosen during creation affects a
        // comparison. This happens before the artifact enters the bag, and callers get the same
        // object to adjust further.
        artifact.primaryModifier = Stat(words.Length > 4 ? Enum.Parse<ArtifactModifier>(words[4]) : AddShieldEfficiency);
        artifact.subModifiers = null;
        Artifacts.AddArtifactToPlayer(artifact, new("Test"));
        return artifact;
    }
}
