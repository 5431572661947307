/*
 * Tests the heroes screen, its filters, the dragons, the book of heroes and the padlock against a
 * small known army. The constructor recruits six heroes and then opens the kingdom. The tests act
 * by taps, or by signals sent within a frame, and mostly judge the result by Listed, the ids in
 * the visible cells from first to last. Grid looks up the screen on each use, so both work only
 * while the heroes screen is showing.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Characters;
using Game.Dragons;
using Game.Heroes.Army;
using Game.Heroes.Book;
using Game.Heroes.Lists;
using Game.Heroes.Locks;
using Game.Screens;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Heroes;

public sealed class ArmyTests : IDisposable
{
    readonly StartedGame started = new(content: EarlyFeatures.Content);

    public ArmyTests()
    {
        // Kaya alone gets rank 3, so a filter for that rank must leave just her.
        foreach (var hero in new[] { "aldric", "kaya", "robin", "pip", "lioba", "ambrose" }) started.Recruit(hero, rank: hero == "kaya" ? 3 : 1);
        _ = Game.Kingdom;
    }

    PlayedGame Game => started.Game;
    AllHeroesVisuals Grid => Game.Shown<HeroesScreen>()!.allHeroesVisuals;
    IEnumerable<string> Listed => Grid.VisibleCells.Select(cell => cell.Character!.CharClass);

    public void Dispose() => started.Dispose();

    [Fact]
    public void The_army_is_sifted_sorted_and_cleared_by_taps()
    {
        Game.Tap("Heroes").Tap("Funnel").Tap("Ranks").Tap("Rank 3");
        Assert.Equal(["kaya"], Listed);
        // The second tap takes the rank filter off again, and the click beside the list closes it.
        Game.Tap("Rank 3").Click(360, 1300);
        // Nobody here matches "Wisdom", which brings up the empty message. "Clear" must bring all
        // six back before they are sorted.
        Game.Miss("Rank 6").Tap("Wisdom").See("No hero here.").Tap("Clear").Tap("Sort").Tap("Name").Tap("Direction");
        Assert.Equal(["ambrose", "kaya", "lioba", "pip", "aldric", "robin"], Listed);
        Game.Tap("HeroCell#3").Until(() => Game.Stack.ScreenCount == 2, "the card").Press(Key.Escape);
        // The sorting has to outlast a visit to a hero's card.
        Assert.Equal("ambrose", Listed.First());
    }

    [Fact]
    public void A_tap_beside_an_open_list_opens_the_filter_that_it_fell_on()
    {
        Game.Tap("Heroes").Tap("Funnel");
        // The place is noted before another list opens, so that the click goes to the bare point,
        // whatever lies above it.
        var roles = Game.Host.StageInspector.PointOf("Roles")!.Value;
        // One click must both close the list of classes and open that of roles; the next click at
        // the same point closes the roles.
        Game.Tap("Classes").See("All classes").Click(roles.X, roles.Y);
        Game.See("All roles").Click(roles.X, roles.Y);
        Assert.False(Grid.Filter.filterSelection.IsShown);
    }

    [Fact]
    public void After_a_look_at_a_card_the_list_stands_where_it_stood()
    {
        // Forty more heroes make the grid long enough to be scrolled by 300.
        for (var i = 0; i < 40; i++) started.Recruit("robin");
        Game.Tap("Heroes").Settled().Do(() => Grid.SmartScroll.Restore(300));
        Game.Settled();
        Game.Tap("HeroCell#9").Until(() => Game.Stack.ScreenCount == 2, "the card").Press(Key.Escape).Settled();
        Assert.Equal(300, Grid.SmartScroll.ScrollRect.Object.Position.Y);
    }

    [Fact]
    public void In_a_nearly_square_window_the_way_to_the_book_is_seen_whole()
    {
        Game.Tap("Heroes").Settled().Host.Stage.Resize(10 / 9f);
        Game.Settled().SavePicture("Heroes-Square", pixelsPerUnit: .75f);
        Assert.True(SceneSheet.IsOnStage(Grid.bookOfHeroesButton!, Game.Host.Stage));
    }

    [Fact]
    public void An_open_list_hangs_on_its_button_in_any_window()
    {
        // The list is open before the window changes, so it has to move along with its button.
        Game.Tap("Heroes").Tap("Sort").Settled().Host.Stage.Resize(Stage.MaxAspect);
        Game.Settled();
        // Y grows downwards: the card's top edge belongs 16 units below the button's bottom edge.
        Assert.Equal(Grid.Filter.sortButton.PointBounds.Max.Y + 16, Grid.Filter.filterSelection.card.PointBounds.Min.Y, tolerance: 1);
    }

    [Fact]
    public void Who_leads_here_may_ask_for_a_role_or_the_dragons_and_shards_light_their_badges_at_once()
    {
        var (signals, shards, asked) = (started.Get<IProjectContextSignalBus>(), started.Get<IPlayerShardsManager>(), new List<ICharacter>());
        var lioba = started.Player.AllCharacters.First(hero => hero.CharClass == "lioba");
        Lead(new(roleOrCategoryFilter: new(lioba.Role)));
        // Of the six, only Lioba has her role.
        Assert.Equal(["lioba"], Listed);

        started.Recruit("moss");
        Lead(new(shouldShowDragons: true));
        // The dragon that the player owns stands before those not yet hatched.
        Assert.Equal("moss", Listed.First());
        var egg = Grid.VisibleCells.First(cell => cell.Character!.CharClass != "moss").Character!;
        signals.Subscribe<ShowDragonCardScreenSignal>(signal => asked.Add(signal.Dragon));
        // Adds exactly the shards that this egg costs while the list is open, so "Hatch" must
        // appear without a new visit.
        Game.Do(() => shards.AddShards(egg.BaseId, shards.GetShardsCost(egg.BaseData)));
        Game.See("Hatch").SavePicture("Dragons");
        Game.Tap("Hatch");
        // One tap must send one signal, and for this very egg.
        Assert.Equal([egg], asked);

        // Opens the heroes tab by signal with a given state, as other screens may do to lead the
        // player here.
        void Lead(HeroesScreen.State state)
        {
            Game.Do(() => signals.Fire(new ToggleMainTabBarSignal(MainTabBarButtonType.Heroes, state)));
            Game.See("Funnel").Host.Run(seconds: .1);
        }
    }

    [Fact]
    public void A_gift_in_the_book_is_taken_once_and_the_factions_go_round()
    {
        var gold = started.Player.gold;
        // Turns the wheel far enough to bring the Amazons into reach.
        Game.Tap("Heroes").Tap("Book").Host.Touches.Turn(360, 900, 2000);
        Game.Host.Run(seconds: 1);
        Game.Tap("Amazons").See("?").Host.Run(seconds: .5);
        var page = Game.Shown<BookOfHeroesFactionHeroesScreen>()!;
        var kaya = page.Object.GetAll<BookAllHeroesCell>(includeInactive: false).Single(cell => cell.Character!.CharClass == "kaya");
        // Two clicks within the same frame must pay the reward once and open one screen.
        Game.Do(kaya.Cell.Button.Click + (Action)kaya.Cell.Button.Click);
        Game.See("Kaya").SavePicture("Book-Reveal");
        Assert.Equal((gold + started.Get<IBookOfHeroesKnownDataHelper>().GetRevealReward(kaya.Character!).amount, 2), (started.Player.gold, Game.Stack.ScreenCount));

        Game.Press(Key.Left);
        // From the Amazons one step back leads to Tainted, and "Next" returns to where Kaya is now
        // shown by name.
        Assert.Equal(CharacterFaction.Tainted, page.CurrentFaction);
        Game.Tap("Next").See("Kaya").Press(Key.Escape).See("Bosses").Press(Key.Escape).See("Funnel");
    }

    [Fact]
    public void The_padlock_asks_first_and_a_defender_is_only_sent_to_the_arena()
    {
        var hero = started.Player.AllCharacters.First(hero => !hero.IsSacrificeLocked());
        Game.Tap("Heroes").See("Funnel");
        // The padlock is built on its own and hung into the open screen, where it can be tapped.
        var padlock = SacrificeLockView.Build(new SceneObject("Apart"));
        Game.Shown<HeroesScreen>()!.Object.Add(padlock.Object);
        padlock.Init(Game.Kingdom.Get<SacrificeLockViewModel.Factory>().Create(hero));
        Answer("Back");
        Assert.False(hero.IsSacrificeLocked());
        Answer("Lock");
        // The hero is locked by now, so the padlock asks about unlocking, and "Back" keeps the
        // lock.
        Answer("Back", question: $"Unlock {hero.DisplayName}?");

        hero.AssignedStructureId = "nowhere";
        Game.Tap("Padlock");
        // A hero assigned to a structure is released from it at once, without a question: the
        // stack still holds one screen.
        Assert.Equal((null, 1), (hero.AssignedStructureId, Game.Stack.ScreenCount));
        hero.Status = CharacterWorldStatus.RuzOriArena;
        Answer("EDIT");
        // Reads the stored flag itself: neither the release nor the way to the arena may have
        // lifted the player's lock.
        Assert.True(hero.Data.isSacrificeLocked);

        // Without a given question, the button itself shows that the dialog is open. The 0.2
        // seconds let it settle before the tap.
        void Answer(string button, string? question = null)
        {
            Game.Tap("Padlock").See(question ?? button).Host.Run(seconds: .2);
            Game.Tap(button);
        }
    }
}
