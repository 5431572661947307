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
    readonly CharacterActionPlanner planner;
    ICharacter? newcomer;
    CharacterAbility? abilityOfNewcomer;

    public ActionPlanner(BattleEngineUtils battle)
    {
        this.battle = battle;
        battlefieldSnapshot = new(battle);
        planner = new(battle, battlefieldSnapshot);
    }

    /// A separate snapshot of the battlefield, used to rate tiles for characters that are summoned or moved.
    BattlefieldSnapshot SurroundingsOfOthers => field ??= new(battle);
    TileScorer PlacesOfOthers => field ??= new(battle, SurroundingsOfOthers, new(battle));

    /// Updates the snapshot of all positions, as seen by the side to which `ally` belongs. When planning for a whole side, one call is enough as long as
    /// nobody moves.
    public void UpdateSnapshot(ICharacter ally)
    {
        battlefieldSnapshot.Capture(ally);
        newcomer = null;
    }

    /// Plans the character's possible actions in battle. With hasMovement, he may also move first. hasLooked is true if the snapshot of the battlefield is up
    /// to date. The result is valid until the next call, or until a character moves.
    public CharacterActionPlanner PlanFor(ICharacter actor, bool hasMovement, bool hasLooked = false)
    {
        if (!hasLooked) UpdateSnapshot(actor);
        planner.Begin(actor, hasMovement);
        return planner;
    }

    /// Plans the character's possible actions in the battle as if he stood on this tile.
    public CharacterActionPlanner PlanFrom(ICharacter actor, GridPosition standPosition)
    {
        PlanFor(actor, hasMovement: false).AssumePosition(standPosition);
        return planner;
    }

    /// True if the character can use an ability on an enemy in this turn, if necessary after moving.
    public bool HasEnemyInReach(ICharacter actor)
    {
        PlanFor(actor, battle.BattleState.HasMovementPerCharacter.GetValueOrDefault(actor));
        return actor.ContextData.CharacterAbilities.Exists(ability => ability is { IsActiveAbility: true, TargetType: CharacterAbilityTargetType.Enemy }
            && actor.ContextData.IsAbilityAvailable(ability)
            && planner.FindTargets(ability).Exists(tile => planner.LookAt(ability, tile.Position) is { Here: true } or { AfterWalking: true }));
    }

    /// True if the ability can be used on this tile from its owner's position and would have an effect.
    public bool CheckIfAbilityValidForTarget(ICharacter actor, CharacterAbility ability, GridPosition target)
    {
        if (!ability.IsActiveAbility || !actor.ContextData.IsAbilityAvailable(ability)) return false;
        PlanFor(actor, hasMovement: false);
        return planner.FindTargets(ability).Exists(tile => tile.Position == target)
            && planner.Plan(ability, target, isForPlayer: true) is { IsMeaningless: false };
    }

    /// Rates how good it would be for the actor to stand on this tile. He needn't be on the battlefield yet, so `ally` tells whose side he is on. isInstant
    /// means that he stays on his tile, for which there is a small bonus.
    public float ScorePlace(GridPosition position, bool isInstant, ICharacter actor, CharacterAbility? ability, ICharacter ally)
    {
        newcomer = null;
        return ScorePlaceAgain(position, isInstant, actor, ability, ally);
    }

    /// For the auto-battle: rates a tile for a character who may not be there yet. Reuses the known positions of all others, for predictions that rate many
    /// tiles while nobody moves. isInstant adds the small bonus for staying on a tile.
    public float ScorePlaceAgain(GridPosition position, bool isInstant, ICharacter actor, CharacterAbility? ability, ICharacter ally)
    {
        if (newcomer != actor || abilityOfNewcomer != ability)
        {
            (newcomer, abilityOfNewcomer) = (actor, ability);
            SurroundingsOfOthers.Capture(ally);
            PlacesOfOthers.SetActor(actor);
            PlacesOfOthers.SetAbility(ability);
        }
        return battle.BattleMapManager.GetTileData(position) == null ? 0 : PlacesOfOthers[battle.BattleMapManager.Area.NumberOf(position), isInstant];
    }
}
