using Game.Empire.Production;
using Infrastructure.Wiring;

namespace Game.Empire.Buildings;

/// Stores the view model of each building while the kingdom is loaded.
public sealed class StructureViewModelCache(Container services)
{
    readonly Dictionary<IStructureManager, StructureViewModel> made = [];

    internal sealed record OwnViewModel(Func<IStructureManager, StructureViewModel> Create);

    public StructureViewModel GetOrCreateStructureViewModel(IStructureManager manager) =>
        made.TryGetValue(manager, out var viewModel) ? viewModel : made[manager] = Create(manager);

    StructureViewModel Create(IStructureManager manager) => services.TryGet<OwnViewModel>($"{manager.StructureType}")?.Create(manager)
        ?? (manager is IProducingStructureManager ? services.Create<ProducingStructureViewModel>(manager) : services.Create<StructureViewModel>(manager));
}

public static class StructureBindingExtensions
{
    /// Registers a feature's view model for a type of building. Called in the kingdom's installer. The constructor can take the building's manager and any
    /// service.
    public static void BindStructureViewModel<T>(this Container services, EmpireStructureType type) where T : StructureViewModel =>
        services.BindInstance(new StructureViewModelCache.OwnViewModel(manager => services.Create<T>(manager))).WithId($"{type}");
}
