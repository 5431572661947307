using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// Finds a character's best action and the tile for it. Used by the auto-battle, and to highlight tiles for the player.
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

    /// A separate snapshot of the battlefield, used to rate tiles for characters that are summoned or moved.
    BattlefieldSnapshot SurroundingsOfOthers => field ??= new(battle);
    TileScorer PlacesOfOthers => field ??= new(battle, SurroundingsOfOthers, new(battle));

    /// Updates the snapshot of all positions. Called once when planning for a whole side, as long as nobody moves.
    public void Look(ICharacter ofTheSide)
    {
        battlefieldSnapshot.Look(ofTheSide);
        newcomer = null;
    }

    /// Creates the plans of a character. Valid until the next call, or until a character moves.
    public CharacterActionPlanner PlanFor(ICharacter actor, bool hasMovement, bool hasLooked = false)
    {
        if (!hasLooked) Look(actor);
        plans.Begin(actor, hasMovement);
        return plans;
    }

    /// Creates plans as if the character were on this tile.
    public CharacterActionPlanner PlanFrom(ICharacter actor, GridPosition stand)
    {
        PlanFor(actor, hasMovement: false).AssumePosition(stand);
        return plans;
    }

    /// True if the ability can be used on this tile from its owner's position and would have an effect.
    public bool CheckIfAbilityValidForTarget(ICharacter actor, CharacterAbility ability, GridPosition target)
    {
        if (!ability.IsActiveAbility || !actor.ContextData.IsAbilityAvailable(ability)) return false;
        PlanFor(actor, hasMovement: false);
        return plans.FindTargets(ability).Exists(tile => tile.Position == target) && plans.Plan(ability, target, isForPlayer: true) is { IsMeaningless: false };
    }

    /// Rates a tile for a character who may not be there yet.
    public float ScorePlace(GridPosition position, bool isInstant, ICharacter actor, CharacterAbility? ability, ICharacter ofTheSide)
    {
        newcomer = null;
        return ScorePlaceAgain(position, isInstant, actor, ability, ofTheSide);
    }

    /// Rates a tile for a character who may not be there yet. Reuses the snapshot, for predictions that rate many tiles while nobody moves.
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
