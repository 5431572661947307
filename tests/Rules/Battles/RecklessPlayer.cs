/*
 * Plays whichever team is to act, mixing the automated player's decisions with random ones.
 * GetPlayerAction picks an actor, then either passes the decision on to the automated player or
 * sets the actor and returns a random ability and target. It can also cancel the battle at a
 * chosen decision.
 */
using Game.Battles.Control;
using Game.Battles.Flow;

namespace Tests.Battles;

/// Makes random decisions half of the time, so that everything happens sooner or later.
public sealed class RecklessPlayer(BattleEngineUtils battle, int seed, CancellationTokenSource? stop = null, int after = 0) : IBattlePlayerActionManager
{
    readonly IBattlePlayerActionManager sensible = BattleControllers.BothAutomated(battle).Automated;
    readonly Random random = new(seed);

    public bool IsAutomated => true;
    public bool HasForcedCharacterTurn => sensible.HasForcedCharacterTurn;
    public void OnTurnStarted() => sensible.OnTurnStarted();

    public ValueTask<BattlePlayerAbilityInput> GetPlayerAction(CancellationToken cancellationToken)
    {
        // The source is cancelled just before decision number "after", counted from zero. The
        // check below then throws at once if the token belongs to that source.
        if (battle.Decisions.Count == after) stop?.Cancel();
        cancellationToken.ThrowIfCancellationRequested();

        var actor = Pick(battle.BattleState.ActingTeamTurnCharacters);
        var abilities = actor.ContextData.CharacterAbilities.FindAll(ability => ability.IsActiveAbility && actor.ContextData.IsAbilityAvailable(ability));
        // Forced turns, disabled actors and actors without a usable ability go to the sensible
        // player, as does half of the rest.
        if (HasForcedCharacterTurn || actor.ContextData.IsCharacterDisabled || abilities.Count == 0 || random.Next(2) == 0) return sensible.GetPlayerAction(cancellationToken);

        // The returned input names no actor, so the state must know it beforehand.
        battle.BattleState.ActingCharacter = actor;
        // The target may be on either side and at any distance.
        var target = Pick(battle.BattleState.ActingCharacters);
        return new(new BattlePlayerAbilityInput
        {
            ability = Pick(abilities),
            actionOption = new() { target = target, targetPosition = battle.BattleMapManager.GetCharacterPositions(target).Origin },
        });
    }

    T Pick<T>(IReadOnlyList<T> items) => items[random.Next(items.Count)];
}
