/*
 * Plays the animations of a battle on the figures in drawnCharacterObjects, mostly as tasks that
 * the caller can await. The methods look up the figure of a character or tile and skip the
 * animation if there is none; performing, reacting and waiting also end at once in an instant
 * battle. A death is entered in dying, and its cleanup releases the figure.
 */
using System.Numerics;
using Engine;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Battles.Board;

/// The part of the battle map that plays the animations of abilities and their effects on characters.
public sealed partial class BattleMapVisuals
{
    /// <summary>
    /// Awaits the actor's own animation. The hits of a chain are started from it but run on their
    /// own.
    /// </summary>
    public async ValueTask AnimateCharacterPerformAbility(ICharacter actor, IReadOnlyList<GridPosition> targets, CharacterAbilityBase ability,
        AbilityVfxBaseData? vfxData, CancellationToken cancellationToken)
    {
        if (vfxData is null || State.IsInstantBattle || GetCharacterVisuals(actor) is not { IsOn: true } visuals) return;
        // True only for a single target tile which the actor occupies; no points are passed then.
        // With two targets, the actor's own tile gets a point like the other.
        var isAtItself = targets is [var only] && battle!.BattleMapManager.GetCharacterOnTile(only) == actor;
        Vector2[] points = isAtItself ? [] : [.. targets.Select(AimAt)];
        if (vfxData.AnimationType is CharacterAbilityAnimationType.Melee or CharacterAbilityAnimationType.Ranged or CharacterAbilityAnimationType.Magic)
            foreach (var tile in targets) VisualsOn(tile)?.HeroAnimations.LookAt(visuals);     // so that whoever dies falls away from the attacker
        var isChain = vfxData.projectileType == AbilityVfxBaseData.ProjectileType.Chain;
        await visuals.HeroAnimations.AnimatePerformAbility(points, vfxData, isChain ? OnProjectileHit : null, cancellationToken);

        // The point alone identifies the target: the second entry of points belongs to targets[1].
        // So points must keep the order of targets, and point must be exactly one of its values,
        // since IndexOf returns -1 otherwise.
        void OnProjectileHit(Vector2 point)
        {
            if (VisualsOn(targets[Array.IndexOf(points, point)]) is { } hit) hit.HeroAnimations.AnimateHeroHit(vfxData, default, cancellationToken).Forget();
        }
    }

    public async ValueTask AnimateTargetReaction(ICharacter target, CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        if (State.IsInstantBattle || GetCharacterVisuals(target) is not { IsOn: true } visuals) return;
        // These effects are only started, so the method completes without waiting for them. Other
        // reactions are awaited, also if there is no effect data.
        if (dto.VFXBaseData is { AnimationType: CharacterAbilityAnimationType.BoostAlly or CharacterAbilityAnimationType.Spawn } kind)
            visuals.HeroAnimations.PlayVfx(kind.TargetCharacterEffectRef, shouldOverrideStartPosition: true);
        else await visuals.HeroAnimations.AnimateHeroHit(dto.VFXBaseData, dto.HitResults.GetValueOrDefault(target), cancellationToken);
    }

    /// Plays the death animation completely, even if the wave is removed meanwhile.
    public async ValueTask AnimateCharacterDeath(ICharacter character, CancellationToken cancellationToken)
    {
        // A second call during the fall returns immediately and doesn't wait for the first.
        if (GetCharacterVisuals(character) is not { } visuals || dying.ContainsKey(visuals)) return;
        var fall = dying[visuals] = State.IsInstantBattle ? Task.CompletedTask : visuals.AnimateHeroDeath(cancellationToken);
        try { await fall; }
        finally
        {
            // Runs after cancellation or failure too. The entry is removed only if it still
            // belongs to this figure, as the character may have another by now.
            if (drawnCharacterObjects.GetValueOrDefault(character) == visuals) drawnCharacterObjects.Remove(character);
            // Remove returns false if the figure was already taken out of dying, which prevents a
            // second despawn here.
            if (dying.Remove(visuals)) DespawnCharacterVisuals(visuals);
        }
    }

    public void AnimateCharacterCelebrate(ICharacter character) => GetCharacterVisuals(character)?.HeroAnimations.TriggerCelebrateOnce();

    public async ValueTask WaitForCharacterAnimationsToFinish(CancellationToken cancellationToken)
    {
        if (State.IsInstantBattle) return;
        // Iterates over a copy, because figures may be added or removed during the awaits. Those
        // added meanwhile aren't waited for.
        foreach (var visuals in drawnCharacterObjects.Values.ToArray())
            if (visuals.IsOn) await visuals.HeroAnimations.WaitForAnimationsToFinish(cancellationToken);
    }

    public void MakeCharacterLookAtCharacter(ICharacter character, ICharacter target)
    {
        if (GetCharacterVisuals(character) is { } visuals && GetCharacterVisuals(target) is { } other) visuals.HeroAnimations.LookAt(other);
    }

    /// The position at which an attack on this tile is aimed: the feet of the character on it, if any.
    Vector2 AimAt(GridPosition tile) => VisualsOn(tile)?.WorldPosition ?? ground.ToWorld(layout.Feet(tile));

    HeroVisuals? VisualsOn(GridPosition tile)
        => battle!.BattleMapManager.GetCharacterOnTile(tile) is { } character ? drawnCharacterObjects.GetValueOrDefault(character) : null;

    /// The visible figure of a character. Null after the character's death. Logs an error if a living character has none.
    HeroVisuals? GetCharacterVisuals(ICharacter character)
    {
        if (drawnCharacterObjects.GetValueOrDefault(character) is { IsAlive: true } visuals) return visuals;
        if (character.IsAlive && IsAlive) VududuzLogger.LogError($"Character visuals {character} not found");
        return null;
    }
}
