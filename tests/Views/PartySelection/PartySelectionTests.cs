/*
 * Tests the party selection screen by itself, with a faux battle in most cases instead of a real
 * flow. The constructor recruits sixteen heroes into a fresh game; a test then calls Open, picks
 * heroes with Touch and compares Party, the draft's places, and Listed, the cells in view. The
 * Done button fires the acceptance signal that the screen listens for, while closing without it
 * raises the dismissals count. WaitForFigures comes before pictures that must show the chosen
 * heroes.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Avatars;
using Game.Battles;
using Game.Battles.Starts;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Completion.Actions;
using Game.Heroes.Lists;
using Game.PartySelection;
using Game.Stages;
using Infrastructure.Signals;
using Tests.Heroes;
using Tests.Players;
using Xunit;

namespace Tests.PartySelection;

public sealed class PartySelectionTests : IDisposable
{
    static readonly string[] heroes =
    [
        "redtide", "seraphine", "hrolf", "aldric", "azhul", "kaya", "ambrose", "zizra",
        "bertha", "vesper", "morwen", "lioba", "ukko", "snikkit", "robin", "pip",
    ];
    readonly StartedGame started = new(content: EarlyFeatures.Content);
    /// <summary>
    /// Raised by the callback that Open hands to the screen, so it grows only when a screen is left
    /// without acceptance.
    /// </summary>
    int dismissals;

    public PartySelectionTests()
    {
        // Ranks go round 1, 2, 3: redtide gets 1, seraphine 2, hrolf 3 and aldric 1 again, so
        // rules with a rank cap and the sorting meet different ranks.
        foreach (var (i, hero) in heroes.Index()) started.Recruit(hero, rank: 1 + i % 3);
    }

    PlayedGame Game => started.Game;
    /// <summary>
    /// Looked up anew on each use, because reopening the screen makes an earlier view stale. It is
    /// only valid while the screen is shown.
    /// </summary>
    PartySelectionView Screen => Game.Shown<PartySelectionView>()!;
    /// <summary>
    /// Has one entry for each place, with null for an empty one, so comparisons check positions as
    /// well as names.
    /// </summary>
    IEnumerable<string?> Party => Screen.ViewModel!.Draft.Places.Select(hero => hero?.CharClass);
    IEnumerable<ICharacter> Listed => Screen.allHeroesVisuals.VisibleCells.Select(cell => cell.Character!);

    public void Dispose() => started.Dispose();

    [Fact]
    public void Quick_taps_take_a_place_each_and_what_is_accepted_stands_there_next_time()
    {
        Open();
        // Six heroes are touched for five places, so zizra is left out.
        Touch("aldric", "seraphine", "kaya", "ambrose", "redtide", "zizra");
        Assert.Equal(["aldric", "seraphine", "kaya", "ambrose", "redtide"], Party);
        // Frees positions 1 and 3. The stand tapped last is filled first, which is why hrolf lands
        // at 3 and 1 stays null.
        Game.See("Party full").Tap("Stand#2").Tap("Stand#4");
        Touch("hrolf");
        Assert.Equal(["aldric", null, "kaya", "hrolf", "redtide"], Party);
        WaitForFigures();
        Game.SavePicture("PartySelection");

        Game.Tap("Done");
        Assert.Null(Game.Shown<PartySelectionView>());
        Open();
        Assert.Equal(["aldric", null, "kaya", "hrolf", "redtide"], Party);
        // After reopening, the four members of the party lead the list. Both sides are sorted
        // because their order among themselves doesn't matter here.
        Assert.Equal(Party.OfType<string>().Order(), Listed.Take(4).Select(hero => hero.CharClass).Order());
        Assert.Equal(0, dismissals);
    }

    [Fact]
    public void The_list_that_stood_beside_the_party_comes_back_to_its_place_above_it()
    {
        Open();
        var before = Screen.allHeroesVisuals.Object.PointBounds;
        Game.Host.Stage.Resize(16 / 9f);
        // The wide window has to move the list, or finding it at its first bounds later would
        // prove nothing.
        Assert.NotEqual(before, Game.Settled().Shown<PartySelectionView>()!.allHeroesVisuals.Object.PointBounds);
        Game.Host.Stage.Resize(Stage.MinAspect);
        Assert.Equal(before, Game.Settled().Shown<PartySelectionView>()!.allHeroesVisuals.Object.PointBounds);
    }

    [Fact]
    public void Escape_closes_the_list_then_the_filters_then_the_screen_and_nothing_is_saved()
    {
        Open();
        Touch("aldric");
        Game.Tap("Funnel").Tap("Rarities").See("Legendary").SavePicture("PartyFilters");
        // Three presses for three layers: the rarities close first, then the filters, then the
        // screen itself.
        Game.Press(Key.Escape).Miss("Legendary").See("Rarities").Press(Key.Escape).Miss("Rarities").Press(Key.Escape);
        Assert.Equal((null, 1), (Game.Shown<PartySelectionView>(), dismissals));
        Assert.Empty(started.Get<IGameProgressManager>().GetAssignmentsForPartyKey("test", null));

        Open();
        Game.Do(() => Game.Stack.CloseAllScreens());              // for example because another tab was opened
        // Closing from outside calls the callback too, so the count goes from 1 to 2.
        Assert.Equal(2, dismissals);
    }

    [Fact]
    public void A_rule_that_is_not_met_holds_the_button_and_tells_what_is_missing()
    {
        // At least three of the recruited heroes must be of this class, since wise[2] is used
        // below.
        var wise = started.Player.AllCharacters.Where(hero => hero.ClassId == CharacterClasses.Wisdom).Select(hero => hero.CharClass).ToArray();
        Open(places: 3, new()
        {
            RankCap = 3,
            PartyRules = [new() { RequiredCount = 2, Rules = [new() { Type = BattleRuleType.Class, ClassId = CharacterClasses.Wisdom }] }],
        });
        Touch(wise[0], "aldric");
        WaitForFigures();
        // One of two is there, so this tap must leave the screen open; the touches that follow
        // need it.
        Game.See("WISDOM 1/2").Tap("Done").SavePicture("PartyRule");
        // Only one of the three places is free: wise[1] takes it and meets the rule with 2 of 2,
        // and wise[2] finds the party full.
        Touch(wise[1], wise[2]);
        Assert.Equal([wise[0], "aldric", wise[1]], Party);
        Game.Tap("Done");
        Assert.Null(Game.Shown<PartySelectionView>());
    }

    [Fact]
    public void The_fifth_hero_turns_the_list_to_the_dragons_and_a_stand_turns_it_back()
    {
        var dragon = started.Recruit("ember");
        var battle = Open(withDragon: true);
        // Copied now, because Listed is evaluated again on each use and will soon hold the dragon.
        var order = Listed.ToList();
        Touch(heroes[..5]);
        Assert.Equal([dragon], Listed);
        Touch("ember");
        WaitForFigures();
        Game.SavePicture("PartyDragon");
        Assert.Same(dragon, battle.FriendlyDragon);

        // While the dragons are listed, this tap only turns the list back; the hero on the stand
        // keeps his place.
        Game.Tap("Stand#1");
        Assert.Equal(heroes[..5], Party);
        Assert.Equal(order, Listed);                              // the list isn't sorted again while the player selects heroes
        Game.Tap("DragonStand").Tap("DragonStand");
        // After both taps the dragon has left the battle, yet the list still shows the dragons.
        Assert.Equal((null, dragon), (battle.FriendlyDragon, Listed.Single()));
    }

    [Fact]
    public void Whoever_has_no_dragon_goes_on_seeing_the_heroes()
    {
        Open(withDragon: true);
        Touch(heroes[..5]);
        Assert.Contains(Listed, hero => hero.CharClass == heroes[0]);
        // The hint must be absent after the fifth hero and appear only when the stand itself is
        // tapped.
        Game.Miss("No dragon here.").Tap("DragonStand").See("No dragon here.");
        Assert.Contains(Listed, hero => hero.CharClass == heroes[0]);
    }

    [Fact]
    public void A_preset_keeps_the_party_that_is_left_and_a_drag_chooses_nobody()
    {
        Open(preset: 0);
        Touch("aldric", "kaya");
        Game.Tap("Preset2");
        Assert.Empty(Party.OfType<string>());
        // The touch goes down on a hero's cell and comes up 40 higher, so it is a drag and not a
        // tap. The second that runs afterwards leaves time for a late choice to show.
        var (touchDispatcher, point) = (Game.Host.Touches, Game.Host.StageInspector.PointOf("HeroCell#8")!.Value);
        touchDispatcher.Down(point.X, point.Y);
        touchDispatcher.Move(point.X, point.Y - 40);
        touchDispatcher.Up(point.X, point.Y - 40);
        Game.Host.Run(seconds: 1);
        Assert.Empty(Party.OfType<string>());
        // The first party was never accepted, so it comes back from what the open screen remembers
        // for its presets.
        Game.Tap("Preset1");
        Assert.Equal(["aldric", "kaya"], Party.OfType<string>());
    }

    [Fact]
    public void Whom_the_advice_before_a_stage_names_is_marked_until_he_joins()
    {
        var stage = started.Get<IEpisodeMapLookupService>().GetDescriptorByStageId("CampaignStage-E02-S01")!.stageObject!;
        // The advice depends on showBattleDialogs, and a real stage is needed because a faux
        // battle has no advice of its own.
        var battle = started.Get<IBattleInfoCreator>().CreateBattleInfo(new(stage, SagaDifficulty.Normal) { showBattleDialogs = true });
        Game.ChooseParty(factory => factory.Create(battle, new StageBattleStageFlowBottomActionsViewModel(left: new("Done"))));
        Game.See("So many spears!*").SavePicture("PartyAdvice");
        Assert.Equal(["morwen"], Marked());
        Touch("morwen");
        Assert.Empty(Marked());

        // Marked heroes are known by a visible label that is exactly "!"; the query runs again on
        // each call.
        IEnumerable<string> Marked() => from cell in Screen.allHeroesVisuals.VisibleCells
                                        where cell.Object.GetAll<Label>(includeInactive: false).Any(label => label.PlainText == "!")
                                        select cell.Character!.CharClass;
    }

    [Fact]
    public void An_arena_defender_is_set_free_before_he_goes_to_work()
    {
        // The hero touched below has to be among these first two, so the test relies on the order
        // in which heroes were recruited.
        foreach (var hero in started.Player.AllCharacters.Take(2)) hero.Status = CharacterWorldStatus.RuzOriArena;
        Open(key: PlayerPartyKeyProvider.GetPartyKeyForStructure("mine"));
        Touch(heroes[0]);
        Assert.Empty(Party.OfType<string>());
        // The touch alone didn't add him; he joins only after the question is answered, without a
        // second touch.
        Game.Tap("Remove").Until(() => Party.Contains(heroes[0]), "he joins");
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Holding_or_a_right_click_opens_the_card_and_only_the_screen_in_sight_takes_an_acceptance(bool isHeld)
    {
        Open();
        Touch("aldric");
        var point = Game.Host.StageInspector.PointOf("HeroCell#3")!.Value;
        if (isHeld) Game.Host.Touches.Down(point.X, point.Y);
        else Game.Host.Touches.RightClick(point.X, point.Y);
        // When held, the finger must stay down until the card is there, so the release comes after
        // the wait.
        Game.Until(() => Game.Stack.ScreenCount == 2, "the card").Host.Touches.Up(point.X, point.Y);
        // The card now lies over the party screen, so this acceptance must save nothing, and the
        // party must still be there once the card is closed.
        Game.Do(() => started.Get<IProjectContextSignalBus>().TryFire(new PartySelectionAcceptedSignal()));
        Assert.Empty(started.Get<IGameProgressManager>().GetAssignmentsForPartyKey("test", null));
        Game.Press(Key.Escape);
        Assert.Equal(["aldric"], Party.OfType<string>());
    }

    /// <summary>
    /// Shows the screen for a faux battle and returns that battle, so that a test can read what the
    /// screen writes into it. The default key "test" is the one under which assertions look for
    /// saved parties; a structure's key makes it a choice of workers.
    /// </summary>
    BattleInfo Open(int places = 5, FullBattleRulesPack? rules = null, bool withDragon = false, int? preset = null, string key = "test")
    {
        var signals = started.Get<IProjectContextSignalBus>();
        var battle = started.Get<IBattleInfoCreator>().CreateFauxBattleInfoForPartySelection("test", key, withDragon, places, rules);
        battle.PartyKeyPreset = preset;
        var buttons = new StageBattleStageFlowBottomActionsViewModel(left: new("Done") { OnClick = (_, _) => signals.Fire(new PartySelectionAcceptedSignal()) });
        Game.ChooseParty(factory => factory.Create(battle, buttons, onViewDismissed: () => dismissals++));
        return battle;
    }

    /// Taps all of them within one frame.
    void Touch(params string[] names) => Game.Do(() =>
    {
        // Clicks the buttons directly, without touches or frames between them. A hero must be in a
        // visible cell, otherwise First throws.
        foreach (var name in names) ((AllHeroesCell)Screen.allHeroesVisuals.VisibleCells.First(cell => cell.Character!.CharClass == name)).Cell.Button.Click();
    });

    void WaitForFigures()
    {
        var draft = Screen.ViewModel!.Draft;
        // Figures must match the heroes in the order of their places, with the dragon last; OfType
        // drops the dragon's null when none is chosen.
        Game.Until(() => Screen.Object.GetAll<AvatarAnimationParams>(includeInactive: false).Select(avatar => avatar.Character)
            .SequenceEqual(draft.Heroes.Append(draft.SelectedDragon).OfType<ICharacter>()), "the figures");
        Game.Host.Run(seconds: .4);
    }
}
