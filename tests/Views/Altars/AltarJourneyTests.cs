/*
 * Plays the altars, where heroes and dragons gain levels, ranks, ascensions and abilities, mostly
 * by taps in a running game. Each test starts its own game from a grown player's disk with stocked
 * supplies, welcomes the heroes it needs, opens an altar and then compares the hero, the offerings
 * and what the player owns. Offer carries one offering through to the end of its celebration, and
 * Altar gives the altar on show at that moment. Dispose, which runs after each test, also demands
 * that the game reported no errors.
 */
using Engine.Input;
using Game.Altars;
using Game.Artifacts;
using Game.Characters;
using Game.Currencies;
using Game.Dragons;
using Game.Dungeons;
using Game.Fusion;
using Game.Heroes.Lists;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Screens.Dialogs;
using Infrastructure.Formatting;
using Infrastructure.Signals;
using Tests.Heroes;
using Tests.Players;
using Tests.Saves;
using Tests.Screens;
using Xunit;

namespace Tests.Altars;

public sealed class AltarJourneyTests : IDisposable
{
    /// <summary>
    /// Kept beside the game so that a test can copy it and start a second game from the copy.
    /// </summary>
    readonly FakeDisk disk = GrownPlayer.Disk(7);
    readonly StartedGame started;

    public AltarJourneyTests()
    {
        started = new(disk: disk);
        Sample.OpenKingdom(Game);
        started.Player.Stock(30);
    }

    PlayedGame Game => started.Game;
    /// <summary>
    /// Looked up at each use, because the altar changes when the player moves to another one. Only
    /// valid while the altars are open.
    /// </summary>
    BaseAltarViewModel Altar => Game.Shown<AltarsView>()!.ShownAltar!;

    public void Dispose()
    {
        Assert.Empty(Game.Host.Errors);
        started.Dispose();
    }

    [Fact]
    public void From_the_house_a_hero_goes_to_the_end_of_his_rank_and_on_through_all_four_altars()
    {
        var hero = Game.Welcome("seraphine", rank: 4, level: 99);
        // Grants all but 1000 of the points for the next level, so that the offerings have only a
        // little left to fill.
        Game.Do(() => hero.GainExperience(hero.ExperienceForNextLevel - 1000, ExperienceHolder.ExperienceSource.SpreadingToParty));
        DragTheMap(right: 160);
        Game.Tap("Altar").See("Choose a hero to level up").Tap("AllHeroesAltarCell");
        Assert.Same(hero, Altar.TargetCharacter);
        // Adds offerings until the altar takes no more. The limit of 30 makes an altar that never
        // fills up fail the next check instead of looping forever.
        for (var taps = 0; taps < 30 && Altar.IsSacrificeAllowed; taps++) Game.Tap("Plus");
        Assert.False(Altar.IsSacrificeAllowed);
        // Comes before the first offering, since the gold has to last for all four altars.
        Game.Do(() => started.Player.AddGold(200_000));
        Offer();

        // Each Plus adds one helper, and four of them fill the places that the rank needs.
        Game.See("Rank up this hero to go on.").Tap("Rank up").Tap("Plus").Tap("Plus").Tap("Plus").Tap("Plus").See("Choose helpers  –  4/4");
        Offer();
        Game.Tap("Tongue#3");
        Offer();
        Game.Tap("Tongue#4").Tap("AllHeroesSkillScrollCell");
        Offer();

        // One number from each altar: the rank rose from 4 to 5, the level from 99 to 101, and the
        // ascension and the ability by one each.
        Assert.Equal((5, 101, 1, 1), (hero.Rank, hero.Level, hero.AscensionLevel, hero.TotalAbilityUpgrades));
        Game.Tap("Dismiss").See("Choose a hero to train");
    }

    [Fact]
    public void A_double_press_ascends_once_which_is_on_the_disk_before_the_celebration_and_Escape_skips_that()
    {
        var hero = Game.Welcome("kaya", rank: 4);
        var button = Game.OpenAltar(AltarType.Ascend, hero).Shown<AltarsView>()!.actionView.ctaButton;
        // The clicks follow each other directly, with no frame between them in which the screen
        // could lock the button.
        Game.Do(() =>
        {
            button.Click();
            button.Click();
        });
        Game.Until(() => Game.Shown<SacrificeCompletePopupView>() is not null, "the celebration");
        // Copied while the celebration still stands, as if the player quit at this moment.
        var left = disk.Copy();
        Game.Press(Key.Escape);
        // The first Escape only brings the animations to their end; it takes a second one to close
        // the popup.
        Assert.True(Game.Shown<SacrificeCompletePopupView>()!.IsAllAnimationsFinished);
        Game.Press(Key.Escape).See("Potions");

        using var again = new StartedGame(disk: left);
        // The 1 from the running game shows that the second click did nothing, and the 1 from the
        // copy that the ascension had been saved.
        Assert.Equal((1, 1), (hero.AscensionLevel, again.Player.GetCharacterBySerialId(hero.SerialId)!.AscensionLevel));
    }

