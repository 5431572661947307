/*
 * Copies the living character on the target tile to a valid location at or near it.
 * ExecuteSingleTarget spawns the copy from a fresh record, binds the two optional statuses and
 * only then sets the health. PredictSingleTargetResult tests the same two conditions, a living
 * target and a location, and scores the copy and each status separately.
 */
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;

namespace Game.Battles.Actions.Arrivals;

/// Creates a copy of a character. The action can give one status to the copy and another one to the original. Both statuses end when the copy dies.
public sealed class BattleAtomicActionSpawnCopy : BattleAtomicActionTargeted
{
    public CharacterStatusBaseData? statusForSummonedCopies { get; init; }
    public CharacterStatusBaseData? statusForTargets { get; init; }

    public override bool IsResultDiscardedAtWaveEnd => true;
    /// <summary>
    /// OfType drops the statuses that are not set.
    /// </summary>
    public override IEnumerable<CharacterStatusBaseData> AppliedStatuses
        => new[] { statusForSummonedCopies, statusForTargets }.OfType<CharacterStatusBaseData>();
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => 20;

    protected override async ValueTask ExecuteSingleTarget(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, CancellationToken cancellationToken)
    {
        var utils = dto.Utils.AtomicActionUtils;
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is not { IsAlive: true } target
            || utils.GetValidSpawnLocation(target.BaseData, targetTileData.Position, false, true) is not { } place) return;
        await OnAbilityAnimation(AnimationType.PerTarget, dto, place, cancellationToken);
        // The record takes over only these values and the worn artifacts. The artifacts go into a
        // collection of their own, so that changing one character's equipment leaves the other's
        // alone; null becomes empty.
        var record = new CharacterData(target.BaseId, target.Level, target.Rank,
            target.AscensionLevel)
        { equippedArtifacts = [.. target.Data.equippedArtifacts ?? []] };
        // The acting character is passed as the summoner, even if the target is someone else.
        var copy = await utils.PerformSpawn(dto, dto.Character, place, record, cancellationToken);
        Bind(dto, copy, copy, statusForSummonedCopies);
        Bind(dto, copy, target, statusForTargets);
        // Comes after the statuses, so that any change they make to the maximum health counts. A
        // target with 800 health gives a copy with 800, or with 600 if the copy's maximum is 600.
        copy.CurrHealth = Math.Min(target.CurrHealth, copy.MaxHealth);
        await OnTargetAnimation(AnimationType.PerTarget, dto, copy, cancellationToken);
    }

    protected override void PredictSingleTargetResult(CharacterAbilityExecutionDTO dto,
        BattleMapTileData targetTileData, ActionPredictionResult result, bool isActionGuaranteed)
    {
        if (dto.Utils.BattleMapManager.GetCharacterOnTile(targetTileData.Position) is not { IsAlive: true } target
            || dto.Utils.AtomicActionUtils.GetValidSpawnLocation(target.BaseData, targetTileData.Position, false, true) == null) return;
        result.AddScore(dto.Character, AutomationSchemaFactorType.Spawn, isActionGuaranteed,
            ActionPredictionScoreConsts.GetSpawnScore(dto, targetTileData.Position, target));
        // A target that already has a status of this display name gets the score for existing
        // statuses. The copy doesn't exist yet, so its status always counts as new.
        AddScore(statusForTargets, statusForTargets != null && target.ContextData.GetStatusByName(statusForTargets.DisplayName) != null);
        AddScore(statusForSummonedCopies, false);

        void AddScore(CharacterStatusBaseData? status, bool isKnown)
        {
            if (status == null) return;
            // Both statuses are rated by the target's current health, since there is no copy to
            // measure during prediction.
            result.AddScore(dto.Character, AutomationSchemaFactorExtensions.AddFactor(status.EffectType), isActionGuaranteed,
                (isKnown ? ActionPredictionScoreConsts.ExistingStatusMultiplier : 1)
                    * (target.CurrHealth * ActionPredictionScoreConsts.StatusMultiplier * status.StatusPowerCalcValue));
        }
    }

    /// <summary>
    /// The copy is the source of both statuses, even of the one on the original; with
    /// WhileSourceAlive this ties them to the copy's life. Nothing is added if the receiver is
    /// immune or has an overshadowing status.
    /// </summary>
    static void Bind(CharacterAbilityExecutionDTO dto, ICharacter copy, ICharacter receiver, CharacterStatusBaseData? status)
    {
        if (status != null && !receiver.ContextData.IsImmuneToStatus(status) && !receiver.ContextData.HasOvershadowingStatus(status))
            dto.Utils.AtomicActionUtils.AddStatusToCharacter(dto, copy, receiver, status, 0, 100, StatusLifespan.WhileSourceAlive, false, true);
    }
}
