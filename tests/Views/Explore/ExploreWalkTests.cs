/*
 * Plays the walk through a land in a started game: choosing the party, moving by key, click or set
 * position, meeting stages and errands, and going home. Enter calls Come and then skips the
 * opening dialog; Come recruits the named heroes, opens the zone and waits until the land is
 * shown. Tests that need a running errand also call StartInExploreZone before they enter. Results
 * are read from the hero walkers in the scene, and Walkers lists them by their distance from the
 * leader.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Battles;
using Game.Campaign;
using Game.Characters;
using Game.Empire;
using Game.Explore;
using Game.Explore.Hud;
using Game.Explore.Land;
using Game.Explore.Party;
using Game.Heroes.Lists;
using Game.Missions;
using Game.PartySelection;
using Game.Shell;
using Game.Stages;
using Infrastructure.Content;
using Infrastructure.Signals;
using Tests.Empire;
using Tests.Heroes;
using Xunit;

namespace Tests.Explore;

public sealed class ExploreWalkTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of this class for each test case, so no hero, errand or progress
    /// passes from one test to the next.
    /// </summary>
    readonly StartedGame started = new();

    PlayedGame Game => started.Game;
    IExploreOrchestrator Explore => started.Get<IExploreOrchestrator>();

    /// The heroes of the party from first to last, as soon as they are visible.
    IEnumerable<string> Walkers => Game.Host.Scene.Root.GetAll<ExploreHeroController>(includeInactive: false)
        .Where(hero => hero.Avatar is not null && started.Player.AllCharacters.Contains(hero.Hero)).OrderBy(hero => (hero.Place - Game.Wanderer.Place).Length())
        .Select(hero => hero.Hero.CharClass);

    public void Dispose() => started.Dispose();

    [Fact]
    public void The_party_walks_in_the_order_in_which_it_was_chosen()
    {
        Enter("aldric", "pip", "lioba");
        Assert.Equal(["aldric", "pip", "lioba"], Walkers);

        // The first two places are emptied and filled again the other way round, so pip leads and
        // aldric follows. Lioba keeps the third place until the second visit to the dialog.
        Game.Tap("Party").Tap("Stand#2").Tap("Stand#1");
        ChooseForParty("pip", "aldric");
        Game.Tap("Done").Tap("Party").Tap("Stand#3").Tap("Done");               // before their pictures are drawn again
        // Walkers sorts by distance, which says little while the heroes are still gathering. The
        // wait therefore compares the names in alphabetical order, and the real order is checked
        // only after a second of walking has drawn the row out.
        Game.Until(() => Walkers.Order().SequenceEqual(["aldric", "pip"]), "come together, but for one").Walk(Key.Up, seconds: 1);
        Assert.Equal(["pip", "aldric"], Walkers);
        Assert.Contains(Game.Shown<ExploreMapScreen>()!.PartyButton.Object.GetAll<Label>(includeInactive: false), label => label.Text == "1");
        Assert.Empty(Game.Host.Errors);
    }

    [Fact]
    public void Those_fight_who_walk_along()
    {
        Enter("aldric", "pip", "lioba", "morwen", "vesper", "kaya");
        Game.Tap("Party").Settled();
        ChooseForParty("lioba");
        Game.Tap("Done").Until(() => Walkers.SequenceEqual(["lioba"]), "walk alone");
        // Putting the leader on the stage's own place opens its dialog, with no click or walk
        // needed.
        Game.Do(() => Game.Wanderer.SetPosition(Game.Land.Find("road-stage-1")!.Place));
        Game.See("Battle").Settled();
        // Lioba is the third hero recruited, so index 2 is hers. The dialog must show her power
        // alone, not that of the five who stay behind.
        Assert.Contains($"{started.Player.AllCharacters[2].Power}", Game.Shown<BattleStageInfoDialogView>()!.stageDisclaimerText.Text);
        Game.Tap("Battle").Until(() => started.IsInBattle, "the battle");
        Assert.Equal(["lioba"], started.Get<IBattleOrchestrator>().currBattleInfo!.localPlayerStartingArmy.Select(hero => hero.CharClass));
    }

    [Fact]
    public void A_friend_from_the_road_walks_along_although_many_heroes_were_summoned_since()
    {
        ICharacter[] first = [started.Recruit("aldric"), started.Recruit("pip")];
        // The party stored under this key is only aldric and pip, while four more heroes are
        // recruited afterwards. The stored two must come first, then the others in the order of
        // their recruitment until five walk; vesper, the sixth, stays out.
        var key = PlayerPartyKeyProvider.Combine(PlayerPartyKeyProvider.ConstructPartyKeyForCampaign(1, SagaDifficulty.Normal), 0);
        started.Get<IGameProgressManager>().SetParty(key, first);
        foreach (var hero in (string[])["lioba", "morwen", "kaya", "vesper"]) started.Recruit(hero);
        Game.Do(started.Get<GameFlow>().StartInExploreZone);
        // With the flag off, entering the land is left to the call of
        // TryStartExploreFromCurrentZone below.
        started.Player.data.shouldLoadIntoExplore = false;
        Game.Do(() => Game.Kingdom.Get<ICampaignSceneUIController>().TryStartExploreFromCurrentZone());
        Game.AwaitLand().Until(() => Walkers.Count() == 5, "come together");
        Assert.Equal(["aldric", "pip", "lioba", "morwen", "kaya"], Walkers);
    }

    [Fact]
    public void What_must_wait_says_which_errand_comes_first()
    {
        started.Recruit("aldric");
        Game.Do(started.Get<GameFlow>().StartInExploreZone);
        Come("CampaignExploreZone-E01-A");
        Game.Tap("Skip").Settled();
        var zone = Game.Land.Zone;
        // Half a tile below the chest is near enough to address it. Nothing is tapped afterwards,
        // so the message has to come from nearness alone.
        Game.Wanderer.SetPosition(zone.Ground.PlaceOf(zone.Objects["road-chest"].At[0]) - new Vector2(0, .5f));
        Game.See("Not yet. First:*").SavePicture("Explore-NotYet");
    }

    [Fact]
    public void A_click_on_the_ground_leads_there_until_a_key_leads_elsewhere()
    {
        Enter("aldric");
        var (start, goal) = (Game.Wanderer.Place, Game.Wanderer.Place + new Vector2(0, 2));
        Click(goal);
        Game.Host.Run(seconds: 1);
        Assert.InRange(Vector2.Distance(Game.Wanderer.Place, goal), 0, .3f);

        // This click sends the party back down, and the key must end that route. If the route were
        // still followed, the party would turn round in the half second after the key is released
        // and not stay above the goal.
        Click(start);
        Game.Walk(Key.Up, seconds: .2).Host.Run(seconds: .5);
        Assert.True(Game.Wanderer.Place.Y > goal.Y);

        void Click(Vector2 place)
        {
            // Places are counted in tiles, but PointAt expects scene units, hence the factor Tile.
            // The result is the point on the screen to be clicked.
            var point = Game.Wanderer.PointAt(place * LandPlacementExtensions.Tile);
            Game.Host.Click(point.X, point.Y);
        }
    }

    /// On a slow machine, a frame contains many steps.
    [Fact]
    public void A_click_leads_around_corners_however_long_the_frames_are()
    {
        Enter("aldric");
        var goal = Game.Land.Zone.Ground.PlaceOf(Game.Land.Zone.Objects["road-stage-1"].At[0]) - new Vector2(0, 2);
        Game.Do(() => Game.Wanderer.WalkTo(goal));
        // Sixty frames of a quarter second give the party 15 seconds to arrive. A walker who chose
        // his direction only once a frame could run past a corner and miss the goal by more than
        // the allowed .3.
        for (var frames = 0; frames < 60; frames++) Game.Host.Scene.Loop.Step(.25f);
        Assert.InRange(Vector2.Distance(Game.Wanderer.Place, goal), 0, .3f);
    }

    /// The screen shows more frames than there are physics steps.
    [Fact]
    public void The_ground_passes_evenly_under_the_party()
    {
        Enter("aldric");
        var camera = Game.Shown<ExploreCameraController>()!.Camera;
        Game.Host.Keyboard.Hold(Key.Up, true);
        // The first moments are left out of the measurement, so that setting off doesn't count as
        // uneven movement.
        Game.Host.Run(seconds: .2);
        List<float> steps = [];
        for (var (i, before) = (0, camera.Position); i < 40; i++, before = camera.Position)
        {
            Game.Host.Scene.Loop.Step(1 / 60f);
            steps.Add(Vector2.Distance(before, camera.Position));
        }
        // The longest step may exceed the shortest by a fifth at most. If the camera moved only
        // with the physics, some frames would pass without any movement; the shortest step would
        // be 0, and so would the upper limit.
        Assert.InRange(steps.Max(), steps.Min(), 1.2f * steps.Min());
    }

    [Fact]
    public void Above_the_flag_of_a_won_stage_a_click_leads_on()
    {
        Enter("aldric");
        var stage = Game.Land.Find("road-stage-1")!;
        Game.Do(() =>
        {
            // The stage is won without a battle. The progress is stored before the signal is sent,
            // so whoever looks it up on hearing the signal finds the stage completed.
            started.Get<ISagaProgressManager>().HandleStageCompletion(EpisodeType.Story, stage.Data.stageId!, SagaDifficulty.Normal, StageStars.ThreeStars, null, null, null);
            started.Get<IProjectContextSignalBus>().TryFire(new CampaignStageCompletedSignal(stage.Data.stageId!, SagaDifficulty.Normal, isFirstTime: true, StageStars.ThreeStars));
            Game.Wanderer.SetPosition(stage.Place - new Vector2(0, 1));
        });
        Game.Settled().Host.Run(seconds: .5);
        // Half a tile above the foot still hits the stage and opens its dialog. Two tiles above,
        // the click below must count as one on the ground: no dialog opens, and the party walks
        // past the stage.
        Click(new(0, .5f));
        Game.See("Battle").Settled().Press(Key.Escape).Settled();
        Click(new(0, 2));
        Assert.True(Game.Stack.IsEmpty);
        Assert.True(Game.Wanderer.Place.Y > stage.Place.Y + 1);

        void Click(Vector2 aboveFoot)
        {
            var point = Game.Wanderer.PointAt((stage.Place + aboveFoot) * LandPlacementExtensions.Tile);
            Game.Host.Click(point.X, point.Y);
            Game.Host.Run(seconds: 1.5);
        }
    }

    [Fact]
    public void Whoever_has_closed_the_dialog_of_a_stage_stands_before_its_enemy_and_his_party_behind_him()
    {
        Enter("aldric", "pip");
        var enemy = Game.Land.Find("road-stage-1")!;
        // The leader is put exactly on the enemy's place, so the distance measured below can only
        // come from closing the dialog. He must end up on the lower side, where a short walk
        // upwards meets the enemy again.
        Game.Do(() => Game.Wanderer.SetPosition(enemy.Place));
        Game.See("Battle").Settled().Press(Key.Escape).Settled().Host.Run(seconds: 1);
        Assert.True(Game.Stack.IsEmpty);
        Assert.Equal(["aldric", "pip"], Walkers);
        Assert.InRange(Vector2.Distance(Game.Wanderer.Place, enemy.Place), 1.2f, 2);
        Assert.True(Game.Wanderer.Place.Y < enemy.Place.Y);
        Game.Walk(Key.Up, seconds: .3).See("Battle");
    }

    /// The player walks up to the fence, and thereby to the enemies in front of it.
    [Fact]
    public void Whoever_clicks_an_enemy_behind_a_closed_fence_fights_the_one_before_it()
    {
        Enter("aldric");
        var (near, far) = (Game.Land.Find("road-stage-1")!.Place, Game.Land.Find("road-stage-2")!.Place);
        // The party starts three tiles beside the first stage, so that the dialog comes from the
        // walk after the click and not from the starting place.
        Game.Do(() => Game.Wanderer.SetPosition(near + new Vector2(3, 1)));
        Game.Settled().Host.Run(seconds: .5);
        var point = Game.Wanderer.PointAt((far + new Vector2(0, .5f)) * LandPlacementExtensions.Tile);
        Game.Host.Click(point.X, point.Y);
        // The click went to road-stage-2, yet the dialog must belong to the nearer stage.
        Game.See("Stage 1-1");
    }

    [Fact]
    public void Whoever_is_offered_at_an_altar_walks_no_further()
    {
        Enter("aldric", "pip", "lioba");
        var pip = started.Player.AllCharacters.Single(hero => hero.CharClass == "pip");
        Game.Do(() => started.Player.RemoveCharacterFromPlayer(pip, force: true));
        Game.Walk(Key.Up, seconds: 1);
        // Walkers leaves out heroes whom the player no longer owns, so it would hide a pip who
        // still walks along. The scene itself is searched for him first.
        Assert.DoesNotContain(Game.Host.Scene.Root.GetAll<ExploreHeroController>(includeInactive: false), walker => walker.Hero == pip);
        Assert.Equal(["aldric", "lioba"], Walkers);
        Assert.Empty(Game.Host.Errors);
    }

    [Fact]
    public void The_party_stays_while_others_are_chosen_for_a_fight_elsewhere()
    {
        Enter("aldric", "pip");
        // The signal is sent without any choice having been made in this land, as when a party is
        // accepted for another fight. It must not remove or reorder the walkers.
        Game.Do(() => started.Get<IProjectContextSignalBus>().TryFireEmpty<PartySelectionAcceptedSignal>());
        Game.Walk(Key.Up, seconds: 1);
        Assert.Equal(["aldric", "pip"], Walkers);
    }

    [Fact]
    public void The_goal_is_shown_until_a_key_leads_back()
    {
        // The value is thrown away; only reading the property matters, and it has to happen before
        // the flow is started.
        _ = started.Player;
        Game.Do(started.Get<GameFlow>().StartInExploreZone);
        Enter("aldric");
        var sight = Game.Shown<ExploreCameraController>()!;
        Game.Tap("NextMission").Host.Run(seconds: 1);
        Assert.True(sight.IsFocusActive);
        // The camera's place is kept while it rests on the goal. The key must both end the focus
        // and move the camera away from there.
        var seen = sight.Camera.Position;
        Game.Walk(Key.Up, seconds: 1);
        Assert.False(sight.IsFocusActive);
        Assert.NotEqual(seen, sight.Camera.Position);
    }

    /// The letter is lower than a hero, so the hero would cover it.
    [Fact]
    public void Whoever_stands_before_what_the_errand_asks_for_turns_pale()
    {
        Come("CampaignExploreZone-E01-C", "aldric");
        var arrow = Game.Host.Scene.Root.GetAll<ExploreQuestArrow>(includeInactive: true).Single();
        var letter = Game.Land.Find("post-letter-1")!;
        // Other walkers can be in the land, and Single fails on more than one match, so only
        // heroes of the player are considered.
        var hero = Game.Host.Scene.Root.GetAll<ExploreHeroController>(includeInactive: false).Single(hero => started.Player.AllCharacters.Contains(hero.Hero));
        arrow.PointTo(letter.Place);
        // One tile below the letter the hero is in its way and turns pale. At 1.5 tiles to the
        // side, on the same height, he must be fully visible again.
        Assert.Equal(.35f, AlphaAt(new(0, -1)));
        Game.SavePicture("Explore-Pale");
        Assert.All(arrow.line, part => Assert.True(part.Object.IsActive));
        Assert.Equal(1, AlphaAt(new(1.5f, -1)));

        float AlphaAt(Vector2 sideOffset)
        {
            Game.Do(() => Game.Wanderer.SetPosition(letter.Place + sideOffset));
            // The second lets the fading finish, since the values are compared exactly.
            Game.Host.Run(seconds: 1);
            // A hero without a Group has nothing that could make him pale, so he counts as fully
            // visible.
            return hero.Object.Get<Group>()?.Alpha ?? 1;
        }
    }

    [Fact]
    public void Whoever_clicks_where_the_goal_is_shown_walks_there()
    {
        _ = started.Player;
        Game.Do(started.Get<GameFlow>().StartInExploreZone);
        Enter("aldric");
        var (sight, player) = (Game.Shown<ExploreCameraController>()!, Game.Shown<ExplorePlayerController>()!);
        Game.Tap("NextMission").Host.Run(seconds: 1);
        // The camera rests on the goal, so its position divided by Tile is the goal's place, and
        // the middle of the screen is where to click for it.
        var (goal, from) = (sight.Camera.Position / LandPlacementExtensions.Tile, player.Place);
        var (width, height) = (Game.Host.Stage.Width, Game.Host.Stage.Height);
        Game.Click(width / 2, height / 2);
        Game.Host.Run(seconds: 4);
        // Half of the way is enough, so the test doesn't depend on the party arriving within the
        // four seconds.
        Assert.True(Vector2.Distance(goal, player.Place) < Vector2.Distance(goal, from) / 2);
    }

    [Fact]
    public void Whoever_clicks_the_arrow_is_led_where_it_points()
    {
        _ = started.Player;
        Game.Do(started.Get<GameFlow>().StartInExploreZone);
        Enter("aldric");
        var (arrow, player, zone) = (Game.Shown<ExploreQuestArrow>()!, Game.Shown<ExplorePlayerController>()!, Game.AwaitLand().Land.Zone);
        var (goal, from) = (zone.Ground.PlaceOf(zone.Objects.Values.First(one => one.stageId is not null).At[0]), player.Place);
        // The arrow is pointed at the first stage by hand, so the goal doesn't depend on the
        // current errand. The party has to come more than one tile nearer in two seconds.
        arrow.PointTo(goal);
        Game.Do(arrow.picture.Get<Button>()!.Click);
        Game.Host.Run(seconds: 2);
        Assert.True(Vector2.Distance(goal, player.Place) < Vector2.Distance(goal, from) - 1);
    }

    [Fact]
    public void Whoever_changes_the_language_on_the_way_walks_on()
    {
        _ = started.Player;
        Game.Do(started.Get<GameFlow>().StartInExploreZone);
        Enter("aldric");
        // No language is set here: the kingdom is opened anew in the midst of the walk, and the
        // party must then find itself in a land again.
        Game.ReopenKingdom();
        Game.AwaitLand();
        Assert.True(Explore.IsInExplore);
        Assert.Empty(Game.Host.Errors);
    }

    [Fact]
    public void The_story_of_a_land_is_told_before_the_first_walk_through_it()
    {
        started.Recruit("aldric");
        Game.Do(started.Get<GameFlow>().StartInExploreZone);
        started.Player.data.shouldLoadIntoExplore = false;
        var (quests, claims) = (started.Get<IPlayerSideQuestManager>(), Game.Kingdom.Get<MissionRewardClaimer>());
        // Each round completes the active errand and claims it, which brings up the next one,
        // until the current zone belongs to episode 2. The pattern also goes on while there is no
        // current zone.
        while (started.Get<IExploreZonesManager>().GetCurrentExploreZoneData() is not { relatedCampaignEpisode: 2 })
        {
            var errand = quests.GetActiveSideQuests(SideQuestType.ExploreTemplate, [])[0];
            errand.status = QuestStatus.Completed;
            Game.Do(() => claims.Claim(errand));
        }
        Game.Do(() => Game.Kingdom.Get<ICampaignSceneUIController>().TryStartExploreFromCurrentZone());
        // The land is awaited only after four pages have been turned, so the story has to come
        // first and have at least that many.
        for (var page = 0; page < 4; page++) Game.Tap("NextPage").Settled();
        Assert.Equal(2, Game.AwaitLand().Land.Zone.relatedCampaignEpisode);
        Assert.Empty(Game.Host.Errors);
    }

    [Fact]
    public void Whoever_is_asked_to_come_home_needn_t_walk_through_the_gate()
    {
        started.Recruit("aldric");
        Game.Do(started.Get<GameFlow>().StartInExploreZone);
        var (track, quests, claims) = (started.Player.data.exploreProgressionData, started.Get<IPlayerSideQuestManager>(), Game.Kingdom.Get<MissionRewardClaimer>());
        // Claiming replaces the active errand, so Open looks it up anew at each use. Each errand
        // must start in progress; one that came already completed would be noticed here.
        while (track.activeQuestSubdivisionId != "road-6")
        {
            Assert.Equal(QuestStatus.InProgress, Open().status);
            Open().status = QuestStatus.Completed;
            Game.Do(() => claims.Claim(Open()));
        }
        Game.Do(() => Game.Kingdom.Get<ICampaignSceneUIController>().TryStartExploreFromCurrentZone());
        Game.AwaitLand();
        Assert.Equal(QuestStatus.InProgress, Open().status);
        // The errand is still in progress in the land, so it is leaving by the button that has to
        // complete it.
        Game.Tap("Skip").Settled().Tap("Leave").Until(() => !Explore.IsInExplore, "be out of the land");
        Assert.Equal(QuestStatus.Completed, Open().status);

        SideQuest Open() => quests.GetActiveSideQuests(SideQuestType.ExploreTemplate, [])[0];
    }

    [Fact]
    public void The_shop_is_open_on_the_way_and_leads_back()
    {
        Enter("aldric");
        // The dialogs lie one upon the other: party, Refill, Supplies. They are left in the
        // reverse order, so the empty stack at the end proves that none remained open.
        Game.Tap("Party").Settled().Tap("1,000").See("Refill").Settled().Click(625, 44);
        Game.See("Supplies").Settled().Click(52, 52);
        Game.See("Refill").Settled().Tap("CloseButton").See("Done").Settled().Tap("Done").Settled();
        Assert.True(Game.Stack.IsEmpty);
        Assert.Empty(Game.Host.Errors);
    }

    [Fact]
    public void Whoever_wants_to_see_a_building_comes_home()
    {
        Enter("aldric");
        Game.Tap("Party").See("Done").Settled();
        // The signal comes while the party is being chosen. Both that dialog and the land must
        // close without a further tap.
        Game.Do(() => started.Get<IProjectContextSignalBus>().TryFire(new FocusOnStructureInstanceSignal(Game.Structure("GoldMine").Instance)));
        Game.Until(() => !Explore.IsInExplore, "be out of the land");
        Assert.Null(Game.Shown<PartySelectionView>());
        Assert.Empty(Game.Host.Errors);
    }

    [Fact]
    public void Nobody_comes_into_a_land_in_the_midst_of_its_wood()
    {
        Come("CampaignExploreZone-E02-A", "aldric", "pip", "lioba", "morwen", "vesper");
        // Nobody has taken a step yet, so this judges the places that were given to the heroes on
        // entering.
        AssertStandInTheOpen(people: 5);
    }

    /// The tiles behind the last hero are blocked.
    [Fact]
    public void Whoever_joins_the_party_on_the_way_stands_where_one_can_stand()
    {
        Enter("aldric", "pip");
        // The long walk to the left ends where the way is blocked. The short turn to the right
        // then leaves the blocked tiles behind the row, just where a newcomer would be placed.
        Game.Walk(Key.Left, seconds: 4).Walk(Key.Right, seconds: .3);
        Game.Do(() => started.Recruit("lioba"));
        Game.Until(() => Walkers.Contains("lioba"), "have joined");
        AssertStandInTheOpen(people: 3);
    }

    [Theory, InlineData(Key.Up), InlineData(Key.Left), InlineData(Key.Down)]
    public void Beside_a_pond_everybody_stands_on_dry_ground(Key direction)
    {
        Come("CampaignExploreZone-E01-B", "aldric", "pip", "lioba", "morwen", "vesper");
        // The two seconds without a key let the followers come to rest before their places are
        // judged.
        Game.WalkTo("abbey-pillow-2").Walk(Key.Down, seconds: .5).Walk(direction, seconds: .6).Host.Run(seconds: 2);
        AssertStandInTheOpen(people: 5);
    }

    void AssertStandInTheOpen(int people)
    {
        var heroes = Game.Host.Scene.Root.GetAll<ExploreHeroController>(includeInactive: false).Where(hero => started.Player.AllCharacters.Contains(hero.Hero)).ToList();
        // Assert.All passes on an empty list, so the number of heroes is checked first.
        Assert.Equal(people, heroes.Count);
        Assert.All(heroes, hero => Assert.True(IsAtOpen(hero.Place), $"{hero.Hero.CharClass} stands at {hero.Place}"));
    }

    /// The party cuts corners, so a hero can be slightly inside a blocked tile.
    bool IsAtOpen(Vector2 place) => Game.Land.Zone.Ground is var ground && new[] { -.1f, .1f }.Any(x => new[] { -.1f, .1f }.Any(y => ground.IsOpen((int)(place.X + x), (int)(place.Y + y))));

    void ChooseForParty(params string[] names)
    {
        var cells = Game.Shown<PartySelectionView>()!.allHeroesVisuals;
        // The heroes are clicked one after another, and their order becomes that of the party. The
        // dialog must be open, and a hero whose cell isn't visible makes First throw.
        foreach (var name in names) Game.Do(() => ((AllHeroesCell)cells.VisibleCells.First(cell => cell.Character!.CharClass == name)).Cell.Button.Click());
    }

    void Enter(params string[] heroes)
    {
        // Come alone leaves the opening dialog in place, which the tests that call it directly
        // have to reckon with.
        Come("CampaignExploreZone-E01-A", heroes);
        Game.Tap("Skip").Settled();
    }

    void Come(string zoneName, params string[] heroes)
    {
        foreach (var hero in heroes) started.Recruit(hero);
        // Reading the property opens the kingdom, which has to be there before a land is entered
        // from it.
        _ = Game.Kingdom;
        // The whole of AllCharacters is handed over, so heroes recruited before this call come
        // along as well as those named in it.
        Game.Do(() => Explore.StartExplore(new(started.Get<Rows<ExploreZoneData>>()[zoneName], started.Player.AllCharacters)));
        Game.AwaitLand();
    }
}