    [Fact]
    public void Who_joins_while_the_player_looks_elsewhere_can_be_chosen_at_once()
    {
        // The list is fetched before the help opens, so that this very list must take in the
        // newcomer without the altar being opened again.
        var heroes = Game.OpenAltar(AltarType.LevelUp, null).Shown<AltarsView>()!.list.allHeroesVisuals;
        Game.Tap("Help").Settled();
        var hero = Game.Welcome("seraphine", rank: 4, level: 99);
        Game.Press(Key.Escape).Until(() => heroes.PresentedCharacters.Contains(hero), "the new hero");
    }

    [Fact]
    public void Whoever_is_led_to_heroes_of_one_class_finds_only_them_also_on_the_first_visit()
    {
        var (hero, other) = (Game.Welcome("kaya"), Game.Welcome("pip"));
        // No altar was open before in this test, so the class has to reach a list that is only now
        // being built.
        Game.Do(() => Game.Kingdom.Get<IProjectContextSignalBus>().Fire(new AltarOpenSignal(AltarType.RankUp, null, characterClass: hero.ClassId)));
        Game.Until(() => Game.Shown<AltarsView>() is not null, "the altar");
        var listed = Game.Shown<AltarsView>()!.list.allHeroesVisuals.PresentedCharacters;
        Assert.Contains(hero, listed);
        Assert.DoesNotContain(other, listed);
    }

    [Fact]
    public void Whoever_led_the_player_to_an_altar_can_lead_him_away()
    {
        Game.OpenAltar(AltarType.LevelUp, null).Do(Game.Kingdom.Get<AltarsUIController>().Hide);
        Game.Until(() => Game.Shown<AltarsView>() is null, "the kingdom");
    }

    [Fact]
    public void Escape_closes_the_filters_over_the_heroes_before_the_altar()
    {
        // A single Escape may close only the filters; the check below finds the altars still open.
        Game.OpenAltar(AltarType.LevelUp, null).Settled().Tap("Funnel").See("Rarities").Press(Key.Escape).Miss("Rarities");
        Assert.NotNull(Game.Shown<AltarsView>());
    }

    [Fact]
    public void A_locked_hero_is_offered_only_after_a_yes_and_nothing_is_taken_without_the_gold()
    {
        var (hero, peer) = (Game.Welcome("kaya", rank: 5), Game.Welcome("pip", rank: 5));
        peer.LockSacrifice();
        // After Cancel the hero must be locked as before and not lie among the offerings.
        Game.OpenAltar(AltarType.RankUp, hero).Tap("AllHeroesAltarCell").Settled().Tap("Cancel");
        Assert.Equal((true, 0), (peer.IsSacrificeLocked(), Altar.SacrificesCount));

        // "Unlock" puts Pip on the altar as the first helper, and four taps on Plus bring the
        // count to 5.
        Game.Tap("AllHeroesAltarCell").Settled().Tap("Unlock").Tap("Plus").Tap("Plus").Tap("Plus").Tap("Plus");
        // Leaves a single gold piece, too little for the offering.
        Game.Do(() => started.Player.SpendGold((int)started.Player.gold - 1, "Test"));
        Game.Tap("Offer").Host.Run(seconds: .2);
        // The rank is unchanged and all five helpers still lie there, so the refused offering took
        // nothing.
        Assert.Equal((5, 5), (hero.Rank, Altar.SacrificesCount));
    }

    /// The player deselects the hero, or declines the next question.
    [Fact]
    public void Whoever_was_unlocked_for_the_altar_and_stays_is_locked_again()
    {
        var (hero, peer, artifacts) = (Game.Welcome("kaya", rank: 5), Game.Welcome("pip", rank: 5), started.Get<IPlayerArtifactsManager>());
        peer.LockSacrifice();
        // The tap raises the question, and "Unlock" both unlocks Pip and places him on the altar.
        Game.OpenAltar(AltarType.RankUp, hero).Tap("AllHeroesAltarCell").Settled().Tap("Unlock").Miss("Unlock").Settled();
        Assert.Equal((false, 1), (peer.IsSacrificeLocked(), Altar.SacrificesCount));
        // A second tap on the same cell takes him off again, which must bring back the lock.
        Game.Tap("AllHeroesAltarCell").Settled();
        Assert.Equal((true, 0), (peer.IsSacrificeLocked(), Altar.SacrificesCount));

        // A worn artifact raises a second question after the one about the lock. Closing it must
        // undo the "Unlock" already given to the first.
        Game.Do(() => artifacts.EquipArtifact(peer, artifacts.Artifacts.Values.First(piece => !piece.IsEquipped)));
        Game.Tap("AllHeroesAltarCell").Settled().Tap("Unlock").See("Pip still wears *").Settled().Tap("CloseButton").Miss("Pip still wears *").Settled();
        Assert.Equal((true, 0), (peer.IsSacrificeLocked(), Altar.SacrificesCount));
    }

