using Game.Characters;
using Game.Empire;
using Game.Empire.Catalogue;
using Game.Empire.Raids;
using Game.Empire.Structures;
using Game.Players;
using Infrastructure.Signals;

namespace Game.Arena;

/// The party that defends the player in the raids arena: the heroes in his tower for the hero class of the day.
public sealed class TowersArenaDefenseParty(ITowersArenaStatsService stats, StructureManagerDependencies structureDependencies,
    IProjectContextSignalBus signals)
    : SignalListenerBase, IArenaDefenseParty
{
    public event Action? OnRefresh;

    /// The tower whose heroes defend the player in today's arena battles. Null between two arena cycles, and if the tower isn't built yet.
    public TowerStructureManager? Tower => TowerOfToday is { Level: > 0 } tower ? tower : null;

    /// The tower whose heroes should defend the player in the raids arena today, if it isn't built yet. Otherwise null.
    public TowerStructureManager? MissingTower => TowerOfToday is { Level: 0 } tower ? tower : null;

    /// The building site of the tower that should defend the player in today's arena battles but isn't built yet, or the castle if that must be upgraded
    /// first. Null if the tower is built.
    public EmpireStructureInstance? BuildingSite
        => MissingTower is { } tower ? tower.ShouldShowStructureSlot ? tower.Instance : structureDependencies.empireManager.CastleManager.Instance : null;
    public IReadOnlyList<ICharacter> Party => Tower is { } tower ? [.. tower.AssignedTeam] : [];

    /// The heroes of the tower that defends the player in today's arena battles, by their position in the tower, which can differ from that in other battles.
    public IReadOnlyDictionary<int, ICharacter> PartyByPlace => Tower?.TeamByPlace ?? new Dictionary<int, ICharacter>();
    public ICharacter? Dragon => Tower?.AssignedDragon;
    public int PartyPower => PowerCalculationHelper.CalcPartyStrength(Party, Dragon);

    TowerStructureManager? TowerOfToday => stats.ActiveClass is { } today ? structureDependencies.TowerOf(today) : null;

    public override void Initialize()
    {
        listening.To<EmpireStructureAssignmentsChangedSignal>(signals, _ => OnRefresh?.Invoke());
        listening.To<EmpireStructureUpgradedSignal>(signals, _ => OnRefresh?.Invoke());
        listening.To<TowersArenaActiveClassChangedSignal>(signals, _ => OnRefresh?.Invoke());
    }
}
