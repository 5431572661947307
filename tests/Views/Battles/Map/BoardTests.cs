/*
 * Checks that the battle map on the screen agrees with the grid of the rules, in where things
 * stand and in what is drawn over them. Most tests build a ShownBoard, start work on its visuals,
 * let the host run for a moment and then compare stage points with tiles. PointOf leads from a
 * tile to the stage and GetTilePosition leads back, so many checks go round that circle. The last
 * test watches a whole automatic battle instead and checks the places at each change of turn.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Layout;
using Game.Avatars;
using Game.Battles;
using Game.Battles.Board;
using Game.Battles.Map;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Statuses;
using Game.StaticData;
using Xunit;

namespace Tests.Battles.Map;

public class BoardTests
{
    /// <summary>
    /// Both waves use the same eight rows, so the tiles of the second wave begin at y = 8.
    /// </summary>
    const string TwoWaves = $"{ShownBoard.Plain}\n---\n{ShownBoard.Plain}";

    /// <summary>
    /// The narrow stage looks at the first wave and the wider one at the second, so the camera has
    /// to move in one of the cases.
    /// </summary>
    [Theory]
    [InlineData(.45f, 0)]
    [InlineData(.75f, 1)]
    public void Every_tile_is_found_where_it_is_seen(float aspect, int wave)
    {
        using var board = new ShownBoard(TwoWaves, aspect: aspect);
        var data = board.Battle.BattleMapManager.BattleMapData.Waves[wave];
        board.Game.Host.Run(() => board.Visuals.CameraController.ShowWave(data, shouldAnimate: true, default));

        // Counted row by row from the wave's origin: the first tile is its lower left corner, the
        // last one is x = 5 in its eighth row.
        GridPosition[] tiles = [.. from y in Enumerable.Range(data.origin.Y, 8) from x in Enumerable.Range(0, 6) select new GridPosition(x, y)];
        Assert.Equal(tiles, tiles.Select(tile => board.Visuals.GetTilePosition(board.Visuals.PointOf(tile))));
        // Y on the stage grows downwards while y on the grid grows upwards, so the last row must
        // have the smaller Y.
        Assert.True(board.Visuals.PointOf(tiles[^1]).Y < board.Visuals.PointOf(tiles[0]).Y, "north is up");
    }

    /// <summary>
    /// RoadTo(wave) leads from the wave before into this one, therefore counting starts at 1, and a
    /// map with a single wave has nothing to check. Single also fails if an end of the road is
    /// missing from the tile list or is listed twice.
    /// </summary>
    [Fact]
    public void Between_two_waves_steps_lead_from_one_free_tile_to_another() => Assert.All(RealContent.Tables.BattleMaps.Values, map =>
    {
        var layout = new BoardLayout(map);
        for (var wave = 1; wave < map.Waves.Count; wave++)
        {
            var (from, to) = layout.RoadTo(wave);
            Assert.All([from, to], end => Assert.True(map.TileList.Single(tile => tile.Position == end).TileConfig.canBeOccupied));
            Assert.Equal((wave - 1, wave), (layout.WaveOf(from), layout.WaveOf(to)));
        }
    });

    /// <summary>
    /// Tapping must go by what is seen there, not just by the flat grid: figures and raised tiles
    /// reach over the tiles behind them.
    /// </summary>
    [Fact]
    public void A_head_a_dragon_and_the_edge_of_a_raised_tile_count_for_their_own_tiles()
    {
        using var board = new ShownBoard(dragon: "ember");
        var (hero, dragon, map) = (board.Friends[0], board.Battle.BattleState.FriendlyDragon!, board.Battle.BattleMapManager);

        Assert.Equal(board.TileOf(hero), board.Visuals.GetTilePosition(board.PointOn(hero, height: 85)));
        Assert.Same(dragon, map.GetCharacterOnTile(board.Visuals.GetTilePosition(board.PointOn(dragon, height: 60))));
        // Rows count from the bottom, so (2, 4) is the ^ of the plain map. A point 45 units above
        // its middle still belongs to it.
        Assert.Equal(new(2, 4), board.Visuals.GetTilePosition(board.Visuals.PointOf(new(2, 4)) - new Vector2(0, 45)));
        // The highest row is y = 7. A point 110 units above it has left the map, and for such a
        // position there is no tile data.
        Assert.Null(map.GetTileData(board.Visuals.GetTilePosition(board.Visuals.PointOf(new(0, 7)) - new Vector2(0, 110))));
    }

    [Fact]
    public void Beside_the_HUD_a_dragon_leaves_the_whole_height_to_the_board_which_cannot_be_dragged_away()
    {
        using var board = new ShownBoard(dragon: "ember", aspect: 16 / 9f);
        var (camera, dragon, covered) = (board.Visuals.CameraController, board.Battle.BattleState.FriendlyDragon!, board.Visuals.CameraController.Covered);
        // The covered strip on the right stands for the side panel. The short run afterwards lets
        // the view take the new layout before anything is measured.
        camera.Covered = new(Right: SidePanelLayout.VisibleWidth);
        board.Run(seconds: .1);
        board.Game.SavePicture("Board-beside", pixelsPerUnit: .75f);
        var (first, last) = (board.Visuals.PointOf(default), board.Visuals.PointOf(new(5, 7)));
        // Between the middles of the first and the last row lie seven steps, but the board is
        // eight rows high, hence 8 / 7: a distance of 700 means a board of 800.
        Assert.InRange((first.Y - last.Y) * 8 / 7, .85f * board.Game.Host.Stage.Height, board.Game.Host.Stage.Height);
        // Columns 0 and 5 are five steps apart, so a fifth of the distance is one tile. The dragon
        // has to stand more than a tile to the left of the first column.
        Assert.True(board.PointOn(dragon, 0).X < first.X - (last.X - first.X) / 5);

        camera.OnDrag(new Pointer(), new(0, 300));
        board.Run(seconds: .1);
        Assert.Equal(first, board.Visuals.PointOf(default));

        // With the former cover restored, the dragon moves below the first row, which means a
        // greater Y.
        camera.Covered = covered;
        board.Run(seconds: .1);
        Assert.True(board.PointOn(dragon, 0).Y > board.Visuals.PointOf(default).Y);
    }

    /// <summary>
    /// The target is (2, 2) in all cases and the hero starts on (1, 1). Walking ends on the last
    /// tile of the path, teleporting on the first one here. An empty path leaves the hero where he
    /// is, while no path at all takes him to the target.
    /// </summary>
    [Theory]
    [InlineData(CharacterMoveType.Walk, "1,2 2,2", 2, 2)]
    [InlineData(CharacterMoveType.Teleport, "1,2 2,2", 1, 2)]
    [InlineData(CharacterMoveType.Walk, "", 1, 1)]
    [InlineData(CharacterMoveType.Walk, null, 2, 2)]
    public void A_move_ends_where_its_kind_and_its_path_say(CharacterMoveType moveType, string? way, int x, int y)
    {
        using var board = new ShownBoard();
        // Reads single digits only: in "1,2" the characters 0 and 2 are x and y. Null stays null
        // and an empty text becomes an empty path, because the two mean different things.
        var path = way?.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(tile => new GridPosition(tile[0] - '0', tile[2] - '0')).ToArray();

        board.Run(() => board.Visuals.MoveCharacter(board.Friends[0], moveType, new(2, 2), path, default));

        // The point 23 units above the feet is compared with the point of the tile, with one unit
        // of tolerance.
        Assert.InRange(Vector2.Distance(board.Visuals.PointOf(new(x, y)), board.PointOn(board.Friends[0], height: 23)), 0, 1);
    }

    [Fact]
    public void Cancelled_and_repeated_drawing_leave_nobody_behind()
    {
        using var board = new ShownBoard();
        var hero = board.Friends[0];
        // The token is cancelled before drawing begins, so the first call has to throw and the
        // second one must draw the hero as if nothing had happened.
        using var cancelled = new CancellationTokenSource();
        cancelled.Cancel();

        Assert.ThrowsAny<OperationCanceledException>(() => board.Run(() => board.Visuals.DrawCharacter(hero, new(0, 0), false, cancelled.Token)));
        board.Run(() => board.Visuals.DrawCharacter(hero, new(5, 0), false, default));
        board.Run(seconds: .1);

        // Two friends and two enemies make four. Inactive objects count too, so a hidden leftover
        // of the cancelled drawing would be found.
        Assert.Equal(4, board.Visuals.Object.GetAll<HeroVisuals>(includeInactive: true).Count());
        Assert.Equal(4, board.Visuals.Object.GetAll<AvatarAnimationParams>(includeInactive: true).Count());
    }

    [Fact]
    public void Who_rises_again_while_he_falls_is_seen_once()
    {
        using var board = new ShownBoard();
        var hero = board.Friends[0];
        // The old figure is kept here because the indexer returns the new one once the hero is
        // drawn again.
        var (old, death) = (board[hero], board.Begin(() => board.Visuals.AnimateCharacterDeath(hero, default)));

        // Begin doesn't wait, so the hero is drawn anew while his death is still running.
        var rise = board.Begin(() => board.Visuals.DrawCharacter(hero, new(5, 0), false, default));
        board.Run(seconds: .1);
        Assert.Equal(4, board.Visuals.Object.GetAll<HeroVisuals>(includeInactive: true).Count());

        // Waiting for both tasks lets a failure in either of them reach the test.
        board.Game.Host.Run(() => rise);
        board.Game.Host.Run(() => death);
        board.Run(seconds: .1);
        Assert.False(old.IsAlive);
        Assert.True(board[hero].Avatar!.IsOn);
    }

    [Fact]
    public void The_labels_of_one_character_wait_for_each_other_and_not_for_those_of_others()
    {
        using var board = new ShownBoard();
        // No frame runs before the first check: 1 and 3 appear at once, as they belong to
        // different characters, and 2 has to wait for 1. After .3 seconds 2 has joined them, and 1
        // is still visible.
        board.Visuals.AnimateCharacterLabel(board.Friends[0], HeroBattleLabelType.Damage, 1);
        board.Visuals.AnimateCharacterLabel(board.Friends[0], HeroBattleLabelType.Damage, 2);
        board.Visuals.AnimateCharacterLabel(board.Enemies[0], HeroBattleLabelType.Damage, 3);
        Assert.Equal(["1", "3"], board.Labels);

        board.Run(seconds: .3);
        Assert.Equal(["1", "2", "3"], board.Labels);
    }

    [Theory]
    [InlineData(StatusAdditionResult.Added, "Slow")]
    [InlineData(StatusAdditionResult.Existing, "")]
    [InlineData(StatusAdditionResult.BlockedByBlockStatus, "Blocked")]
    public void A_status_tells_what_became_of_it(StatusAdditionResult result, string label)
    {
        using var board = new ShownBoard();
        // The result is handed in directly and the status isn't added to the character, so only
        // the choice of the text is tested. For an existing status no label appears, and joining
        // none gives the empty text.
        board.Visuals.AnimateCharacterStatusLabel(board.Friends[0], DataLoader.gamesStaticData.CharacterStatusesBaseData.GetStatus("Slow")!, result);
        Assert.Equal(label, string.Concat(board.Labels).TrimEnd('!'));
    }

    [Fact]
    public void The_view_follows_a_drag_up_and_down_to_its_limit_also_after_a_way_was_cancelled()
    {
        using var board = new ShownBoard(TwoWaves);
        var (camera, touchDispatcher, tile) = (board.Visuals.CameraController, board.Game.Host.Touches, new GridPosition(0, 8));
        // Remembered before the camera moves. As both waves look alike, tile (0, 8) must arrive
        // exactly here when the second wave is shown.
        var home = board.Visuals.PointOf(new(0, 0));
        using var stop = new CancellationTokenSource();
        _ = board.Begin(() => new(camera.ShowWave(board.Battle.BattleMapManager.BattleMapData.Waves[1], shouldAnimate: true, stop.Token)));
        board.Run(seconds: .2);
        // Stops the camera on its way. It must still end at the second wave, not halfway.
        stop.Cancel();
        board.Run(seconds: .1);
        Assert.Equal(home, board.Visuals.PointOf(tile));

        // Sideways movement is ignored. The offsets add up from home: after 50, a drag of 900 asks
        // for 950 but stops at 208, and with panning disabled the view stays there.
        Assert.Equal(new(0, 50), Drag(80, 50));
        Assert.Equal(new(0, 208), Drag(0, 900));
        camera.IsPanDisabled = true;
        Assert.Equal(new(0, 208), Drag(0, -100));

        // Drags with a real touch and returns how far the tile is from home in total, not how far
        // this drag moved it.
        Vector2 Drag(float x, float y)
        {
            touchDispatcher.Down(300, 500);
            touchDispatcher.Move(300 + x, 500 + y);
            touchDispatcher.Up(300 + x, 500 + y);
            board.Run(seconds: .05);
            return board.Visuals.PointOf(tile) - home;
        }
    }

    [Fact]
    public void Through_all_waves_of_a_stage_everybody_stands_where_the_rules_say_when_a_turn_begins()
    {
        using var shown = new ShownBattle("1-8", ["aldric", "kaya", "seraphine", "ambrose"], auto: true);
        var (visuals, state, waves) = (shown.Services.Get<BattleMapVisuals>(), shown.Battle.BattleState, new HashSet<int>());
        shown.RunUntil(() => visuals.DrawnCharacters.Keys.Any(state.IsEnemy));
        shown.Game.Host.Run(seconds: .5);
        shown.Game.SavePicture("Board-entry");

        ICharacter? actor = null;
        // The checks run inside the condition, which is asked again and again until the battle has
        // a result.
        shown.RunUntil(() =>
        {
            // The assignment also remembers when nobody acts, so a character who acts twice with a
            // pause between is checked both times.
            if (state.ActingCharacter != actor && (actor = state.ActingCharacter) is not null && shown.Info.result == BattleInfoResult.NotSet)
            {
                foreach (var character in state.ActingCharacters.Where(character => character != actor))
                {
                    var feet = visuals.DrawnCharacters[character];
                    // From the drawn feet back to the rules: the point just above them must lead
                    // to a tile that holds this very character.
                    Assert.Same(character, shown.Battle.BattleMapManager.GetCharacterOnTile(visuals.GetTilePosition(feet.PointAt(feet.ToWorld(new(0, 23))))));
                }
                // Add is true only the first time, which gives one picture for each wave. Waves
                // count from 0, the names of the pictures from 1.
                if (waves.Add(state.Wave)) shown.Game.SavePicture($"Board-wave-{state.Wave + 1}");
            }
            return shown.Info.result != BattleInfoResult.NotSet;
        });

        Assert.Equal(BattleInfoResult.Victory, shown.Info.result);
        Assert.Equal([0, 1, 2], waves);
    }
}
