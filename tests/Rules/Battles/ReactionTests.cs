/*
 * Checks which triggers a finished action offers to the characters, and in what order. The
 * constructor sets up three heroes and two enemies of the trial battle. A test then fills a delta
 * by hand, and React hands it to the controllers from PostActionTriggerFactory. The nested Offers
 * stands in as executor: it runs no reaction but writes each offer down as text, which the tests
 * compare. The last two tests leave this path: one plays a whole Board, the other asks the map
 * about adjacency.
 */
using Game.Battles.Actions.Shields;
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.Reactions;
using Game.Battles.States;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Xunit;
using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Tests.Battles;

public class ReactionTests
{
    readonly BattleEngineUtils battle = TrialBattle.Create(1);
    readonly Offers offers = new();
    readonly ICharacter blade, guard, archer, enemyBlade, enemyGuard;

    /// <summary>
    /// xUnit creates a new instance for each test, so the battle and the list of offers start
    /// fresh. The armies are cut down before the acting characters are recalculated, because the
    /// fields below are read from those recalculated lists, and the wave is placed only once both
    /// sides are known.
    /// </summary>
    public ReactionTests()
    {
        var (state, info) = (battle.BattleState, battle.BattleInfo);
        state.SetFriendlyCharacters(info.localPlayerStartingArmy[..3], null);
        state.SetEnemyCharacters(info.enemyCharactersPerWave[0].Take(2), null);
        state.RecalculateActingCharacters();
        state.UpdateTurnSafeCharacters();
        battle.BattleMapManager.InitializeWave(0);
        (blade, guard, archer) = (state.FriendlyActingCharacters[0], state.FriendlyActingCharacters[1], state.FriendlyActingCharacters[2]);
        (enemyBlade, enemyGuard) = (state.EnemyActingCharacters[0], state.EnemyActingCharacters[1]);
        // Offers looks up both actor and target here, so an offer to a character without a name
        // would throw instead of passing unnoticed.
        offers.Names = new() { [blade] = "blade", [guard] = "guard", [archer] = "archer", [enemyBlade] = "enemy blade", [enemyGuard] = "enemy guard" };
    }

    [Fact]
    public void An_attack_is_offered_to_both_then_to_the_side_of_the_attacked()
    {
        // The same attack is reported with two hits. The expected list has HitAnEnemy twice but
        // each of the attack triggers once per character, so hits are counted and attacks are
        // merged. The range type is Melee, yet the offer says NonAdjacent, because nearness is
        // judged by the placements.
        var delta = ActionOf(blade);
        for (var hit = 0; hit < 2; hit++) delta.ReportCharacterAttacked(enemyBlade, CharacterAbilityRangeType.Melee, battle.BattleMapManager.Placements);
        React(delta);
        Assert.Equal(
            [
                "AttackedAnEnemy: blade, enemy blade",
                "HitAnEnemy: blade, enemy blade",
                "HitAnEnemy: blade, enemy blade",
                "AttackedByEnemy: enemy blade, blade",
                "AttackedByNonAdjacentEnemy: enemy blade, blade",
                "AllyWasAttacked: enemy guard, blade",
                "AllyAttackedAnEnemy: guard, enemy blade",
                "AllyAttackedAnEnemy: archer, enemy blade",
            ], offers.Made);
    }

    /// The dead character's own trigger comes first. A character who was killed and revived doesn't count as dead.
    [Fact]
    public void A_death_is_offered_to_the_dead_and_to_all_others()
    {
        var delta = ActionOf(blade);
        // Only the enemy blade really has no health left. The enemy guard is reported dead too but
        // keeps its health, as after a revival, so it gets no SelfDeath and still appears as a
        // witness of the other death.
        enemyBlade.CurrHealth = 0;
        delta.ReportCharacterDeath(enemyBlade);
        delta.ReportCharacterDeath(enemyGuard);
        React(delta);
        Assert.Equal(
            [
                "SelfDeath: enemy blade",
                "CharacterDeath: blade, enemy blade",
                "EnemyDeathByThisActor: blade, enemy blade",
                "CharacterDeath: guard, enemy blade",
                "CharacterDeath: archer, enemy blade",
                "CharacterDeath: enemy guard, enemy blade",
            ], offers.Made);
    }