    [Fact]
    public void The_box_of_the_warning_about_a_fusion_counts_whatever_is_answered()
    {
        var fusions = started.Get<IFusionManager>();
        // Searches the tables for a character that an active fusion needs, so that the test
        // doesn't depend on a certain name.
        var wanted = RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas
            .First(one => fusions.IsCharacterRequiredForAnyActiveFusion(RealContent.IdOf(one.CharClass))).CharClass;
        var (hero, peer) = (Game.Welcome("kaya", rank: 5), Game.Welcome(wanted, rank: 5));
        // Ticks the box and then cancels: the wish not to be warned is kept although the hero
        // isn't offered.
        Game.OpenAltar(AltarType.RankUp, hero).Tap("AllHeroesAltarCell").See("Warn me again *").Settled().Tap("CheckBox").Settled().Tap("Cancel").Miss("Warn me again *");
        Assert.Equal((true, 0), (fusions.IsFusionWarningIgnoredForCharacter(peer.BaseId), Altar.SacrificesCount));
        // No question comes this time, so one tap is enough to place the hero.
        Game.Tap("AllHeroesAltarCell").Settled();
        Assert.Equal(1, Altar.SacrificesCount);
    }

    [Fact]
    public void Who_holds_a_mega_tome_down_is_asked_once()
    {
        started.Player.AddItemToInventory(PurchaseableItemTypes.MegaXpTome, ConsumableItemSystem.ITEM_ID_MEGA_XP_TOME, 1);
        var altars = Game.OpenAltar(AltarType.LevelUp, Game.Welcome("seraphine", level: 1)).Settled().Shown<AltarsView>()!;
        var tome = altars.list.allHeroesVisuals.VisibleCells.OfType<AltarItemCell>().First();
        // A press without a release, so the button counts as held down while the game runs on.
        Game.Do(() => tome.plusButton.OnDown(new Pointer(Pointer.First, default, default)));
        Game.Host.Run(seconds: 1.5);
        // In 1.5 seconds a held button has time to act repeatedly, yet only one dialog may be
        // open.
        Assert.Single(Game.Host.Scene.Root.GetAll<CharacterAlertDialog>(includeInactive: false));
        Game.See($"A Mega Tome gives this hero {altars.ShownAltar!.TargetCharacter!.GetExperienceNeededForMaxLevel().ToGameString()} XP*");
    }

    [Fact]
    public void What_an_offering_wears_is_sold_or_taken_off_first()
    {
        var (hero, peer, artifacts) = (Game.Welcome("kaya", rank: 5), Game.Welcome("pip", rank: 5), started.Get<IPlayerArtifactsManager>());
        // Any artifact that nobody wears will do; this one is followed by its serial id to the
        // end.
        var piece = artifacts.Artifacts.Values.First(piece => !piece.IsEquipped);
        Game.Do(() => artifacts.EquipArtifact(peer, piece));
        Game.OpenAltar(AltarType.RankUp, hero).Tap("AllHeroesAltarCell").See("Pip still wears *").Settled().SavePicture("AltarArtifacts");
        Game.Tap("CloseButton").Miss("Pip still wears *");
        // Closing the question changes nothing: no offering is placed, and Pip still wears his
        // artifact.
        Assert.Equal((0, 1), (Altar.SacrificesCount, peer.EquippedArtifacts.Count));

        // An upgraded artifact isn't sold by a single click.
        var level = piece.level;
        // Raised to 4 only for this step, so that "Sell" must ask once more, and put back
        // afterwards so that the later sale goes through at once.
        piece.level = 4;
        Game.Tap("AllHeroesAltarCell").Settled().Tap("Sell").See("Sell 1 artifact?").Settled().Tap("Cancel").Miss("Cancel");
        Assert.Equal((0, 1), (Altar.SacrificesCount, peer.EquippedArtifacts.Count));
        piece.level = level;

        var gold = started.Player.gold;
        Game.Tap("AllHeroesAltarCell").Settled().Tap("Sell").Miss("Pip still wears *");
        // The artifact has left the player's collection as well, so it was sold and not merely
        // taken off.
        Assert.Equal((1, 0, false), (Altar.SacrificesCount, peer.EquippedArtifacts.Count, artifacts.Artifacts.ContainsKey(piece.serialId)));
        Assert.True(started.Player.gold > gold);
    }

