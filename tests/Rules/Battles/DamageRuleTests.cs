/*
 * Measures how modifiers, positions and statuses change the damage of a blow, by playing a small
 * battle and comparing b's health before and after. Strike does the work: it splits a situation
 * into facts, which shape the board, the blow, or the events that Preparation puts ahead of it.
 * The first theory strikes twice with the same modifiers, once where the rule should count and
 * once where it shouldn't. The second needs only the plain situation. Middle takes the place of
 * chance, so that exact numbers can be expected.
 */
using Game.Battles.Actions;
using Game.Battles.Actions.Arrivals;
using Game.Battles.Actions.Shields;
using Game.Battles.Actions.Statuses;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Infrastructure.Chance;
using Xunit;

namespace Tests.Battles;

/// Attacks of A against b with 100 attack and 40 defence. Random numbers are always in the middle of their range.
public class DamageRuleTests
{
    /// <summary>
    /// A rate of 100 leaves nothing to chance. The blow rises from 60 to 85; with 100 attack, 25
    /// points and 25 percent of the attack come to the same number.
    /// </summary>
    const string SureCritical = "ModifyCriticalRate + 100, ModifyCriticalDamage + 25";

    /// Each rule applies in the first situation, but not in the second.
    [Theory]
    [InlineData("", "NonAdjacentDamageModifier * 0.5", "plain", 30, "near", 60)]
    [InlineData("", "MeleeDamageModifier * 1.5", "near", 90, "plain", 60)]
    [InlineData("", "NonAdjacentAttacksModifier - 1", "three hits", 120, "near, three hits", 180)]
    [InlineData("", "NonAdjacentAttacksModifier - 5", "three hits", 60, "near, three hits", 180)]
    [InlineData("", "ModifyDamageFromAoe * 0.5", "area", 30, "plain", 60)]
    [InlineData("ModifyDamageToFlyingEnemies * 1.5", "", "b flies", 90, "plain", 60)]
    [InlineData("ModifyDamageToShieldedEnemies * 1.5", "", "b has a shield", 90, "plain", 60)]
    [InlineData("ModifyDamageToEnemiesWithHigherMaxHealth * 1.5", "", "b is healthier", 90, "plain", 60)]
    [InlineData("ModifyDamageOnAutoAttack * 1.5", "", "near, automatic", 90, "near", 60)]
    [InlineData("", "ModifyDamageReceivedWhileHasLivingSummons * 0.5", "b has summoned", 30, "plain", 60)]
    [InlineData("", "FlamesteelVulnerability * 1.5", "A is aflame", 90, "b is marked", 60)]
    [InlineData("ModifyDamageToReanimatedEnemies * 1.5", "", "b is marked", 90, "A is aflame", 60)]
    [InlineData("ModifyDamageToHeroType * 1.5", "", "plain", 90, "b is a boss", 60)]
    [InlineData("ModifyDamageToRegularBossType * 1.5", "", "b is a boss", 90, "b is a giant", 60)]
    [InlineData("ModifyDamageToLargeBossType * 1.5", "", "b is a giant", 90, "b is a boss", 60)]
    [InlineData("ModifyDamageToMinionType * 1.5", "", "b is a minion", 90, "plain", 60)]
    [InlineData("", "ModifyDamageReceivedFromHeroType * 0.5", "plain", 30, "A is a boss", 60)]
    [InlineData("", "ModifyDamageReceivedFromRegularBossType * 0.5", "A is a boss", 30, "A is a giant", 60)]
    [InlineData("", "ModifyDamageReceivedFromLargeBossType * 0.5", "A is a giant", 30, "A is a boss", 60)]
    [InlineData("", "ModifyDamageReceivedFromMinionType * 0.5", "A is a minion", 30, "plain", 60)]
    [InlineData("ModifyDamageInflictedPerEachLiveAlly * 1.25", "", "crowd", 75, "plain", 60)]
    [InlineData("ModifyDamageInflictedPerEachLiveEnemy * 1.25", "", "crowd", 105, "plain", 75)]
    [InlineData("", "ModifyDamageReceivedPerEachLiveAlly * 0.75", "crowd", 30, "plain", 60)]
    [InlineData("", "ModifyDamageReceivedPerEachLiveEnemy * 0.75", "crowd", 30, "plain", 45)]
    [InlineData("", "ModifyDamageReceivedEachDeadAlly * 0.75", "crowd, c has fallen", 45, "crowd", 60)]
    [InlineData("ModifyDamageInflictedWithClassAdvantage * 1.3", "", "advantage", 110, "plain", 60)]
    [InlineData("", "ModifyDamageReceivedFromClassAdvantage * 0.9", "advantage", 70, "plain", 60)]
    [InlineData("", "ModifyBlockRate + 100, ModifyBlockDamage + 25", "plain", 35, "unblockable", 60)]
    public void A_rule_holds_where_it_should(string ofAttacker, string ofTarget, string situation, int damage, string other, int damageThere) =>
        Assert.Equal((damage, damageThere), (Strike(ofAttacker, ofTarget, situation), Strike(ofAttacker, ofTarget, other)));

