/*
 * Checks how recorded battle deeds become numbers, once through the query over the whole battle
 * and once through the rows of the view model for the summary. A board built from letters supplies
 * the characters. One test plays real abilities so that the battle writes its own records, while
 * the others put records straight into a character's statistics and then read the totals.
 */
using Game.Battles.Actions;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Completion.Counts;
using Game.Stages;
using Tests.Battles;
using Xunit;

namespace Tests.Completion;

public sealed class CountTests
{
    /// A is a healer, B a fighter, c an enemy and d a minion.
    readonly Board board = new("AB.cd", (letter, plain) => letter switch
    {
        'A' => plain with { classId = CharacterClasses.Faith },
        'd' => plain with { classId = CharacterClasses.Force, type = CharacterTypes.CharacterTypeMinion },
        _ => plain with { classId = CharacterClasses.Force },
    });

    IBattleStatisticsQuery Query => new BattleStatisticsQuery(board.Battle.BattleInfo);

    [Fact]
    public void A_heal_counts_for_the_healer_and_shows_with_both()
    {
        using var content = board.UseContent();
        // The enemy's negative share takes health from B first, so that A's heal has something to
        // restore.
        board.Play(('c', Heal(-.5f), 'B'), ('A', Heal(.4f), 'B'));
        var (faith, force) = (BattleRule.CreateClassRequirement(CharacterClasses.Faith), BattleRule.CreateClassRequirement(CharacterClasses.Force));
        // The first rule is matched against the healer and the result counts heals, not health:
        // A's one heal of B gives 1, and a fighter as healer gives 0.
        Assert.Equal((1, 0), (Query.GetHealedAmount(faith, force), Query.GetHealedAmount(force)));

        var rows = new BattleStatsViewModel([board['A'], board['B']], null, null).Rows;
        Assert.Equal([(true, false), (false, true)], rows.Select(row => (row.Stats.HealthHealed > 0, row.Stats.HealthGiven > 0)));

        static CharacterAbilityBaseData Heal(float share) => Board.Ability(new BattleAtomicActionChangeHealth { healthMultiplier = share, targetSelectionStrategy = Board.Single });
    }

    [Fact]
    public void Minions_own_turns_and_the_enemies_deeds_are_not_counted()
    {
        using var content = board.UseContent();
        // Of these three kills, the two of c make 2 enemies, the adjacent one makes 1 in melee,
        // and d counts only as a minion.
        board.StatsOf('B').EnemiesKilledRecords.AddRange([Deed('c'), Deed('d'), Deed('c', isAdjacent: true)]);
        board.StatsOf('c').EnemiesKilledRecords.Add(Deed('A'));
        board.StatsOf('A').GaveExtraTurnRecords.AddRange([Deed('A'), Deed('B')]);
        board.StatsOf('A').DamageDealtRecords.AddRange([Deed('c', 2), Deed('d', .5f)]);
        Assert.Equal((2, 1, 1), (Query.GetEnemiesKilledAmount(), Query.GetEnemiesKilledAmount(FilterByRange.Melee), Query.GetMinionsKilledAmount()));
        // A's turn for itself is left out, so 1 remains, and the .5 dealt to the minion doesn't
        // raise the 2.
        Assert.Equal((1, 2), (Query.GetExtraTurnsGivenAmount(), Query.GetDamageDealt()));
        Assert.Equal((1, false), (Query.GetStartingArmyMatchingRuleAmount(BattleRule.CreateClassRequirement(CharacterClasses.Faith)), Query.IsDragonMatchingRule(null)));
    }

    [Fact]
    public void What_a_called_creature_does_counts_for_its_caller_and_the_dragon_comes_last()
    {
        board.StatsOf('A').DamageDealtRecords.Add(Deed('c', 200));
        board.StatsOf('d').DamageDealtRecords.Add(Deed('c', 300));
        // The dictionary leads from the called creature to its caller, so d's 300 joins A's 200 in
        // one row of 500.
        var summary = new BattleStatsViewModel([board['A']], dragon: board['B'], new Dictionary<ICharacter, ICharacter> { [board['d']] = board['A'] });
        Assert.Equal([(board['A'], 500f), (board['B'], 0)], summary.Rows.Select(row => (row.Character, row.Stats.DamageDealt)));
        Assert.Equal(new(500, 0, 0, 0), summary.MaxStats);
    }

    /// <summary>
    /// The record names only the other side. Who did the deed depends on whose list it is added to.
    /// </summary>
    Statistics.Record Deed(char other, float amount = 1, bool isAdjacent = false) => new(board[other], null, amount, isAdjacent);
}
