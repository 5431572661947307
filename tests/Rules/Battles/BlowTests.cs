/*
 * Checks the arithmetic of attacks on small drawn boards, where A strikes b. With builds a board
 * whose modifiers sit in traits of these two. Predict then asks for the damage of one hit before
 * chance, Foretell for the outlook of a whole ability on b, and the other tests play real moves
 * and read health, shields and statistics afterwards. Nearly all expected numbers start from 100 -
 * 40 = 60.
 */
using Game.Battles.Actions;
using Game.Battles.Actions.Shields;
using Game.Battles.Actions.Statuses;
using Game.Battles.Automation;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.Visuals;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Chance;
using Xunit;

namespace Tests.Battles;

/// The damage of an attack with 100 attack against 40 defence.
public class BlowTests
{
    static readonly BattleAtomicActionAttack strike = new() { targetSelectionStrategy = Board.Single };

    /// <summary>
    /// How the rows come about: pierce sets a floor of 30% of the attack, and 150% still gives no
    /// more than 100. Ignoring half the defence leaves 100 - 20 = 80. Criticals and blocks change
    /// the attack before the defence: 125 - 40 = 85 and 75 - 40 = 35. Damage factors add up instead
    /// of multiplying: 1 + 0.2 + 0.3 gives 90, and so do two live enemies at 0.25 each. A and b are
    /// two tiles apart, so the melee factor has no effect. The result never falls below 1 here.
    /// </summary>
    [Theory]
    [InlineData("", "", 60)]
    [InlineData("", "ModifyDefense = 500", 1)]
    [InlineData("ModifyPierce + 30", "ModifyDefense = 500", 30)]
    [InlineData("ModifyPierce + 150", "", 100)]
    [InlineData("IgnoreDefense + 50", "", 80)]
    [InlineData("ModifyCriticalRate + 100, ModifyCriticalDamage + 25", "", 85)]
    [InlineData("ModifyCriticalRate + 100, ModifyCriticalDamage + 25", "CancelCriticalHit + 10", 60)]
    [InlineData("ModifyDamageToAny * 1.2", "ModifyDamageReceivedFromAny * 1.3", 90)]
    [InlineData("ModifyDamageToAny * 0.1", "ModifyDamageReceivedFromAny * 0.1", 1)]
    [InlineData("ModifyDamageInflictedPerEachLiveEnemy * 1.25", "", 90)]
    [InlineData("", "NonAdjacentDamageModifier * 0.5, MeleeDamageModifier * 2", 30)]
    [InlineData("", "ModifyBlockRate + 100, ModifyBlockDamage + 25", 35)]
    [InlineData("", "DamageImmunity", 1)]
    public void Modifiers_weigh_on_it(string ofAttacker, string ofTarget, int damage) => Assert.Equal(damage, Predict(With("A.bc", ofAttacker, ofTarget)));

    /// <summary>
    /// The class factor applies to the attack: 100 * 1.2 - 40 = 80 and 100 * 0.8 - 40 = 40. Applied
    /// after the defence, it would give 72 and 48.
    /// </summary>
    [Theory]
    [InlineData(CharacterClasses.Faith, CharacterClasses.Force, 80)]
    [InlineData(CharacterClasses.Force, CharacterClasses.Faith, 40)]
    [InlineData(CharacterClasses.Valor, CharacterClasses.Faith, 60)]
    public void Classes_count_before_the_defense(CharacterClasses attacker, CharacterClasses target, int damage) =>
        Assert.Equal(damage, Predict(new Board("A.b", (letter, plain) => plain with { defense = 40, classId = letter == 'A' ? attacker : target })));

    /// <summary>
    /// A stays in column 0; from: 1 only reckons the blow as if struck from the raised tile.
    /// </summary>
    [Fact]
    public void It_is_stronger_from_above() => Assert.Equal(90, Predict(With("A^b", "", ""), from: 1));

    /// <summary>
    /// The efficiency is a percentage taken off the 60, and the attacker's modifier is subtracted
    /// from it first: 100 - 25 = 75, which leaves 15. Unlike an open blow, one on a shield may come
    /// down to 0.
    /// </summary>
    [Theory]
    [InlineData("", 50, 30)]
    [InlineData("", 100, 0)]
    [InlineData("ReduceEnemyShieldDamageReduction + 25", 100, 15)]
    public void A_shield_takes_its_share(string ofAttacker, int efficiency, int damage) =>
        Assert.Equal(damage, Predict(With("A.b", ofAttacker, $"ModifyShieldDamageReduction + {efficiency}"), isHittingShield: true));