    /// <summary>
    /// Immunity still lets 1 point through. With every draw in the middle, a 60 percent chance to
    /// cancel the critical hit succeeds and one of 40 fails. The last row shows that bonuses of
    /// both sides are added, not multiplied: 60 * (1 + 0.2 + 0.3) = 90, whereas 60 * 1.2 * 1.3
    /// would be 93.6.
    /// </summary>
    [Theory]
    [InlineData("", "DamageImmunity", 1)]
    [InlineData(SureCritical, "", 85)]
    [InlineData(SureCritical, "CancelCriticalHit + 60", 60)]
    [InlineData(SureCritical, "CancelCriticalHit + 40", 85)]
    [InlineData("ModifyDamageToAny * 1.2", "ModifyDamageReceivedFromAny * 1.3", 90)]
    public void Others_hold_everywhere(string ofAttacker, string ofTarget, int damage) => Assert.Equal(damage, Strike(ofAttacker, ofTarget, "plain"));

    /// <summary>
    /// Returns the health that b loses. Facts are only looked up, so "plain" is simply a word that
    /// matches nothing, and a misspelt fact would silently give the plain 60 too.
    /// </summary>
    static int Strike(string ofAttacker, string ofTarget, string situation)
    {
        var facts = situation.Split(", ");
        // Without "near" or "crowd" the two stand three tiles apart, with a free row above for the
        // second row of a giant. In the crowd A has one ally and three enemies, hence 60 * (1 + 3
        // * 0.25) = 105. A giant is also of the boss type, so only its size of 2 by 2 separates it
        // from a regular boss. "b flies" replaces the modifiers of ofTarget, so the two can't be
        // tested together.
        var board = new Board(Is("near") ? "Ab" : Is("crowd") ? "B.cd\nA.b." : ".....\nA..b.", (letter, plain) => plain with
        {
            defense = 40,
            health = Is($"{letter} is healthier") ? 1001 : 1000,
            classId = Is("advantage") && letter == 'A' ? CharacterClasses.Faith : CharacterClasses.Force,
            type = Is($"{letter} is a boss") || Is($"{letter} is a giant") ? CharacterTypes.CharacterTypeBoss
                : Is($"{letter} is a minion") ? CharacterTypes.CharacterTypeMinion
                : CharacterTypes.CharacterTypeHero,
            TileWidth = Is($"{letter} is a giant") ? 2 : 1,
            TileHeight = Is($"{letter} is a giant") ? 2 : 1,
            characterTraits = [new() { Modifiers = Board.Modifiers(letter == 'A' ? ofAttacker : letter != 'b' ? "" : Is("b flies") ? "FlyMovement" : ofTarget) }],
        }, random: new Middle());
        // The automatic attack takes none of the settings below, so "automatic" has no effect
        // together with "three hits", "area" or "unblockable". Shields are ignored because the
        // result is read from b's health, which has to show the whole blow.
        BattleAtomicAction blow = Is("automatic") ? new BattleAtomicActionAttackWithDefaultAbility() : new BattleAtomicActionAttack
        {
            attacksCount = Is("three hits") ? 3 : 1,
            ignoreShield = true,
            cannotBeBlocked = Is("unblockable"),
            targetSelectionStrategy = Is("area") ? new BattleAtomicActionTargetSelectionStrategyAoe() : Board.Single,
        };
        var strike = new CharacterAbilityBaseData { Id = "blow", DisplayName = "blow", RangeType = CharacterAbilityRangeType.MeleeAndRanged, Steps = [new() { Actions = [blow] }] };
        // Preparations are played in the order of the facts, and the strike comes last so that it
        // meets their results. The healthier b starts with 1001, and this one point must not count
        // as damage.
        return 1000 + (Is("b is healthier") ? 1 : 0) - board.Play([.. facts.SelectMany(Preparation), ('A', strike, 'b')])['b'].CurrHealth;

        bool Is(string fact) => facts.Contains(fact);
    }

    /// <summary>
    /// Events as who acts, with what, on whom. Facts that only shape the board or the blow yield
    /// none. "c has fallen" has to be combined with "crowd", the only drawing with B and c.
    /// </summary>
    static (char, CharacterAbilityBaseData, char)[] Preparation(string fact) => fact switch
    {
        "b has a shield" => [('b', Board.Ability(new BattleAtomicActionAddShields { shieldsToAdd = 1, targetSelectionStrategy = Board.Single }), 'b')],
        "b has summoned" => [('b', Board.Ability(new BattleAtomicActionSpawn { spawnIds = [1], spawnAmount = 1, maxMinions = 1, targetSelectionStrategy = Board.EmptyTiles }), 'b')],
        "c has fallen" => [('B', Board.Ability(new BattleAtomicActionKill { targetSelectionStrategy = Board.Single }), 'c')],
        "A is aflame" => [('b', Give(Board.Aflame), 'A')],
        "b is marked" => [('b', Give(Board.Marked), 'b')],
        _ => [],
    };

    /// <summary>
    /// A duration above one turn keeps the status alive until the strike that follows.
    /// </summary>
    static CharacterAbilityBaseData Give(CharacterStatusBaseData status) =>
        Board.Ability(new BattleAtomicActionApplyStatus { status = status, duration = 5, targetSelectionStrategy = Board.Single });

    /// <summary>
    /// Makes rates predictable and removes the spread of random amounts. Next rounds down, so
    /// Next(0, 3) is 1 and Next(0, 1) is 0, which stays below the exclusive upper bound.
    /// </summary>
    sealed class Middle : IGameRandom
    {
        public double NextDouble() => .5;
        public int Next(int minValue, int maxValue) => minValue + (maxValue - minValue) / 2;
    }
}