    [Fact]
    public void Heavy_wounds_are_felt_by_the_wounded()
    {
        var delta = ActionOf(enemyBlade);
        // Losing 60 percent leaves 40 percent, which passes both limits: below half, and more than
        // 30 percent lost in one action. The health is lowered by hand because the delta only
        // reports the change.
        var loss = (int)(guard.MaxHealth * 0.6f);
        guard.CurrHealth -= loss;
        delta.ReportCharacterHealthChanged(guard, -loss);
        React(delta);
        Assert.Equal(["ActorHpDroppedBelow50Percent: guard", "ActorLost30PercentMaxHealthOnAction: guard"], offers.Made[..2]);
        // The health change itself is offered to all five characters on the field, whichever side
        // they are on.
        Assert.Equal(5, offers.Made.Count(offer => offer.StartsWith("CharacterHealthChanged", StringComparison.Ordinal)));
    }

    [Fact]
    public void Only_a_debuff_counts_as_harm_to_an_enemy()
    {
        // The three reports cover a debuff on an enemy, a buff on an enemy and a buff on an ally.
        // The second must produce no offer that starts with "Applied".
        var delta = ActionOf(blade);
        delta.ReportAppliedStatus(enemyBlade, Status(StatusEffectType.Debuff));
        delta.ReportAppliedStatus(enemyGuard, Status(StatusEffectType.Buff));
        delta.ReportAppliedStatus(guard, Status(StatusEffectType.Buff));
        React(delta);
        Assert.Equal(["AppliedDebuffToEnemy: blade, enemy blade", "AppliedBuffToAlly: blade, guard"],
            offers.Made.Where(offer => offer.StartsWith("Applied", StringComparison.Ordinal)));
    }

    /// The party enters at the lowest tile, and the enemy's range is three tiles.
    [Theory]
    [InlineData("e\n.\nA\n.\n.", 1)]
    [InlineData("e\n.\nA\n.", 0)]
    [InlineData("e\n.\n.\n.\nA\n.", 0)]
    public void A_party_is_noticed_as_it_walks_in(string drawing, int noticed)
    {
        // Each time the trigger fires, the watcher gains a shield, so its shields count the
        // sightings. In the first drawing the hero walks from four tiles away to two and so
        // crosses into range. In the second it starts three tiles away, already in range. In the
        // third it stops four tiles away and never gets there.
        var watch = Board.Reaction(new BattleTriggerOnEnemyEnteredRange(), new BattleAtomicActionAddShields { targetSelectionStrategy = Board.Self });
        Assert.Equal(noticed, new Board(drawing, Board.Teach('e', watch)).Play()['e'].CurrShields);
    }

    /// The dragon covers the last two tiles of the previous wave, and the hero with the blade stands in front of them.
    [Fact]
    public void Nobody_stands_beside_the_dragon_behind_the_party()
    {
        // Each wave's part of the map is eight rows high, so row 7 ends the first part and row 8
        // begins the second. Tiles (4, 7) and (4, 8) touch by their coordinates, but the border
        // between waves must keep them from being adjacent.
        var map = battle.BattleMapManager;
        map.InitializeWave(1);
        var dragon = new CharacterPositions([new(4, 6), new(4, 7)]);
        Assert.Equal((new GridPosition(4, 8), false), (map.GetCharacterPositions(blade).Origin, map.IsAdjacent(blade, dragon)));
    }

    static BattleEngineDelta ActionOf(ICharacter actor) => new() { ActingCharacter = actor };
    static CharacterStatusBaseData Status(StatusEffectType type) => new() { DisplayName = $"{type}", statusEffectType = type };

    void React(BattleEngineDelta delta)
    {
        // The controllers run in the factory's order, which therefore decides the order in
        // offers.Made. Offers completes at once, so a task that is pending or failed here fails
        // the test instead of being lost.
        foreach (var controller in PostActionTriggerFactory.Create(battle)) Assert.True(controller.ExecuteIfNeeded(offers, delta, default).IsCompletedSuccessfully);
    }

    sealed class Offers : IBattleEngineTriggerExecutor
    {
        public Dictionary<ICharacter, string> Names { get; set; } = [];
        public List<string> Made { get; } = [];

        /// <summary>
        /// Claiming to listen to every kind keeps a controller from skipping an offer for lack of
        /// interest.
        /// </summary>
        public bool Listens(TriggerTypeMask kind) => true;

        public ValueTask ExecuteTrigger(TriggerTypeMask kind, BattleEngineDelta? delta, ICharacter actor, ICharacter? target, CancellationToken cancellationToken)
        {
            // The common prefix of the trigger types is cut off, so BattleTriggerOnSelfDeath with
            // no target becomes "SelfDeath: enemy blade". A target, if there is one, follows after
            // a comma.
            Made.Add($"{kind.Type.Name["BattleTriggerOn".Length..]}: {Names[actor]}{(target == null ? "" : $", {Names[target]}")}");
            return default;
        }
    }
}
