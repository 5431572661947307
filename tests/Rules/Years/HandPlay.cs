/*
 * PlayOut runs the real battle with Hands as its player, who asks Think for an intent once in each
 * own turn. Think lets Imagine try every candidate in a separate copy of the battle: the copy
 * repeats all decisions so far with the same seed, plays the intent with other dice, and is rated
 * when the next own turn begins. Hands plays both the real battle and the copies, only with
 * different callbacks. The repetition depends on a start that was saved before the first action
 * and on the complete list of decisions.
 */
using Game.Battles;
using Game.Battles.Automation;
using Game.Battles.Control;
using Game.Battles.Flow;
using Game.Battles.Saves;
using Game.Battles.States;
using Game.Characters;
using Infrastructure.Chance;

namespace Tests.Years;

/// A battle played by hand, with a prediction for the next turn: to attack one enemy together, to wait for the enemies, or to leave the decision to the
/// auto-battle. The prediction uses other random numbers than the battle.
static class HandPlay
{
    /// <summary>
    /// A healthy character is worth 2 in WorthOf, so 100 for a whole battle outweighs any usual
    /// difference between the sides.
    /// </summary>
    const int MostVictims = 3, TurnsToWait = 2, OfAWholeBattle = 100;

    public static void PlayOut(BattleEngineUtils battle, Func<BattleSave, BattleEngineUtils> restore)
    {
        // Must be saved before the engine runs, because each copy starts here and repeats the
        // battle from its beginning. The save needs a seed, as Think reads its value.
        var start = BattleSave.Of(battle);
        using var engine = new BattleEngine(battle, new() { Automated = new Hands(battle, [], Think) });
        engine.Run().GetAwaiter().GetResult();

        Intent Think()
        {
            BattleDecision[] decisions = [.. battle.Decisions];
            // Each intent gets its own restored battle, since playing it changes the state. MaxBy
            // keeps the first of equal ratings, so the auto-battle wins a tie against waiting, and
            // waiting against an attack.
            return IntentsIn(battle.BattleState).MaxBy(intent => Imagine(restore(start), start.Seed!.Value, decisions, intent));
        }
    }

    /// Weak enemies are tried first. Waiting is only tried at the beginning of a wave.
    static IEnumerable<Intent> IntentsIn(IBattleState state)
    {
        // The default has neither a victim nor waiting, which leaves the turn to the auto-battle.
        yield return default;
        if (state.TurnsTakenInWave < TurnsToWait) yield return new(Waits: true);
        // Index comes before the sorting, so an intent holds the position in the list of enemies.
        // With healths of 50, 20, 40 and 30 it returns 1, 3 and 2.
        foreach (var (index, _) in state.EnemyActingCharacters.Index().OrderBy(enemy => enemy.Item.CurrHealth).Take(MostVictims)) yield return new(index);
    }

    /// Simulates a turn of both sides, and rates the result.
    static double Imagine(BattleEngineUtils memory, int seed, BattleDecision[] decisions, Intent intent)
    {
        var (dice, info, wave, worth) = (new Dice(seed), memory.BattleInfo, 0, default(double?));
        var battle = new BattleEngineUtils(info, memory.BattleMapManager.BattleMapData, dice)
        {
            CharacterFactory = memory.CharacterFactory,
            StartingStatuses = memory.StartingStatuses,
        };
        // Declared before it is created, because TakeTurn needs it to retreat and is itself part
        // of the options.
        BattleEngine? engine = null;
        using (engine = new(battle, new() { Automated = new Hands(battle, decisions, TakeTurn) })) engine.Run().GetAwaiter().GetResult();
        // Without a worth, the battle ended before the next own turn, so its result decides: 100
        // for a victory, otherwise -100.
        return worth ?? (info.result == BattleInfoResult.Victory ? OfAWholeBattle : -OfAWholeBattle);

        Intent TakeTurn()
        {
            var state = battle.BattleState;
            // The first call comes when the recorded decisions are used up. From here on the dice
            // differ, and the intent in question is played. The second call is the next own turn.
            if (!dice.AreOthers)
            {
                (dice.AreOthers, wave) = (true, state.Wave);
                return intent;
            }
            // Enemies of a new wave aren't subtracted, otherwise finishing a wave would look bad.
            // Heroes worth 3.5 against an enemy worth 1.25 give 2.25, but 3.5 if the wave was
            // cleared.
            worth = WorthOf(state.FriendlyActingCharacters) - (state.Wave == wave ? WorthOf(state.EnemyActingCharacters) : 0);
            // Ends the copy early. The worth is already set, so the retreat isn't rated as a
            // defeat.
            engine!.Retreat();
            return default;
        }
    }

    /// <summary>
    /// Being alive counts 1 and the share of health up to 1 more. Thus killing an enemy with a
    /// tenth of his health gains 1.1, more than the 0.9 for bringing a healthy one down to that
    /// tenth.
    /// </summary>
    static double WorthOf(IEnumerable<ICharacter> side) => side.Sum(one => 1 + one.CurrHealth / (double)one.MaxHealth);

