/*
 * Chooses the manager class for a building. A manager bound for the building's type takes
 * precedence over the built-in choice, and types without special rules get the plain
 * StructureManager. The container supplies the constructor's services, while the instance is
 * passed explicitly.
 */
using Game.Empire.Catalogue;
using Game.Empire.Production;
using Infrastructure.Wiring;
using static Game.Empire.EmpireStructureType;

namespace Game.Empire.Structures;

public sealed class EmpireStructureManagerFactory(Container services)
{
    internal sealed record OwnManager(Func<EmpireStructureInstance, StructureManager> Create);

    /// <summary>
    /// The lookup id is the type's name and must be formed exactly as in BindStructureManager,
    /// otherwise the bound manager is ignored and the switch decides.
    /// </summary>
    public StructureManager Create(EmpireStructureInstance instance)
        => services.TryGet<OwnManager>($"{instance.Type}")?.Create(instance) ?? instance.Type switch
        {
            Castle => services.Create<CastleStructureManager>(instance),
            House => services.Create<ArmyCapStructureManager>(instance),
            GoldMine or WoodMill or IronFoundry => services.Create<ProducingStructureManager>(instance),
            Forge => services.Create<ForgeStructureManager>(instance),
            RecruitmentCenter or DragonPit => services.Create<WorkshopStructureManager>(instance),
            GuildHall => services.Create<GuildHallStructureManager>(instance),
            _ => services.Create<StructureManager>(instance),
        };
}

/// <summary>
/// Binds a delegate instead of a finished manager, because the building's instance is known only
/// when Create is called.
/// </summary>
public static class StructureManagerBindingExtensions
{
    /// Registers a manager with special rules for all buildings of a type. Its constructor can request the EmpireStructureInstance and any service.
    public static void BindStructureManager<T>(this Container services, EmpireStructureType type) where T : StructureManager =>
        services.BindInstance(new EmpireStructureManagerFactory.OwnManager(instance => services.Create<T>(instance))).WithId($"{type}");
}