    [Fact]
    public void Chance_adds_or_takes_a_fifth_at_most()
    {
        // Chance ranges from 60 * 0.8 = 48 to 60 * 1.2 = 72. The narrow ranges also require that a
        // hundred seeds come close to both ends.
        var damages = Enumerable.Range(0, 100).Select(seed => 1000 - With("A.b", "", "", seed).Play('A', 'b', strike)['b'].CurrHealth).ToArray();
        Assert.InRange(damages.Min(), 48, 50);
        Assert.InRange(damages.Max(), 70, 72);
    }

    [Fact]
    public void Each_hit_spends_a_shield()
    {
        // Of 4 shields, one is destroyed before the attack and each of the two hits spends one, so
        // 1 is left. At 100% reduction b loses no health.
        var board = With("A.b", "DestroyShieldsBeforeAttack + 1", "ModifyShieldDamageReduction + 100").Play(
            ('b', Board.Ability(new BattleAtomicActionAddShields { shieldsToAdd = 4, targetSelectionStrategy = Board.Single }), 'b'),
            ('A', Board.Ability(new BattleAtomicActionAttack { attacksCount = 2, targetSelectionStrategy = Board.Single }), 'b'));
        Assert.Equal((1, 1000), (board['b'].CurrShields, board['b'].CurrHealth));
    }

    [Fact]
    public void A_mirror_of_blows_survives_the_greatest_number()
    {
        // b sends the whole blow back and stays unhurt. B keeps the heroes' side alive after A has
        // fallen.
        var board = With("AB.cb", "", "ReflectDamage = 1");
        board.KillsForSure = true;
        board.Play('A', 'b', strike);
        Assert.Equal((0, 1000), (board['A'].CurrHealth, board['b'].CurrHealth));
    }

    [Fact]
    public void A_certain_kill_leaves_no_share_to_a_guard()
    {
        var guard = new BattleAtomicActionApplyStatus
        {
            status = Board.Status("guarded", ModifierType.HpLink, 0.5f),
            duration = 3,
            targetSelectionStrategy = Board.Single,
        };
        // The link would pass half of the damage on to c, but a certain kill has to take all of
        // b's health nevertheless.
        var board = new Board("A.bcd") { KillsForSure = true }.Play(('c', Board.Ability(guard), 'b'), ('A', Board.Ability(strike), 'b'));
        Assert.Equal(0, board['b'].CurrHealth);
    }

    [Fact]
    public void Health_falls_with_its_maximum()
    {
        // The status raises A's maximum to 1500, B's healing gives the 500, and A's empty ability
        // lets the single turn of the status pass. The maximum returns to 1000, and health must
        // not stay above it.
        var board = new Board("AB.c").Play(
            ('c', Board.Ability(new BattleAtomicActionApplyStatus { status = Board.Status("hearty", ModifierType.ModifyMaxHealth, 500), duration = 1, targetSelectionStrategy = Board.Single }), 'A'),
            ('B', Board.Ability(new BattleAtomicActionChangeHealth { targetSelectionStrategy = Board.Single }), 'A'), ('A', Board.Ability(), 'A'));
        Assert.Equal((500f, 1000, 1000), (board.StatsOf('A').HealthGiven, board['A'].CurrHealth, board['A'].MaxHealth));
    }

    [Theory]
    [InlineData(0f, true)]
    [InlineData(0.4f, false)]
    public void No_kill_is_foretold_that_a_guard_prevents(float share, bool isKill)
    {
        var board = With("A.bc", "", "").Play('c', 'b',
            new BattleAtomicActionApplyStatus { status = Board.Status("guarded", ModifierType.HpLink, share), duration = 3, targetSelectionStrategy = Board.Single });
        // Set after the status was applied. The weakest blow of 48 kills at 45 health, but with
        // 40% passed to the guard not even the usual 60 does, since only 36 arrive.
        board['b'].CurrHealth = 45;
        Assert.Equal(isKill, Foretell(board, strike).isGuaranteedKill);
    }

    /// The target has 45 health left.
    [Theory]
    [InlineData("", 45)]
    [InlineData("CannotBeKilled", 44)]
    public void A_blow_is_shown_as_far_as_there_is_health_to_lose(string ofTarget, int shown)
    {
        var (board, seen) = (With("A.b", "", ofTarget), new SeenNumbers());
        board['b'].CurrHealth = 45;
        var narrow = new BattleMapTextParser("narrow", new Dictionary<string, BattleTileObjectConfig>(), []).Read("e\nf");
        // A second battle, needed only because it can be given the recorder as its visuals; b
        // still belongs to the board. Of 60 damage 45 is shown, or 44 if b must keep its last
        // point.
        new BattleEngineUtils(TrialBattle.Create(1).BattleInfo, narrow, new DefaultGameRandom(1), seen).AtomicActionUtils
            .AnimateCharacterHit(board['b'], new(damage: 60, isCritical: false, isBlocked: false), allowCannotBeKilledModifier: true);
        Assert.Equal(shown, seen.Last);
    }