    /// The enemy whom all heroes attack if they can.
    readonly record struct Intent(int? Victim = null, bool Waits = false);

    /// Random numbers that repeat the battle so far, and differ from then on.
    sealed class Dice(int seed) : IGameRandom
    {
        /// <summary>
        /// The complement differs from the seed for every number, as 5 becomes -6. It is the same
        /// for all intents, so they are compared with the same luck.
        /// </summary>
        readonly DefaultGameRandom known = new(seed), others = new(~seed);

        public bool AreOthers { get; set; }

        IGameRandom Now => AreOthers ? others : known;

        public double NextDouble() => Now.NextDouble();
        public int Next(int minValue, int maxValue) => Now.Next(minValue, maxValue);
    }

    /// Selects the intention at the beginning of each own turn.
    sealed class Hands(BattleEngineUtils battle, IReadOnlyList<BattleDecision> earlier, Func<Intent> decide) : IBattlePlayerActionManager
    {
        readonly AutomatedBattlePlayerActionManager auto = new(battle, earlier);
        readonly AutomatedBattleActionUtils utils = new(battle);
        int? turn;
        Intent intent;
        ICharacter? victim;

        IBattleState State => battle.BattleState;
        public bool IsAutomated => true;
        public bool HasRemainingScriptedActions => auto.HasRemainingScriptedActions;
        public bool HasForcedCharacterTurn => auto.HasForcedCharacterTurn;
        public void OnTurnStarted() => auto.OnTurnStarted();

        public ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken)
        {
            // Enemies, repeated decisions and forced turns are left to the auto-battle, and no
            // intent is asked for.
            if (State.IsEnemyTurn || HasRemainingScriptedActions || HasForcedCharacterTurn) return auto.GetPlayerAction(cancellationToken);
            // Called for each action, but the intent is only chosen once per turn. The turn is
            // null at first, so the first own action always asks.
            if (turn != State.TurnsTaken)
            {
                (turn, intent) = (State.TurnsTaken, decide());
                // The index is turned into the character at once, because positions can shift when
                // an enemy falls.
                victim = intent.Victim is { } index ? State.EnemyActingCharacters[index] : null;
            }
            var hasVictim = victim != null && State.EnemyActingCharacters.Contains(victim);
            // The pattern doesn't match null, so without a blow the code goes on below. The same
            // happens once the victim is gone, unless the intent is to wait.
            if ((hasVictim || intent.Waits) && FindBlow(hasVictim) is var (hero, plan))
            {
                State.ActingCharacter = hero;
                // If the plan needs another position, only the move is returned, and the attack is
                // left to a later call in the same turn.
                return new(plan.StandPosition is { } standPosition ? utils.MoveActionByTarget(utils.PlanFor(hero, hasMovement: true), standPosition)
                    : utils.Use(plan, path: null));
            }
            // Those who wait skip the rest of the team's turn when nobody can strike from where he
            // stands.
            return intent.Waits ? new(BattlePlayerAbilityInput.SKIP_TEAM_TURN_PLAYER_INPUT) : auto.GetPlayerAction(cancellationToken);
        }

        /// The best attack of all heroes who still have their turn. Those who wait don't move.
        (ICharacter Hero, ActionPlan Plan)? FindBlow(bool hasVictim)
        {
            (ICharacter Hero, ActionPlan Plan)? best = null;
            battle.Planner.UpdateSnapshot(State.ActingTeamTurnCharacters[0]);
            foreach (var hero in State.ActingTeamTurnCharacters)
            {
                if (hero.ContextData.IsCharacterDisabled) continue;
                // Set for each candidate while planning. The caller sets it again to the hero who
                // was chosen.
                State.ActingCharacter = hero;
                var planner = utils.PlanFor(hero, !intent.Waits && State.HasMovementPerCharacter[hero]);
                // Comparing with null gives false, so the first plan is accepted by the negation.
                // Of equal scores the earlier one stays.
                if ((hasVictim ? FindBlow(planner) : utils.FindStrongest(planner)) is { Score: > 0 } plan && plan.Ability != hero.MoveAbility
                    && !(best?.Plan.Score >= plan.Score)) best = (hero, plan);
            }
            return best;
        }

        ActionPlan? FindBlow(CharacterActionPlanner planner)
        {
            ActionPlan? best = null;
            // Only called with a living victim, whose origin tile is the target that an ability
            // has to reach.
            var (hero, targetPosition) = (planner.Actor, battle.BattleMapManager.GetCharacterPositions(victim!).Origin);
            foreach (var ability in hero.ContextData.CharacterAbilities)
                if (ability.IsActiveAbility && hero.ContextData.IsAbilityAvailable(ability) && planner.FindTargets(ability).Exists(tile => tile.Position == targetPosition)
                    && planner.Plan(ability, targetPosition) is { IsMeaningless: false, AffectsOnlyAvoidedTargets: false } plan && !(best?.Score >= plan.Score)) best = plan;
            return best;
        }
    }
}
