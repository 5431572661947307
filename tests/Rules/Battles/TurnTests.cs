/*
 * Checks when turns, actions and battles end, and who may act next. Many tests play scripted moves
 * on a Board, where each entry names an actor, an ability and a target; others let Fight run the
 * battle automatically and look at the result and the recorded decisions. Two tests run a
 * BattleEngine directly with the nested Player, which fails or retreats when it is asked for a
 * decision. Reactions taught to single characters set off the effects at turn ends, arrivals and
 * wave starts.
 */
using Game.Battles;
using Game.Battles.Actions;
using Game.Battles.Actions.Arrivals;
using Game.Battles.Actions.Shields;
using Game.Battles.Actions.Statuses;
using Game.Battles.Conditions;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Targets;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Xunit;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Tests.Battles;

/// Tests for the end of turns and battles, and for the order of characters.
public class TurnTests
{
    static readonly BattleAtomicActionAttack strike = new() { targetSelectionStrategy = Board.Single };
    static readonly BattleAtomicActionGainTurns again = new() { targetSelectionStrategy = Board.Self };
    /// <summary>
    /// An ability without actions uses up a turn and changes nothing else.
    /// </summary>
    static readonly CharacterAbilityBaseData wait = Board.Ability();

    static BattleAtomicActionApplyStatus Give(CharacterStatusBaseData status, int turns = 2) => new() { status = status, duration = turns, targetSelectionStrategy = Board.Single };

    /// Within one action, a character attacks the same target automatically only once; the end of the turn is another action.
    [Fact]
    public void What_lasts_for_an_action_is_over_when_the_turn_ends()
    {
        // The ability attacks twice in one action, and only the first attack counts. The reaction
        // at the end of the turn belongs to a new action and may attack again, which makes 2. A
        // mark that outlived the action would leave 1, and no mark at all would give 3.
        var followUp = new BattleAtomicActionAttackWithDefaultAbility { targetSelectionStrategy = new BattleAtomicActionTargetSelectionStrategyMass() };
        var board = new Board("Ab", Board.Teach('A', Board.Reaction(new BattleTriggerOnActorTurnEnd(), followUp))).Play('A', 'b', followUp, followUp);
        Assert.Equal(2, board.StatsOf('A').AttacksMade);
    }

    /// The status must end after the movement, so that the guard can attack again.
    [Fact]
    public void What_lasts_for_an_action_is_over_when_all_have_arrived()
    {
        var watch = Board.Reaction(new BattleTriggerOnEnemyEnteredRange(), new BattleAtomicActionAttackWithDefaultAbility());
        var board = new Board("e\nA\n.\n.\n.", Board.Teach('e', watch)).Play();
        // One attack shows that the guard noticed the arrival. The empty status list shows that
        // the mark of that attack is gone from the hero.
        Assert.Equal((1, 0), (board.StatsOf('e').AttacksMade, board['A'].ContextData.CharacterStatuses.Count));
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("BlockExtraTurns", 0)]
    public void An_extra_turn_can_be_forbidden(string modifiers, int turns)
    {
        // Everybody on the board gets the trait, but only A asks for an extra turn. The records
        // count turns really given, so a forbidden one leaves none.
        var board = new Board("A.b", (_, plain) => plain with { characterTraits = [new() { Modifiers = Board.Modifiers(modifiers) }] })
            .Play('A', 'A', new BattleAtomicActionGainTurns { targetSelectionStrategy = Board.Self });
        Assert.Equal(turns, board.StatsOf('A').GaveExtraTurnRecords.Count);
    }

    [Theory]
    [InlineData("Ab.c", true)]
    [InlineData("A.bc", false)]
    public void A_kill_is_written_down_as_near_or_far(string drawing, bool isAdjacent)
    {
        var board = new Board(drawing).Play('A', 'b', new BattleAtomicActionKill { targetSelectionStrategy = Board.Single });
        // In the first drawing b stands right beside A, in the second there is a tile between
        // them. Exactly one kill must be recorded.
        Assert.Equal(isAdjacent, Assert.Single(board.StatsOf('A').EnemiesKilledRecords).IsAdjacent);
    }

    [Fact]
    public void Reactions_that_set_themselves_off_are_stopped()
    {
        var echo = Board.Status("echo", ModifierType.ModifyAttack);
        // Each gain of the status causes another gain, and the reaction is taught twice, so
        // without a limit the gains would double from round to round.
        var repeat = Board.Reaction(new BattleTriggerOnHeroGotStatus { status = echo, team = ConditionCharacterTeam.Self }, Give(echo));
        var board = new Board("A.b", Board.Teach('b', repeat, repeat)).Play('A', 'b', Give(echo));
        // The gains merge into one status and are counted by its sources. The lower bound proves
        // that the chain really fed itself, the upper bound that it was cut off.
        Assert.InRange(board['b'].ContextData.CharacterStatuses.Single().Sources.Count, 17, 201);
    }

