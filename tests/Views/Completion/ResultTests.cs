/*
 * Plays through what follows battles and gifts: the order of the results, chests, the flight of
 * rewards into their places, and the buttons that lead on. Each test has its own started game with
 * an open kingdom, except that one takes a younger player from KingdomJourneyTests. Most present a
 * result with the helpers in Results, tap through it as a player would and then look at the views;
 * the last ones examine the bottom row of buttons and its models directly. Dispose fails a test
 * after which the game has errors.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Game.Artifacts;
using Game.Bars;
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Completion;
using Game.Completion.Actions;
using Game.Completion.Gifts;
using Game.Completion.Results;
using Game.Completion.Summary;
using Game.Currencies;
using Game.HexIsland;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Screens.Tooltips;
using Game.Stages;
using Game.Stages.AfterBattle;
using Game.Widgets.Pictures;
using Infrastructure.Signals;
using Tests.Empire;
using Tests.Heroes;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Completion;

public sealed class ResultTests : IDisposable
{
    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));

    /// <summary>
    /// The player must be there before the kingdom opens. The test framework makes a new instance
    /// for each test, so none sees another's changes.
    /// </summary>
    public ResultTests()
    {
        Game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(Game);
    }

    PlayedGame Game => started.Game;
    bool IsShowing => started.Get<ICompletionUIController>().IsShowing;
    IBattleStageFlowBottomActionsViewModelProvider Rows => started.Get<IBattleStageFlowBottomActionsViewModelProvider>();

    public void Dispose()
    {
        Assert.Empty(Game.Host.Errors);
        started.Dispose();
    }

    /// <summary>
    /// One payload with levelUp brings both results: the new level is on top, and its CollectButton
    /// leads to the victory.
    /// </summary>
    [Fact]
    public void A_new_level_comes_before_the_victory_whose_loot_waits_for_the_stars()
    {
        Game.Present(Game.Victory(levelUp: true)).Tap("LevelPrizes").See("Level 5").Press(Key.Escape).Tap("CollectButton");
        var result = Game.Shown<CompletionScreenView>()!;
        Game.Until(() => result.titleAreaView.stars.All(star => star.IsOn), "three stars");
        // Until stops as soon as the third star is on. At that moment the cells after the first
        // must still be invisible.
        Assert.All(result.rewardAreaView.RewardsPanel.Cells.Skip(1), cell => Assert.Equal(0, cell.AlphaGroup.Alpha));

        Game.Tap("Battle report").Tap("DamageDealt").See("Damage dealt");
        // The report lies over the result and has to go before HomeButton can be tapped.
        Game.Stack.CloseScreen(Game.Shown<BattleStatsView>()!);
        Game.Tap("HomeButton").Until(() => !IsShowing, "home");
    }

    [Fact]
    public void After_a_defeat_another_party_can_try_and_the_result_goes()
    {
        Game.Present(Game.Defeat()).See("Level up your heroes").Tap("Edit team").See("Choose your party");
        Game.Tap("HeroCell").Tap("Battle").Until(() => started.IsInBattle, "the battle");
        Assert.False(IsShowing);
    }

    /// <summary>
    /// Presents the same defeat twice, first without artifacts and then with a single weapon that
    /// nobody wears, so only the weapon can make the difference.
    /// </summary>
    [Fact]
    public void Under_the_fallen_an_arrow_leads_to_what_makes_them_stronger_if_there_is_anything() => KingdomJourneyTests.Play(day: 1, (game, _) =>
    {
        var artifacts = game.Kingdom.Get<IPlayerArtifactsManager>();
        artifacts.DeletePlayerArtifacts([.. artifacts.Artifacts.Values]);
        Assert.False(IsAnyoneOffered());

        artifacts.AddArtifactToPlayer(artifacts.CreateNewArtifact(artifactSetId: 1, ArtifactType.Weapon, rank: 1, extraSubModifiers: 0), new("Test"));
        Assert.True(IsAnyoneOffered());

        bool IsAnyoneOffered()
        {
            // Without the tooltip, Settled leaves the result itself on top, where the fallen
            // heroes are looked at.
            game.Present(game.DefeatAt("1-3") with { ShouldShowHeroUpgradeTooltip = false }).Settled();
            var isOffered = game.Shown<ReasonStageVictory>()!.characterViews.Any(view => view is { Object.ActiveSelf: true, upgradeButton.Object.ActiveSelf: true });
            // Leaves an empty stack, so that the second call doesn't find the first result.
            game.Do(() => game.Stack.CloseAllScreens());
            game.Settled();
            return isOffered;
        }
    });

    [Fact]
    public void Three_chests_open_in_a_row_and_one_that_was_covered_is_not_opened_again()
    {
        var shards = started.Get<IPlayerShardsManager>();
        Game.Ask(() => Game.Gifts.HandleChanceRewards([Game.BlitzChest(1), Game.BlitzChest(3), Game.BlitzChest(2)], "Test"));
        // Read after the chests were handled but before any is opened. The same number at the end
        // shows that opening them on the screen gives nothing more.
        var had = shards.GetShardCount(734);

        Game.See("2 more to open").Tap("TapToOpen").Tap("CollectButton").See("1 more to open");
        // Covers the second chest with another result. Once that is collected, one more must still
        // be waiting as before, not two.
        Game.Ask(() => Game.Gifts.HandleRewards([new(RewardType.gold, 5)], "Test")).Tap("CollectButton");
        Game.See("1 more to open").Tap("TapToOpen").Tap("CollectButton").Tap("TapToOpen").Tap("CollectButton").Until(() => !IsShowing, "the end");
        Assert.Equal(had, shards.GetShardCount(734));
    }

    [Fact]
    public void Coins_fly_into_their_counter_and_all_else_home()
    {
        Game.Ask(() => Game.Gifts.HandleRewards([new(RewardType.gold, 3), PlayerReward.PlayerRewardHero(RealContent.IdOf("pip"))], "Test")).Tap("CollectButton");
        var overlay = Game.Shown<CompletionRewardsProxyOverlayView>()!;
        var (coins, hero) = (overlay.Object.Children[0].Get<RewardFlight>()!, overlay.Object.Children[1].Get<RewardFlight>()!);
        // A hero flies as one child, gold as one and another for each of its 3 pieces.
        Assert.Equal((1 + 3, 1), (coins.Object.Children.Count, hero.Object.Children.Count));

        while (hero.Cell.AlphaGroup.Alpha > 0) Game.Host.Run(seconds: 1 / 60.0);
        // Measured in the first frame in which the hero has faded, while the flights still exist.
        // Both must have come within 2 units of their goals.
        Assert.InRange(Distance(coins.Cell, overlay.topPanel!.BarOf(TopPanelCurrency.Gold)!.CurrencyIconRectTransform), 0, 2);
        Assert.InRange(Distance(hero.Cell, overlay.homeTab), 0, 2);
        Game.Until(() => overlay.Object.Children.Count == 0, "the end of the flight", seconds: .5);

        static float Distance(ISceneElement one, ISceneElement other) => Vector2.Distance(one.GetCenterWorldPoint(), other.GetCenterWorldPoint());
    }

    [Fact]
    public void Sixty_rewards_can_be_collected_after_a_second_and_none_open_nothing()
    {
        // Gold of zero and a container without rewards both count as nothing to show.
        Game.Present(CompletionScreenPayloadCreator.StaticCreatePayloadForRewards([new(RewardType.gold, 0)])).Present(new ContainerRewardCompletionScreenPayload([]));
        Assert.False(IsShowing);

        // The amounts run from 2 to 61, so no two rewards are alike.
        Game.Ask(() => Game.Gifts.ShowRewardsCompletionScreen([.. Enumerable.Range(2, 60).Select(amount => new PlayerReward(RewardType.gold, amount))]));
        // Leaves a twentieth of a second beyond the one that the animation may take.
        Game.Host.Run(seconds: 1.05);
        Assert.True(Game.Shown<CollectRewardsView>()!.collectButton.IsOn);
    }

    [Fact]
    public void What_no_longer_exists_has_a_placeholder_and_a_name()
    {
        // No hero or item has the number 4711, while the gold after them is real and keeps its
        // icon.
        Game.Ask(() => Game.Gifts.ShowRewardsCompletionScreen([new(RewardType.item, 2, 4711, PurchaseableItemTypes.Potion), PlayerReward.PlayerRewardHero(4711), new(RewardType.gold, 5)]));
        var cells = Game.See("CollectButton").Shown<CollectRewardsView>()!.rewardAreaView.RewardsPanel.Cells;
        Assert.Equal([RewardUtils.Placeholder, RewardUtils.Placeholder, "gold"], cells.Select(cell => RewardUtils.Icon(cell.Reward!)));
        Game.Settled().Tap("Ground").Until(() => Game.Shown<InfoTooltipView>() is not null, "its words");
    }

    [Fact]
    public void The_way_on_leads_to_the_next_stage_the_next_episode_or_nowhere()
    {
        var stages = started.Get<IEpisodeMapLookupService>();
        var (endOfFirst, endOfAll) = (stages.GetLastStageInEpisode(EpisodeType.Story, 1)!, stages.GetLastStageInEpisode(EpisodeType.Story, stages.MaxEpisodeNumber)!);
        // Compares the button's text and whether it names a price. After the very last stage there
        // is no button, which gives null and false.
        Assert.Equal([("Next", true), ("Next episode", false), (null, false)], new[] { "1-1", endOfFirst.DisplayName, endOfAll.DisplayName }
            .Select(stage => Rows.GetViewModelForCampaignVictoryScreen(Game.Battle(stage))!.RightButtonData).Select(button => (button?.LeftText, button?.RightText is not null)));

        string? caller = null;
        // Catches the stage that the tap asks for, since the button only fires a signal with its
        // ID.
        started.Get<IProjectContextSignalBus>().Subscribe<RequestOpenStagePopupInfoSignal>(signal => caller = signal.stageId);
        Game.Present(Game.Victory("1-1")).Tap("Next");
        Assert.Equal("1-2", stages.GetDescriptorByStageId(caller)!.DisplayName);
        Assert.False(IsShowing);
    }

    /// <summary>
    /// The booster is chosen after the view has loaded the row, so the label has to follow the
    /// change. The choice must also reach the row for a defeat, which is built later for the same
    /// battle.
    /// </summary>
    [Fact]
    public void A_booster_multiplies_the_price_on_the_buttons()
    {
        var battle = Game.Battle("1-1");
        var row = Rows.GetViewModelForPartySelectionScreen(battle);
        var (price, view) = (int.Parse(row.RightButtonData!.RightText!), Game.Host.Scene.Root.BottomActions());
        view.Load(row, null);
        row.Right.RewardBoosterChosen(RewardsBoosterType.Booster5X);
        Assert.Equal($"{5 * price}", view.rightButtonPack.Button.PriceLabel.Text);
        // Without a button, the default pair makes the comparison fail instead of throwing.
        Assert.Equal(($"{5 * price}", "5x"), Rows.GetViewModelForCampaignDefeatScreen(battle).RightButtonData is { } retry ? (retry.RightText, retry.NotificationText) : default);
    }

    /// Boosters aren't available on Mystery Island, since its keys don't use them up.
    [Fact]
    public void Only_with_energy_a_booster_can_be_chosen()
    {
        var boss = Game.Kingdom.Get<IVazovidiManager>().CurrentMap.Bosses.First();
        IBattleStageData[] stages = [Game.Battle("1-1").StageData!, boss.Stage!];
        // Both battles are created in the same way and differ only in their stage: the first is
        // from the campaign, the second belongs to a boss on the island's current map.
        Assert.Equal([true, false], stages.Select(stage => Rows.GetViewModelForPartySelectionScreen(
            Game.Kingdom.Get<IBattleInfoCreator>().CreateBattleInfo(new(stage, SagaDifficulty.Normal))).RightButtonData!.HasRewardsBooster));
    }

    /// <summary>
    /// Follows the toggle both ways. On, it also turns auto on and locks its button; off, it frees
    /// the button but leaves auto on, as the last line expects.
    /// </summary>
    [Fact]
    public void A_quick_battle_turns_auto_on_and_holds_it_until_it_is_turned_off()
    {
        // The toggle reads and writes isQuick through the two lambdas below, so the test sees the
        // view's changes here.
        var (config, isQuick) = (new PlayerBattleConfig(), false);
        var view = Game.Host.Scene.Root.BottomActions();
        view.Load(new StageBattleStageFlowBottomActionsViewModel(right: new("Go"))
        {
            AutoBattleButtonState = ButtonState.Enabled,
            BattleConfig = config,
            QuickBattleToggle = new(IsLocked: false, () => isQuick, isOn => isQuick = isOn, null, ShowCounterweight: false),
        }, null);
        view.quickBattleToggle.SetChecked(true);
        Assert.Equal((true, true, false), (isQuick, config.isAutoBattleEnabled, view.autoBattleButton.ToggleButton.Interactable));
        view.quickBattleToggle.SetChecked(false);
        Assert.Equal((false, true, true), (isQuick, config.isAutoBattleEnabled, view.autoBattleButton.ToggleButton.Interactable));
    }
}
