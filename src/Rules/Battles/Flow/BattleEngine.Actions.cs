/*
 * Carries out ability uses, both those chosen by a controller and those fired as reactions.
 * ExecutePlayerAction splits a separate move and its ability into two HandleAbility calls, each
 * with its own reactions. HandleAbility names actor and ability in the current delta, executes the
 * ability and then has the delta frozen and handed to the triggers, whose effects come back here
 * through React.
 */
using Game.Battles.Automation;
using Game.Battles.Control;
using Game.Battles.Execution;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Flow;

public sealed partial class BattleEngine
{
    /// Performs the player's input. If moving is a separate action, the ability is used afterwards only if it is still possible; otherwise the input is
    /// changed to the move alone, and the character can choose again.
    async ValueTask ExecutePlayerAction(BattlePlayerAbilityInput input, ICharacter actor, CancellationToken cancellationToken)
    {
        if (input is not { ability: { } ability, actionOption: { } option }) return;
        reactionsLeft = MaxReactionsPerAction;
        if (option is { isMovementSeparate: true, path: { Count: > 0 } path })
        {
            // Reactions to the walk can change who controls the actor. A choice made under the
            // former control is then dropped.
            var isForced = actor.IsForceControlledCharacter;
            var walk = new BattleActionOption { path = path, targetPosition = path[^1] };
            await HandleAbility(actor, actor.MoveAbility!, walk, cancellationToken);
            if (!actor.IsAlive || actor.ContextData.IsCharacterDisabled || actor.IsForceControlledCharacter != isForced
                || ability is CharacterAbility own && !battle.Planner.CheckIfAbilityValidForTarget(actor, own, option.targetPosition))
            {
                (input.ability, input.actionOption) = (actor.MoveAbility, walk);
                // ExecuteCharacterTurn compares input.ability with MoveAbility afterwards, so it
                // treats this as a plain move and leaves the turn open.
                return;
            }
            option = new() { target = option.target, targetPosition = option.targetPosition };
            battle.DeltaManager.Delta.ReportCharacterMoved(actor, path.Count);         // moving before an ability counts for its conditions, too
        }
        await HandleAbility(actor, ability, option, cancellationToken);
    }

    async ValueTask HandleAbility(ICharacter character, CharacterAbilityBase ability, BattleActionOption option, CancellationToken cancellationToken)
    {
        if (ability is { Trigger: null, Cooldown: > 0 } || character.IsDragon) battle.BattleMapVisuals.AnimateCharacterAbilityLabel(character, ability);
        battle.DeltaManager.Delta.ActingCharacter = character;
        battle.DeltaManager.Delta.UsedAbility = ability;
        var context = battle.ExecutionContexts.Create(character, option, ability);
        // Comes before Execute, so reactions that check IsAbilityAvailable already see this use.
        if (ability is CharacterAbility used) MarkUsed(character, used);

        await ability.Execute(context, cancellationToken);
        cancellationToken.ThrowIfCancellationRequested();
        // Must be read before the next call, which freezes the delta.
        if (battle.DeltaManager.Delta.CharactersAddedToBattle is { } newcomers)
            foreach (var (newcomer, _) in newcomers) battle.BattleMapVisuals.ToggleCharacterAppearance(newcomer, false);
        await ExecuteDeltaTriggersAsNeededAndCleanStatuses(cancellationToken);
    }

    /// Starts the cooldown, which includes the current turn.
    static void MarkUsed(ICharacter character, CharacterAbility ability)
    {
        character.ContextData.MarkAbilityUsed(ability);
        // A MaxCooldown of 2 is stored as 3, because ExecuteTeamTurn lowers the acting team's
        // cooldowns at the end of this same team turn.
        if (ability.Cooldown > 0) character.ContextData.SetAbilityCooldown(ability, ability.MaxCooldown + 1);
    }
}
