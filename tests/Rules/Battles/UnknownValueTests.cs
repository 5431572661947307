/*
 * Casts 99, a number meant to lie outside their members, into eight enums and puts each one's
 * check to a battle that is really in play. Each check has to answer false and leave a report, so
 * an unknown value never counts as fitting and never passes unnoticed.
 */
using Game.Battles.Auras;
using Game.Battles.Conditions;
using Game.Characters;
using Game.Characters.Statuses;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Battles;

public class UnknownValueTests
{
    [Fact]
    public void What_only_a_newer_version_knows_fits_nobody_and_is_reported()
    {
        var board = new Board("A.b").Play();
        var (hero, enemy, battle) = (board['A'], board['b'], board['A'].ContextData.Battle!);
        using var reports = new Reports();
        bool[] answers =
        [
            ((ConditionCharacterTeam)99).DoCharactersFit(battle.BattleState, hero, enemy),
            ((ConditionTeamTurn)99).DoesCharacterFit(hero, battle.BattleState),
            ((ConditionCharacterType)99).DoesCharacterFit(hero),
            ((ConditionCharacterClass)99).DoesCharacterFit(hero),
            ((ConditionComparison)99).Holds(1, 1),
            new CharacterAuraCondition { GameMode = (AuraGameModeCondition)99 }.IsValidInBattle(hero, battle.BattleInfo),
            hero.ContextData.IsBlockingEffectTypeStatuses((CharacterStatusBaseData.StatusEffectType)99),
            ((CharacterAssignmentType)99).SupportsDragon(),
        ];
        Assert.DoesNotContain(true, answers);
        // The count ties reports to answers: a check that says false without a report would leave
        // it one short.
        Assert.Equal(answers.Length, reports.All.Count);
    }
}
