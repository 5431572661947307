/*
 * Checks whom the target strategies hit and where moved characters end up. Boards are drawn as
 * text, with capital letters for heroes and small letters for enemies. The tests find the victims
 * by looking for characters who aren't fully healed, or read a character's position after a move.
 * Grow turns b into a giant of two by two tiles for the tests where size matters. The last test
 * builds a battle by hand to see how a crowd is placed on a map with few start tiles.
 */
using Game.Battles.Actions;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Infrastructure.Chance;
using Xunit;

namespace Tests.Battles;

/// The targets of actions, and their positions afterwards.
public class TargetTests
{
    /// <summary>
    /// The actor A is in the bottom row. Counted in steps from A, b and h are 2 away, c and g are
    /// 3, and d, e and f are 4.
    /// </summary>
    const string VotersNode = """
        ..f..
        .dce.
        ..bg.
        ...h.
        .BA..
        """;

    /// <summary>
    /// Tests name a strategy by its key, so each case shows up as readable text. The strategies are
    /// shared between the tests.
    /// </summary>
    static readonly Dictionary<string, BattleAtomicActionTargetSelectionStrategy> shapes = new()
    {
        ["around"] = new BattleAtomicActionTargetSelectionStrategyAoe(),
        ["only around"] = new BattleAtomicActionTargetSelectionStrategyAoe { shouldIncludeTarget = false },
        ["through"] = new BattleAtomicActionTargetSelectionStrategyPiercingRange { size = 2 },
        ["on the way"] = new BattleAtomicActionTargetSelectionStrategyLineToTarget(),
        ["row"] = new BattleAtomicActionTargetSelectionStrategyStraightLine(),
        ["chain"] = new BattleAtomicActionTargetSelectionStrategyChain { chainSize = 5 },
        ["in range"] = new BattleAtomicActionTargetSelectionStrategyAllWithinRange(),
        ["anybody in range"] = new BattleAtomicActionTargetSelectionStrategyRandomTargetInRange { affectedTargetType = CharacterAbilityTargetType.AnyCharacter },
        ["beside"] = new BattleAtomicActionTargetSelectionStrategyAdjacent { affectedTargetType = CharacterAbilityTargetType.Ally, shouldIncludeSelf = false },
        ["nearest"] = new BattleAtomicActionTargetSelectionStrategyNearestTarget(),
        ["far ones"] = new BattleAtomicActionTargetSelectionStrategyMass { targetSelectionFilter = new BattleAtomicActionTargetSelectionFilterTargetInRange { range = 4 } },
    };

    [Theory]
    [InlineData("around", 'c', "bcdef")]
    [InlineData("only around", 'b', "cg")]
    [InlineData("through", 'b', "bcf")]
    [InlineData("on the way", 'c', "bc")]
    [InlineData("row", 'c', "cde")]
    [InlineData("chain", 'f', "cefgh")]
    [InlineData("in range", 'b', "bcgh")]
    [InlineData("beside", 'b', "B")]
    [InlineData("nearest", 'f', "h")]
    [InlineData("far ones", 'b', "def")]
    public void Shapes_find(string shape, char aim, string found)
    {
        // "around" hits c and its four neighbours b, d, e and f. "through" hits b and the two
        // tiles behind it, c and f. "row" runs across the line of attack: d, c, e. "chain" passes
        // between neighbours until five are hit, the aimed one included. "far ones" leaves out
        // everybody closer than 4 steps.
        var board = new Board(VotersNode).Play('A', aim, new BattleAtomicActionAttack { targetSelectionStrategy = shapes[shape] });
        // The result follows the order of this string, with B in front, so the expected letters
        // must be sorted the same way. B is listed because "beside" hits an ally.
        Assert.Equal(found, string.Concat("Bbcdefgh".Where(letter => !board[letter].IsFullyHealed)));
    }

    [Fact]
    public void No_ability_finds_what_another_has_saved()
    {
        var save = Board.Ability(new BattleAtomicActionAttack { targetSelectionStrategy = Board.Single }, new BattleAtomicActionSaveLastTargetsInStep());
        var kill = new BattleAtomicActionKill { targetSelectionStrategy = new BattleAtomicActionTargetSelectionStrategySavedTargets() };
        // B kills saved targets, but they were saved by A's ability, so c lives.
        Assert.True(new Board("AB.c").Play(('A', save, 'c'), ('B', Board.Ability(kill), 'c'))['c'].IsAlive);
        // With the same actions joined in one ability c dies, which proves that the saving itself
        // works.
        Assert.False(new Board("AB.c").Play('A', 'c', [.. save.Steps[0].Actions, kill])['c'].IsAlive);
    }

