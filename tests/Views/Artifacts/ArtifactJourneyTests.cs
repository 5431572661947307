/*
 * Plays whole journeys through the artifact screens as a player would, by tapping named controls
 * and waiting for texts to appear or vanish. Every test starts with a grown player's disk and an
 * open kingdom, and then compares what the screens did with the player's own data: levels, gold,
 * worn pieces and the bag. View models and managers are called directly only where a tap would be
 * uncertain or where something must happen behind the screen's back. Settled stands between steps
 * so that the next tap meets a screen at rest.
 */
using Engine.Input;
using Game.Artifacts;
using Game.Artifacts.Dressing;
using Game.Artifacts.Picking;
using Game.Artifacts.Smithy;
using Game.Campaign;
using Game.Characters;
using Game.Heroes.Card;
using Game.Players;
using Game.Rewards;
using Game.Stages;
using Tests.Campaign;
using Tests.Heroes;
using Tests.Players;
using Tests.Saves;
using Tests.Screens;
using Xunit;

namespace Tests.Artifacts;

public sealed class ArtifactJourneyTests : IDisposable
{
    /// <summary>
    /// Kept in a field because the first journey copies it to start a second game from what was
    /// saved.
    /// </summary>
    readonly FakeDisk disk = GrownPlayer.Disk(30);
    readonly StartedGame started;
    readonly PlayedGame game;

    /// <summary>
    /// The player is fetched within the game before the kingdom is opened.
    /// </summary>
    public ArtifactJourneyTests()
    {
        game = (started = new(disk: disk)).Game;
        game.Do(() => _ = started.Player);
        Sample.OpenKingdom(game);
    }

    /// <summary>
    /// Asked for anew at each use, so counts taken before and after a sale show the current state.
    /// </summary>
    IReadOnlyDictionary<int, ArtifactInstanceData> Bag => started.Get<IPlayerArtifactsManager>().Artifacts;

    public void Dispose() => started.Dispose();

    [Fact]
    public void A_hero_is_dressed_a_set_completed_a_piece_improved_and_enchanted_and_the_junk_sold()
    {
        // Someone without artifacts, so that any gain in power comes from the pieces put on here.
        var hero = game.Army().First(hero => hero.EquippedArtifacts.Count == 0);
        var (plain, gold) = (hero.Power, started.Player.gold);
        game.OpenCard(hero, CardViewMode.Editable);
        game.Tap("Artifacts").Settled().Tap("WeaponSlot").See("No Weapon yet");
        var dialog = game.Shown<ArtifactEquipDialogView>()!.ViewModel!;

        // a new artifact can be upgraded at once, and no click on the button is lost
        game.Settled().Tap("ArtifactPickerItemView#1").Settled().Tap("Equip").See("Upgrade to Level 4").Settled();
        var weapon = dialog.EquippedArtifact!;
        // Four taps without waiting in between must give four levels.
        for (var blow = 0; blow < 4; blow++) game.Tap("Upgrade");
        Assert.Equal(4, weapon.level);
        game.Host.Run(seconds: 1.2);
        game.SavePicture("ArtifactJourney-Anvil");
        game.Press(Key.Escape).Miss("Upgrade to Level 8").Settled();
        Assert.True(hero.Power > plain);

        // another artifact of the same set
        var second = Bag.Values.First(piece => !piece.IsEquipped && piece.artifactSetId == weapon.artifactSetId && piece.artifactType != ArtifactType.Weapon);
        // Its place in the picker is not known, so it is chosen through the view model rather than
        // by a tap.
        game.Do(() => dialog.OnArtifactSelected(second));
        game.Tap("Equip").See("Upgrade to Level 4").Settled().Press(Key.Escape).Miss("Upgrade to Level 4").Settled();
        var card = game.Shown<ArtifactEquipDialogView>()!;
        Assert.Equal([weapon.serialId, second.serialId], hero.EquippedArtifacts);

        // The first "Enchant" opens the dialog, the second, once that has settled, does the work.
        game.Tap("WeaponSlot").Settled().Tap("Enchant").See("Adds *").Settled().Tap("Enchant").Settled();
        game.SavePicture("ArtifactJourney-Glyph");
        Assert.True(weapon.HasAnyGlyphEnchant);
        game.Press(Key.Escape).Miss("Adds *").Settled();

        var before = Bag.Count;
        game.Tap("SellSome").Settled().Tap("ArtifactPickerItemView#1").Tap("ArtifactPickerItemView#2").Tap("ArtifactPickerItemView#3").See("3 chosen").Settled().Tap("Sell").See("Sell 3 artifacts?");
        game.Settled().SavePicture("ArtifactJourney-Sale");
        // Read again here, so that nothing earlier in the journey blurs what the sale brought in.
        gold = started.Player.gold;
        game.Tap("Sell").Miss("Sell 3 artifacts?").See("0 chosen");
        Assert.Equal((before - 3, true), (Bag.Count, started.Player.gold > gold));
        // One of the three sold pieces returns, which leaves the bag two short of its former size.
        game.Settled().Tap("Buy back").Settled().Tap("ArtifactPickerItemView#1").See("1 chosen").Tap("Buy").See("Buy back 1 piece?").Settled().Tap("Buy").Miss("Buy back 1 piece?");
        Assert.Equal(before - 2, Bag.Count);

        // Each Escape must close just one layer: the buying back, the selling, then the artifacts,
        // down to the card with its skills.
        game.Settled().Press(Key.Escape).See("Sell").Press(Key.Escape).See("Equip best").Press(Key.Escape).See("Skills");
        Assert.Empty(game.Host.Errors);
        // Saving has to be finished before the disk is copied, or the second game would start from
        // an older state.
        started.LetDiskFinish();
        using var again = new StartedGame(disk: disk.Copy());
        // The heroes are different objects in the two games, so they are matched by serial number.
        Assert.Equal(hero.EquippedArtifacts, again.Player.GetCharacterBySerialId(hero.SerialId)!.EquippedArtifacts);
    }

