/*
 * Checks the filter that decides which won artifacts are kept and which are sold. The dialog view
 * model is prepared by Init with an ended battle and edits its choices, Save passes them on, and
 * IArtifactSellingFilterApplicator judges pieces by what was saved. The series tests write the
 * player's filter data directly, start a multi-battle and look at the sale mark on rewards.
 */
using Game.Artifacts;
using Game.Artifacts.Selling;
using Game.Battles.Costs;
using Game.Campaign;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Stages;
using Game.Stages.Earnings;
using Tests.Campaign;
using Tests.Players;
using Xunit;

namespace Tests.Artifacts;

public sealed class SellingFilterTests : IDisposable
{
    readonly Household home = GrownPlayer.AtHome(30);
    readonly ArtifactSellingFilterDialogViewModel filter;

    public SellingFilterTests() => filter = home.Get<ArtifactSellingFilterDialogViewModel>();

    public void Dispose() => home.Dispose();

    /// The options of the dialog and the rewards of battles come from different code.
    [Theory, InlineData(SagaDifficulty.Normal), InlineData(SagaDifficulty.Hard)]
    public void All_that_a_stage_ever_drops_can_be_chosen(SagaDifficulty difficulty)
    {
        var prizes = home.Get<IBattleStageRewardsCalculator<CampaignStageData>>();
        foreach (var stage in home.AllStages.Where(stage => stage.episodeNumber < 4))
        {
            // The dialog takes its options from this battle, so it must be initialised anew for
            // each stage before rewards are compared.
            var battle = home.Ended(new(stage.stageObject!, difficulty));
            filter.Init(battle);
            // Rewards are random, so each stage is drawn 30 times to bring up more of what it can
            // drop.
            for (var i = 0; i < 30; i++)
                Assert.All(prizes.CalculateRewards(battle, isFirstTime: false, victorious: true, isFirstBlitzVictory: false).CompletionRewards.Where(reward => reward.IsArtifactReward), reward => Assert.True(
                    filter.PossibleSetIds.Contains(reward.ArtifactSetId) && filter.IsRankEnabled(reward.ArtifactRank)
                    && filter.IsArtifactTypeEnabled(reward.ArtifactType) && filter.IsExtraSubModifierEnabled(reward.ArtifactExtraSubModifiers)));
        }
    }

    [Fact]
    public void Only_what_is_confirmed_counts()
    {
        var (battle, applied) = (home.Ended(new(home.AllStages.First(stage => stage.episodeNumber == 2).stageObject!, SagaDifficulty.Normal)), home.Get<IArtifactSellingFilterApplicator>());
        filter.Init(battle);
        // Built from the dialog's own first set and selected type, so that the choices made below
        // concern this piece.
        var piece = home.Get<IPlayerArtifactsManager>().CreateNewArtifact(filter.PossibleSetIds.First(), filter.SelectedArtifactType, 1, 1);
        // Turns everything off in the dialog without saving. The applicator must therefore still
        // keep the piece.
        filter.ToggleAllClicked(shouldKeep: false);
        Assert.Equal((false, true), (filter.WillKeepSomething(), applied.ShouldKeepArtifact(piece)));
        // Opening the dialog again drops the unsaved choices.
        filter.Init(battle);
        Assert.True(filter.WillKeepSomething());

        // One unwanted property is enough: the piece is sold for its primary stat although its
        // set, rank and type are still kept.
        filter.OnPrimaryModifierFilterToggleChanged(piece.primaryModifier!.GetFromCharacterModifier(), shouldKeep: false);
        filter.Save();
        Assert.False(applied.ShouldKeepArtifact(piece));
        // A disabled filter keeps the piece, whatever choices are stored in it.
        home.Player.data.ArtifactSellingFilterData.isEnabled = false;
        Assert.True(applied.ShouldKeepArtifact(piece));
    }

    [Theory, InlineData(false, true), InlineData(true, false)]
    public void A_series_sells_what_its_battles_bring_and_nothing_that_was_bought_meanwhile(bool wasBought, bool isSold)
    {
        // Rank 2 is marked for sale and the reward below has rank 2. The outcome then depends on
        // allowArtifactsToExceedLimit alone, which is set for purchases.
        home.Player.data.ArtifactSellingFilterData.SetArtifactRankFilter(2, shouldKeep: false);
        StartSeries();
        var piece = PlayerReward.PlayerArtifactReward(1, 2, ArtifactType.Weapon, extraSubModifiers: 0);
        Assert.Equal(isSold, Assert.Single(home.Get<IRewardsMutator>().MutateReward(piece, allowArtifactsToExceedLimit: wasBought)).WasArtifactMarkedForSell);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_series_also_sells_what_its_chests_hold(bool wasBought, bool isSold)
    {
        // With no rank kept, each artifact from the chest would be sold, whatever rank the draw
        // gives.
        for (var rank = 1; rank <= 6; rank++) home.Player.data.ArtifactSellingFilterData.SetArtifactRankFilter(rank, shouldKeep: false);
        StartSeries();
        var chest = home.Get<IChanceRewardDataManager>().ConvertToChanceReward(PlayerReward.PlayerChanceBoxReward(ChanceRewardType.GuildBoss, 4))!;
        // Nothing is drawn until ToList below, which opens the chest 20 times. The check for
        // NotEmpty matters, since Assert.All also passes on an empty list.
        var drawn = Enumerable.Range(0, 20).SelectMany(_ => chest.DrawRewards(allowArtifactsToExceedLimit: wasBought));
        var pieces = drawn.Where(reward => reward.IsArtifactReward).ToList();
        Assert.NotEmpty(pieces);
        Assert.All(pieces, piece => Assert.Equal(isSold, piece.WasArtifactMarkedForSell));
    }

    [Fact]
    public void What_is_kept_counts_also_while_the_player_looks_at_another_type()
    {
        filter.Init(home.Ended(new(home.AllStages.First(stage => stage.episodeNumber == 2).stageObject!, SagaDifficulty.Normal)));
        // Starts from nothing kept. Then one choice is switched on in each filter, because a piece
        // is kept only if it passes them all.
        filter.ToggleAllClicked(shouldKeep: false);
        var (copy, made) = (filter.ArtifactSellingFilterData, filter.SelectedArtifactTypeCreationData);
        copy.SetArtifactSetFilter(filter.PossibleSetIds.First(), shouldKeep: true);
        copy.SetArtifactRankFilter(1, shouldKeep: true);
        // Zero is a choice of its own here: pieces without extra sub-stats.
        copy.SetExtraSubModifiersAmountFilter(0, shouldKeep: true);
        filter.OnPrimaryModifierFilterToggleChanged(made.possiblePrimaryModifiers[0], shouldKeep: true);
        filter.OnSubModifierFilterToggleChanged(made.possibleSubModifiers[0], shouldKeep: true);
        Assert.True(filter.WillKeepSomething());
        // The modifiers were switched on for the type selected until now. The answer must cover
        // the other types too, not just the one on view.
        filter.SelectArtifactType(ArtifactType.Helmet);
        Assert.True(filter.WillKeepSomething());
    }

    /// <summary>
    /// Begins a series of five campaign battles paid with energy. Rewards are marked for sale by
    /// the filter during such a series, so tests call this before they create any.
    /// </summary>
    void StartSeries() => home.Get<IMultiBattleManager>().StartMultiBattle(
        MultiBattleConfigType.Campaign, 5, home.Ended(new(home.AllStages[0].stageObject!, SagaDifficulty.Normal)), BattleCurrencyType.Energy);
}