    /// The giant covers four tiles, from the one of its letter to the north and east.
    [Theory]
    [InlineData("push", ".....#\nAb....", 3)]
    [InlineData("push", "...c..\nAb....", 1)]
    [InlineData("pull", ".#....\nA...b.", 2)]
    [InlineData("switch", "......\nA...b.", 0)]
    [InlineData("switch", ".#....\nA...b.", 4)]
    [InlineData("switch", "...\nAb.", 1)]
    public void A_giant_is_moved_only_where_all_of_it_has_room(string action, string drawing, int x)
    {
        // The giant needs two columns. In the first push the wall in column 5 stops its left edge
        // at 3, because it covers 3 and 4. In the second, c blocks column 3 at once. The pull
        // stops at 2 because of the wall in column 1. A switch to column 0 needs column 1 too, so
        // the wall forbids it. In the last case the giant's new place would overlap the tile that
        // A is to get.
        var board = new Board(drawing, Grow).Play('A', 'b', action switch
        {
            "push" => new BattleAtomicActionPush { distance = 5, targetSelectionStrategy = Board.Single },
            "pull" => new BattleAtomicActionPull { targetSelectionStrategy = Board.Single },
            _ => new BattleAtomicActionSwitchLocations(),
        });
        Assert.Equal(x, board.PlaceOf('b').X);
        board.CheckPlaces();
    }

    [Theory]
    [InlineData('A', "only around")]
    [InlineData('b', "anybody in range")]
    public void A_giant_isnt_beside_itself(char actor, string shape)
    {
        // The giant covers several tiles, and each has others of its own beside it. Neither the
        // tiles around the aim nor the actor's own range may lead back to the giant, so only c is
        // hurt.
        var board = new Board("......\nA.b.c.", Grow).Play(actor, 'b', new BattleAtomicActionAttack { targetSelectionStrategy = shapes[shape] });
        Assert.Equal((true, false), (board['b'].IsFullyHealed, board['c'].IsFullyHealed));
    }

    [Fact]
    public void Chance_picks_a_giant_no_more_often_than_others()
    {
        var blow = new BattleAtomicActionAttack { targetSelectionStrategy = new BattleAtomicActionTargetSelectionStrategyRandom() };
        // Each seed is one random blow against three enemies, so about 40 hits on b are expected
        // in 120 battles. The giant covers four of the six enemy tiles, so a choice by tile would
        // give about 80, far outside the limits.
        var hits = Enumerable.Range(0, 120).Count(seed => !new Board("......\nA.b.cd", Grow, seed).Play('A', 'A', blow)['b'].IsFullyHealed);
        Assert.InRange(hits, 22, 58);                             // one third; it would be two thirds if each tile counted
    }

    [Fact]
    public void Who_finds_no_start_tile_stands_near_by()
    {
        // Each side has a single start tile for its five characters, so four of each side must be
        // placed elsewhere. Only the armies are taken from the trial battle; the map is this one.
        var narrow = new BattleMapTextParser("narrow", new Dictionary<string, BattleTileObjectConfig>(), []).Read("..e..\n.....\n.....\n..f..");
        var battle = new BattleEngineUtils(TrialBattle.Create(1).BattleInfo, narrow, new DefaultGameRandom(1));
        battle.BattleState.SetFriendlyCharacters(battle.BattleInfo.localPlayerStartingArmy, null);
        battle.BattleState.SetEnemyCharacters(battle.BattleInfo.enemyCharactersPerWave[0], null);
        battle.BattleState.RecalculateActingCharacters();
        battle.BattleMapManager.InitializeWave(0);
        Board.CheckPlaces(battle);
    }

    /// <summary>
    /// Changes b alone, so the other characters keep their single tile.
    /// </summary>
    static CharacterBaseData Grow(char letter, CharacterBaseData plain) => letter == 'b' ? plain with { TileWidth = 2, TileHeight = 2 } : plain;
}
