using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// Finds out what a character could do best, and from where. The auto-battle acts by it, and the player's tiles light up by it.
public sealed class ActionPlanner
{
    readonly BattleEngineUtils battle;
    readonly BattlefieldSnapshot battlefieldSnapshot;
    readonly CharacterActionPlanner plans;
    ICharacter? newcomer;
    CharacterAbility? abilityOfNewcomer;

    public ActionPlanner(BattleEngineUtils battle)
    {
        this.battle = battle;
        battlefieldSnapshot = new(battle);
        plans = new(battle, battlefieldSnapshot);
    }

    /// Used only for characters who are summoned or moved.
    BattlefieldSnapshot SurroundingsOfOthers => field ??= new(battle);
    TileScorer PlacesOfOthers => field ??= new(battle, SurroundingsOfOthers, new(battle));

    /// Notes where everybody stands. A side that plans for all its characters calls this once, as long as nobody moves.
    public void Look(ICharacter ofTheSide)
    {
        battlefieldSnapshot.Look(ofTheSide);
        newcomer = null;
    }

    /// The plans are valid until the next ones are asked for, or anybody moves.
    public CharacterActionPlanner PlanFor(ICharacter actor, bool hasMovement, bool hasLooked = false)
    {
        if (!hasLooked) Look(actor);
        plans.Begin(actor, hasMovement);
        return plans;
    }

    /// Plans as if the character already stood on this tile.
    public CharacterActionPlanner PlanFrom(ICharacter actor, GridPosition stand)
    {
        PlanFor(actor, hasMovement: false).AssumePosition(stand);
        return plans;
    }

    /// Whether an ability could be used on a tile from where its owner stands, and would do anything.
    public bool CheckIfAbilityValidForTarget(ICharacter actor, CharacterAbility ability, GridPosition target)
    {
        if (!ability.IsActiveAbility || !actor.ContextData.IsAbilityAvailable(ability)) return false;
        PlanFor(actor, hasMovement: false);
        return plans.FindTargets(ability).Exists(tile => tile.Position == target) && plans.Plan(ability, target, isForPlayer: true) is { IsMeaningless: false };
    }

    /// What standing on a place is worth to a character who may not be there yet.
    public float ScorePlace(GridPosition position, bool isInstant, ICharacter actor, CharacterAbility? ability, ICharacter ofTheSide)
    {
        newcomer = null;
        return ScorePlaceAgain(position, isInstant, actor, ability, ofTheSide);
    }

    /// The same for a prediction, which asks about many places. Nobody may have moved since the last call.
    public float ScorePlaceAgain(GridPosition position, bool isInstant, ICharacter actor, CharacterAbility? ability, ICharacter ofTheSide)
    {
        if (newcomer != actor || abilityOfNewcomer != ability)
        {
            (newcomer, abilityOfNewcomer) = (actor, ability);
            SurroundingsOfOthers.Look(ofTheSide);
            PlacesOfOthers.SetActor(actor);
            PlacesOfOthers.Consider(ability);
        }
        return battle.BattleMapManager.GetTileData(position) == null ? 0 : PlacesOfOthers[battle.BattleMapManager.Area.NumberOf(position), isInstant];
    }
}