    /// The target's trait prevents one of two hits from a distance.
    [Fact]
    public void Whoever_charges_strikes_from_where_it_arrives()
    {
        // A lands on column 3, next to b on 4, so both hits count. Reckoned from column 0, b's
        // trait would leave only one.
        var board = With("A...b", "", "NonAdjacentAttacksModifier - 1").Play('A', 'b', new BattleAtomicActionMoveToTarget { targetSelectionStrategy = Board.Single },
            new BattleAtomicActionAttack { attacksCount = 2, targetSelectionStrategy = Board.Single });
        Assert.Equal((3, 2), (board.PlaceOf('A').X, board.StatsOf('A').AttacksMade));
    }

    [Fact]
    public void A_charge_downhill_foretells_the_blow_from_below()
    {
        // The digits after the space are the heights of the tiles: A starts one step above b. The
        // charge takes it down before the strike, so the bonus for height is lost within the same
        // prediction.
        var (board, charge) = (With("A...b 10000", "MoveBetweenElevations", "").Play(), new BattleAtomicActionMoveToTarget { targetSelectionStrategy = Board.Single });
        Assert.Equal((-90, -60), (Foretell(board, strike).minHealthDelta, Foretell(board, charge, strike).minHealthDelta));
    }

    /// The usual damage is 60, the lowest 48.
    [Theory]
    [InlineData(55, -48, false)]
    [InlineData(48, -48, true)]
    [InlineData(30, -30, true)]
    public void Only_what_the_weakest_blow_takes_is_surely_lost(int health, int guaranteedAmount, bool dies)
    {
        var board = With("A.b", "", "").Play();
        board['b'].CurrHealth = health;
        var foretold = Foretell(board, strike);
        // The possible loss is capped by the health left, since 60 exceeds all three values. The
        // sure loss is the smaller of 48 and the health, and the kill is certain only when that is
        // all of it: at 55 health, 7 could remain.
        Assert.Equal((-health, guaranteedAmount, dies), (foretold.minHealthDelta, foretold.SureHealthDelta, foretold.isGuaranteedKill));
    }

    /// The predicted result for b.
    static ActionPredictionResultPerTarget Foretell(Board board, params BattleAtomicAction[] actions)
    {
        // The content of the board has to be in place while the ability is built and predicted.
        // Nothing is carried out, so one board can be asked several times.
        using var scope = board.UseContent();
        var (ability, result) = (new CharacterAbility(Board.Ability(actions), board['A']), new ActionPredictionResult());
        var dto = board.Battle.ExecutionContexts.Create(board['A'], new() { target = board['b'], targetPosition = board.PlaceOf('b') }, ability);
        ability.PredictResult(dto, result, default, 0, 0);
        return result.GetTargetResult(board['b'])!;
    }

    /// <summary>
    /// Only capital A and small b get modifiers; other letters, B included, get a trait without
    /// any.
    /// </summary>
    static Board With(string drawing, string ofAttacker, string ofTarget, int seed = 0) => new(drawing, (letter, plain) => plain with
    {
        defense = 40,
        characterTraits = [new() { Modifiers = Board.Modifiers(letter == 'A' ? ofAttacker : letter == 'b' ? ofTarget : "") }],
    }, seed);

    static int Predict(Board board, int from = 0, bool isHittingShield = false)
    {
        // Playing without moves starts the battle and stops at the first decision, so that the
        // characters have their places before the hit is reckoned.
        var battle = board.Play().Battle;
        var dto = battle.ExecutionContexts.Create(board['A'], new(), board['A'].CharacterAbilities[0]);
        return battle.AtomicActionUtils.PredictAttackHitDamage(dto, board['A'], new([new(from, 0)]), board['b'], isHittingShield, false, false, 1,
            CharacterAbilityRangeType.MeleeAndRanged, Board.Single).Range.min;
    }

    /// <summary>
    /// Names the interface again so that its own explicit method replaces the one inherited from
    /// the base class.
    /// </summary>
    sealed class SeenNumbers : NoBattleMapVisuals, IBattleMapVisuals
    {
        public int Last { get; private set; }

        void IBattleMapVisuals.AnimateCharacterLabel(ICharacter character, HeroBattleLabelType labelType, int amount, int imageAmount, string? effect)
            => Last = amount;
    }
}