    [Fact]
    public void A_quick_battle_that_nobody_wins_is_lost()
    {
        // Without abilities neither side can hurt the other, so the battle runs until the limit of
        // turns and counts as a defeat.
        var board = new Board("A.b", (_, plain) => plain with { characterAbilities = [] });
        Assert.Equal((BattleInfoResult.Defeat, 500), (board.Fight(), board.Battle.BattleState.TurnsTaken));
    }

    [Fact]
    public void Nobody_takes_turns_for_ever()
    {
        // The ability only gives its user another turn, so A could go on alone without end.
        var forever = new CharacterAbilityBaseData { RangeType = CharacterAbilityRangeType.Self, TargetType = CharacterAbilityTargetType.Ally, Steps = [new() { Actions = [again] }] };
        // The enemy would kill A with its first blow, so the defeat shows that it did get a turn.
        // The uses show that A was stopped after 100.
        var board = new Board("Ab", (letter, plain) => letter == 'A' ? plain with { characterAbilities = [forever] } : plain with { attack = 5000 });
        Assert.Equal(BattleInfoResult.Defeat, board.Fight());
        Assert.Equal(100, board['A'].ContextData.CharacterAbilities[0].Uses);
    }

    [Fact]
    public void Those_who_can_never_meet_stop_after_500_turns()
    {
        // Both can attack here, but the wall keeps them apart, so only the limit of turns ends the
        // battle.
        var board = new Board("A#b");
        Assert.Equal((BattleInfoResult.Defeat, 500), (board.Fight(), board.Battle.BattleState.TurnsTaken));
    }

    [Fact]
    public void A_summoned_thing_that_can_do_nothing_passes()
    {
        // The helper appears at the start of the wave and joins the player's army, which then
        // counts two.
        var summon = Board.Reaction(new BattleTriggerOnWaveStart(), new BattleAtomicActionSpawn { spawnIds = [3], targetSelectionStrategy = Board.EmptyTiles });
        var board = new Board(".Abc", (letter, plain) => letter == 'c' ? plain with { characterAbilities = [], type = CharacterTypes.CharacterTypeDynamicBattleObject }
            : Board.Teach('A', summon)(letter, plain) with { attack = letter == 'A' ? 5000 : 1 });
        Assert.Equal(BattleInfoResult.Victory, board.Fight());
        Assert.Equal(2, board.Battle.BattleInfo.localPlayerFullArmy.Count);
        // So few decisions show that the helper's turn is passed over and doesn't hold up the
        // battle.
        Assert.InRange(board.Battle.Decisions.Count, 2, 3);
    }

    /// <summary>
    /// Once b is dead, only c is left behind the wall. If c counted as an opponent, the battle
    /// would go on to the limit of turns and end as a defeat.
    /// </summary>
    [Fact]
    public void What_cannot_be_hit_keeps_no_wave_alive() => Assert.Equal(BattleInfoResult.Victory, new Board("Ab#c",
        (letter, plain) => letter == 'c' ? plain with { type = CharacterTypes.CharacterTypeUninteractable } : plain with { attack = letter == 'A' ? 500 : 1 }).Fight());

    [Fact]
    public async Task A_failure_ends_the_battle_as_an_error()
    {
        var battle = TrialBattle.Create(1);
        // The player throws as soon as it is asked. The exception must reach whoever called Run,
        // and the battle must still be closed with a result of its own.
        using var engine = new BattleEngine(battle, new() { Automated = new Player(() => throw new InvalidOperationException()) });
        await Assert.ThrowsAsync<InvalidOperationException>(() => engine.Run());
        Assert.Equal((BattleStatus.Completed, BattleInfoResult.BackendError), (battle.BattleInfo.status, battle.BattleInfo.result));
    }

    [Fact]
    public async Task Nothing_follows_a_retreat_and_all_count_as_lost()
    {
        var battle = TrialBattle.Create(1);
        // The player's lambda needs the engine, and the engine needs the player. The variable is
        // therefore declared first and read only when the first decision is asked for, after it
        // has been assigned.
        BattleEngine? engine = null;
        engine = new(battle, new() { Automated = new Player(() => engine!.Retreat()) });
        await engine.Run();
        // Nobody has been hurt, yet all five heroes are counted as lost.
        Assert.Equal((BattleInfoResult.Retreat, 5), (battle.BattleInfo.result, battle.BattleInfo.localPlayerLosses.Count));
        Assert.Empty(battle.BattleInfo.SurvivingPartySerialIds());
        // After the retreat the player still returns an input, and it must not be carried out or
        // recorded.
        Assert.Empty(battle.Decisions);
    }

