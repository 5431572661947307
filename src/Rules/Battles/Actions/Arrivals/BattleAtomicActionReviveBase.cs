/*
 * Subclasses decide who may be revived, how many, where and by which call, while the sequence is
 * fixed here. Execute and PredictResult both get their list from FindPlaces, so the forecast picks
 * characters and tiles by the same rules as the action. FindPlaces fills and returns the shared
 * dto.ArrivalsBuffer, so its result is valid only until the next call with the same dto.
 */
using System.Collections.Immutable;
using Game.Battles.Automation;
using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Infrastructure.Content;

namespace Game.Battles.Actions.Arrivals;

/// Base class of actions that revive characters: the last dead first, each on a tile of its own.
public abstract class BattleAtomicActionReviveBase : BattleAtomicAction
{
    /// The health after reviving, in percent of the maximum.
    [AllowedRange(0, 100)] public int reviveHpRatio { get; init; } = 50;

    /// If true, the auto-battle uses the ability only when an ally is dead.
    public bool holdUntilAnAllyIsDown { get; init; }

    protected abstract UpgradeComponentId Upgrade { get; }
    protected virtual int AmountToRevive => 1;
    protected virtual bool CanExecuteAction(CharacterAbilityExecutionDTO dto) => dto.Character.IsAlive;
    protected virtual bool IsCharacterRevivable(CharacterAbilityExecutionDTO dto, ICharacter character)
        => !character.IsReviveBlocked && !character.IsBigCharacter;
    /// <summary>
    /// False selects the actor's own side. A subclass that revives enemies passes true.
    /// </summary>
    protected virtual ImmutableArray<ICharacter> GetDeadCharacters(CharacterAbilityExecutionDTO dto)
        => dto.Utils.BattleState.GetDeadCharacters(dto.Character, false);
    protected virtual GridPosition GetRevivePosition(CharacterAbilityExecutionDTO dto) => dto.ActorPositions.Origin;

    protected virtual async ValueTask<ICharacter> PerformRevive(CharacterAbilityExecutionDTO dto,
        ICharacter character, GridPosition position, int hpRatio, CancellationToken cancellationToken)
    {
        await dto.Utils.AtomicActionUtils.PerformRevive(dto.Character, character, position, hpRatio, cancellationToken);
        return character;
    }

    protected virtual bool CanRevive(CharacterAbilityExecutionDTO dto, ICharacter dead) => dead.Type.IsRevivable();

    /// <summary>
    /// A ratio of 50 gives a power of 2, and a ratio of 100 gives 3.
    /// </summary>
    public override float GetActionPower(CharacterData characterData, CharacterAbilityBaseData abilityBaseData) => reviveHpRatio / 100f * 2 + 1;

    /// <summary>
    /// The upgrade sum is a percentage of the ratio, not added points: a sum of 15 turns a ratio of
    /// 50 into 57.5, which is rounded up to 58.
    /// </summary>
    public int GetReviveHpRatio(CharacterData characterData, CharacterAbilityBaseData? abilityBaseData) =>
        (int)MathF.Ceiling((1 + AbilityUpgradeUtils.GetSumUpgradeValue(characterData, abilityBaseData, Upgrade, 0) / 100) * reviveHpRatio);

    public override async ValueTask Execute(CharacterAbilityExecutionDTO dto, CancellationToken cancellationToken)
    {
        if (!CanExecuteAction(dto)) return;
        var arrivals = FindPlaces(dto);
        // Earlier targets are cleared even if nobody can be revived, so later steps don't see
        // outdated ones.
        dto.ClearPreviousTargets(true, true);
        foreach (var (character, position) in arrivals)
        {
            dto.AddPreviousTarget(dto.Utils.BattleMapManager.GetTileData(position)!);
            await AnimateCharacterAbility(dto, [position], cancellationToken);
            // The reaction is played on the returned character, because an override may return
            // another object than the dead one.
            var revived = await PerformRevive(dto, character, position, GetReviveHpRatio(dto.Character.Data, dto.AbilityFixedData), cancellationToken);
            await AnimateTargetReaction(dto, revived, cancellationToken);
        }
    }

    public override void PredictResult(CharacterAbilityExecutionDTO dto, ActionPredictionResult result, bool isActionGuaranteed)
    {
        var arrivals = FindPlaces(dto);
        dto.ClearPreviousTargets(true, true);
        foreach (var (character, _) in arrivals)
        {
            // Rates the health gained: a ratio of 50 and a maximum health of 1000 give 500 before
            // the multiplier. Upgrades to the ratio are not counted here.
            result.GetOrCreateTargetResult(character).AddScore(dto.Character, AutomationSchemaFactorType.Revive, isActionGuaranteed,
                reviveHpRatio / 100f * character.MaxHealth * ActionPredictionScoreConsts.ReviveMultiplier);
            dto.PredictionDelta.ReportCharacterRevive(isActionGuaranteed);
        }
        // The list is also empty when allies are dead but none is eligible or has a free tile, so
        // the score is changed then too.
        if (holdUntilAnAllyIsDown && arrivals.Count == 0) result.MultiplyScore(ActionPredictionScoreConsts.HeldReviveWithoutTargetMultiplier);
    }

    /// Finds tiles for the revived. Those without space at or next to the position stay dead.
    List<(ICharacter Character, GridPosition Position)> FindPlaces(CharacterAbilityExecutionDTO dto)
    {
        var dead = GetDeadCharacters(dto);
        // Must be emptied before the search, because CanSummonOnTile reads the places already
        // given away from it.
        dto.ArrivalsBuffer.Clear();
        for (var (i, chosen) = (dead.Length - 1, 0); i >= 0 && chosen < AmountToRevive; i--)
        {
            if (!CanRevive(dto, dead[i]) || !IsCharacterRevivable(dto, dead[i])) continue;
            // Counts the candidate before a tile is sought. With an amount of 1, a last dead
            // without space is therefore not replaced by an earlier one.
            chosen++;
            if (FindPlace(dto, dead[i]) is { } place) dto.ArrivalsBuffer.Add((dead[i], place));
        }
        return dto.ArrivalsBuffer;
    }

    GridPosition? FindPlace(CharacterAbilityExecutionDTO dto, ICharacter character)
    {
        var wanted = GetRevivePosition(dto);
        if (CanSummonOnTile(dto, character, wanted)) return wanted;
        // The wanted tile is taken, so the first suitable neighbour in the order of PathBuffer is
        // used.
        dto.Utils.BattleMapManager.GetAdjacentPositions(wanted, dto.PathBuffer);
        foreach (var position in dto.PathBuffer) if (CanSummonOnTile(dto, character, position)) return position;
        return null;
    }

    static bool CanSummonOnTile(CharacterAbilityExecutionDTO dto, ICharacter character, GridPosition position)
    {
        // Nobody has been placed on the map yet during the search, so tiles promised to others
        // must be excluded here.
        foreach (var taken in dto.ArrivalsBuffer) if (taken.Position == position) return false;
        // A living actor keeps his origin tile. A dead one leaves it available, which lets him be
        // revived where he fell.
        return dto.Utils.BattleMapManager.HasRoom(character, position) && (position != dto.ActorPositions.Origin || !dto.Character.IsAlive);
    }
}