    [Fact]
    public void A_worn_piece_comes_off_before_it_is_sold()
    {
        var hero = game.Army().MaxBy(hero => hero.EquippedArtifacts.Count)!;
        game.Open(ArtifactEquipDialogScene.Name, new ShowArtifactEquipDialogSignal(ArtifactType.Weapon, hero));
        game.Settled().Tap("SellSome").Settled();
        // Filtering by status brings a worn piece to the first place, where the next tap expects
        // it.
        game.Do(() => started.Get<ArtifactPickerViewModel>().OnFilterButtonClicked(ArtifactPickerViewModel.FilterType.Status, true));
        game.Settled().Tap("ArtifactPickerItemView#1").See("This artifact is worn.*").Settled().Tap("Take off").Miss("This artifact is worn.*").See("1 chosen");

        var dialog = game.Shown<ArtifactEquipDialogView>()!;
        var piece = Assert.Single(dialog.ViewModel!.ArtifactsToSell);
        // The cell is found by its artifact, since taking the piece off may move it. Both the data
        // and the small head on the cell must show that nobody wears it.
        var cell = dialog.picker.Object.GetAll<ArtifactPickerItemView>(includeInactive: false).Single(cell => cell.Artifact == piece);
        Assert.Equal((false, false), (piece.IsEquipped, cell.artifactDisplayView.characterHeadImage.Object.ActiveSelf));
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void Nobody_is_asked_to_take_off_what_has_gone_meanwhile()
    {
        var hero = game.Army().MaxBy(hero => hero.EquippedArtifacts.Count)!;
        var equipped = Bag[hero.EquippedArtifacts[0]];
        game.Open(ArtifactEquipDialogScene.Name, new ShowArtifactEquipDialogSignal(equipped.artifactType, hero));
        game.Settled().Tap("Take off").See("Take off this artifact?").Settled();

        // Takes the piece off while the question is still open, as another part of the game might.
        game.Do(() => started.Get<IPlayerArtifactsManager>().UnEquipArtifact(hero, equipped));

        game.Settled().Miss("Take off this artifact?");
        // Only the question may close; the dialog beneath it has to stay.
        Assert.IsType<ArtifactEquipDialogView>(game.Stack.TopScreen);
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void Battles_in_a_row_sell_what_the_player_does_not_want()
    {
        var multiBattles = started.Get<IMultiBattleManager>();
        game.OpenCampaign(new(CampaignSceneState.ScreenToShow.StagePopup, "CampaignStage-E01-S04", 1, SagaDifficulty.Normal));
        game.Until(() => game.Stack.TopScreen is BattleStageInfoDialogView, "the dialog").Tap("Battle");
        game.Tap("AllHeroesCell#1").Tap("AllHeroesCell#2").Tap("AllHeroesCell#3").Tap("Multi Battle").See("How many battles?").Settled().Tap("SellingFilter").See("Hammers").Settled();
        // "Sell all" sets the filter so that nothing is kept, which makes the first artifact won a
        // certain sale.
        game.Tap("Sell all").Tap("Confirm").See("You keep nothing *").Settled().Tap("Continue").Miss("Hammers").Settled();
        // Counted after the filter is set and before the first battle, so only the series can
        // change them.
        var (owned, gold) = (Bag.Count, started.Player.gold);
        // Whether a battle yields an artifact is open, hence the generous limit of 3000 seconds.
        game.Tap("Battle ×*").Until(() => multiBattles.SummaryDisplayData.artifactsSold > 0, "an artifact", seconds: 3000);
        Assert.Equal(owned, Bag.Count);
        Assert.True(started.Player.gold > gold);
        // Assert.All also passes for an empty list; the wait above is what proves that something
        // was sold.
        Assert.All(multiBattles.SummaryDisplayData.completionRewards.Where(reward => reward.IsArtifactReward), piece => Assert.True(piece.WasArtifactMarkedForSell));
        game.See("Battles: *").Tap("CloseButton").See("Victories").Settled().SavePicture("ArtifactJourney-Series");
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void Without_gold_the_hammer_rests_and_the_player_is_told()
    {
        // Spends everything the player has, so even the cheapest step cannot be paid.
        started.Player.SpendGold((int)started.Player.gold, "Test");
        var piece = Bag.Values.First(piece => piece.level == 0);
        game.Open(ArtifactUpgradeDialogScene.Name, new ArtifactUpgradePayload(piece));
        // Both buttons, the single blow and the leap to level 4, must give the same message and
        // leave the level at 0.
        game.Settled().Tap("Upgrade").See("Gold pays*").Settled().Press(Key.Escape).Miss("Gold pays*").Settled().Tap("Upgrade to Level 4").See("Gold pays*");
        Assert.Equal(0, piece.level);
        Assert.Empty(game.Host.Errors);
    }
}
