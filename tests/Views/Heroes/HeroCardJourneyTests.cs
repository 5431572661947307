/*
 * Plays through whole visits to a hero's card: from the list, from a battle's result, over another
 * card and on to the altars. The constructor loads a grown player from a disk that the tests can
 * copy and opens the kingdom, so each test begins there. Most steps are chains of taps and waits
 * in which See holds the next tap back until its screen is there. What the player left behind is
 * checked on live objects or, for saving, in a second game started from a copy of the disk.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Altars;
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Heroes.Card;
using Game.Heroes.Panels;
using Game.Players;
using Game.Screens.Tooltips;
using Game.Shell.Navigation;
using Game.Stages;
using Game.Talents;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Saves;
using Tests.Screens;
using Xunit;

namespace Tests.Heroes;

public sealed class HeroCardJourneyTests : IDisposable
{
    /// <summary>
    /// Kept in a field because the saving test starts a second game from a copy of it.
    /// </summary>
    readonly FakeDisk disk = GrownPlayer.Disk(30);
    readonly StartedGame started;
    readonly PlayedGame game;

    public HeroCardJourneyTests()
    {
        game = (started = new(disk: disk)).Game;
        game.Do(() => _ = started.Player);
        Sample.OpenKingdom(game);
    }

    /// <summary>
    /// Throws when no card is shown, so it is meant for moments when one must be open.
    /// </summary>
    ICharacter Shown => game.Shown<HeroCardView>()!.ViewModel!.Character;

    public void Dispose() => started.Dispose();

    [Fact]
    public void Tag_lock_talent_and_vote_are_as_they_were_left_and_the_talent_counts()
    {
        // Comes first because the ratings further down need the signed-in backend.
        game.SignIn();
        var first = game.Tap("Heroes").Tap("HeroCell#1").See("Skills").Shown<HeroCardView>()!.ViewModel!.Character;
        // One step right, one back and one on again ends at the second hero, so the key and both
        // buttons have been used.
        var hero = game.Press(Key.Right).Tap("Previous").Tap("Next").Shown<HeroCardView>()!.ViewModel!.Character;
        Assert.NotSame(first, hero);
        // Locked here so that the padlock has something to undo; the save must hold false
        // afterwards.
        hero.LockSacrifice();
        // Diamonds and the first tier's talents are noted before anything is bought, to compare
        // with the save.
        var (diamonds, options) = (started.Player.diamonds, started.Get<ITalentsManager>().GetTalents(hero, TalentTreeViewMode.Edit)!.Row(0));

        // The first time the tag list is closed with Escape and nothing is chosen; the tag is set
        // on the second visit.
        game.Tap("HeroTagView").See("Favorite").Press(Key.Escape).Miss("Favorite").Tap("HeroTagView").Tap("Favorite").Tap("Padlock").Settled().Tap("Unlock");
        game.Tap("RatingsButtonView").SeeRatings().Tap("Rate#1").See("Click the stars").Settled().Tap("Star#5").See("You gave 5").Press(Key.Escape);
        // Opening the ratings again shows that the vote was kept and not merely displayed after
        // the click.
        game.Tap("RatingsButtonView").See("You gave 5").Press(Key.Escape);
        game.Tap("Skills").Tap("Unlock").See("Choose one").Tap("TalentSlot#2").See("Tier 1").Settled().Tap("Unlock").See("1/12").Host.Run(seconds: .7);
        game.SavePicture("TalentChosen");
        // The second talent is swapped for the one before it at a price of 10 diamonds. That is
        // why the save is expected to hold options[0] and ten diamonds fewer, while the count
        // stays at 1/12.
        game.Tap("TalentSlot#2").See("Learned").Settled().Tap("Previous").Tap("Replace").Settled().Tap("10").Miss("Replace").Press(Key.Escape).See("1/12");
        Assert.Empty(game.Host.Errors);
        // Pending writes must be finished before the disk is copied, or the second game would read
        // an older save.
        started.LetDiskFinish();

        using var again = new StartedGame(disk: disk.Copy());
        var kept = again.Player.GetCharacterBySerialId(hero.SerialId)!;
        Assert.Equal((HeroTagType.Favorite, false, diamonds - 10), (kept.Data.TagType, kept.Data.isSacrificeLocked, again.Player.diamonds));
        Assert.Equal([options[0].Talent!.Id], kept.Data.SelectedTalentPerTier);
        var fighter = again.Get<ICharacterFactory>().CreateCharacterFromExisting(kept, again.Player, shouldCacheStats: true);
        var stat = options[0].Talent!.Modifiers[0].ModifierType.ToStatType()!.Value;
        // The full value must exceed the one filtered to PreContext, which shows that the loaded
        // talent really adds to the stat.
        Assert.True(fighter.GetStatValueByType(stat) > fighter.GetStatValueByType(stat, StatFilter.PreContext));
    }

    [Fact]
    public void Three_buttons_lead_to_the_altars_and_the_card_goes_with_its_hero()
    {
        var hero = started.Recruit("seraphine", rank: 2);
        // The route is set before the card opens; with the requests only noted, the card stays in
        // front for all three taps.
        var asked = game.Hear<AltarOpenSignal>();
        game.OpenCard(hero, CardViewMode.Editable);
        game.Tap("Level up").Tap("Ascend").Tap("Train skill");
        Assert.Equal([new(AltarType.LevelUp, hero), new(AltarType.Ascend, hero), new(AltarType.Abilities, hero)], asked);

        // The hero is removed while his talent tree lies over the card, so the card has to close
        // although it is not on top.
        game.Tap("Skills").Tap("Unlock").See("Choose one").Do(() => started.Player.RemoveCharacterFromPlayer(hero, force: true));
        game.Press(Key.Escape).Miss("Skills");
        Assert.Null(game.Shown<HeroCardView>());
        // The tooltips must let go of him too, or they would go on describing a hero who is gone.
        Assert.Null(started.Get<IInfoTootltipContextProvider>().Character);
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void A_result_opens_the_card_and_the_tree_though_the_kingdom_sleeps()
    {
        // Unloads the card's scene, so that opening a card from the battle's result has to bring
        // it back.
        game.Open(() => game.Kingdom.Get<ISceneNavigationService>().UnloadScene(HeroCardScene.Name));
        var stage = RealContent.Tables.Campaign.Stages.Values.First(stage => stage.AnalyticsTitle == "1-2");
        started.Get<ISagaDifficultyHolder>().Difficulty = SagaDifficulty.Normal;                 // three weak heroes win there
        game.Do(() => started.Get<IProjectContextSignalBus>().Fire(new ShowBattleStageInfoSignal(game.Kingdom.Get<CampaignBattleStageInfoViewModel.Factory>().Create(stage))));
        // The first "Battle*" leads to the choice of the party and the second starts the fight;
        // "Auto" plays it, with up to 300 seconds for the result.
        game.See("Probabilities").Tap("Battle*").See("Preset2").Tap("HeroCell#1").Tap("HeroCell#2").Tap("HeroCell#3").Tap("Auto").Tap("Battle*").See("Again*", seconds: 300);

        // Escape is pressed once each for the tree, the ratings and the card, and the result must
        // be there again at the end.
        game.Tap("Hero").Tap("Skills").Tap("Unlock").See("Choose one").Press(Key.Escape).Tap("RatingsButtonView").See("Campaign").Press(Key.Escape).See("Skills").Press(Key.Escape).See("Again*");
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void A_card_over_another_gives_it_back()
    {
        var (own, guest) = (game.Army()[0], game.Preview("seraphine"));
        game.OpenCard(own, CardViewMode.Editable);
        // "All stats" marks the tab on which the first card is left. It must be hidden under the
        // guest's card and come back when that one closes.
        game.Tap("Stats").See("All stats").OpenCard(guest, CardViewMode.Minion);
        game.Miss("All stats").Miss("Padlock").Settled().Tap("AbilityButtonBackground#2").Host.Run(seconds: 1);
        Assert.Same(guest, Shown);

        game.Stack.CloseScreen(game.Shown<HeroCardView>()!);
        // The view can return before its figure, so this waits until the pedestal carries the
        // first hero again.
        game.See("All stats").Until(() => game.Shown<CharacterPedestalView>()!.characterAvatar.Character == own, "his figure");
        Assert.Equal((own, own), (Shown, started.Get<IInfoTootltipContextProvider>().Character));
        Assert.Empty(game.Host.Errors);
    }

    [Fact]
    public void An_enemy_above_all_heroes_stands_at_the_end_of_his_levels()
    {
        var king = started.Get<ICharacterFactory>().CreateCharacterForPreview(RealContent.IdOf("king-cinder"), rank: 6, level: 348, ascension: 6);
        var level = game.OpenCard(king, CardViewMode.PreBattlePreview).levelPanel.levelStat;
        // At level 348 both texts stop at 198, the end of the levels that the card counts.
        Assert.Equal(("198", "198"), (level.prefixText.Text, level.mainText.Text));
    }

    /// Also abilities with a cooldown at the beginning of a battle.
    [Fact]
    public void Each_ability_that_he_can_choose_shows_itself_on_his_card()
    {
        var hero = game.Preview("seraphine");
        var panel = game.OpenCard(hero, CardViewMode.Tavern).tabsPanel.abilities;
        List<string> played = [];
        panel.OnAbilitySelected += ability => played.Add(ability.DisplayName);

        // Clicks go to the items as they stand in the panel. Names are compared in order, so an
        // ability that is silent, repeated or not active would break the match.
        foreach (var item in panel.abilitiesPanel.abilityItems) game.Do(item.button.Click);

        Assert.Equal(hero.ContextData.AllCharacterAbilities.Where(ability => ability.IsActiveAbility).Select(ability => ability.DisplayName), played);
    }

    [Fact]
    public void Nobody_has_more_abilities_or_traits_than_the_card_shows()
    {
        var factory = started.Get<ICharacterFactory>();
        var everybody = RealContent.Tables.CharactersBaseData.InitializedCharactersBaseDatas.Select(kind => factory.CreateCharacterForPreview(kind.id, kind.IsDragon)).ToList();
        // The character with the most traits stands for the rest: if his fit on the card, shorter
        // lists do as well.
        var boss = everybody.MaxBy(one => one.ContextData.AllCharacterTraits.Count)!;

        var panel = game.OpenCard(boss, CardViewMode.Tavern).tabsPanel.abilities;
        game.Settled().SavePicture("HeroCard-ManyTraits");

        Assert.Equal(boss.ContextData.AllCharacterTraits, panel.traitsPanel.abilityItems.Where(item => item.Object.IsActive).Select(item => item.Ability));
        // Abilities are compared by number alone, with the slots that the panel has; the lower
        // bound of 1 keeps the check from passing on empty data.
        Assert.InRange(everybody.Max(one => one.ContextData.AllCharacterAbilities.Count), 1, panel.abilitiesPanel.abilityItems.Length);
    }

    [Fact]
    public void Advice_and_places_lead_to_the_dialog_in_which_he_is_dressed()
    {
        // Takes a hero who wears nothing, so there is something to advise; First throws if the
        // army has none.
        var (hero, asked) = (game.Army().First(hero => hero.EquippedArtifacts.Count == 0), game.Hear<ShowArtifactEquipDialogSignal>());

        game.OpenCard(hero, CardViewMode.Editable, state: new HeroCardShowSuggestionInitialState());
        // Waits for the card to settle, because bounds taken during a movement would not be the
        // final ones.
        game.See("Dress up!").Settled();
        var (card, header) = (game.Shown<HeroCardView>()!, game.Shown<CharacterHeaderDetailsView>()!);
        var (min, max) = card.upgradeSuggestionNotificationView.PointBounds;
        ISceneElement[] neighbours =
            [header.starsButton, header.characterName, header.rarityButton, card.sacrificeLockView, card.prevCharacter, card.nextCharacter, card.pedestal.pedestal];
        Assert.All(neighbours, neighbour =>
        {
            var (from, to) = neighbour.PointBounds;
            // Two rectangles are apart when one ends before the other begins on either axis.
            // Touching edges pass: a neighbour that ends at x = 100 does not cover advice that
            // starts at 100.
            Assert.True(to.X <= min.X || from.X >= max.X || to.Y <= min.Y || from.Y >= max.Y, $"The advice lies over {neighbour.Object.Name}.");
        });
        game.Tap("Equip").Miss("Dress up!").Tap("Artifacts").Settled().Tap("RingSlot");

        // "Equip" on the advice asks for a weapon and the ring's place for a ring, both for the
        // same hero and in the order of the taps.
        Assert.Equal([new(ArtifactType.Weapon, hero), new(ArtifactType.Ring, hero)], asked);
    }
}
