/*
 * Plays one or a few abilities on a small drawn Board and checks the statuses and values left
 * behind. Give builds the action that applies a status, and Of turns a character's statuses into
 * text such as "might:2 haste:2", in the order of its list. Most tests chain several actions in
 * one ability, so later actions find the statuses that earlier ones have left. A duration shrinks
 * at the holder's own turn end, which is why the same status can show different numbers on the two
 * sides.
 */
using Game.Battles.Actions;
using Game.Battles.Actions.Statuses;
using Game.Battles.Conditions;
using Game.Characters;
using Game.Characters.Statuses;
using Game.Characters.Talents;
using Xunit;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Tests.Battles;

public class StatusActionTests
{
    static readonly CharacterStatusBaseData might = Board.Status("might", ModifierType.ModifyAttack, 50), haste = Board.Status("haste", ModifierType.ModifyMovementRange),
        weakness = Board.Status("weakness", ModifierType.ModifyDefense, -10, StatusEffectType.Debuff),
        mirror = Board.Status("mirror", ModifierType.ReflectDebuffs), lasting = Board.Status("lasting", ModifierType.ExtendBuffDurationChance);

    /// <summary>
    /// It is marked as a debuff so that actions which remove debuffs find it.
    /// </summary>
    static readonly CharacterStatusBaseData stun = new()
    {
        DisplayName = "stun",
        statusEffectType = StatusEffectType.Debuff,
        Modifiers = [new(ModifierType.CantAct, CharacterModifier.ModifyOperationType.Add, 1)],
    };

    /// <summary>
    /// A chance of 100 keeps luck out of the tests, and two turns are enough for a status to
    /// outlive the first turn end of its holder.
    /// </summary>
    static BattleAtomicActionApplyStatus Give(CharacterStatusBaseData status, int turns = 2, int chance = 100) =>
        new() { status = status, duration = turns, chance = chance, targetSelectionStrategy = Board.Single };

    /// <summary>
    /// A status without a limit has no DurationLeft and is written with a dash.
    /// </summary>
    static string Of(Board board, char letter) =>
        string.Join(' ', board[letter].ContextData.CharacterStatuses.Select(status => $"{status.DisplayName}:{status.DurationLeft?.ToString() ?? "-"}"));

    [Theory]
    [InlineData("ModifyChanceToSetBuff + 100", 150)]
    [InlineData("ModifyChanceToSetDebuff + 100", 100)]
    public void A_buff_s_chance_grows_with_its_giver_s_knack_for_buffs(string modifiers, int attack)
    {
        // The chance of the action itself is 0, so the status can only come from the giver's
        // modifier. With +100 for buffs, might raises the attack from 100 to 150. With +100 for
        // debuffs, the buff isn't helped and the attack stays at 100.
        var bless = new BattleAtomicActionApplyStatus
        {
            status = Board.Status("might", ModifierType.ModifyAttack, 50),
            duration = 3,
            chance = 0,
            targetSelectionStrategy = Board.Single,
        };
        var board = new Board("AB.c", (_, plain) => plain with { characterTraits = [new() { Modifiers = Board.Modifiers(modifiers) }] }).Play('A', 'B', bless);
        Assert.Equal(attack, board['B'].Attack);
    }

    [Fact]
    public void Who_asks_for_the_source_of_a_modifier_hears_of_the_trait_that_works()
    {
        // Both traits carry the same modifier, and the one that doesn't work comes first. Its
        // condition asks for a shield, which the hero lacks, so the search has to go on to
        // "awake". The last assertion shows that a trait isn't reported as a talent.
        CharacterTraitBaseData Trait(string id, params IReadOnlyList<TalentCondition> conditions) => new() { Id = id, Modifiers = Board.Modifiers("ModifyAttack + 5"), Conditions = conditions };
        var hero = new Board("A.b", (_, plain) => plain with { characterTraits = [Trait("asleep", new TalentConditionHasShield()), Trait("awake")] }).Play()['A'].ContextData;
        Assert.Equal("awake", hero.GetActiveTraitByModifierType(ModifierType.ModifyAttack)?.BaseData.Id);
        Assert.Null(hero.GetActiveTraitByModifierType(ModifierType.ModifyDefense));
        Assert.Null(hero.GetActiveTalentByModifierType(ModifierType.ModifyAttack));
    }

    [Fact]
    public void Of_two_entries_with_one_name_one_is_removed()
    {
        var hero = new Board("A.b").Play()['A'];
        var might = Board.Status("might", ModifierType.ModifyAttack, 50);
        // Ignoring existing statuses makes the second call add another entry instead of merging
        // with the first. Removal by name must then take one entry and leave the other.
        for (var i = 0; i < 2; i++) hero.ContextData.AddStatus(might, new() { statusLifespan = StatusLifespan.Infinite }, ignoreExistingStatuses: true);
        Assert.True(hero.ContextData.RemoveStatusByName("might"));
        Assert.Single(hero.ContextData.CharacterStatuses);
    }

