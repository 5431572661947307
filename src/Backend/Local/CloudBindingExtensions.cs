using Infrastructure.Cloud;
using Infrastructure.Wiring;

namespace Backend.Local;

public static class CloudBindingExtensions
{
    /// Binds an online world in memory, for tests and benchmarks. It isn't kept when the program ends.
    public static void BindCloudInMemory(this Container projectContainer, SynchronizationContext synchronizationContext)
        => projectContainer.BindMethod<ICloud>(container => new LocalCloud(container, synchronizationContext));
}
