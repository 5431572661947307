/*
 * Checks how characters enter a battle or return to it: summoned, revived, raised for the other
 * side or copied. The tests use a kill without damage rolls to make someone fall, then play the
 * ability in question and look at health, sides and lists of the battle. Where tiles are emptied
 * and filled again, CheckPlaces is called at the end to compare the board with its characters.
 */
using Game.Battles.Actions;
using Game.Battles.Actions.Arrivals;
using Game.Battles.Actions.Shields;
using Game.Battles.Conditions;
using Game.Battles.Targets;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Xunit;

namespace Tests.Battles;

public class ArrivalTests
{
    static readonly BattleAtomicActionKill kill = new() { targetSelectionStrategy = Board.Single };

    /// <summary>
    /// The amount is for one use, while the limit applies to the minions of the summoner over
    /// several uses.
    /// </summary>
    static BattleAtomicActionSpawn Summon(int amount, int limit) =>
        new() { spawnIds = [1], spawnAmount = amount, maxMinions = limit, tryAdjacentLocationsIfOccupied = true, targetSelectionStrategy = Board.EmptyTiles };

    [Fact]
    public void No_summoner_has_more_minions_than_it_may()
    {
        var board = new Board("A...b");
        // The first use brings two minions. The second may add only one of its two, because the
        // limit is three.
        board.Play(('A', Board.Ability(Summon(2, 3)), 'A'), ('A', Board.Ability(Summon(2, 3)), 'A'));
        Assert.Equal(3, board.Battle.BattleState.SpawnedCharacters.Length);
        // The army counts the summoner as well as the three minions.
        Assert.Equal(4, board.Battle.BattleInfo.localPlayerFullArmy.Count);
        board.CheckPlaces();
    }

    [Fact]
    public void The_last_to_die_comes_back_first()
    {
        var board = new Board("AB\nCD\n.e");
        // B falls before C, so D brings back C. The ratio is a percentage: 30 gives 300 of 1000
        // health.
        board.Play(('e', Board.Ability(kill), 'B'), ('e', Board.Ability(kill), 'C'), ('D', Board.Ability(new BattleAtomicActionReviveLastDeadAlly { reviveHpRatio = 30 }), 'D'));
        Assert.Equal((0, 300), (board['B'].CurrHealth, board['C'].CurrHealth));
        // Whoever is revived leaves the list of losses, so only B remains in it.
        Assert.Equal([board['B']], board.Battle.BattleInfo.localPlayerLosses);
        board.CheckPlaces();
    }

    [Fact]
    public void Whoever_fell_in_an_earlier_turn_reacts_again_as_soon_as_it_is_back()
    {
        var proud = Board.Reaction(new BattleTriggerOnTeamHeroRevived { team = ConditionCharacterTeam.Self }, new BattleAtomicActionAddShields { targetSelectionStrategy = Board.Self });
        var board = new Board("AB.c", Board.Teach('B', proud));
        // B must already be able to react when its own revival is announced. If its triggers came
        // back only later, it would miss the event and have no shield.
        board.Play(('c', Board.Ability(kill), 'B'), ('A', Board.Ability(new BattleAtomicActionReviveLastDeadAlly()), 'A'));
        Assert.Equal((true, 1), (board['B'].IsAlive, board['B'].CurrShields));
    }

    [Fact]
    public void Two_ways_to_get_up_serve_for_two_falls()
    {
        // Each way can be used once. If both were spent on the first fall, nothing would be left
        // for the second, and b would end with 0 instead of 500 health.
        var board = new Board("A.bc", Board.Teach('b', GetUp("once"), GetUp("twice"))).Play(('A', Board.Ability(kill), 'b'), ('A', Board.Ability(kill), 'b'));
        Assert.Equal(500, board['b'].CurrHealth);

        static CharacterAbilityBaseData GetUp(string name) => new()
        {
            Id = name,
            DisplayName = name,
            newTrigger = new BattleTriggerOnSelfDeath(),
            MaxUses = 1,
            Steps = [new() { Actions = [new BattleAtomicActionReviveSelf()] }],
        };
    }

    /// Neither the copy nor the original can be reanimated again.
    [Fact]
    public void A_fallen_enemy_rises_on_the_other_side_once()
    {
        var rise = Board.Ability(new BattleAtomicActionResurrectDeadEnemyAsAlly());
        var board = new Board("AB.\ncd.");
        // The third use aims at the same fallen enemy and must have no effect. A second copy would
        // make Assert.Single fail.
        board.Play(('A', Board.Ability(kill), 'c'), ('B', rise, 'c'), ('A', rise, 'c'));
        var copy = Assert.Single(board.Battle.BattleState.SpawnedCharacters).Spawned;
        Assert.Equal((500, true, false), (copy.CurrHealth, copy.IsReanimated, board.Battle.BattleState.IsEnemy(copy)));
        board.CheckPlaces();
    }

    /// The copy has the health of the original. Statuses from summoning it end when the copy dies.
    [Fact]
    public void A_copy_takes_after_its_model()
    {
        // The loss of 40 % comes first, so that a copy with 600 health proves that current health
        // is taken over and not the maximum. The status goes to the model: b has 100 + 50 attack,
        // and the copy has 100.
        var copyAll = Board.Ability(new BattleAtomicActionChangeHealth { healthMultiplier = -.4f, targetSelectionStrategy = Board.Single },
            new BattleAtomicActionSpawnCopy { statusForTargets = Board.Status("might", ModifierType.ModifyAttack, 50), targetSelectionStrategy = Board.Single });
        // The copy fights for A, so a kill of all allies hits it. A has to be excluded, or it
        // would fall too.
        var killFriends = Board.Ability(new BattleAtomicActionKill
        {
            targetSelectionStrategy = new BattleAtomicActionTargetSelectionStrategyMass { affectedTargetType = CharacterAbilityTargetType.Ally, shouldExcludeSelf = true },
        });
        var board = new Board("A..b").Play(('A', copyAll, 'b'));
        var copy = Assert.Single(board.Battle.BattleState.SpawnedCharacters).Spawned;
        Assert.Equal((600, 150, 100), (copy.CurrHealth, board['b'].Attack, copy.Attack));

        // The beginning is the same as above, but now the copy dies, and the attack of b returns
        // from 150 to 100.
        board = new Board("A..b").Play(('A', copyAll, 'b'), ('A', killFriends, 'A'));
        Assert.Equal(100, board['b'].Attack);
    }
}
