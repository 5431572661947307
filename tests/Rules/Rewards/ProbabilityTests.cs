/*
 * Checks the chances shown to players against the weights behind them and against real draws. The
 * view model turns each list of weighted rewards into rows, merging similar rewards, splitting
 * random heroes by rarity and splitting random artifacts by what the mutation data allows. Further
 * tests cover the rounding of amounts in a row's text and the artifact previews built from the
 * same mutation data. The helpers at the end build weighted entries and a content table with a
 * single artifact set.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Characters.Statuses;
using Game.Rewards;
using Game.Rewards.Probabilities;
using Game.StaticData;
using Game.StaticData.Tables;
using Infrastructure.Chance;
using Tests.Players;
using Xunit;

namespace Tests.Rewards;

public sealed class ProbabilityTests
{
    /// <summary>
    /// Id of the one artifact set that WithASet puts into the content; 99, used beside it, is not
    /// in that table.
    /// </summary>
    const int Wind = 7;

    [Fact]
    public void The_chances_of_every_bundle_add_up_and_the_draws_agree_with_them()
    {
        const int Draws = 100_000;
        using var home = GrownPlayer.AtHome(1);
        // The fixed seed makes the draws repeatable, so the tolerance below cannot fail by chance
        // on one run and pass on the next.
        using var randomScope = GameRandom.ScopedOverride(5);
        Assert.All(home.Get<RewardBundlesContainer>().Bundles.Where(bundle => !bundle.rewardProbabilities!.Any(entry => entry.playerReward!.IsArtifactReward)), bundle =>
        {
            var rows = Assert.Single(new RewardProbabilitiesViewModel([bundle.rewardProbabilities!]).ItemViewModels);
            var drawn = Enumerable.Range(0, Draws).CountBy(_ => bundle.Draw()!.playerReward!).ToDictionary();
            Assert.Equal(1, rows.Sum(row => row.Chance), tolerance: 1e-5);
            // Several rewards can share a row, so the draws of the similar ones are added up
            // first. With 100,000 draws the standard deviation is at most about .0016, which
            // leaves .007 more than four deviations wide.
            Assert.All(rows, row => Assert.Equal(row.Chance, drawn.Where(found => found.Key.IsSimilarReward(row.Reward!)).Sum(found => found.Value) / (double)Draws, tolerance: .007));
        });
    }

    [Fact]
    public void Like_rewards_share_a_row_and_what_cannot_come_has_none()
    {
        // The weights add up to 8: gold has 3 + 1 and diamonds 4, so both stand at 50%, and the
        // two gold amounts become the range 100-200. XP weighs 0 and gets no row. The second list
        // has a total weight of 0 and must give no rows rather than a division by zero.
        var cells = new RewardProbabilitiesViewModel(
        [
            [Entry(new(RewardType.gold, 100), 3), Entry(new(RewardType.gold, 200), 1), Entry(new(RewardType.diamond, 5), 4), Entry(new(RewardType.xp, 1), 0)],
            [Entry(new(RewardType.gold, 1), 0)],
        ]).ItemViewModels;
        Assert.Equal([("100-200 x Gold", "50%"), ("5 x Diamonds", "50%")], cells[0].Select(row => (row.Text, row.Format(row.Chance))));
        Assert.Empty(cells[1]);
    }

    [Fact]
    public void Heroes_are_told_by_rarity_and_artifacts_piece_by_piece()
    {
        using var content = WithASet();
        var (rare, legendary) = (HeroOf(ObjectRarity.Rare), HeroOf(ObjectRarity.Legendary));
        var mutation = new ArtifactRewardMutationData
        {
            possibleSetIds = Evenly(Wind, 99),
            possibleTypes = Evenly(ArtifactType.Helmet, ArtifactType.Ring),
            possibleRanks = Evenly(5),
            possibleExtraSubModifiers = Evenly(1, 2),
        };
        RewardProbability[] list = [Entry(PlayerReward.PlayerArtifactReward(0, 1, ArtifactType.RandomArtifact, 0), 1), Entry(PlayerReward.PlayerRewardHero(0), 1)];

        var rows = new RewardProbabilitiesViewModel([list], Evenly(rare, legendary, rare, rare), mutation).ItemViewModels[0];
        // Both entries hold half the chance. Three of four heroes are rare, giving .5 × .75 =
        // .375, and the legendary one gets .125. Wind has half of the artifact share and each type
        // half of that, .5 × .5 × .5 = .125. The share of the unknown set 99 is not spread over
        // the others, so the rows add up to .75.
        Assert.Equal([.375f, .125f, .125f, .125f], rows.Select(row => row.Chance));
        Assert.Equal(["Rare Hero", "Legendary Hero"], rows.Take(2).Select(row => row.Text));
        // The reward carries the upper count of extra sub-modifiers, 2, while the text shows the
        // whole range.
        Assert.Equal([(ArtifactType.Helmet, 5, 2), (ArtifactType.Ring, 5, 2)], rows.Skip(2).Select(row => (row.Reward!.ArtifactType, row.Reward!.amount, row.Reward!.ArtifactExtraSubModifiers)));
        Assert.EndsWith(">1-2)", rows[2].Text);

        // Looks up a supported hero in the content, so the test does not depend on particular hero
        // ids.
        static int HeroOf(ObjectRarity rarity) => Enumerable.Range(1, 800).First(id => DataLoader.GetCharactersBaseDataByID(id) is { IsSupported: true } hero && hero.Rarity == rarity);
    }

    /// <summary>
    /// The low end goes down and the high end up, so the text never promises a narrower range than
    /// the real one. 155 to 481 is rounded to tens, and 1234 to hundreds, which makes a range of a
    /// single amount. An amount of exactly 1 is left out.
    /// </summary>
    [Theory]
    [InlineData(1, 1, "Gold")]
    [InlineData(150, 480, "150-480 Gold")]
    [InlineData(155, 481, "150-490 Gold")]
    [InlineData(1234, 1234, "1200-1300 Gold")]
    public void Large_ranges_are_rounded_outwards(int low, int high, string text) => Assert.Equal(text, new ChanceStatsCellViewModel("Gold", 1) { Range = (low, high) }.Text);

    [Fact]
    public void A_preview_shows_an_artifact_for_each_set_and_each_row_of_ranks()
    {
        // Wind is listed twice but must appear once. Set 8 and rank 4 get no weight and must not
        // appear, so rank 4 leaves a gap between 3 and 5.
        var mutation = new ArtifactRewardMutationData
        {
            possibleSetIds = [.. Evenly(Wind, Wind), new() { Value = 8 }],
            possibleRanks = [.. Evenly(5, 2, 1, 2, 3), new() { Value = 4 }],
            possibleTypes = Evenly(ArtifactType.Helmet),
            possibleExtraSubModifiers = Evenly(3, 1),
        };
        List<PlayerReward> rewards = [new(RewardType.gold, 1)];
        rewards.AdjustArtifactRewardsForDisplay(mutation);
        // Without an artifact in the list there is nothing to expand, and the mutation data adds
        // nothing by itself.
        Assert.Single(rewards);

        rewards.Insert(0, PlayerReward.PlayerArtifactReward(0, 1, ArtifactType.RandomArtifact, 0));
        rewards.AdjustArtifactRewardsForDisplay(mutation);
        // Neighbouring ranks join into one piece, with 1 in amount and 3 in maxAmount. Rank 5
        // stands alone, so its maxAmount stays null. The sub-modifiers 3 and 1 become a range from
        // 1 to 3, whatever their order.
        Assert.Equal([(Wind, 1, 3, 1, 3), (Wind, 5, null, 1, 3)], rewards.Skip(1).Select(piece => (piece.itemId, piece.amount, piece.maxAmount, piece.ArtifactExtraSubModifiers, piece.maxVar1)));
    }

    /// <summary>
    /// The result must be held with using, as it keeps the changed tables in force until it is
    /// disposed.
    /// </summary>
    static IDisposable WithASet()
    {
        var bonus = CharacterStatusBaseData.CreateTechnicalStatusData("wind", CharacterStatusBaseData.StatusEffectType.Buff, []);
        return DataLoader.Replace((GameStaticDataContainer)RealContent.Tables with { ArtifactSets = [new() { Id = Wind, Rarity = default, PieceCount = 2, BonusStatus = bonus, Sprite = "" }] });
    }

    static RewardProbability Entry(PlayerReward reward, int weight) => new() { playerReward = reward, weight = weight };
    /// <summary>
    /// A value given twice counts twice, which is how a caller makes it likelier.
    /// </summary>
    static Weighted<T>[] Evenly<T>(params T[] values) => [.. values.Select(value => new Weighted<T> { Value = value, Weight = 1 })];
}
