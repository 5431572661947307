using Game.Battles.Execution;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;
using static Game.Battles.Execution.CharacterAbilityExecutionDTO;

namespace Game.Battles.Targets;

/// Which tiles an action works on.
public abstract class BattleAtomicActionTargetSelectionStrategy
{
    public BattleAtomicActionTargetSelectionFilter? targetSelectionFilter { get; init; }

    /// What must be on the tiles. Null if the ability decides that.
    public virtual CharacterAbilityTargetType? AffectedTargetType => null;

    /// How much more an ability is worth if it reaches more than one target.
    public virtual float AbilityCalcRangeMultiplier => 1;

    /// Only the first target counts.
    public virtual bool IsSingleTargetStrategy(CharacterAbilityExecutionDTO dto) => false;

    /// Whether other tiles may be chosen when the actor acts from elsewhere.
    protected virtual bool AreTilesChosenFromActor => true;
    public bool DependsOnActorTile => AreTilesChosenFromActor || targetSelectionFilter?.DependsOnActorTile == true;

    /// Whether it starts from the tile that the ability is aimed at.
    public virtual bool NeedsAim => false;

    public bool HasTargetSelectionFilter => targetSelectionFilter != null;

    public void SelectTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets, IsTargetRelevant? isTargetRelevant)
    {
        SelectCandidates(dto, targets, isTargetRelevant, dto.Utils.BattleMapManager.GetCharacterPositions(dto.Character));
        FilterDistinctTargets(dto, targets);
        Mix(dto, targets);
        FilterTargets(dto, targets);
        if (targets.Count > 0) dto.Utils.UsageCounter?.Count(this, targetSelectionFilter);
    }

    /// The same for a prediction: from where the actor would stand, and without dice.
    public void SelectPredictionTargets(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets, IsTargetRelevant? isTargetRelevant)
    {
        SelectCandidates(dto, targets, isTargetRelevant, dto.ActorPositions);
        FilterDistinctTargets(dto, targets);
        FilterTargets(dto, targets);
    }

    /// See BattleAtomicAction.FindOwnTarget.
    public virtual ICharacter? FindOwnTarget(CharacterAbilityExecutionDTO dto, IsTargetRelevant isTargetRelevant) => null;

    /// The tiles that light up for the player.
    public virtual void SelectHighlights(CharacterAbilityExecutionDTO dto, IReadOnlyList<BattleMapTileData> targets, List<BattleMapTileData> highlights)
    {
        highlights.Clear();
        highlights.AddRange(targets);
    }

    protected abstract void SelectCandidates(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets,
        IsTargetRelevant? isTargetRelevant, CharacterPositions actorPositions);

    protected virtual void Mix(CharacterAbilityExecutionDTO dto, List<BattleMapTileData> targets) { }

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
        _ => AreHeldByOne(dto, one, other),
    };

    protected static bool AreHeldByOne(CharacterAbilityExecutionDTO dto, BattleMapTileData one, BattleMapTileData other) =>
        dto.Utils.BattleMapManager.GetCharacterOnTile(one.Position) == dto.Utils.BattleMapManager.GetCharacterOnTile(other.Position);

    /// Who provokes or charms the actor decides which targets come first, and which are left out.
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

    /// A big character counts once: with the chosen tile, or else the nearest. Dice come later, or they would pick it once for each of its tiles.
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