    [Fact]
    public void Thieves_take_buffs_and_copyists_leave_them()
    {
        BattleAtomicAction[] takers =
        [
            new BattleAtomicActionStealBuffs { abilitySelection = AtomicActionParamsAbilitySelection.All, appliedStatusDuration = 3, targetSelectionStrategy = Board.Single },
            new BattleAtomicActionCopyBuffsToSelf { abilitySelection = AtomicActionParamsAbilitySelection.All, appliedStatusDuration = 3, targetSelectionStrategy = Board.Single },
        ];
        // These belong to the takers above by position: after the theft only the debuff is left,
        // after the copying everything is. The actor's buffs last 3 turns and lose one at its own
        // turn end, so it shows 2 both times. The target has had no turn end, so its statuses keep
        // their 2.
        string[] left = ["weakness:2", "might:2 haste:2 weakness:2"];
        foreach (var (taker, remaining) in takers.Zip(left))
        {
            var board = new Board("A.b").Play('A', 'b', Give(might), Give(haste), Give(weakness), taker);
            Assert.Equal((remaining, "might:2 haste:2"), (Of(board, 'b'), Of(board, 'A')));
        }
    }

    [Fact]
    public void A_mirror_sends_debuffs_back()
    {
        // The mirror has to be there before the weakness arrives. The debuff then lands on its
        // giver, whose turn end cuts it from 2 to 1, while the mirror keeps its 2 turns.
        var board = new Board("A.b").Play('A', 'b', Give(mirror), Give(weakness));
        Assert.Equal(("mirror:2", "weakness:1"), (Of(board, 'b'), Of(board, 'A')));
    }

    [Fact]
    public void Durations_grow_shrink_and_end()
    {
        BattleAtomicActionChangeStatusDuration Change(int turns, StatusEffectType type) => new()
        {
            statusEffectType = type,
            turns = turns,
            chancePerTarget = 100,
            targetSelectionStrategy = Board.Single,
        };
        // Order matters here. "lasting" arrives first with 2 turns and gains 2, which makes 4.
        // "might" arrives while "lasting" is held, so it gets 2 + 1 turns and then 2 more, which
        // makes 5. "weakness" goes from 2 to 0 and disappears.
        var board = new Board("A.b").Play('A', 'b', Give(lasting), Give(might), Give(weakness), Change(2, StatusEffectType.Buff), Change(-2, StatusEffectType.Debuff));
        Assert.Equal("lasting:4 might:5", Of(board, 'b'));
    }

    [Fact]
    public void Whoever_is_freed_from_a_stun_acts_in_the_same_turn()
    {
        var free = Board.Ability(new BattleAtomicActionRemoveAllStatuses { statusEffectType = StatusEffectType.Debuff, targetSelectionStrategy = Board.Single });
        var strike = Board.Ability(new BattleAtomicActionAttack { targetSelectionStrategy = Board.Single });
        // The enemy stuns A, then B frees A, and A strikes in the same team turn. That makes two
        // turns in all, one for each side. If A had to wait for the next round, the count would be
        // higher.
        var board = new Board("AB.c").Play(('c', Board.Ability(Give(stun)), 'A'), ('B', free, 'A'), ('A', strike, 'c'));
        Assert.Equal(2, board.Battle.BattleState.TurnsTaken);
        Assert.True(board['c'].CurrHealth < 1000);
    }

    [Fact]
    public void Lasting_changes_are_no_statuses_that_anybody_takes()
    {
        var grow = new BattleAtomicActionAddTargetPermanentModifiers { modifiers = [new(ModifierType.ModifyAttack, CharacterModifier.ModifyOperationType.Add, 25)] };
        // The attack grows from 100 by 25 twice. The removal of buffs in between must not touch
        // the first growth, or the result would be 125 instead of 150.
        var board = new Board("A.b").Play('A', 'b', grow, new BattleAtomicActionRemoveAllStatuses { statusEffectType = StatusEffectType.Buff, targetSelectionStrategy = Board.Single }, grow);
        Assert.Equal(150, board['b'].Attack);
    }

    [Fact]
    public void One_status_becomes_another()
    {
        // The new status takes the 4 turns of the replacement, not the 2 that "might" had left.
        var board = new Board("A.b").Play('A', 'b', Give(might),
            new BattleAtomicActionReplaceStatus { existingStatus = might, statusToApply = haste, duration = 4, targetSelectionStrategy = Board.Single });
        Assert.Equal("haste:4", Of(board, 'b'));
    }
}
