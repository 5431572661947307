/*
 * Compares a mover's old place with its new one and tells living enemies that can reach it only
 * since the move. The watcher's present position is used for both checks, so the target's move
 * matters and not the watcher's.
 */
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Reactions;

/// Notifies characters that can now reach an enemy which was out of range before.
public sealed class OnEnemyEnteredRangeTrigger(BattleEngineUtils battle) : BattleReactionDispatcher(battle)
{
    public override async ValueTask ExecuteIfNeeded(IBattleEngineTriggerExecutor executor, BattleEngineDelta delta, CancellationToken cancellationToken)
    {
        if (delta.CharacterPositionDelta == null || !executor.Listens<BattleTriggerOnEnemyEnteredRange>()) return;
        foreach (var (target, (start, end)) in delta.CharacterPositionDelta)
            for (var i = 0; i < State.TurnSafeCharacters.Length; i++)
            {
                var watcher = State.TurnSafeCharacters[i];
                // A null start means that there is no earlier place to compare, so reaching the
                // end is enough. A target in reach at both places gives no trigger.
                if (watcher.IsAlive && !State.IsSameTeam(watcher, target) && (start == null || !IsInReach(watcher, start)) && IsInReach(watcher, end))
                    await executor.ExecuteTrigger<BattleTriggerOnEnemyEnteredRange>(delta, watcher, target, cancellationToken);
            }
    }

    bool IsInReach(ICharacter watcher, CharacterPositions place) => Battle.BattleMapManager.CalcTargetReachability(watcher,
        Battle.BattleMapManager.GetCharacterPositions(watcher), place,
        CharacterAbilityRangeType.MeleeAndRanged, AbilityCategory.Harmful) == TargetReachability.InReach;
}
