using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Selects the tiles that an action affects.
public abstract class BattleAtomicActionTargetSelectionStrategy
{
    public BattleAtomicActionTargetSelectionFilter? targetSelectionFilter { get; init; }

    /// Which kind of targets the selected tiles must contain, such as enemies or allies. Null to use the ability's setting.
    public virtual CharacterAbilityTargetType? AffectedTargetType => null;

    /// The factor by which this way of selecting targets raises the calculated power of an ability. Above 1 if it can select several targets.
    public virtual float AbilityCalcRangeMultiplier => 1;

    /// True if only the first target is affected.
    public virtual bool IsSingleTargetStrategy(CharacterAbilityExecutionDTO dto) => false;

    /// True if the tile on which the actor stands can influence which tiles the ability affects. Doesn't consider the filter for targets.
    protected virtual bool AreTilesChosenFromActor => true;
    public bool DependsOnActorTile => AreTilesChosenFromActor || targetSelectionFilter?.DependsOnActorTile == true;

    /// True if the action's targets are selected starting from the tile at which the player aims the ability.
    public virtual bool NeedsAim => false;

    public bool HasTargetSelectionFilter => targetSelectionFilter != null;

    public void SelectTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets, IsTargetRelevant? isTargetRelevant)
    {
        SelectCandidates(dto, targets, isTargetRelevant, dto.Utils.BattleMapManager.GetCharacterPositions(dto.Character));
        FilterDistinctTargets(dto, targets);
        ShuffleTargets(dto, targets);
        FilterTargets(dto, targets);
        if (targets.Count > 0) dto.Utils.UsageCounter?.Count(this, targetSelectionFilter);
    }

    /// Selects targets for a prediction: from the actor's planned position, and without random numbers.
    public void SelectPredictionTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets, IsTargetRelevant? isTargetRelevant)
    {
        SelectCandidates(dto, targets, isTargetRelevant, dto.ActorPositions);
        FilterDistinctTargets(dto, targets);
        FilterTargets(dto, targets);
    }

    /// The target that the strategy chooses itself, regardless of where the ability is aimed. Null if the player chooses it.
    public virtual ICharacter? FindOwnTarget(CharacterAbilityExecutionDTO dto, IsTargetRelevant isTargetRelevant) => null;

    /// Selects the tiles that are highlighted to show what an ability affects. By default those of its targets.
    public virtual void SelectHighlights(CharacterAbilityExecutionDTO dto, IReadOnlyList<BattleMapTileData> targets, List<BattleMapTileData> highlights)
    {
        highlights.Clear();
        highlights.AddRange(targets);
    }

    protected abstract void SelectCandidates(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets,
        IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions);

    protected virtual void ShuffleTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets) { }

    protected virtual void FilterTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets)
    {
        if (AffectedTargetType is { } type) PutValidTargetsFirst(dto, targets, type);
        if (targetSelectionFilter != null) Filter(dto, targets, targetSelectionFilter);
    }

    static void Filter(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets, BattleAtomicActionTargetSelectionFilter filter)
    {
        for (var i = targets.Count - 1; i >= 0; i--)
            if (dto.Utils.BattleMapManager.GetCharacterOnTile(targets[i].Position) is { } character && !filter.IsTargetValid(character, dto))
                targets.RemoveAt(i);
    }

    /// True if both tiles belong to the same target.
    protected virtual bool AreTargetsTheSame(CharacterAbilityExecutionDTO dto, BattleMapTileData one, BattleMapTileData other) => AffectedTargetType switch
    {
        null or CharacterAbilityTargetType.Object => false,
        CharacterAbilityTargetType.EmptyTile => one == other,
        _ => HaveSameCharacter(dto, one, other),
    };

    protected static bool HaveSameCharacter(CharacterAbilityExecutionDTO dto, BattleMapTileData one, BattleMapTileData other) =>
        dto.Utils.BattleMapManager.GetCharacterOnTile(one.Position) == dto.Utils.BattleMapManager.GetCharacterOnTile(other.Position);

    /// Moves the valid targets to the front, considering who provokes or charms the actor. If none is valid, removes all.
    static void PutValidTargetsFirst(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets, CharacterAbilityTargetType type)
    {
        var valid = 0;
        for (var i = 0; i < targets.Count; i++)
        {
            if (!dto.Utils.BattleMapManager.IsValidTargetDirectly(dto.Character, targets[i].Position, type)) continue;
            for (var j = i; j > valid; j--) (targets[j - 1], targets[j]) = (targets[j], targets[j - 1]);
            valid++;
        }
        if (valid == 0) targets.Clear();
    }

    /// Keeps one tile of each large character: the selected one, or the nearest. Done before random selection, so that size doesn't increase the chance.
    void FilterDistinctTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets)
    {
        for (var i = 0; i < targets.Count; i++)
            for (var j = i + 1; j < targets.Count; j++)
            {
                if (!AreTargetsTheSame(dto, targets[i], targets[j])) continue;
                if (IsBetter(targets[j], targets[i])) targets[i] = targets[j];
                targets.RemoveAt(j--);
            }

        bool IsBetter(BattleMapTileData one, BattleMapTileData other) => other.Position != dto.BattleActionOption.targetPosition
            && (one.Position == dto.BattleActionOption.targetPosition || DistanceTo(one) < DistanceTo(other));
        int DistanceTo(BattleMapTileData tile) =>
            IBattleMapManager.GetAirDistance(dto.Utils.BattleMapManager.GetCharacterPositions(dto.Character).Origin, tile.Position);
    }
}