    [Fact]
    public void A_dragon_hatches_on_its_card_is_fed_automatically_and_rises_by_jokers()
    {
        var (id, shards) = (RealContent.IdOf("rime"), started.Get<IPlayerShardsManager>());
        var egg = started.Get<ICharacterFactory>().CreateWithBaseInitials(id, started.Player);
        // Enough to hatch the egg, and 60 shards on top that go into the rank afterwards, as the
        // count of 0 at the end shows.
        shards.AddShards(id, shards.GetShardsCost(egg.BaseData) + 60);
        started.Player.AddGold(200_000);
        // The card gets two dragons to page through, with the older one on the left for the last
        // step.
        Game.Do(() => started.Get<CharacterCardOpener>().Show(egg, [started.Player.AllDragons[0], egg]));
        Game.See("Hatch").Miss("Level up").Settled().SavePicture("DragonCard-Hatch");
        Game.Tap("Hatch").See("Done", seconds: 60).Tap("Done").Tap("Level up").Tap("Auto").Tap("Max");
        Offer();
        Game.See("Rank up this dragon to go on.").Tap("Tongue#2").Tap("Use jokers").Settled().Tap("Amount");
        Game.Tap("Max").Tap("Exchange");
        Offer();

        var dragon = started.Player.AllDragons.Single(one => one.BaseId == id);
        Assert.Equal((20, 20, 2, 0), (dragon.Level, dragon.DisplayLevel, dragon.Rank, shards.GetShardCount(id)));
        Assert.Equal(10, started.Get<JokerShards>().JokerShardsOwned(dragon));

        // Paging left shows the other dragon, and the food colour must follow him instead of
        // staying with the one just fed.
        Game.Press(Key.Escape).See("Auras").Press(Key.Left);
        Assert.Equal(started.Player.AllDragons[0].ClassId.ToDragonFoodColor(), started.Get<IDragonFoodTextValueProvider>().GetFoodColor());
    }

    [Fact]
    public void Who_has_no_tooth_for_his_dragon_is_offered_some_once()
    {
        var (player, dragon) = (started.Player, Game.Welcome("rime"));
        Game.Do(() =>
        {
            // Takes away as many teeth of both rarities as the player owns, so that none is left
            // for an upgrade.
            foreach (var tooth in new[] { ObjectRarity.Epic, ObjectRarity.Legendary }.Select(ConsumableItemSystem.DragonsSkillCurrencyRarityToItemId))
                player.SubtractItemFromInventory(PurchaseableItemTypes.DragonSkillCurrency, tooth, player.itemAmount(PurchaseableItemTypes.DragonSkillCurrency, tooth));
        });
        Game.OpenAltar(AltarType.Abilities, dragon).See("Teeth Aplenty").Settled().SavePicture("AltarTeeth");
        Game.Tap("CloseButton").Miss("Teeth Aplenty").Press(Key.Escape);
        // On the second visit the screen settles first, so that an offer would have had time to
        // appear.
        Game.OpenAltar(AltarType.Abilities, dragon).Settled().Miss("Teeth Aplenty");
    }

    [Fact]
    public void Who_spends_the_last_tooth_celebrates_first_and_is_offered_more_afterwards()
    {
        var (player, dragon) = (started.Player, Game.Welcome("rime"));
        Game.Do(() =>
        {
            player.AddGold(200_000);
            // One epic tooth and no legendary one remain, so the upgrade below spends the last.
            foreach (var (rarity, left) in new[] { (ObjectRarity.Epic, 1), (ObjectRarity.Legendary, 0) })
            {
                var (itemType, tooth) = (PurchaseableItemTypes.DragonSkillCurrency, ConsumableItemSystem.DragonsSkillCurrencyRarityToItemId(rarity));
                // Subtracts the difference between what is owned and what shall be left: of 31
                // teeth, 30 go and 1 stays.
                player.SubtractItemFromInventory(itemType, tooth, player.itemAmount(itemType, tooth) - left);
            }
        });
        // The offer must not cover the celebration; it may come only after "Continue".
        Game.OpenAltar(AltarType.Abilities, dragon).Settled().Tap("AllHeroesSkillScrollCell").Tap("Offer").SeeCelebration().Miss("Teeth Aplenty");
        Game.Tap("Continue").See("Teeth Aplenty");
    }

    /// <summary>
    /// Waits for the celebration and leaves it, since the next tap is meant for the altar behind
    /// it.
    /// </summary>
    void Offer() => Game.Tap("Offer").SeeCelebration().Tap("Continue");

    /// The building is at the edge of the map.
    void DragTheMap(float right)
    {
        Game.Host.Touches.Down(300, 800);
        Game.Host.Touches.Move(300 + right, 800);
        // Lets the game handle the movement before the finger is lifted.
        Game.Host.Run(seconds: .05);
        Game.Host.Touches.Up(300 + right, 800);
    }
}
