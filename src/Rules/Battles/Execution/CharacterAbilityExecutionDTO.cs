using System.Runtime.InteropServices;
using Game.Battles.Actions;
using Game.Battles.Atomics;
using Game.Battles.Deltas;
using Game.Battles.Flow;
using Game.Battles.Map;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Execution;

/// The state of one use of an ability, real or predicted: actor, target, and results that later steps need. Its lists are reused.
public sealed class CharacterAbilityExecutionDTO
{
    /// True if an action can affect a tile with this character, or with none.
    public delegate bool IsTargetRelevant(CharacterAbilityExecutionDTO dto, ICharacter? potentialTarget);

    public static readonly IsTargetRelevant CanBeTargeted =
        static (_, potentialTarget) => potentialTarget is { IsAlive: true, IsInteractable: true, HasUntargetableModifier: false };

    /// How many levels deep abilities can trigger each other, to prevent endless chains.
    const int MaxDepth = 8;

    int depth;
    CharacterAbilityStep? step;
    BattleAtomicAction? playedAction;
    readonly List<BattleMapTileData> previousTargetsInStep = [], previousTargetsInAbility = [], savedTargets = [];

    public ICharacter Character { get; private set; } = null!;
    public CharacterAbilityBase Ability { get; private set; } = null!;
    public bool CanUseOtherAbilities => depth < MaxDepth;
    public CharacterAbilityBaseData? AbilityFixedData => (Ability as CharacterAbility)?.AbilityFixedData;
    public BattleActionOption BattleActionOption { get; private set; } = null!;
    public BattleEngineUtils Utils { get; private set; } = null!;

    /// The visual effects for the current step of the ability.
    public AbilityVfxBaseData? VFXBaseData { get; set; }

    public IReadOnlyList<BattleMapTileData> PreviousTargetsInStep => previousTargetsInStep;
    public IReadOnlyList<BattleMapTileData> PreviousTargetsInAbility => previousTargetsInAbility;
    public IReadOnlyList<BattleMapTileData> SavedTargets => savedTargets;
    public bool IsPreviousActionInStepTargetingSingle { get; private set; }
    public bool IsPreviousActionInAbilityTargetingSingle { get; private set; }
    public bool IsSavedActionTargetingSingle { get; private set; }

    /// The tiles that the current action targets. Highlights are the tiles that are marked for the player meanwhile, ExtraTargets are characters who are
    /// damaged because a target shares its damage with them.
    public List<BattleMapTileData> Targets { get; } = [];
    public List<BattleMapTileData> Highlights { get; } = [];
    public List<ICharacter> ExtraTargets { get; } = [];

    /// Lists that are reused for each action of a character, so that the auto-battle can predict the results of many possible actions without allocating
    /// memory.
    public List<CharacterAbility> Abilities => field ??= [];
    public List<GridPosition> PathBuffer => field ??= [];
    public List<(ICharacter Character, GridPosition Position)> ArrivalsBuffer => field ??= [];

    /// For each target, the hit that is animated: the first one of the action, or the latest one if each hit has its own animation.
    public Dictionary<ICharacter, BattleAttackHitResult> HitResults { get; } = [];
    public PredictionDelta PredictionDelta { get; } = new();

    /// The actor's position when the ability takes effect. For a predicted charge, the end of it.
    public CharacterPositions ActorPositions =>
        PredictionDelta.arrival is { } arrival ? Utils.BattleMapManager.Area.PlaceAt(arrival)
        : BattleActionOption.path is [.., var standPosition] ? Utils.BattleMapManager.Area.PlaceAt(standPosition)
        : Utils.BattleMapManager.GetCharacterPositions(Character);

    public void Init(BattleEngineUtils utils, ICharacter character, BattleActionOption battleActionOption, CharacterAbilityBase ability)
    {
        (Utils, Character, BattleActionOption, Ability, VFXBaseData) = (utils, character, battleActionOption, ability, null);
        depth = 0;
        ClearPreviousTargets(true, true);
        savedTargets.Clear();
        HitResults.Clear();
        PredictionDelta.Clear();
    }

    public bool DoesStepStrike => step is { Strikes: true };

    public void BeginStep(CharacterAbilityStep newStep) => (step, playedAction, VFXBaseData) = (newStep, null, newStep.GetVfx(Ability));

    /// True if the actor's animation should be played. It is played once per step, and again only for a second attack.
    public bool TryStartAnimation(BattleAtomicAction action)
    {
        var isExtra = !action.HasOwnAnimation
            && (playedAction == null ? DoesStepStrike
                && DefaultAbilityVfxSelector.IsOnItself(action) : !(action is BattleAtomicActionAttack && playedAction is BattleAtomicActionAttack));
        if (!isExtra) playedAction = action;
        return !isExtra;
    }

    /// Creates the state for executing another ability as a consequence of this one, with the same actor and target.
    public CharacterAbilityExecutionDTO CopyWithAbility(CharacterAbilityBase newAbility)
    {
        var copy = Utils.ExecutionContexts.Create(Character, BattleActionOption, newAbility);
        copy.depth = depth + 1;
        return copy;
    }

    public void Aim(BattleMapTileData tile)
    {
        BattleActionOption.target = Utils.BattleMapManager.GetCharacterOnTile(tile.Position);
        BattleActionOption.targetPosition = tile.Position;
    }

    public void AddPreviousTarget(BattleMapTileData target)
    {
        IsPreviousActionInStepTargetingSingle = IsPreviousActionInAbilityTargetingSingle = true;
        previousTargetsInStep.Add(target);
        previousTargetsInAbility.Add(target);
    }

    public void AddPreviousTargets(List<BattleMapTileData> targets, bool isTargetingSingle)
    {
        IsPreviousActionInStepTargetingSingle = IsPreviousActionInAbilityTargetingSingle = isTargetingSingle;
        previousTargetsInStep.AddRange(CollectionsMarshal.AsSpan(targets));
        previousTargetsInAbility.AddRange(CollectionsMarshal.AsSpan(targets));
    }

    public void ClearPreviousTargets(bool clearStep, bool clearAbility)
    {
        if (clearStep)
        {
            previousTargetsInStep.Clear();
            IsPreviousActionInStepTargetingSingle = true;
        }
        if (clearAbility)
        {
            previousTargetsInAbility.Clear();
            IsPreviousActionInAbilityTargetingSingle = true;
        }
    }

    /// Updates the targets that the ability remembers for its next actions, after an action has moved one of them to another tile.
    public void UpdatePreviousTarget(BattleMapTileData existingTarget, BattleMapTileData newTarget)
    {
        previousTargetsInStep.Remove(existingTarget);
        previousTargetsInAbility.Remove(existingTarget);
        previousTargetsInStep.Add(newTarget);
        previousTargetsInAbility.Add(newTarget);
        if (savedTargets.Remove(existingTarget)) savedTargets.Add(newTarget);
    }

    public void SavePreviousTargetsInStep()
    {
        savedTargets.Clear();
        savedTargets.AddRange(previousTargetsInStep);
        IsSavedActionTargetingSingle = IsPreviousActionInStepTargetingSingle;
    }
}
