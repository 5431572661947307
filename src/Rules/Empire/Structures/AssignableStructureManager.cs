using Game.Characters;
using Game.Empire.Catalogue;
using Game.PartySelection;
using Game.Players;
using Game.Stages;

namespace Game.Empire.Structures;

/// Base class of buildings to which heroes can be assigned.
public abstract class AssignableStructureManager(StructureManagerDependencies deps, EmpireStructureInstance instance)
    : StructureManager(deps, instance), IAssignableStructureManager
{
    public event Action? OnAssignedTeamChanged;

    public IReadOnlyList<ICharacter> AssignedTeam => Deps.empireStructureAssignmentsManager.GetHeroes(StructureId);
    public ICharacter? AssignedDragon => Deps.empireStructureAssignmentsManager.GetDragon(StructureId);
    public FullBattleRulesPack AssignmentRulesPack => field ??= new() { IndividualRules = Instance.AssignmentRules };

    /// The heroes who are assigned to the building, by position. If two are saved at the same position, the first one counts.
    public IReadOnlyDictionary<int, ICharacter> TeamByPlace
    {
        get
        {
            List<CharacterAssignment> saved = [];
            PopulatePersistedAssignments(saved);
            return AssignedTeam.Select(hero => (Hero: hero, saved.FindLast(assignment => assignment.serialId == hero.SerialId).position))
                .DistinctBy(one => one.position).ToDictionary(one => one.position, one => one.Hero);
        }
    }

    public virtual bool IsDragonSlotUnlocked => false;
    public bool IsDragonSlotVisible => IsDragonSlotUnlocked;
    public virtual int AllowedSlots => IPlayer.PARTY_MAX_SIZE;

    public virtual int GetLockLevelForSlot(int slotIndex) => 0;
    public void PopulatePersistedAssignments(List<CharacterAssignment> buffer)
        => Deps.empireStructureAssignmentsManager.PopulatePersistedAssignments(StructureId, buffer);

    protected internal override void Start() => Deps.signalBus.Subscribe<EmpireStructureAssignmentsChangedSignal>(OnAssignmentsChanged);

    protected internal override void Stop()
    {
        base.Stop();
        Deps.signalBus.TryUnsubscribe<EmpireStructureAssignmentsChangedSignal>(OnAssignmentsChanged);
    }

    /// Called when other heroes have been assigned to work in the building, before OnAssignedTeamChanged is raised.
    protected virtual void OnTeamChanged() { }

    void OnAssignmentsChanged(EmpireStructureAssignmentsChangedSignal signal)
    {
        if (signal.StructureId != StructureId) return;
        OnTeamChanged();
        OnAssignedTeamChanged?.Invoke();
        RequestStructureViewRefresh();
    }
}
