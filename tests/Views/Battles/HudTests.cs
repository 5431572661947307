/*
 * Plays a real battle through taps, clicks and keys and checks how the HUD, the board and the
 * battle state answer. The constructor waits for the player's first turn, so a test starts when
 * input is accepted, and Dispose fails a test if the host has logged errors. Tests act through
 * Tap, Press and PointAt, which turn tiles into screen points or key strokes, and then call
 * WaitForTurn before they look at the outcome. Some tests first set cooldowns or the list of
 * acting heroes directly, to reach a situation without playing up to it.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Battles;
using Game.Battles.Flow;
using Game.Battles.Hud;
using Game.Battles.Hud.Info;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters;
using Game.Screens.Dialogs;
using Game.Screens.Tooltips;
using Game.Tutorials;
using Infrastructure.Content;
using Tests.Screens;
using Xunit;
using static Game.Battles.Hud.Abilities.AbilitySelectionItem;

namespace Tests.Battles;

/// Tests with a real battle, played by clicks.
public sealed class HudTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each test case, so cases share no battle and may change its
    /// state freely.
    /// </summary>
    readonly ShownBattle shown = new("1-4", ["aldric", "kaya", "seraphine", "ambrose"], level: 12);
    readonly BattleScreenVisuals screen;

    public HudTests()
    {
        screen = shown.Services.Get<BattleScreenVisuals>();
        WaitForTurn();
    }

    BattleUI Hud => screen.battleUI;
    PlayedGame Game => shown.Game;
    IBattleState State => shown.Battle.BattleState;
    /// <summary>
    /// Looked up at each use, so it is whoever stands first in the list at that moment.
    /// </summary>
    ICharacter Hero => State.FriendlyActingCharacters[0];
    float TimeScale => Game.Host.Scene.Loop.TimeScale;

    [Fact]
    public void A_stage_is_won_by_taps()
    {
        Game.SavePicture("Hud-idle");
        // Fetched once and read in every round, so this test relies on the highlights being
        // updated in place.
        var offered = shown.Services.Get<BattleUIState>().HighlightPerTile;
        for (var taps = 0; shown.Info.result == BattleInfoResult.NotSet; taps++)
        {
            // Ends a battle that makes no progress with a failure instead of an endless loop.
            Assert.InRange(taps, 0, 200);
            var enemy = PlaceOf(State.EnemyActingCharacters[0]);
            // The lowest rank wins: an attack, then the move that ends nearest to the enemy, then
            // choosing a hero. A move that ends 3 tiles away ranks 3 and so beats choosing another
            // hero at 100. The rest share 1000 and are picked only when nothing better is offered.
            var (tile, highlight) = offered.MinBy(offer => offer.Value switch
            {
                BattleTileHighlightType.InstantHarmfulAbility or BattleTileHighlightType.PossibleHarmfulAbility => 0,
                BattleTileHighlightType.PossibleMovement => IBattleMapManager.GetAirDistance(offer.Key, enemy),
                BattleTileHighlightType.SelectActingCharacter => 100,
                _ => 1000,
            });
            if (highlight is BattleTileHighlightType.PossibleHarmfulAbility) Game.SavePicture("Hud-target");
            // An ability that does no harm also ranks 1000, but is still tapped if it comes out
            // first. For what remains there is nothing useful to tap, so the turn is ended.
            if (highlight is BattleTileHighlightType.SelectActingCharacter or BattleTileHighlightType.PossibleMovement || highlight.IsAbility()) Tap(tile);
            else Game.Click(Hud.battleBottomContainer.SkipButton);
            WaitForTurn();
        }
        Assert.Equal(BattleInfoResult.Victory, shown.Info.result);
    }

    /// Tab selects a hero, the arrow keys a tile, and Enter taps it.
    [Fact]
    public void A_stage_is_won_by_keys()
    {
        var offered = shown.Services.Get<BattleUIState>();
        for (var presses = 0; shown.Info.result == BattleInfoResult.NotSet; presses++)
        {
            Assert.InRange(presses, 0, 200);
            // Heroes are chosen by Tab here, never on the board, which is why tiles that select a
            // hero have no rank of their own below.
            if (State.ActingCharacter is null) Press(Key.Tab);
            var enemy = PlaceOf(State.EnemyActingCharacters[0]);
            var (tile, highlight) = offered.HighlightPerTile.MinBy(offer => offer.Value switch
            {
                BattleTileHighlightType.InstantHarmfulAbility or BattleTileHighlightType.PossibleHarmfulAbility => 0,
                BattleTileHighlightType.PossibleMovement => IBattleMapManager.GetAirDistance(offer.Key, enemy),
                _ => 1000,
            });
            if (highlight is BattleTileHighlightType.PossibleMovement || highlight.IsAbility())
            {
                PointAt(tile);
                if (presses == 0) Game.SavePicture("Hud-pointed");
                Press(Key.Enter);
            }
            else Press(Key.E);
            // The turn may have passed to the enemies, so the next round has to wait until input
            // is possible again.
            WaitForTurn();
        }
        Assert.Equal(BattleInfoResult.Victory, shown.Info.result);
    }

    [Fact]
    public void Keys_choose_heroes_and_abilities_as_clicks_do_and_reach_nothing_below_a_dialog()
    {
        Press(Key.Tab);
        Assert.Same(Hero, State.ActingCharacter);
        // Starts at the second hero and ends with the first again: with heroes A to D, the presses
        // must give B, C, D, A. The array fixes this order before the first press.
        foreach (var expected in State.FriendlyActingCharacters.Skip(1).Append(Hero).ToArray())
        {
            Press(Key.Tab);
            Assert.Same(expected, State.ActingCharacter);
        }
        // With Shift held, Tab goes backwards, so from the first hero it wraps round to the last.
        Game.Host.Keyboard.Hold(Key.Shift, isDown: true);
        Press(Key.Tab);
        Game.Host.Keyboard.Hold(Key.Shift, isDown: false);
        Assert.Same(State.FriendlyActingCharacters[^1], State.ActingCharacter);

        // Takes an ability that is usable but not yet selected, as otherwise the number key would
        // change nothing that could be checked.
        var other = State.ActingCharacter!.CharacterAbilities.Index()
            .Last(ability => Hud.abilitySelectionPanel.GetAbilityItem(ability.Item) is { State: AbilityState.Usable, IsSelected: false });
        // The number keys follow each other in the enum, so index 0 is key 1 and index 2 is key 3.
        Press(Key.One + other.Index);
        Assert.Same(other.Item, shown.Services.Get<BattleUIState>().SelectedAbility);

        // Opens the pause dialog. The keys below would change the hero, start auto battle, end the
        // turn or move the cursor if they got past it.
        Press(Key.Escape);
        foreach (var key in (Key[])[Key.Tab, Key.A, Key.E, Key.Up]) Press(key);
        Assert.Equal((true, false, other.Item), (Hud.pauseDialogContainer.IsOn, State.IsEnemyTurn, shown.Services.Get<BattleUIState>().SelectedAbility));
        Press(Key.Escape);

        // The same key works once the dialog is closed: auto battle starts and empties the turn
        // label.
        Press(Key.A);
        Assert.Equal("", Hud.turnLabel.Text);
    }

    /// Also after moving, when the hero's own tile is still selected.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Enter_uses_an_ability_that_needs_no_aim(bool walksFirst)
    {
        // The ability must be ready from the start, because its cooldown is the proof of its use
        // at the end.
        var (hero, ability) = State.FriendlyActingCharacters.SelectMany(hero => hero.CharacterAbilities.Select(ability => (hero, ability)))
            .First(choice => choice.ability is { IsActiveAbility: true, IsLocked: false, CurrentCooldown: 0, AllowDirectActivation: true });
        while (State.ActingCharacter != hero) Press(Key.Tab);
        // Uses the cursor on the board before the ability is chosen, so Enter is tried with a tile
        // pointed at as well.
        Press(Key.Up);
        Press(Key.One + hero.CharacterAbilities.ToList().IndexOf(ability));
        Assert.True(Hud.abilitySelectionPanel.GetAbilityItem(ability)!.activateAbilityButton.IsOn);
        if (walksFirst)
        {
            PointAt(shown.Services.Get<BattleUIState>().HighlightPerTile.First(offer => offer.Value == BattleTileHighlightType.PossibleMovement).Key);
            Press(Key.Enter);
            WaitForTurn();
            Game.Host.Run(seconds: 1);
        }
        Press(Key.Enter);
        WaitForTurn();
        // It was 0 when the ability was picked, so only a use can have raised it.
        Assert.True(ability.CurrentCooldown > 0);
    }

    [Fact]
    public void The_hand_points_at_the_first_hero_who_reaches_an_enemy()
    {
        Game.Host.Run(seconds: .1);
        var overview = Game.Shown<PartyOverview>()!;
        // The index in the army is also the index of the seat, so both searches can be compared
        // directly.
        var expected = shown.Info.localPlayerStartingArmy.FindIndex(shown.Battle.Planner.HasEnemyInReach);
        Assert.NotEqual(0, expected);                             // otherwise any hand would do
        Assert.Equal(expected, Array.FindIndex(overview.Seats, seat => seat.Hand.ActiveSelf));
    }

    [Fact]
    public void The_picker_shows_the_chosen_heros_abilities_and_refuses_those_that_must_wait()
    {
        var (first, second) = (Hero.CharacterAbilities[0], Hero.CharacterAbilities[1]);
        // Set two turns above the ability's own cooldown, while the overlay is expected to show
        // that cooldown alone: with a cooldown of 3, the counter is set to 5 and the label reads
        // 3.
        Hero.ContextData.SetAbilityCooldown(second, second.Cooldown + 2);
        Game.Click(Hud.partyOverview.Seats[0].Button);
        Assert.Same(Hero, State.ActingCharacter);
        Game.SavePicture("Hud-acting");

        var waiting = Hud.abilitySelectionPanel.GetAbilityItem(second)!;
        Assert.Equal((AbilityState.Cooldown, $"{second.Cooldown}"), (waiting.State, waiting.cooldownOverlay.Number.Text));
        Game.Click(waiting);
        Game.SavePicture("Hud-ability");
        var deed = Hud.abilityInfoPanel.actionText;
        // The line height shrinks along with the font. With size 24, line height 30 and smallest
        // size 12, a line needs 15, so the label must be higher than 30.
        Assert.True(deed.Object.Size.Y > 2 * deed.SmallestSize / deed.Style.Size * deed.Style.LineHeight, "no room for two lines");
        Assert.NotNull(Game.Shown<InfoTooltipView>());
        // The click on the waiting ability explains it in a tooltip but leaves the first one
        // selected.
        Assert.Equal((first, true, false), (shown.Services.Get<BattleUIState>().SelectedAbility, Hud.abilitySelectionPanel.GetAbilityItem(first)!.IsSelected, waiting.IsSelected));

        // One tap does two things here: it closes the tooltip and chooses the other hero.
        Tap(PlaceOf(State.FriendlyActingCharacters[3]));
        Assert.Null(Game.Shown<InfoTooltipView>());
        Assert.Same(State.FriendlyActingCharacters[3], State.ActingCharacter);
    }

    [Fact]
    public void The_tap_that_closes_a_tooltip_makes_nobody_walk()
    {
        Tap(PlaceOf(Hero));
        var (start, step) = (PlaceOf(Hero), shown.Services.Get<BattleUIState>().HighlightPerTile.First(offer => offer.Value == BattleTileHighlightType.PossibleMovement).Key);
        Game.Click(Hud.abilityInfoPanel);
        Assert.NotNull(Game.Shown<InfoTooltipView>());
        // This tap is used up by closing the tooltip, so the hero must still stand at his start.
        // Only the same tap repeated makes him walk.
        Tap(step);
        WaitForTurn();
        Assert.Equal((null, start), (Game.Shown<InfoTooltipView>(), PlaceOf(Hero)));
        Tap(step);
        WaitForTurn();
        Assert.Equal(step, PlaceOf(Hero));
    }

    /// A narrow stage shows how large the tiles are without the room at the sides.
    [Theory]
    [InlineData(16 / 9f)]
    [InlineData(4 / 3f)]
    public void In_a_wide_window_the_panel_stands_beside_larger_tiles_and_the_chosen_hero_stays(float aspect)
    {
        Tap(PlaceOf(Hero));
        // Measures the tiles at the widest stage that still has the narrow layout, as a base for
        // the comparison.
        Game.Host.Stage.Resize(Stage.MaxAspect);
        Game.Host.Run(seconds: .1);
        var before = TileWidth();
        Game.Host.Stage.Resize(aspect);
        Game.Host.Run(seconds: .1);
        Game.SavePicture($"Hud-beside-{aspect:0.0}");

        Assert.True(TileWidth() >= 1.4f * before, $"{before} wide became {TileWidth()}");
        // xMax is exclusive, so the last column is one less. PointOf gives the middle of a tile,
        // hence the half width added below to get its right edge.
        var last = shown.Battle.BattleMapManager.MapBounds.xMax - 1;
        Assert.True(screen.battleMapVisuals.PointOf(new(last, 0)).X + TileWidth() / 2 < Hud.abilitySelectionPanel.PointBounds.Min.X);
        Assert.Same(Hero, Hud.BattleCharacterInfoPanel.Character);
        Tap(PlaceOf(State.FriendlyActingCharacters[1]));
        Assert.Same(State.FriendlyActingCharacters[1], State.ActingCharacter);

        // The distance between the middles of two neighbouring tiles, in the units of the stage.
        float TileWidth() => screen.battleMapVisuals.PointOf(new(1, 0)).X - screen.battleMapVisuals.PointOf(default).X;
    }

    [Fact]
    public void An_ability_that_needs_no_target_is_used_by_its_button()
    {
        var ability = State.FriendlyActingCharacters.SelectMany(hero => hero.CharacterAbilities).First(ability => ability is { IsActiveAbility: true, AllowDirectActivation: true });
        // The search above ignores cooldowns, so the ability is made ready here.
        ability.Character.ContextData.SetAbilityCooldown(ability, 0);
        Tap(PlaceOf(ability.Character));
        var item = Hud.abilitySelectionPanel.GetAbilityItem(ability)!;
        // The first click only selects the ability and brings up its button; the click on that
        // button uses it.
        Game.Click(item);
        Game.SavePicture("Hud-use");
        Game.Click(item.activateAbilityButton);
        WaitForTurn();
        Assert.Equal(1, ability.Uses);
    }

    [Fact]
    public void The_last_hero_who_has_walked_and_has_no_target_is_shown_how_to_end_the_turn()
    {
        // With the others removed, this hero is the last who can act, which the hint requires.
        State.ActingTeamTurnCharacters.RemoveAll(other => other != Hero);
        Tap(PlaceOf(Hero));
        Assert.False(Hud.battleBottomContainer.skipHand.IsActive);
        // The lowest Y is farthest from the enemies, so after this walk he has no target. Walking
        // towards them could leave him one, and the hand would stay away.
        Hud.inputListener.ClickTile(shown.Services.Get<BattleUIState>().HighlightPerTile.Where(tile => tile.Value.IsMovement()).MinBy(tile => tile.Key.Y).Key);
        Game.Host.Run(seconds: .1);
        WaitForTurn();
        Game.Click(Hud.classDiagramPanel);
        Game.SavePicture("Hud-end");
        Assert.True(Hud.battleBottomContainer.skipHand.IsActive);
    }

    [Fact]
    public void A_drag_of_the_view_is_no_tap()
    {
        var point = screen.battleMapVisuals.PointOf(PlaceOf(Hero));
        // The finger goes down on the hero and is lifted 30 further on. Taken as a tap, this would
        // choose him and hide the party overview.
        Game.Host.Touches.Down(point.X, point.Y);
        Game.Host.Touches.Move(point.X, point.Y + 30);
        Game.Host.Touches.Up(point.X, point.Y + 30);
        Game.Host.Run(seconds: .1);
        Assert.True(State.ActingCharacter == null && Hud.partyOverview.IsOn);
    }

    [Fact]
    public void A_tutorial_lets_only_the_control_be_tapped_at_which_it_points()
    {
        var taps = 0;
        Hud.ToggleUIElements(isIntro: false, isScripted: true, isAutoBattle: false, isBossBattle: false, canSkipTutorial: true, isPortalBattle: false);
        Hud.ShowTutorialHand(Hud.AutoBattleButton, HandPositions.TopRight, () => taps++);
        Assert.False(Hud.hint.ActiveSelf);                        // only one hand at a time
        Game.SavePicture("Hud-tutorial");
        var hand = Game.Host.Scene.Root.GetAll<TutorialHandObject>(includeInactive: false).Single(hand => hand.IsOn);
        // Only the upper limit matters: the arm must not stick out of the container on the right,
        // although the button is near that edge.
        Assert.InRange(hand.Arm.Children[0].Bounds.Max.X, float.MinValue, hand.Object.GetInParents<TutorialHandContainer>()!.Bounds.Max.X);
        // Taps away from the highlighted control must neither choose the hero nor count as the
        // expected tap.
        Tap(PlaceOf(Hero));
        Assert.Equal((0, null), (taps, State.ActingCharacter));
        Game.Host.Stage.Resize(16 / 9f);                          // hand and touch area follow the button
        Game.Host.Run(seconds: .2);
        Game.Click(Hud.autoBattleButton);
        Assert.Equal(1, taps);
    }

    [Fact]
    public void One_thing_is_inspected_at_a_time()
    {
        var enemy = State.EnemyActingCharacters[0];
        Tap(PlaceOf(enemy));
        Game.SavePicture("Hud-enemy");
        Assert.Same(enemy, Hud.BattleCharacterInfoPanel.Character);
        Assert.False(Hud.BattleCharacterInfoPanel.deleteButton.IsOn || Hud.partyOverview.IsOn);

        // The tile list can reach beyond the playable map, so the blocked tile is also required to
        // lie within its bounds.
        Tap(shown.Battle.BattleMapManager.BattleMapData.TileList.First(tile => !tile.TileConfig.canBeOccupied && shown.Battle.BattleMapManager.MapBounds.Contains(tile.Position)).Position);
        Game.SavePicture("Hud-tile");
        Assert.Equal(("Blocked", true, false), (Hud.battleTileInfoPanel.title.Text, Hud.battleTileInfoPanel.IsOn, Hud.BattleCharacterInfoPanel.IsOn));

        foreach (var (name, thing) in shown.Services.Get<Rows<BattleTileObjectConfig>>())
        {
            // Shows each kind of tile object on a made-up tile, so the map needn't contain them.
            Hud.ShowTileInfoPanel(new(default, elevation: 0, new() { canBeOccupied = true, tileObjectConfig = thing }));
            Game.SavePicture($"Hud-tile-{name}");
            // An object without a status gives the empty string, which any text contains, so this
            // check then passes.
            Assert.Contains(thing.statusToApply?.LocalizedName ?? "", Hud.battleTileInfoPanel.description.Text);
            Assert.DoesNotContain("colorlib:", Hud.battleTileInfoPanel.description.Text);      // colours are applied, not shown as text
        }
    }

    [Fact]
    public void Who_is_chosen_to_act_cant_be_sent_away()
    {
        // With deletion allowed, being chosen to act is the only reason left for the button to be
        // missing.
        State.MarkCharacterAllowedForDeletionRegardlessOfType(Hero);
        Tap(PlaceOf(Hero));
        Assert.Same(Hero, Hud.BattleCharacterInfoPanel.Character);
        Assert.False(Hud.BattleCharacterInfoPanel.deleteButton.IsOn);
    }

    [Fact]
    public void The_speed_goes_round_and_outlasts_a_pause()
    {
        var speed = Game.Shown<BattleSpeedScale>()!.button;
        // The round ends at 2 and not at 1, so that the check after the pause can tell a kept
        // speed from a reset one.
        foreach (var expected in new[] { 2, 3, 1, 2 })
        {
            Game.Click(speed);
            Assert.Equal(((float)expected, $"x{expected}"), (TimeScale, speed.Text));
        }

        // Back opens the pause dialog, which stops time; a second Back closes it and must bring
        // the speed back.
        Game.Back();
        Game.SavePicture("Hud-pause");
        Assert.Equal(0, TimeScale);
        Game.Back();
        Assert.Equal((2, false), (TimeScale, Hud.pauseDialogContainer.IsOn));
    }

    [Fact]
    public void A_turn_that_comes_while_the_window_is_minimised_costs_no_time()
    {
        var clock = shown.Services.Get<BattleEngine>().Clock;
        Game.Click(Hud.battleBottomContainer.SkipButton);
        Game.Host.Application.Pause(true);
        WaitForTurn();
        // Read only once the turn has come, so the time of the enemies doesn't count. The 20
        // seconds that follow must add nothing.
        var elapsed = clock.Elapsed;
        Game.Host.Run(seconds: 20);
        Assert.Equal(elapsed, clock.Elapsed);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_retreat_is_asked_for_twice(bool isSure)
    {
        // Doubles the speed, so the end can show whether it was kept or reset.
        Game.Click(Game.Shown<BattleSpeedScale>()!.button);
        Game.Click(Hud.battleBottomContainer.SkipButton);
        Game.SavePicture("Hud-banner");
        Game.Click(Hud.pauseBattleButton);
        Game.Host.Run(seconds: .3);
        Game.Click(Hud.pauseDialogContainer.retreatButton);
        Game.SavePicture("Hud-retreat");
        var dialog = Game.Shown<CharacterAlertDialog>()!;
        Game.Click(isSure ? dialog.AcceptButton : dialog.RejectButton);

        if (isSure) shown.RunToEnd();
        else WaitForTurn();
        // Accepting ends the battle as a retreat and returns to normal speed. Declining resumes it
        // undecided at double speed.
        Assert.Equal(isSure ? (BattleInfoResult.Retreat, 1f) : (BattleInfoResult.NotSet, 2f), (shown.Info.result, TimeScale));
    }

    [Fact]
    public void In_a_wide_window_the_board_is_wider_than_the_panel_and_still_takes_taps()
    {
        Game.Host.Stage.Resize(16 / 9f);
        Game.Host.Run(seconds: .2);
        Tap(PlaceOf(Hero));
        Game.Host.Run(seconds: .5);
        Game.SavePicture("Hud-wide");

        var panel = Hud.battleBottomContainer;
        // Both ends of the panel are converted to stage points, since its own size is in local
        // units and can't be compared with the tiles.
        var panelWidth = panel.PointAt(panel.ToWorld(new(panel.Object.Size.X, 0))).X - panel.PointAt(panel.ToWorld(new(0, 0))).X;
        var tileWidth = screen.battleMapVisuals.PointOf(new(1, 0)).X - screen.battleMapVisuals.PointOf(new(0, 0)).X;
        // The board is six tiles wide.
        Assert.True(6 * tileWidth > panelWidth, $"{6 * tileWidth} beside {panelWidth}");
        Assert.True(Hud.BattleCharacterInfoPanel.IsOn);
    }

    [Fact]
    public void The_auto_battle_is_switched_on_and_off_again()
    {
        Tap(PlaceOf(Hero));
        Game.Click(Hud.autoBattleButton);
        Assert.Equal("", Hud.turnLabel.Text);
        // Nobody taps here, so the enemies' turn comes only if auto battle has played the heroes.
        shown.RunUntil(() => State.IsEnemyTurn);
        Game.SavePicture("Hud-auto");
        Game.Click(Hud.autoBattleButton);
        // If auto battle were still on, it would play on through the player's turns instead of
        // handing one back.
        WaitForTurn();
        Assert.Equal((false, BattleInfoResult.NotSet), (State.IsEnemyTurn, shown.Info.result));
    }

    public void Dispose()
    {
        Assert.Empty(Game.Host.Errors);
        shown.Dispose();
    }

    GridPosition PlaceOf(ICharacter character) => shown.Battle.BattleMapManager.GetCharacterPositions(character).Origin;
    /// <summary>
    /// The result is checked too, because the panel may not return after the last blow and the wait
    /// would then not end.
    /// </summary>
    void WaitForTurn() => shown.RunUntil(() => Hud.battleBottomContainer.IsOn || shown.Info.result != BattleInfoResult.NotSet);

    /// <summary>
    /// Runs the game for a moment afterwards, so the key has taken effect when the method returns.
    /// </summary>
    void Press(Key key)
    {
        Game.Host.Keyboard.Press(key);
        Game.Host.Run(seconds: .1);
    }

    /// <summary>
    /// The first Up makes sure that there is a cursor. It then goes along X and after that along Y:
    /// from 2,1 to 4,3 that is Right, Right, Up, Up. Without a cursor the loop ends at once, and
    /// more than 20 steps count as a failure.
    /// </summary>
    void PointAt(GridPosition tile)
    {
        Press(Key.Up);
        for (var steps = 0; screen.battleMapVisuals.ground.KeyboardCursorTile is { } at && at != tile; steps++)
        {
            Assert.InRange(steps, 0, 20);
            Press(at.X < tile.X ? Key.Right : at.X > tile.X ? Key.Left : at.Y < tile.Y ? Key.Up : Key.Down);
        }
    }

    /// <summary>
    /// Clicks at the tile's point on the stage, so whatever lies above the board can catch the tap,
    /// as it would for a player.
    /// </summary>
    void Tap(GridPosition tile)
    {
        var point = screen.battleMapVisuals.PointOf(tile);
        Game.Click(point.X, point.Y);
    }
}