    [Fact]
    public void Whoever_dies_as_its_turn_ends_takes_no_turn_end_from_the_next()
    {
        var perish = Board.Reaction(new BattleTriggerOnActorTurnEnd(), new BattleAtomicActionKill { targetSelectionStrategy = Board.Self });
        var board = new Board("A.bc", Board.Teach('b', perish));
        // The second move of A comes after a full enemy turn. In that turn b dies at its turn end,
        // and c must still have its own, which cuts "might" from 2 turns to 1.
        board.Play(('A', Board.Ability(Give(Board.Status("might", ModifierType.ModifyAttack))), 'c'), ('A', wait, 'A'));
        Assert.Equal((false, 1), (board['b'].IsAlive, board['c'].ContextData.CharacterStatuses.Single().DurationLeft));
    }

    [Fact]
    public void Whoever_is_freed_after_losing_its_turn_gets_it_back()
    {
        // The stun lasts 5 turns in this test, so it can't run out by itself, and
        // RefundsTurnOnRemoval is what gives the turn back.
        var stun = new CharacterStatusBaseData
        {
            DisplayName = "stun",
            statusEffectType = StatusEffectType.Debuff,
            RefundsTurnOnRemoval = true,
            Modifiers = [CharacterModifier.Parse("CantAct", null)],
        };
        var free = new BattleAtomicActionRemoveAllStatuses
        {
            statusEffectType = StatusEffectType.Debuff,
            targetSelectionStrategy = new BattleAtomicActionTargetSelectionStrategyMass { affectedTargetType = CharacterAbilityTargetType.Ally },
        };
        var board = new Board("A.bc", Board.Teach('c', Board.Reaction(new BattleTriggerOnActorDidntUseAbility(), free)));
        // The script selects a hero, so the enemies skip a turn: b is stunned for one turn, then c frees it.
        board.Play(('A', Board.Ability(Give(stun, turns: 5)), 'b'), ('A', wait, 'A'));
        // Skipped team turns are recorded with a negative actor. The first skip makes c free b,
        // and b's returned turn has to be skipped as well, which makes two.
        Assert.Equal(2, board.Battle.Decisions.Count(decision => decision.Actor < 0));
    }

    [Fact]
    public void A_turn_gained_too_late_goes_to_nobody_else()
    {
        // The extra turn arrives when A's turn is already ending. If it stayed with the team, the
        // heroes would still have a turn left after B, and the enemies wouldn't be next.
        var board = new Board("AB.c", Board.Teach('A', Board.Reaction(new BattleTriggerOnActorTurnEnd(), again)));
        board.Play(('A', wait, 'A'), ('B', wait, 'B'));
        Assert.True(board.Battle.BattleState.IsEnemyTurn);
    }

    [Fact]
    public void An_ability_rests_as_many_turns_as_its_cooldown_says()
    {
        var special = new CharacterAbilityBaseData { RangeType = CharacterAbilityRangeType.Melee, Cooldown = 2, Steps = [new() { Actions = [strike, strike] }] };
        // The enemy hits weakly and has much health, so the fight lasts long enough for seven
        // decisions of A.
        var board = new Board("Ab", (letter, plain) => letter == 'A' ? Board.Teach('A', special)(letter, plain) : plain with { attack = 1, health = 2000 });
        board.Fight();
        // With one fighter on each side the decisions alternate, so the even ones are A's. Ability
        // 1 is the special one: after each use two turns pass with ability 0 before it returns.
        Assert.Equal([1, 0, 0, 1, 0, 0, 1], board.Battle.Decisions.Where((_, i) => i % 2 == 0).Take(7).Select(decision => decision.Ability));
    }

    [Fact]
    public void A_debuff_that_is_turned_away_is_an_event()
    {
        var proud = Board.Reaction(new BattleTriggerOnHeroBlockedStatus { team = ConditionCharacterTeam.Self, statusType = StatusEffectType.Debuff },
            new BattleAtomicActionAddShields { targetSelectionStrategy = Board.Self });
        // The status names the modifier that resists it. "stubborn" raises that modifier by 100
        // beforehand, so the curse is certain to be turned away.
        var curse = new CharacterStatusBaseData { DisplayName = "curse", statusEffectType = StatusEffectType.Debuff, ResistanceModifiers = [ModifierType.ModifyResistance] };
        var board = new Board("AB.c", Board.Teach('c', proud));
        board.Play(('A', Board.Ability(Give(Board.Status("stubborn", ModifierType.ModifyResistance, 100))), 'c'), ('B', Board.Ability(Give(curse)), 'c'));
        // One shield means that the reaction ran once, for the curse and not for the status before
        // it.
        Assert.Equal(1, board['c'].CurrShields);
    }

    /// <summary>
    /// Runs the given action in place of a decision. If that throws, the exception leaves
    /// GetPlayerAction directly; otherwise the team skips its turn.
    /// </summary>
    sealed class Player(Action instead) : IBattlePlayerActionManager
    {
        public bool IsAutomated => true;

        public ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken)
        {
            instead();
            return new(BattlePlayerAbilityInput.SKIP_TEAM_TURN_PLAYER_INPUT);
        }
    }
}
